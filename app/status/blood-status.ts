import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { DonationRow } from '../../api/donations';
import { accountCodes, same } from '../rules/codes';
import { bloodRequestCodes, donationCodes, donationLines } from '../rules/donation-states';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { storedIdentity } from '../services/sign-in';
import { CardOpener } from '../shared/lists/card-opener';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Refresher } from '../shared/lists/refresher';
import { type Stamp, StampedCard } from '../shared/lists/stamped-card';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';

/** The blood requests that the user has applied to, each with its state. */
@Component({
  selector: 'app-status-blood-status',
  template: `
    <app-header title="Applied Details" />
    <ion-content class="paper">
      <app-refresher [refresh]="doRefresh" />
      @for (row of list.drawn; track row.bldid) {
        <app-stamped-card [stamp]="stamp(row)">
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
      }
      <app-list-note [list]="list">All applied blood request details is displayed in this page</app-list-note>
    </ion-content>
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
    }
  `,
  host: { class: 'view' },
  imports: [CardOpener, Header, IonContent, ListNote, Refresher, StampedCard],
})
export class BloodStatus {
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  protected readonly list = new ListLoad(() => this.bldstts());

  protected readonly doRefresh = () => this.list.refresh();

  constructor() {
    inject(Visit).onEntry(() => this.list.load());
  }

  protected isDeleted({ usractive }: DonationRow): boolean {
    return same(usractive, accountCodes.deleted);
  }

  protected lines(row: DonationRow): string[] {
    return donationLines(row, this.list.moment);
  }

  protected stamp({ status, active }: DonationRow): Stamp | undefined {
    const over = same(status, donationCodes.cancelled) || same(active, bloodRequestCodes.cancelled);
    return over ? 'cancelled' : undefined;
  }

  protected bldhistory({ bldid }: DonationRow): void {
    this.pages.openOnline('/ordhistory', { bldid });
  }

  private async bldstts(): Promise<DonationRow[] | undefined> {
    const { id: bldcusid, phone: bldcusphn } = storedIdentity('bloodUser');
    const question = { bldcusid, bldcusphn, reqdt: '', bldcusmail: '', bldcusnm: '', nosts: '' } as const;
    return (await this.authService.bldpostData(question, 'bldstts')).bldstts;
  }
}
