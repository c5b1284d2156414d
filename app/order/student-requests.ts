/*
 * Shows a student the requests of companies, one career kind at a time, and sends the answers.
 * `list` loads a kind through `pstrreceived`, which also sets `unconfirmed` for the `onLoaded`
 * hook, and `sender` works on the same list. Accepting and denying both end in `answer`, which
 * looks at the time, asks for confirmation and only then offers the call to post. Time is read in
 * two ways: `isAhead` goes by the moment kept in the list, while an answer is judged by a new one.
 */
import { Component, inject } from '@angular/core';
import type { CareerKind } from '../../api/college';
import type { CareerRequest } from '../../api/students';
import { careerCriteria } from '../rules/criteria';
import { endsAfter, takesApplications } from '../rules/event-terms';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { CareerFacts } from '../shared/college/career-facts';
import { Criteria } from '../shared/college/criteria';
import { careerSegments } from '../shared/college/kinds';
import { KindLoad } from '../shared/lists/kind-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { MailReminder } from '../shared/lists/mail-reminder';
import { Segments } from '../shared/lists/segments';
import { CardHead } from '../shared/page/card-head';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';
import { SharePost, shareLink } from '../shared/page/share-post';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';
import { AnswerButtons } from '../shared/sending/answer-buttons';
import { Confirm } from '../shared/sending/confirm';
import { Sender, rowLeaves } from '../shared/sending/sender';

/** The requests of companies to a student, who can accept or deny them until the interview ends. */
@Component({
  selector: 'app-order-student-requests',
  templateUrl: './student-requests.html',
  styleUrl: './student-requests.css',
  host: { class: 'view' },
  imports: [
    AnswerButtons,
    CardHead,
    CareerFacts,
    Contact,
    Criteria,
    Fact,
    Joined,
    ListPage,
    ListRow,
    Pictures,
    Segments,
  ],
})
export class StudentRequests {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly confirm = inject(Confirm);
  private readonly mail = inject(MailReminder);
  private readonly sharing = inject(SharePost);

  protected readonly kinds = careerSegments;
  /**
   * `sender` is built from this list, and field initialisers run from top to bottom, so the list
   * has to stand first.
   */
  protected readonly list = new KindLoad('ntrnshp', (ctg: CareerKind) => this.pstrreceived(ctg));
  private readonly sender = new Sender(this.list);
  /** True if the server lists nothing because the student hasn't confirmed the e-mail address. */
  protected unconfirmed = false;

  protected readonly criteria = careerCriteria;

  constructor() {
    // The hook is in place before the first load starts. Without the test of `unconfirmed`, which
    // `pstrreceived` sets, the reminder would also come up after loads that did return requests.
    this.list.onLoaded = () => this.unconfirmed && this.mail.show();
    this.list.loadFirstOnEntry();
  }

  protected segmentChanged(kind: CareerKind): void {
    this.list.change(kind);
  }

  protected pictures(request: CareerRequest): string[] {
    return posterPictures(this.scrpt.stdpstr_clg + request.pstrid, request);
  }

  /**
   * Compares with the moment of the list, not with the clock. That moment can be old by the time a
   * button is tapped, so `answer` checks again with `takesAnswers`.
   */
  protected isAhead({ intrvwdt, enddt }: CareerRequest): boolean {
    return endsAfter(intrvwdt, enddt, this.list.moment);
  }

  protected mgsdenyorder(request: CareerRequest): void {
    const question = { header: 'Request Deny', message: 'Do you want to Deny this Request?' };
    this.answer(request, 'mgsdeny', question, 'Seems to be Interview Time has Elapsed!!');
  }

  protected mgsacceptedorder(request: CareerRequest): void {
    const question = { header: 'Request Confirm', message: 'Do you want to Accept this Request?' };
    const thanks = 'You have Applied successfully for this poster';
    this.answer(request, 'mgsaccepted', question, 'Interview time was Elapsed', thanks);
  }

  protected std_share_post({ crpname, intrvwdt, startdt, enddt, pstrid }: CareerRequest): void {
    const link = shareLink('std_post', { pstrid, ctg: 'std_career' });
    void this.sharing.share(
      told`Company Name : ${crpname},\nDate : ${this.scrpt.formatDate(intrvwdt)},\nTiming ${startdt} to ${enddt},\n` +
        `For more details please login to KeluApp,\n${link}`,
    );
  }

  private takesAnswers({ intrvwdt, enddt }: CareerRequest): boolean {
    return takesApplications(intrvwdt, enddt, this.scrpt.newdate());
  }

  private answer(
    request: CareerRequest,
    endpoint: 'mgsaccepted' | 'mgsdeny',
    question: { header: string; message: string },
    late: string,
    thanks?: string,
  ): void {
    const { autoapprv, stddataid } = request;
    // `autoapprv` is copied from the request only for 'mgsaccepted'. A missing value gets a
    // fallback, as does the phone number when no student is stored.
    const answer = {
      pstrid: '',
      mgsid: '',
      mgsphn: storedUser('student')?.mgsphn ?? '',
      ctg: '',
      autoapprv: endpoint === 'mgsaccepted' ? (autoapprv ?? '') : '',
      stddataid,
    } as const;
    void this.sender.send(async () => {
      // Too late to answer: the toast says so and a new load of the list is started but not
      // awaited. Returning `undefined` leaves nothing to post.
      if (!this.takesAnswers(request)) {
        this.scrpt.presentToast(late);
        void this.list.load();
        return undefined;
      }
      // A missing id becomes NaN, and NaN > 0 is false just as 0 > 0 is, so the student isn't even
      // asked and the callback returns false.
      const isSure = Number(stddataid) > 0 && (await this.confirm.ask(question));
      return (
        isSure && {
          post: () => this.authService.mgspostData(answer, endpoint),
          thanks,
          ...rowLeaves(this.list, (row) => row.stddataid === stddataid, 'Status'),
        }
      );
    });
  }

  private async pstrreceived(ctg: CareerKind): Promise<CareerRequest[] | undefined> {
    const stdphn = storedUser('student')?.mgsphn ?? '';
    const question = { stdphn, ctg, date: this.scrpt.GetforDate() };
    const { requestData, Mail } = await this.authService.mgspostData(question, 'pstrreceived');
    // Set anew by each answer of the server, so a later load can clear it. `Mail` counts only if
    // `requestData` is missing: an empty array is truthy, so a student who simply has no requests
    // isn't taken for unconfirmed.
    this.unconfirmed = !requestData && !!Mail;
    return requestData;
  }
}
