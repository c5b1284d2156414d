/*
 * Lists the blood requests the user has applied to, one card per row. ListLoad fetches the rows
 * through bldstts; the lines and the stamp of a card are then derived from its row, without
 * further calls to the server. A row whose recipient has deleted the account gets a shorter card,
 * but still opens its history.
 */
import { Component, inject } from '@angular/core';
import type { DonationRow } from '../../api/donations';
import { accountCodes, same } from '../rules/codes';
import { bloodRequestCodes, donationCodes, donationLines } from '../rules/donation-states';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { storedIdentity } from '../services/sign-in';
import { CardOpener } from '../shared/lists/card-opener';
import { ListLoad } from '../shared/lists/list-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { type Stamp, StampedCard } from '../shared/lists/stamped-card';

/** The blood requests that the user has applied to, each with its state. */
@Component({
  selector: 'app-status-blood-status',
  template: `
    <app-list-page title="Applied Details">
      <app-stamped-card *appRow="let row of list; by: 'bldid'" [stamp]="stamp(row)">
        @if (isDeleted(row)) {
          <app-card-opener (open)="bldhistory(row)">Recipient ID: {{ row.recpntbldid }}</app-card-opener>
          <p class="gone">Recipient Account seems to be Deleted.</p>
        } @else {
          <app-card-opener (open)="bldhistory(row)">ID: {{ row.bldid }}</app-card-opener>
          @if (row.bldgrup) {
            <p class="group">
              <img src="assets/imgs/bld.png" alt="" />
              Blood Group Required : {{ row.bldgrup }}
            </p>
          }
        }
        @for (line of lines(row); track line) {
          <p class="state dotted">{{ line }}</p>
        }
      </app-stamped-card>
      All applied blood request details is displayed in this page
    </app-list-page>
  `,
  styles: `
    p {
      margin: 6px 0 0;
    }

    .group {
      display: flex;
      align-items: center;
      gap: 8px;
    }

    img {
      width: 24px;
      height: 24px;
    }
  `,
  host: { class: 'view' },
  imports: [CardOpener, ListPage, ListRow, StampedCard],
})
export class BloodStatus {
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  /**
   * Wrapped in an arrow function, so that bldstts runs with this as the component, and only when
   * the list asks for it.
   */
  protected readonly list = new ListLoad(() => this.bldstts());

  constructor() {
    this.list.loadOnEntry();
  }

  /**
   * Decides which number heads the card: the recipient's recpntbldid if true, else the request's
   * bldid. The blood group is shown only in the second case.
   */
  protected isDeleted({ usractive }: DonationRow): boolean {
    return same(usractive, accountCodes.deleted);
  }

  /**
   * Uses the list's moment, so that all rows are described as of the same time. The lines of one
   * row should differ, since the template tracks them by their text.
   */
  protected lines(row: DonationRow): string[] {
    return donationLines(row, this.list.moment);
  }

  protected stamp({ status, active }: DonationRow): Stamp | undefined {
    // Either side may have ended it: status belongs to the application, active to the blood
    // request, and each has its own set of codes. An application that still stands is therefore
    // stamped as soon as its request is cancelled.
    const over = same(status, donationCodes.cancelled) || same(active, bloodRequestCodes.cancelled);
    return over ? 'cancelled' : undefined;
  }

  /**
   * Passes bldid even for a deleted recipient, although the card then shows another number.
   */
  protected bldhistory({ bldid }: DonationRow): void {
    this.pages.openOnline('/ordhistory', { bldid });
  }

  /**
   * Sends the identity of the blood user, which is stored apart from that of a shopper or officer.
   * The question and the rows in the reply share the name bldstts; without rows the result is
   * undefined.
   */
  private async bldstts(): Promise<DonationRow[] | undefined> {
    const { id: bldcusid, phone: bldcusphn } = storedIdentity('bloodUser');
    const question = { bldcusid, bldcusphn, reqdt: '', bldcusmail: '', bldcusnm: '', nosts: '' } as const;
    return (await this.authService.bldpostData(question, 'bldstts')).bldstts;
  }
}
