import { Injectable, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { PingReply } from '../../rules/address';
import { ScriptProvider } from '../../services/script.provider';

/** Lets a page ask the user for a place, which is then pinned on the page `pinglocation`. */
@Injectable({ providedIn: 'root' })
export class PinnedPlace {
  private readonly scrpt = inject(ScriptProvider);
  private readonly nav = inject(NavController);

  private take?: (place: PingReply) => void;

  /**
   * Opens the map. Gives the place when the user comes back with one. Without a place, the promise stays pending,
   * because the user may still go forward to the map in the browser's history. The next `ask` replaces it.
   */
  ask(): Promise<PingReply> {
    void this.nav.navigateForward('/pinglocation');
    return new Promise((resolve) => (this.take = resolve));
  }

  /** Hands over the pinned place. The map's page calls this when the user leaves it. */
  answer(): void {
    const place = this.scrpt.ping_senddata;
    this.scrpt.ping_senddata = undefined;
    if (!place) return;
    const { take } = this;
    this.take = undefined;
    if (take) take(place);
    // Nobody waits for this place: the app was reloaded on the map, or the user went forward to it after the answer.
    else this.scrpt.presentToast('This address could not be taken over. Please pin it again.');
  }
}
