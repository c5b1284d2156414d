/*
 * Collects an invitation to one company or to a list of companies and sends it in the name of a
 * placement officer. The navigation state decides which of the two cases applies and whether a
 * venue is needed. The fields hold what the user enters; pclregister has isReady check them, and
 * then ask builds the record with pclData and posts it. A refusal comes back from ask as a key
 * into the texts that pclregister supplies.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { Company, CompanyRequestRecord } from '../../api/college';
import { addressLine } from '../rules/address';
import { passes } from '../rules/checks';
import { indianDay, requestDates } from '../rules/dates';
import { earliestEnd, endFault, latestStart, usualEnd } from '../rules/times';
import { digits } from '../rules/typed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { DateField } from '../shared/fields/date-field';
import { TextField } from '../shared/fields/text-field';
import { TickLine } from '../shared/fields/tick-line';
import { TimeField } from '../shared/fields/time-field';
import { Actions } from '../shared/page/actions';
import { Contact } from '../shared/page/contact';
import { Header } from '../shared/page/header';
import { Leaving } from '../shared/page/leaving';
import { NavigationState } from '../shared/page/navigation-state';
import { type Venue, VenuePin } from '../shared/post-form/venue-pin';
import type { Outcome } from '../shared/sending/errand';
import { FormSender } from '../shared/sending/form-sender';
import { RequestForm } from '../shared/sending/request-form';

/** A placement officer invites companies to an event at the college. */
@Component({
  selector: 'app-company-request',
  templateUrl: './company-request.html',
  styleUrls: ['./requ.css', './company-request.css'],
  imports: [
    Actions,
    Contact,
    DateField,
    Header,
    IonButton,
    IonContent,
    RequestForm,
    TextField,
    TickLine,
    TimeField,
    VenuePin,
  ],
})
export class CompanyRequest {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly sender = new FormSender();

  private readonly officer = storedUser('officer');
  /**
   * Has to stand before company, crpData and needsVenue, because field initialisers run in the
   * order in which they are written. The page can only be built when the navigation state has a
   * companies entry.
   */
  private readonly asked = inject(NavigationState).senddata.companies!;

  /**
   * Set only for category '1', where crpData is a single company. isReady and ask take its
   * presence as the sign of a request to one company.
   */
  protected readonly company = this.asked.reqctg === '1' ? this.asked.crpData : undefined;
  /**
   * The rows are copies, so a tick changes them and not the objects in the navigation state. They
   * start selected: three companies handed over give three chosen ones until the user unticks
   * some.
   */
  protected readonly crpData: (Company & { selected: 0 | 1 })[] =
    this.asked.reqctg === '2' ? this.asked.crpData.map((company) => ({ ...company, selected: 1 })) : [];
  /** An industrial visit takes place at the company. */
  protected readonly needsVenue = this.asked.ctgtxt !== 'crpiv';
  // The first and the last day that can be chosen.
  protected readonly year: string;
  protected readonly year1: string;

  protected readonly latestStart = latestStart;
  protected readonly usualEnd = usualEnd;
  protected readonly digits = digits;

  protected date1: string | null = null;
  protected start1 = '';
  protected end1 = '';
  protected images: readonly string[] = [];
  protected reqcntnt = '';
  protected nosts = '';
  protected venue?: Venue;

  constructor() {
    inject(Leaving).askOnceDirty();
    // Reads the fields when it is called, so it gives their values at that moment. crpData is
    // included because its rows carry the ticks. A new form field must be added to both lists, or
    // it is not kept.
    const kept = this.sender.keep(() => {
      const { crpData, date1, start1, end1, images, reqcntnt, nosts, venue } = this;
      return { crpData, date1, start1, end1, images, reqcntnt, nosts, venue };
    });
    // Runs after the field initialisers, so kept values replace the defaults. Object.assign
    // ignores undefined, so the defaults stay when nothing was kept.
    Object.assign(this, kept);

    // The event can take place tomorrow at the earliest. setDate carries over the end of a month:
    // on 31 May, day 32 becomes 1 June.
    const tomorrow = this.scrpt.newdate();
    tomorrow.setDate(tomorrow.getDate() + 1);
    this.year = indianDay(tomorrow);
    // A second date object, because setDate has already moved the first. setMonth carries over the
    // year: November has index 10, and 13 becomes February of the next year.
    const inThreeMonths = this.scrpt.newdate();
    inThreeMonths.setMonth(inThreeMonths.getMonth() + 3);
    this.year1 = indianDay(inThreeMonths);
  }

  protected get mintime1(): string {
    return earliestEnd(this.start1);
  }

  /**
   * Changes the row in place; chosen reads the flags anew at each use.
   */
  protected selectcrp(company: { selected: 0 | 1 }): void {
    company.selected = company.selected ? 0 : 1;
  }

