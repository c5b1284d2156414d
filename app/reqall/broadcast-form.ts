import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { BroadcastDraft, NewBroadcast, OwnCollege, OwnCollegeQuestion } from '../../api/broadcasts';
import type { FilterReply } from '../filter/filter.records';
import { type Check, passes } from '../rules/checks';
import { same } from '../rules/codes';
import { localDay, momentOf } from '../rules/dates';
import { listed } from '../rules/listed';
import { type StudentSearch, studentCriteria, takeCriteria } from '../rules/student-search';
import { joined } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedOfficer, storedUser } from '../services/sign-in';
import { type Choice, ChoiceField } from '../shared/fields/choice-field';
import { TextField } from '../shared/fields/text-field';
import { TickLine } from '../shared/fields/tick-line';
import { ListLoad } from '../shared/lists/list-load';
import { LoadAgain } from '../shared/lists/load-again';
import { Actions } from '../shared/page/actions';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { NavigationState } from '../shared/page/navigation-state';
import { RedirectHome } from '../shared/page/redirect-home';
import { linkChecks, termsChecks } from '../shared/post-form/checks';
import { DateSlots, eventDateWords } from '../shared/post-form/date-slots';
import { FoodFields, servedFood } from '../shared/post-form/food-fields';
import { LinkFields } from '../shared/post-form/link-fields';
import { OfferFields } from '../shared/post-form/offer-fields';
import { PayeeFields } from '../shared/post-form/payee-fields';
import { PaymentFields } from '../shared/post-form/payment-fields';
import { QuestionFields } from '../shared/post-form/question-fields';
import { type DateSlot, dateRows, fiveSlots, lastDay, slotChecks } from '../shared/post-form/slots';
import { isPaidEvent, clearLateDays, tidied } from '../shared/post-form/terms';
import { TicketFields } from '../shared/post-form/ticket-fields';
import { type Venue, VenuePin, venueMembers } from '../shared/post-form/venue-pin';
import { FormSender } from '../shared/sending/form-sender';
import { OwnDetails } from '../shared/sending/own-details';
import { RequestForm } from '../shared/sending/request-form';
import { type Listener, listeners, narrowed, reached, venueText } from './audience';
import { newBroadcast } from './new-broadcast';

/** A placement officer announces an event to the students of colleges, or to other placement officers. */
@Component({
  selector: 'app-reqall-broadcast-form',
  templateUrl: './broadcast-form.html',
  styles: `
    /* As high as a college whose name takes two lines */
    .to-come {
      height: 104px;
    }

    .more img {
      width: 22px;
      margin-inline-end: 8px;
    }
  `,
  host: { class: 'view' },
  imports: [
    Actions,
    ChoiceField,
    DateSlots,
    RedirectHome,
    Fact,
    FoodFields,
    Header,
    IonButton,
    IonContent,
    LinkFields,
    LoadAgain,
    OfferFields,
    PayeeFields,
    PaymentFields,
    QuestionFields,
    RequestForm,
    TextField,
    TickLine,
    TicketFields,
    VenuePin,
  ],
})
export class BroadcastForm {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly sender = new FormSender();

  protected readonly found = inject(NavigationState).senddata.colleges;
  protected readonly several = same(this.found?.reqctg, 2);
  protected readonly toOfficers = this.found?.stdpcl === 'plc';
  /** All colleges that the map has found, and those of them that fit the current criteria. */
  private readonly mapdatareff: readonly Listener[] = this.found ? listeners(this.found) : [];
  protected mapdata: readonly Listener[] = this.mapdatareff;
  protected readonly college = this.mapdatareff[0]?.clgnm ?? '';
  /**
   * The criteria by which the students were counted, and those that the officer wants. They differ if the last count
   * failed.
   */
  private criteria: StudentSearch = structuredClone(this.found?.filter ?? { ctg: '2' });
  private readonly wanted: StudentSearch = structuredClone(this.criteria);

