import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { EventIdentity, EventsApi, SpecialNeed } from '../../api/events';
import type { NewEvent } from '../../api/organisers';
import { passes } from '../rules/checks';
import { listed } from '../rules/listed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { type Choice, ChoiceField } from '../shared/fields/choice-field';
import { genders, occupations } from '../shared/fields/person-choices';
import { SearchSelect } from '../shared/fields/search-select';
import { TextField } from '../shared/fields/text-field';
import { ListLoad } from '../shared/lists/list-load';
import { LoadAgain } from '../shared/lists/load-again';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';
import { linkChecks, termsChecks } from '../shared/post-form/checks';
import { DateSlots, eventDateWords } from '../shared/post-form/date-slots';
import { FoodFields, noFood, servedFood } from '../shared/post-form/food-fields';
import { LinkFields, noLinks } from '../shared/post-form/link-fields';
import { OfferFields } from '../shared/post-form/offer-fields';
import { PayeeFields } from '../shared/post-form/payee-fields';
import { PaymentFields } from '../shared/post-form/payment-fields';
import { QuestionFields, noQuestions } from '../shared/post-form/question-fields';
import { type DateSlot, dateRows, fiveSlots, lastDay, slotChecks } from '../shared/post-form/slots';
import { isPaid, keepDaysBefore, noTerms, tidied } from '../shared/post-form/terms';
import { TicketFields } from '../shared/post-form/ticket-fields';
import { type Venue, VenuePin, venueMembers } from '../shared/post-form/venue-pin';
import { RequestForm } from '../shared/sending/request-form';
import { SendForm } from '../shared/sending/send-form';
import { SentLists } from '../shared/sending/sent-lists';
import { agesAfter, allAges, listText, venueLine } from './event-form.rules';

/** An organiser creates an event. */
@Component({
  selector: 'app-reqall-event-form',
  templateUrl: './event-form.html',
  host: { class: 'view' },
  imports: [
    Actions,
    ChoiceField,
    DateSlots,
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
    SearchSelect,
    TextField,
    TicketFields,
    VenuePin,
  ],
})
export class EventForm {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly sender = new SendForm();
  private readonly sentLists = inject(SentLists);

  private vntDetails = storedUser('eventUser');
  /** The organiser, as others see him. */
  private userDetails: Promise<EventIdentity | undefined>;

  /** Without them no event can be created. */
  protected readonly eventTypes = new ListLoad(() => this.vntctglst());
  protected dsbltsData?: SpecialNeed[];

  protected vnttyp = '';
  protected vntname = '';
  protected vntsid = '';
  protected slots: readonly DateSlot[] = fiveSlots();
  protected venue?: Venue;
  protected images: readonly string[] = [];
  protected reqcontent = '';
  protected readonly links = noLinks();
  protected elgblagestrt = '';
  protected elgblagend = '';
  protected elgblgndr: readonly string[] = [];
  protected elgblccptn: readonly string[] = [];
  protected dffrntlyabld: readonly SpecialNeed[] = [];
  protected readonly terms = noTerms();
  protected readonly food = noFood();
  protected readonly questions = noQuestions();

  protected readonly dateWords = eventDateWords;
  protected readonly payeeWords = {
    digits: 'Special Symbols or Unwanted Spaces are NOT Allowed.',
    short: 'Account Number cant be less than 9 digits.',
    different: 'Account Number and Confirm Account Number not same.',
    code: "IFSC code can't be less than 9 digits.",
  };
  protected readonly genders = genders;
  protected readonly occupations = occupations;
  protected readonly ageDatas = allAges;
  protected readonly agesAfter = agesAfter;
  protected readonly isPaid = isPaid;
  protected readonly lastDay = lastDay;

  constructor() {
    this.userDetails = this.askName();
    void this.wllntrvnt();
    inject(Visit).onEntry(() => (this.vntDetails = storedUser('eventUser')));
  }

  /** An age that nobody can have any more is chosen anew. */
  protected agelmt(from: string): void {
    this.elgblagestrt = from;
    if (!from || Number(from) >= Number(this.elgblagend)) this.elgblagend = '';
  }

  protected changeDates(slots: readonly DateSlot[]): void {
    this.slots = slots;
    keepDaysBefore(this.terms, slots[0].date, lastDay(slots));
  }