  protected changeTime1(): void {
    // An end that doesn't fit the start is emptied, so isReady asks for it again before anything
    // is sent.
    const fault = endFault(this.start1, this.end1);
    if (!fault) return;
    this.end1 = '';
    this.scrpt.presentToast(fault);
  }

  protected pclregister(): void {
    // The function gives false when a check fails, and the task otherwise. The keys of refusals
    // must match the texts that ask returns, 'dctv' and 'none'.
    void this.sender.send(
      () =>
        this.isReady() && {
          post: () => this.ask(),
          loader: 'Requesting...',
          long: true,
          refusals: {
            dctv: {
              header: 'Request Failed',
              message: 'Your profile is currently deactive, you have been replaced by Someone!!',
            },
            none: { header: 'Request Failed', message: 'Oh no! Your Request is failed Try again!!' },
          },
          failure: { header: 'Registration Failed', message: 'Oh no! Your registration is failed' },
          list: { name: 'To Company', page: '/status', ctg: this.asked.ctgtxt },
        },
    );
  }

  private isReady(): boolean {
    // The number of participants must be digits with at least one other than 0: "012" passes,
    // "000" doesn't. A pinned venue counts only if it yields an address.
    return passes(this.scrpt, () => [
      this.networkonline.onlineCheck,
      [
        // The chosen day may have come while the form was open.
        !!this.date1 && this.date1 > indianDay(this.scrpt.newdate()),
        'Please Fill the Date of the Event!',
        'date',
      ],
      [!!this.start1, 'Please Fill the Statring Time of the Event!', 'start'],
      [!!this.end1, 'Please Fill the Ending Time of the Event!', 'end'],
      [
        !!this.images.length || !!this.reqcntnt.trim(),
        'Please Upload your poster or Enter Your Requirements',
        'request',
      ],
      [!!this.nosts, 'Please Enter Total Number of Participants!', 'participants'],
      [/^\d*[1-9]\d*$/.test(this.nosts), 'Please Enter Valid Total Number of Participants!', 'participants'],
      [!!this.address || !this.needsVenue, 'Please Pin Your Venue location!', 'venue'],
      [!!this.company || !!this.chosen.length, 'No Company is selected', 'companies'],
    ]);
  }

  private get chosen() {
    return this.crpData.filter(({ selected }) => selected);
  }

  /** Sends the request. `dctv` in the reply says that somebody else has taken the officer's place. */
  private async ask(): Promise<Outcome> {
    // For a list, the record's own crpdtlid and crpphone are empty, and the chosen rows go along
    // as crp.
    const request = this.pclData();
    const { success, dctv } = await (this.company
      ? this.authService.mgspostData(request, 'pclrqst')
      : this.authService.mgspostData({ ...request, crp: this.chosen }, 'pclrqstall'));
    return { success, error: { text: dctv ? 'dctv' : 'none' } };
  }

  private get address(): string {
    return this.venue ? addressLine(this.venue.parts, '') : '';
  }

  private pclData(): CompanyRequestRecord {
    const { officer, venue } = this;
    const { cusreqsentdate, cusreqenddate } = requestDates(this.scrpt.newdate());
    // There is room for three images; a fourth would be left out. What is unknown goes as an empty
    // string, such as the venue's members when nothing is pinned.
    return {
      pclimg: this.images[0] ?? '',
      pclimg1: this.images[1] ?? '',
      pclimg2: this.images[2] ?? '',
      reqcntnt: this.reqcntnt,
      stdfile: '',
      pclreqsentdate: cusreqsentdate,
      plcmntfcrid: officer?.plcmntfcrid ?? '',
      plcphn: officer?.plcphn ?? '',
      crpdtlid: this.company?.crpdtlid ?? '',
      ctgtxt: this.asked.ctgtxt,
      crpphone: this.company?.crpphone ?? '',
      plcnm: officer?.plcnm ?? '',
      clgnm: officer?.clgnm ?? '',
      pclreqenddate: cusreqenddate,
      nosts: this.nosts,
      vntdt: this.date1 ?? '',
      starttm: this.start1,
      endtm: this.end1,
      clgmplctn: this.address,
      clglt: venue?.place.lat ?? '',
      clglng: venue?.place.lng ?? '',
      vntthrghfr: venue?.parts.thrghfr ?? '',
      vntsbthrghfr: venue?.parts.sbthrghfr ?? '',
      vntadmnstrtvr: venue?.parts.admnstrtvr ?? '',
      vntctryNm: venue?.parts.ctryNm ?? '',
      vntlclty: venue?.parts.lclty ?? '',
      vntsbAdmnstrtvr: venue?.parts.sbAdmnstrtvr ?? '',
      vntsbLclty: venue?.parts.sbLclty ?? '',
      vntpstlCd: venue?.parts.pstlCd ?? '',
    };
  }
}