  /** The officer's own college, where an event takes place unless another place is pinned. */
  private readonly own = new OwnDetails<OwnCollege>(() => this.clgdats());
  protected readonly stdDatas = new ListLoad(() => this.vntlist());

  protected readonly pstrData = newBroadcast(this.found?.stdpcl ?? 'std');
  protected slots: readonly DateSlot[] = fiveSlots();
  protected venue?: Venue;
  protected images: readonly string[] = [];

  protected readonly dateWords = eventDateWords;
  protected readonly payeeWords = {
    digits: 'Special Symbols or Unwanted Spaces are NOT Allowed.',
    different: 'Account Number and Confirm Account Number not same.',
    code: 'Please check your IFSC code.',
  };
  protected readonly same = same;
  protected readonly isPaidEvent = isPaidEvent;
  protected readonly lastDay = lastDay;

  constructor() {
    if (!this.found) return;
    const { mapdatareff, mapdata, ...own } = this.sender.keep(() => {
      const { mapdatareff, mapdata, criteria, wanted, pstrData, slots, venue, images } = this;
      return { mapdatareff, mapdata, criteria, wanted, pstrData, slots, venue, images };
    });
    Object.assign(this, own, { mapdatareff, mapdata: narrowed(mapdatareff, mapdata) });
    void this.stdDatas.fetch();
    void this.own.load();
  }

  protected get count(): number {
    return reached(this.mapdata);
  }

  protected selectclg(college: Listener): void {
    college.selected = !college.selected;
  }

  protected changeDates(slots: readonly DateSlot[]): void {
    this.slots = slots;
    clearLateDays(this.pstrData, slots[0].date, lastDay(slots));
  }

  protected sntplc(): void {
    this.pstrData.sntplc = same(this.pstrData.sntplc, 1) ? 0 : 1;
  }

  protected async filter(): Promise<void> {
    const { FilterPage } = await import('../filter/filter.page');
    // The filter shows the criteria for students only if `ctg` is 2.
    const inputs = { fltr: { ...this.wanted, ctg: '2' }, reqfrm: 'reqall_stdoly' };
    const reply = await this.scrpt.presentModal<FilterReply>(FilterPage, inputs);
    if (!reply) return;
    takeCriteria(this.wanted, reply.fltr);
    const criteria = structuredClone(this.wanted);
    // With several colleges, the search isn't limited to those in the list, because others may fit again.
    const search = this.current(this.several ? [] : String(this.mapdatareff[0].clgid), criteria);
    const answer = await this.scrpt
      .lookUp(() => this.authService.mgspostData(search, 'filterstd'))
      .catch(() => undefined);
    if (!answer?.locations) return this.scrpt.presentToast('Something Went Wrong!!! Please Try Again!!!');
    this.criteria = criteria;
    this.mapdata = narrowed(this.mapdatareff, answer.locations);
    if (!this.mapdata.some(({ count }) => count)) {
      this.scrpt.presentToast('No student meets these criteria. Please change them.');
    }
  }

  protected multiDate(): void {
    void this.sender.send(async () => {
      if (!passes(this.scrpt, () => [this.networkonline.onlineCheck, ...this.checks()])) {
        // The checks need the officer's own college, so it is loaded again if that failed before.
        if (!this.own.details) void this.own.load();
        return undefined;
      }
      const failure = this.several ? 'Oh no! Your Request is failed' : 'Oh no! Your request is failed';
      return {
        post: async () => {
          // The broadcast names the officer's own college, so this waits for it.
          await this.own.needed();
          return this.authService.mgspostData(this.broadcast(), 'vntrequest');
        },
        long: true,
        thanks: { header: 'Success', message: 'Your request has been sent' },
        failure: { header: 'Request Failed', message: failure },
        list: { name: 'To Colleges Students', page: '/evntstts', ctg: this.pstrData.ctg },
      };
    });
  }

  private broadcast(): NewBroadcast {
    const colleges = this.mapdata.filter(({ selected }) => selected).map(({ clgid }) => clgid);
    const current = this.current(this.toOfficers ? [] : colleges.join(','));
    return {
      ...tidied(current),
      ...servedFood(current),
      reqdt: localDay(this.scrpt.newdate()),
      rows: dateRows(this.slots, 'vntdt'),
    };
  }

