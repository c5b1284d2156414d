/*
 * Shows a placement officer the posters of companies, one kind of career at a time, and sends a
 * yes or no for each. A `KindLoad` fetches the rows through `plcreqpstr`, which also records
 * whether the e-mail address still awaits confirmation; the hook set in the constructor turns that
 * into a reminder. Both buttons end in `answer`, where a shared `Sender` gets a task that asks for
 * confirmation, posts the record and takes the row off the list.
 */
import { Component, inject } from '@angular/core';
import type { CareerKind, CareerPost } from '../../api/college';
import type { Digit } from '../../api/common';
import type { PosterAnswer } from '../../api/officers';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer } from '../services/sign-in';
import { careerSegments } from '../shared/college/kinds';
import { OfficerPoster } from '../shared/college/officer-poster';
import { KindLoad } from '../shared/lists/kind-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { MailReminder } from '../shared/lists/mail-reminder';
import { Segments } from '../shared/lists/segments';
import { AnswerButtons } from '../shared/sending/answer-buttons';
import { Confirm } from '../shared/sending/confirm';
import { Sender, type Task, rowLeaves } from '../shared/sending/sender';

/** The kinds of career, as the message names them that students get when their officer shares a poster. */
const interviews: Record<string, string | undefined> = {
  ntrnshp: 'Internship',
  plcmnt: 'Placement',
  prjctwrk: 'Project Work',
  prtmjb: 'Part Time Job',
} satisfies Record<CareerKind, string>;

/** The posters that companies send to a placement officer, to share with the students or to deny. */
@Component({
  selector: 'app-order-officer-requests',
  template: `
    <app-list-page title="Request">
      <app-segments [segments]="kinds" [chosen]="list.kind" (choose)="segmentPlcmntoffcr($event)" />
      <article *appRow="let request of list; by: 'pstrid'">
        <app-officer-poster [post]="request">
          <app-answer-buttons no="DENY" yes="SHARE" (deny)="plcdny(request)" (accept)="plcaccpt(request)" />
        </app-officer-poster>
      </article>
      All New Request from the Company is displayed in this page.
      @if (unconfirmed) {
        <p>Please verify your Registered Email to view the new Request.</p>
      }
    </app-list-page>
  `,
  styles: `
    p {
      margin: 8px 0 0;
    }
  `,
  host: { class: 'view' },
  imports: [AnswerButtons, ListPage, ListRow, OfficerPoster, Segments],
})
export class OfficerRequests {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly confirm = inject(Confirm);
  private readonly mail = inject(MailReminder);

  protected readonly kinds = careerSegments;
  /**
   * Must be declared before `sender`, because fields are initialised in order and the `Sender`
   * takes this list.
   */
  protected readonly list = new KindLoad('ntrnshp', (ctg: CareerKind) => this.plcreqpstr(ctg));
  private readonly sender = new Sender(this.list);
  /** True if the server lists nothing because the officer hasn't confirmed the e-mail address. */
  protected unconfirmed = false;

  /**
   * The hook is set before the first load is arranged, so that load too can show the reminder.
   * `plcreqpstr` updates `unconfirmed` before it resolves, so the hook finds the flag up to date.
   */
  constructor() {
    this.list.onLoaded = () => this.unconfirmed && this.mail.show();
    this.list.loadFirstOnEntry();
  }

  protected segmentPlcmntoffcr(kind: CareerKind): void {
    this.list.change(kind);
  }

  protected plcdny({ pstrid }: CareerPost): void {
    this.answer(pstrid, {
      message: 'Do you want to deny this request?',
      // Runs when the `Sender` calls it, so the officer's stored data are read at that moment. A
      // denial carries an empty text.
      post: () => this.authService.mgspostData(this.record(pstrid, ''), 'plcdny'),
      thanks: 'Thanks for your Response.',
    });
  }

  /**
   * Builds the message for the students before the question is asked. Only the fixed parts pass
   * through `encoded`: '\nTime : ' becomes '%0aTime%20:%20', while the date and times go in
   * without it.
   */
  protected plcaccpt({ pstrid, ctg, intrvwdt, startdt, enddt }: CareerPost): void {
    const start = told`KeluApp - Interview For : ${interviews[ctg]}\nDate : `;
    // The server expects this message URL-encoded, but the company's own words as they are.
    const text = told`${encoded(start)}${intrvwdt}${encoded('\nTime : ')}${startdt}-${enddt}`;
    this.answer(pstrid, {
      message: 'Do you want to Share this Request to your College Students?',
      post: () => this.authService.mgspostData(this.record(pstrid, text), 'plcaccpt'),
      thanks: 'Shared this Request to your College Students',
    });
  }

  private answer(
    pstrid: Digit,
    { message, ...answer }: Pick<Task, 'post' | 'thanks'> & { message: string },
  ): void {
    void this.sender.send(async () => {
      // An id such as '0', '' or 'abc' fails the check, so the officer isn't even asked; the
      // callback then gives false instead of a task.
      const isSure = Number(pstrid) > 0 && (await this.confirm.ask({ header: 'Please Confirm', message }));
      const isIt = (request: CareerPost) => request.pstrid === pstrid;
      return isSure && { ...answer, ...rowLeaves(this.list, isIt, 'From Company') };
    });
  }

  private record(pstrid: CareerPost['pstrid'], text: string): PosterAnswer {
    const { plcid, plcphn, clgid } = storedOfficer();
    return { pstrid, plcid, plcphn, ctg: '', text, clgid };
  }

  private async plcreqpstr(ctg: CareerKind): Promise<readonly CareerPost[] | undefined> {
    const question = { plcphn: storedOfficer().plcphn, ctg, date: this.scrpt.newdate() };
    const { requestData, Mail } = await this.authService.mgspostData(question, 'plcreqpstr');
    // An empty array is truthy, so it counts as a plain empty list; only a missing `requestData`
    // together with `Mail` means unconfirmed. Each load sets the flag anew, so it clears once
    // posters arrive.
    this.unconfirmed = !requestData && !!Mail;
    return requestData;
  }
}

/** Blanks and line breaks as "%20" and "%0a"; colons stay. */
function encoded(text: string): string {
  return text.replaceAll(' ', '%20').replaceAll('\n', '%0a');
}
