import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { EventIdentity, SpecialNeed } from '../../api/events';
import type { NewEvent } from '../../api/organisers';
import { passes } from '../rules/checks';
import { listed } from '../rules/listed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { type Choice, ChoiceField } from '../shared/fields/choice-field';
import { genders } from '../shared/fields/person-choices';
import { SearchSelect } from '../shared/fields/search-select';
import { TextField } from '../shared/fields/text-field';
import { ListLoad } from '../shared/lists/list-load';
import { LoadAgain } from '../shared/lists/load-again';
import { PickList } from '../shared/lists/pick-list';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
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
import { agesAfter, allAges, eligibleOccupations, listText, venueLine } from './event-form.rules';
import { newEvent, storedOrganiser } from './new-event';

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
  private readonly sender = new FormSender();

  /** The organiser, as others see him. */
  private readonly userDetails = new OwnDetails<EventIdentity>(
    async () => (await this.authService.vntpostData(this.vntpstrData, 'vntmlnmdtls')).cusData1,
  );

  /** The types of event to choose from. Without them, no event can be created. */
  protected readonly eventTypes = new ListLoad(() => this.vntctglst());
  protected readonly dsbltsData = new PickList(
    async () => (await this.authService.vntpostData('', 'dsbltsdtl')).dsbltsData,
  );

  protected readonly vntpstrData = newEvent();
  // These answers are sent in another format than the fields have them. `event` puts them into the record.
  protected slots: readonly DateSlot[] = fiveSlots();
  protected venue?: Venue;
  protected images: readonly string[] = [];
  protected elgblagestrt = '';
  protected elgblagend = '';
  protected elgblgndr: readonly string[] = [];
  protected elgblccptn: readonly string[] = [];
  protected dffrntlyabld: readonly SpecialNeed[] = [];

  protected readonly dateWords = eventDateWords;
  protected readonly payeeWords = {
    digits: 'Special Symbols or Unwanted Spaces are NOT Allowed.',
    short: 'Account Number cant be less than 9 digits.',
    different: 'Account Number and Confirm Account Number not same.',
    code: "IFSC code can't be less than 9 digits.",
  };
  protected readonly genders = genders;
  protected readonly occupations = eligibleOccupations;
  protected readonly ageDatas = allAges;
  protected readonly agesAfter = agesAfter;
  protected readonly isPaidEvent = isPaidEvent;
  protected readonly lastDay = lastDay;

  constructor() {
    const kept = this.sender.keep(() => {
      const { vntpstrData, slots, venue, images } = this;
      const { elgblagestrt, elgblagend, elgblgndr, elgblccptn, dffrntlyabld } = this;
      const eligible = { elgblagestrt, elgblagend, elgblgndr, elgblccptn, dffrntlyabld };
      return { vntpstrData, slots, venue, images, ...eligible };
    });
    Object.assign(this, kept);
    void this.userDetails.load();
    void this.wllntrvnt();
  }

  /** Sets the lower age limit, and clears the upper one if it isn't higher. */
  protected agelmt(from: string): void {
    this.elgblagestrt = from;
    if (!from || Number(from) >= Number(this.elgblagend)) this.elgblagend = '';
  }

  protected changeDates(slots: readonly DateSlot[]): void {
    this.slots = slots;
    clearLateDays(this.vntpstrData, slots[0].date, lastDay(slots));
  }

  protected vntdate(): void {
    void this.sender.send(
      () =>
        this.isReady() && {
          post: async () => {
            const organiser = await this.organiser();
            return this.authService.vntpostData({ ...this.event(), ...organiser }, 'vntpstr');
          },
          long: true,
          thanks: { header: 'Success', message: 'Your request has been sent' },
          failure: { header: 'Request Failed', message: 'Oh no! Your request is failed' },
          list: { name: 'Created Events', page: '/evntstts' },
        },
    );
  }

  private isReady(): boolean {
    const { vntpstrData: event } = this;
    return passes(this.scrpt, () => [
      [this.networkonline.isOnline(), 'Please Check your Internet connection'],
      [!!event.vnttyp, 'Please Select Event Type!!', 'vnttyp'],
      [!!event.vntname.trim(), 'Please Enter your Event Name', 'vntname'],
      [!!event.vntsid.trim(), 'Please Enter your Event Id', 'vntsid'],
      ...slotChecks(this.slots, 'Event ', this.scrpt.newdate()),
      [!!this.venue, 'Please locate your Event Address in Map!!', 'venue'],
      [
        !!this.images.length || !!event.reqcontent.trim(),
        'Please Upload your poster or Enter Your Event details!!',
        'request',
      ],
      ...linkChecks(event, () => 'Please provide the link with http/https Prefix'),
      ...termsChecks(event, event),
    ]);
  }

  private async wllntrvnt(): Promise<void> {
    void this.eventTypes.fetch();
    await this.scrpt.loading('Loading...', () => this.dsbltsData.load());
  }

  private async vntctglst(): Promise<Choice[]> {
    const { shopyData } = await this.authService.vntpostData(this.vntpstrData, 'vntctglst');
    return listed(shopyData).map(({ nvtctgtxt }) => ({ text: nvtctgtxt, value: nvtctgtxt }));
  }

  private async organiser(): Promise<Pick<NewEvent, 'vntprsnnm' | 'vntprsnml'>> {
    const details = await this.userDetails.needed();
    return { vntprsnnm: details?.cusname ?? '', vntprsnml: details?.cusemail ?? '' };
  }

  private event(): NewEvent {
    const { vntpstrData: event, venue, images } = this;
    const { elgblagestrt: from, elgblagend: to } = this;
    return {
      ...tidied(event),
      ...servedFood(event),
      ...storedOrganiser(),
      ctg: event.vnttyp,
      avatar: images[0] ?? '',
      avatar1: images[1] ?? '',
      avatar2: images[2] ?? '',
      vntmplctn: venue ? venueLine(venue) : '',
      vntlt: venue?.place.lat ?? '',
      vntlng: venue?.place.lng ?? '',
      ...venueMembers(venue?.parts, 'vnt'),
      elgblagestrt: from ? Number(from) : null,
      // Whoever sets only the lower limit admits all who are older.
      elgblagend: from ? Number(to || allAges.at(-1)!.value) : null,
      elgblgndr: listText(this.elgblgndr),
      elgblccptn: listText(this.elgblccptn),
      elgblspclnds: listText(this.dffrntlyabld.map(({ dsblts }) => dsblts)),
      reqdt: this.scrpt.newdate(),
      mgsphn: '',
      rows: dateRows(this.slots, 'vntdt'),
    };
  }
}
