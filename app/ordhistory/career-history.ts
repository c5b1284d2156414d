/*
 * Shows a student's application to a career, with the facts of the interview, the criteria, the
 * company and, while it is of use, the entry code. The page's parameters name the application;
 * `stdstsdetails` sends them to the server, and `list` keeps the rows that the template draws. The
 * load is started from the constructor through `loadOnEntry`. `isExpected` then decides for each
 * row whether the code appears, by the status and by the moment of the list.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { CareerRecord } from '../../api/students';
import { careerCodes } from '../rules/careers';
import { same } from '../rules/codes';
import { careerCriteria } from '../rules/criteria';
import { minutePassed } from '../rules/event-terms';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { EntryCode } from '../shared/check-in/entry-code';
import { CareerFacts } from '../shared/college/career-facts';
import { Criteria } from '../shared/college/criteria';
import { ListLoad } from '../shared/lists/list-load';
import { ListNote } from '../shared/lists/list-note';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Joined } from '../shared/page/joined.pipe';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';

/** A student's application to a career, with the code for the interview. */
@Component({
  selector: 'app-ordhistory-career-history',
  template: `
    <app-header title="Request Details" />

    <ion-content class="paper">
      @for (post of list.rows; track $index) {
        <section class="card">
          <h2>Interview Details</h2>
          <app-pictures [sources]="pictures(post)" />
          <app-fact label="ID :">{{ [post.pstrid, post.jbid] | joined: ' / ' }}</app-fact>
          <app-career-facts [post]="post" />
          <app-fact label="Request Created :">{{ scrpt.formatDate(post.reqdt ?? '') }}</app-fact>
        </section>
        <app-criteria [rows]="criteria(post)" />
        <section class="card">
          <h2>Company Details</h2>
          <app-contact company [name]="post.crpname" [phones]="[post.crpphone]" [address]="post.ntrvwvnu" />
        </section>
        @if (isExpected(post)) {
          <app-entry-code [otp]="post.otp" [userid]="post.mgsid" />
        }
      }
      <app-list-note [list]="list" />
    </ion-content>
  `,
  host: { class: 'view' },
  imports: [CareerFacts, Contact, Criteria, EntryCode, Fact, Header, IonContent, Joined, ListNote, Pictures],
})
export class CareerHistory {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly parameters = inject(PageLifecycle).parameters;

  /**
   * The arrow function puts off the call, so `stdstsdetails` reads the service and the parameters
   * when the list loads, not while the fields are being set.
   */
  protected readonly list = new ListLoad(() => this.stdstsdetails());

  protected readonly criteria = careerCriteria;

  constructor() {
    this.list.loadOnEntry();
  }

  protected pictures(post: CareerRecord): string[] {
    return posterPictures(this.scrpt.stdpstr_clg + post.pstrid, post);
  }

  protected isExpected({ status, intrvwdt, enddt }: CareerRecord): boolean {
    // The code needs both a shortlisted status and an interview whose end hasn't passed. With an
    // end at 12:00, a list moment of 11:00 shows it and one of 13:00 doesn't. The moment belongs
    // to the list, so the result doesn't follow the clock by itself.
    return same(status, careerCodes.shortlisted) && !minutePassed(intrvwdt, enddt, this.list.moment);
  }

  private async stdstsdetails(): Promise<CareerRecord[]> {
    // The parameter `phone` is sent as `mgsphn`. Parameters that are missing become null instead
    // of `undefined`.
    const { pstrid = null, phone: mgsphn = null, ctg = null } = this.parameters;
    const question = { pstrid, mgsphn, mgsid: '', otp: '', ctg } as const;
    const { requestHistory } = await this.authService.mgspostData(question, 'stdpstrhis');
    // Covers a missing list as well as an empty one. The page is about one known application, so
    // no rows count as a failed load and not as an empty result.
    if (!requestHistory?.length) throw new Error('The server has no such application');
    return requestHistory;
  }
}
