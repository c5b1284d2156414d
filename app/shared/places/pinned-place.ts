import { Injectable, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { PingReply } from '../../rules/address';
import { ScriptProvider } from '../../services/script.provider';

/** A page's way to the pin-an-address page and back. Each page that sends its user there provides one of its own. */
@Injectable()
export class PinnedPlace {
  private readonly scrpt = inject(ScriptProvider);
  private readonly nav = inject(NavController);

  private pingref = '';

  /** `pingref` names what is being pinned, for `take` to know it again. */
  open(pingref: string): void {
    // A place that nobody has taken must not pass for the answer to this question.
    this.scrpt.ping_senddata = undefined;
    this.pingref = pingref;
    void this.nav.navigateForward('/pinglocation');
  }

  /** For `ionViewWillEnter`: hands a pinned place to the handler of what was being pinned, once. */
  take(handlers: Record<string, (place: PingReply) => void>): void {
    const place = this.scrpt.ping_senddata;
    const handler = handlers[this.pingref];
    if (!place || !handler) return;
    this.scrpt.ping_senddata = undefined;
    this.pingref = '';
    handler(place);
  }
}