  protected vntdate(): void {
    const ready = passes(this.scrpt, () => [
      [this.networkonline.isOnline(), 'Please Check your Internet connection'],
      [!!this.vnttyp, 'Please Select Event Type!!', 'vnttyp'],
      [!!this.vntname.trim(), 'Please Enter your Event Name', 'vntname'],
      [!!this.vntsid.trim(), 'Please Enter your Event Id', 'vntsid'],
      ...slotChecks(this.slots, 'Event ', this.scrpt.newdate()),
      [!!this.venue, 'Please locate your Event Address in Map!!', 'venue'],
      [
        !!this.images.length || !!this.reqcontent.trim(),
        'Please Upload your poster or Enter Your Event details!!',
        'request',
      ],
      ...linkChecks(this.links, () => 'Please provide the link with http/https Prefix'),
      ...termsChecks(this.terms, this.food),
    ]);
    if (!ready) return;
    const event = this.vntpstrData();
    void this.sender.send({
      post: async () => this.authService.vntpostData({ ...event, ...(await this.organiser()) }, 'vntpstr'),
      once: event,
      ...this.sentLists.event(event),
      long: true,
      thanks: { header: 'Success', message: 'Your request has been sent' },
      failure: { header: 'Request Failed', message: 'Oh no! Your request is failed' },
    });
  }

  private async wllntrvnt(): Promise<void> {
    void this.eventTypes.fetch();
    const needs = await this.scrpt.loading('Loading...', () => this.ask('', 'dsbltsdtl'));
    this.dsbltsData = needs?.dsbltsData;
  }

  private async vntctglst(): Promise<Choice[]> {
    const { shopyData } = await this.authService.vntpostData(this.vntpstrData(), 'vntctglst');
    return listed(shopyData).map(({ nvtctgtxt }) => ({ text: nvtctgtxt, value: nvtctgtxt }));
  }

  private async askName(): Promise<EventIdentity | undefined> {
    return (await this.ask(this.vntpstrData(), 'vntmlnmdtls'))?.cusData1;
  }

  /** A name that could not be loaded is asked for once more. */
  private async organiser(): Promise<Pick<NewEvent, 'vntprsnnm' | 'vntprsnml'>> {
    const details = (await this.userDetails) ?? (await (this.userDetails = this.askName()));
    return { vntprsnnm: details?.cusname ?? '', vntprsnml: details?.cusemail ?? '' };
  }

  /** A list that doesn't come stays empty. */
  private ask<E extends keyof EventsApi>(
    sent: EventsApi[E]['sent'],
    endpoint: E,
  ): Promise<EventsApi[E]['reply'] | undefined> {
    return this.authService.vntpostData(sent, endpoint).catch(() => undefined);
  }

  private vntpstrData(): NewEvent {
    const { venue, images, vnttyp } = this;
    const ages = !!this.elgblagestrt && !!this.elgblagend;
    return {
      vntcusid: this.vntDetails?.vntcusid ?? '',
      vntcusphn: this.vntDetails?.cusphone ?? '',
      vntprsnnm: '',
      vntprsnml: '',
      vnttyp,
      ctg: vnttyp,
      vntname: this.vntname,
      vntsid: this.vntsid,
      avatar: images[0] ?? '',
      avatar1: images[1] ?? '',
      avatar2: images[2] ?? '',
      reqcontent: this.reqcontent,
      vntmplctn: venue ? venueLine(venue) : '',
      vntlt: venue?.place.lat ?? '',
      vntlng: venue?.place.lng ?? '',
      ...venueMembers(venue?.parts, 'vnt'),
      ...this.links,
      elgblagestrt: ages ? this.elgblagestrt : null,
      elgblagend: ages ? this.elgblagend : null,
      elgblgndr: listText(this.elgblgndr),
      elgblccptn: listText(this.elgblccptn),
      elgblspclnds: listText(this.dffrntlyabld.map(({ dsblts }) => dsblts)),
      ...tidied(this.terms),
      ...this.food,
      ...servedFood(this.food),
      ...this.questions,
      reqdt: this.scrpt.newdate(),
      rows: dateRows(this.slots, 'vntdt'),
      vntdt: '',
      startdt: '',
      enddt: '',
      addrdif: '',
      payment_id: '',
      mgsphn: '',
    };
  }
}
