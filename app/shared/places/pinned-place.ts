import { Injectable, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { PingReply } from '../../rules/address';
import { ScriptProvider } from '../../services/script.provider';

/** The question where something is, which the user answers on the map. */
@Injectable({ providedIn: 'root' })
export class PinnedPlace {
  private readonly scrpt = inject(ScriptProvider);
  private readonly nav = inject(NavController);

  private take?: (place: PingReply) => void;

  /**
   * Gives the place when the page that asks comes back into view. Whoever comes back without one may still go forward to
   * the map and pin it, so the question stands until there is another one.
   */
  ask(): Promise<PingReply> {
    void this.nav.navigateForward('/pinglocation');
    return new Promise((resolve) => (this.take = resolve));
  }

  /** For the map, as it goes out of view. */
  answer(): void {
    const place = this.scrpt.ping_senddata;
    this.scrpt.ping_senddata = undefined;
    if (!place) return;
    const { take } = this;
    this.take = undefined;
    if (take) take(place);
    // The app was loaded anew on the map, or the user went forward to it again after the answer.
    else this.scrpt.presentToast('This address could not be taken over. Please pin it again.');
  }
}
