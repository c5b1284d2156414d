import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { Digit } from '../../api/common';
import { Back } from '../phone/back';
import { RecordLoad } from '../shared/lists/record-load';
import { Errands } from '../shared/sending/errand';

/** A shop or a professional with what it offers, as it was loaded last. One that is gone closes its page. */
export class OfferLoad<Profile extends object, Row> extends RecordLoad<
  [profile: Profile | Digit, rows?: Row[]]
> {
  private readonly nav = inject(NavController);
  private readonly back = inject(Back);
  private readonly errands = inject(Errands);

  /** `take` gets all that comes, before anybody goes on with it. `gone` is said where nothing comes any more. */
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

  /** Whether there is anything to show. */
  show(): boolean {
    const [profile, rows = []] = this.record!;
    // A digit stands in place of one that is gone.
    const isThere = !!profile && typeof profile === 'object';
    if (isThere) this.take(profile, rows);
    return isThere;
  }

  private async leave(): Promise<void> {
    // A toast would go with the app.
    if (this.back.leaves) await this.errands.tell({ message: this.gone });
    else this.scrpt.presentToast(this.gone);
    this.nav.back();
  }
}
