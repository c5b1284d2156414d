import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { Digit } from '../../api/common';
import { Back } from '../phone/back';
import { RecordLoad } from '../shared/lists/record-load';
import { Errands } from '../shared/sending/errand';

/** Loads a shop or a professional, with the items or services. If it doesn't exist any more, the page closes. */
export class OfferLoad<Profile extends object, Row> extends RecordLoad<
  [profile: Profile | Digit, rows?: Row[]]
> {
  private readonly nav = inject(NavController);
  private readonly back = inject(Back);
  private readonly errands = inject(Errands);

  /** `take` gets each reply first. `gone` is the message if the shop or professional doesn't exist any more. */
  constructor(
    ask: () => Promise<[profile: Profile | Digit, rows?: Row[]]>,
    private readonly take: (profile: Profile, rows: Row[]) => void,
    private readonly gone: string,
  ) {
    super(ask);
  }

  override async fetch(): Promise<boolean> {
    if (!(await super.fetch())) return false;
    const isThere = this.show();
    if (!isThere) void this.leave();
    return isThere;
  }

  /** Hands the latest reply to the page. Gives false if the shop or professional doesn't exist any more. */
  show(): boolean {
    const [profile, rows = []] = this.record!;
    // If it doesn't exist any more, the server sends a digit in place of the profile.
    const isThere = !!profile && typeof profile === 'object';
    if (isThere) this.take(profile, rows);
    return isThere;
  }

  private async leave(): Promise<void> {
    // Here, "back" leaves the app, and a toast would disappear with it.
    if (this.back.leaves) await this.errands.tell({ message: this.gone });
    else this.scrpt.presentToast(this.gone);
    this.nav.back();
  }
}
