/*
 * Lists the blood requests of the stored blood user and starts what can be done with one: viewing
 * its history, editing, cancelling or completing. Rows are loaded on entry through the list, whose
 * moment also decides which requests still count as changeable. Cancelling and completing run
 * inside the sender: the user is asked first, then the page is left if the device is online, and
 * only then is the task with its post handed back. The sender is therefore created without the
 * list, unlike in the officer and organiser views.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { NavController } from '@ionic/angular/nav-controller';
import type { CreatedBloodRequest } from '../../api/blood-requests';
import { addressText } from '../rules/address';
import { same } from '../rules/codes';
import { dayText, momentText } from '../rules/dates';
import { bloodRequestCodes } from '../rules/donation-states';
import { endsAfter, mealNames } from '../rules/event-terms';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { storedIdentity } from '../services/sign-in';
import { spacedList } from '../shared/events/eligibility';
import { ListLoad } from '../shared/lists/list-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { CardHead } from '../shared/page/card-head';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { When } from '../shared/page/when';
import { MapLink } from '../shared/places/map-link';
import { AskReason } from '../shared/sending/ask-reason';
import { Confirm } from '../shared/sending/confirm';
import { Sender, type Task, checkUnder } from '../shared/sending/sender';

/** The blood requests that the user has created, to change, cancel and complete. */
@Component({
  selector: 'app-evntstts-blood-requests',
  templateUrl: './blood-requests.html',
  styleUrl: './created-posts.css',
  host: { class: 'view' },
  imports: [CardHead, Fact, IonButton, Joined, ListPage, ListRow, MapLink, When],
})
export class BloodRequests {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly nav = inject(NavController);
  private readonly pages = inject(Pages);
  private readonly reason = inject(AskReason);
  private readonly confirm = inject(Confirm);

  /**
   * EvntsttsPage provides this, so it belongs to the page that holds this view. The end method
   * relies on it to learn when that page has been left.
   */
  private readonly lifecycle = inject(PageLifecycle);

  /**
   * bldsttus reads this.list, so the loader must not run before this field is assigned; the
   * constructor starts the loading afterwards.
   */
  protected readonly list = new ListLoad(() => this.bldsttus());
  private readonly sender = new Sender();

  protected readonly same = same;
  protected readonly addressText = addressText;
  protected readonly codes = bloodRequestCodes;
  protected readonly day = dayText;
  protected readonly spacedList = spacedList;
  /**
   * Angular templates can't reach globals, so Number is exposed as a member. It turns '3' into 3,
   * but undefined into NaN.
   */
  protected readonly count = Number;
  protected readonly meals = mealNames;

  constructor() {
    this.list.loadOnEntry();
  }

  protected moment(date: string): string {
    // A string pattern replaces only the first space: '05-01-2025 10:30 AM' would become
    // '05-01-2025 @ 10:30 AM'.
    return momentText(date).replace(' ', ' @ ');
  }

  /** The id of the request, and the patient's name or id at the hospital. */
  protected patient({ bldid, bldpnm }: CreatedBloodRequest): string {
    // Id 57 with H9 gives '57/(H9)', id 57 alone gives '57 / N/A', and H9 without an id gives 'N/A
    // / (H9)'.
    if (!bldid) return `N/A / (${bldpnm})`;
    return bldpnm ? `${bldid}/(${bldpnm})` : `${bldid} / N/A`;
  }

  /**
   * Both tests must hold. The time is compared with the list's moment, not with a clock read here,
   * so the rows are judged by the same time.
   */
  protected isChangeable({ active, blddt, startdt }: CreatedBloodRequest): boolean {
    return !same(active, bloodRequestCodes.cancelled) && endsAfter(blddt, startdt, this.list.moment);
  }

  protected bldhistory({ bldid, bldgrup, blddt, pdbld, pymntmd, active }: CreatedBloodRequest): void {
    // The history page gets the blood group under the key bldnm; stctg tells this caller from the
    // organiser's events, which open the same route with 'eventcus'.
    const request = { bldid, bldnm: bldgrup, blddt, pdbld, pymntmd, active };
    this.pages.openOnline('/evnthstry', { ...request, stctg: 'bldcus' });
  }

  protected editbld({ bldid }: CreatedBloodRequest): void {
    this.pages.open('/edit', { bldid, reqctg: '4' });
  }

  protected deletbld({ bldid, bldgrup, blddt }: CreatedBloodRequest): void {
    void this.sender.send(async () => {
      const reason = await this.reason.ask({
        message: 'Please provide valid reason to cancel this Request',
        note: `Donors for ${dayText(blddt)} get your reason by SMS.`,
        empty: 'Please Enter Reason!!',
        about: bldid,
      });
      // Without a reason nothing is posted and the page stays open, because end, which leaves the
      // page, has not been called yet.
      if (!reason) return undefined;
      const text = told`${bldgrup} Blood Request is Cancelled in KeluApp. Reason: ${reason}`;
      const words = { loader: 'Request Deleting...', thanks: 'Blood Request Deleted!' };
      // The words are spread last, so they would win over equal keys in the result of end.
      return { ...(await this.end(bldid, text, 'blddel')), ...words };
    });
  }

  protected bldcomp({ bldid, bldgrup, blddt }: CreatedBloodRequest): void {
    void this.sender.send(async () => {
      const donors = `Donors for ${dayText(blddt)} who have not come yet are then told that no more blood is needed.`;
      const message = `Click Yes to Completed this Request\n\n${donors}`;
      // The question has to be answered before end is called, since end navigates away from the
      // page that asks it.
      if (!(await this.confirm.ask({ message }))) return undefined;
      const text = told`${bldgrup} Blood Request is Completed in KeluApp.`;
      return { ...(await this.end(bldid, text, 'bldcomp')), thanks: 'Blood Request Completed!' };
    });
  }

  /** Leaves the page before anything is sent: the list shows what has become of the request when it is opened again. */
  private async end(
    bldid: CreatedBloodRequest['bldid'],
    text: string,
    endpoint: 'blddel' | 'bldcomp',
  ): Promise<Task> {
    // Identity and date are read before the page is left, so the notice is complete by the time
    // post is called.
    const { id: bldcusid, phone: bldcusphn } = storedIdentity('bloodUser');
    const notice = { bldcusid, bldcusphn, bldid, text, currDate: this.scrpt.newdate() };
    if (this.networkonline.isOnline()) {
      // The listener is registered before going back, so the leave event can't be missed. The
      // await below holds the task until that event has come.
      const left = new Promise((resolve) => this.lifecycle.onLeave(() => resolve(true)));
      this.nav.back();
      await left;
    }
    return {
      post: () => this.authService.bldpostData(notice, endpoint),
      unknown: checkUnder('Created Blood Requests'),
    };
  }

  /** Loads the user's requests. If the reply has no list, the shown one stays. */
  private async bldsttus(): Promise<readonly CreatedBloodRequest[]> {
    const { id: bldcusid, phone: bldcusphn } = storedIdentity('bloodUser');
    const question = { bldcusid, bldcusphn, reqdt: '', bldcusmail: '', bldcusnm: '' } as const;
    const { requestStatus } = await this.authService.bldpostData(question, 'bldsttus');
    // Only null or undefined falls back on the shown rows; an empty array is a valid reply and
    // empties the list.
    return requestStatus ?? this.list.rows;
  }
}