  private checks(): Check[] {
    const { pstrData } = this;
    const ofOne = !this.several && !this.toOfficers;
    // An event can be announced at any hour of its day, so its end is compared with the beginning of today.
    const today = momentOf(localDay(this.scrpt.newdate()), '');
    const [, , undated] = slotChecks(this.slots, '', today).find(([holds]) => !holds) ?? [];
    return [
      [this.toOfficers || this.mapdata.some(({ selected }) => selected), 'No college is selected'],
      [!!pstrData.ctg, 'Please select your Event Type', 'ctg'],
      [!!pstrData.jbid.trim(), 'Please Enter your Event Id', 'jbid'],
      [
        !!this.images.length || !!pstrData.reqcontent.trim(),
        `Please Upload your poster or Enter Your ${ofOne ? 'Event details' : 'Requirements'}`,
        'request',
      ],
      [!undated, 'Please enter your Event Date and Time', undated],
      [
        !!this.venue || !!this.own.details?.clglt,
        ofOne ? 'Please locate your Event Address in Map1!!' : 'Please enter your Event Address',
        'venue',
      ],
      ...linkChecks(pstrData, (name) =>
        name.startsWith('vntphtlnk')
          ? 'Please provide the Photo drive link with http/https Prefix'
          : 'Please provide the link with http/https Prefix',
      ),
      ...termsChecks(pstrData, pstrData),
    ];
  }

  private async clgdats(): Promise<OwnCollege | undefined> {
    const { plcmntfcrid, plcphn, plcnm } = storedOfficer();
    const question: OwnCollegeQuestion = {
      pclimg: '',
      pclimg1: '',
      pclimg2: '',
      reqcntnt: '',
      stdfile: '',
      pclreqsentdate: '',
      plcmntfcrid,
      plcphn,
      crpdtlid: '',
      ctgtxt: '',
      crpphone: '',
      plcnm,
      clgnm: storedUser('officer')?.clgnm ?? '',
      pclreqenddate: '',
    };
    return (await this.authService.mgspostData(question, 'clgdetails')).requestData;
  }

  private async vntlist(): Promise<Choice[]> {
    const { shopyData } = await this.authService.mgspostData({ ctg: 'vntplc' }, 'crplist');
    return listed(shopyData).map(({ crprtctgtxt: text, ctgvlu: value = '' }) => ({ text, value }));
  }

  private ownCollege(): Pick<BroadcastDraft, 'plcclgid' | 'plcclgname'> {
    const { details } = this.own;
    return { plcclgid: details?.clgid ?? '', plcclgname: details?.clgnm ?? '' };
  }

  private venueMembers() {
    const { venue } = this;
    const own = this.own.details;
    const parts = venueMembers(venue?.parts, 'vnt');
    const lines = [venueText(parts), venue?.place.address];
    // Students of several colleges read the address as the officer has completed it. All others read the one from the
    // map.
    const pinned = (this.several && !this.toOfficers ? lines : lines.reverse()).find(Boolean);
    return {
      ...parts,
      clgmplctn: pinned || joined([own?.clgdstrct, own?.clgstt], ','),
      clglt: venue?.place.lat ?? own?.clglt ?? '',
      clglng: venue?.place.lng ?? own?.clglng ?? '',
    };
  }

  /** The record of the broadcast, as it is now. The search for students sends the same record. */
  private current(clgid: BroadcastDraft['clgid'], criteria = this.criteria): BroadcastDraft {
    const { pstrData, images, found } = this;
    return {
      ...pstrData,
      ...studentCriteria(criteria),
      clgid,
      avatar: images[0] ?? '',
      avatar1: images[1] ?? '',
      avatar2: images[2] ?? '',
      ...this.venueMembers(),
      ...this.ownCollege(),
      addrdif: found!.addrdif ?? '',
    };
  }
}
