/*
 * Shows the events that the stored event user has created, with a stamp on those that are
 * cancelled or over, and leads to their history, editing and cancelling. On creation two things
 * are started side by side: fetching the organiser's name and e-mail address, and loading the list
 * on entry. Both build their request from the same question, which takes whatever contact details
 * are known at that time, so the first list request may go out without them. Cancelling asks for a
 * reason, posts it and then lets the sender deal with the matching row.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { CreatedEvent } from '../../api/participants';
import { addressText } from '../rules/address';
import { dayText, momentText } from '../rules/dates';
import {
  dayPassed,
  discountText,
  endsAfter,
  isCancelled,
  mealNames,
  paymentLogos,
} from '../rules/event-terms';
import { priceText } from '../rules/money';
import { told } from '../rules/texts';
import { hasDiscountedPrice } from '../rules/tickets';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { storedIdentity } from '../services/sign-in';
import { settings } from '../settings';
import { AnswerFields } from '../shared/events/answer-fields';
import { EligiblePeople } from '../shared/events/eligible-people';
import { EventLinks } from '../shared/events/event-links';
import { TicketTable } from '../shared/events/ticket-table';
import { ListLoad } from '../shared/lists/list-load';
import { ListPage, ListRow } from '../shared/lists/list-page';
import { StampedCard } from '../shared/lists/stamped-card';
import { CardHead } from '../shared/page/card-head';
import { Fact } from '../shared/page/fact';
import { When } from '../shared/page/when';
import { freshPicture } from '../shared/pictures/fresh-picture';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';
import { MapLink } from '../shared/places/map-link';
import { AskReason } from '../shared/sending/ask-reason';
import { Sender, cancelsRow } from '../shared/sending/sender';

/**
 * The keys are what stamp may return, by way of keyof typeof states, so a new stamp needs an entry
 * here first.
 */
const states = { cancelled: 'Cancelled', elapsed: 'Event Elapsed' };

/** The events that an organiser has created: to change and cancel, and to see who applied. */
@Component({
  selector: 'app-evntstts-organiser-events',
  templateUrl: './organiser-events.html',
  styleUrl: './created-posts.css',
  host: { class: 'view' },
  imports: [
    CardHead,
    EligiblePeople,
    EventLinks,
    Fact,
    IonButton,
    ListPage,
    ListRow,
    MapLink,
    Pictures,
    AnswerFields,
    StampedCard,
    TicketTable,
    When,
  ],
})
export class OrganiserEvents {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);
  private readonly reason = inject(AskReason);

  /** The organiser's name and e-mail address, which are sent with each request; empty until they are loaded. */
  private vntdata = { vntcusmail: '', vntcusnm: '' };
  /**
   * The loader falls back on this.list.rows, so it may run only once this field is set. The sender
   * below needs the list as well and has to follow it.
   */
  protected readonly list = new ListLoad(() => this.vntsttus());
  private readonly sender = new Sender(this.list);

  protected readonly states = states;
  protected readonly hasDiscountedPrice = hasDiscountedPrice;
  protected readonly priceText = priceText;
  protected readonly addressText = addressText;
  protected readonly moment = momentText;
  protected readonly count = Number;
  protected readonly discount = discountText;
  protected readonly logos = paymentLogos;
  protected readonly meals = mealNames;

  constructor() {
    // Not awaited, so a slow or failed reply doesn't hold up the list.
    void this.wllntrvnt();
    this.list.loadOnEntry();
  }

  protected pictures(event: CreatedEvent): string[] {
    // The event's id completes the picture path. Missing pictures are filtered out before
    // freshPicture is applied to the rest.
    return posterPictures(this.scrpt.vntpstr_imgs + event.vntid, event)
      .filter(Boolean)
      .map(freshPicture);
  }

  /**
   * A cancelled event is ruled out first; otherwise date and start time are compared with the
   * list's moment.
   */
  protected isChangeable(event: CreatedEvent): boolean {
    return !isCancelled(event) && endsAfter(event.vntdt, event.startdt, this.list.moment);
  }

  protected stamp(event: CreatedEvent): keyof typeof states | undefined {
    // Cancellation is tested first, so a cancelled event whose day has passed is stamped as
    // cancelled, not as elapsed.
    if (isCancelled(event)) return 'cancelled';
    // Only the date counts here, while isChangeable also looks at the start time. An event of
    // today that has begun can thus be closed to changes and still carry no stamp.
    return dayPassed(event.vntdt, this.list.moment) ? 'elapsed' : undefined;
  }

  protected vnthistory({ vntid, vntname: vntnm, vntdt, pdvnt, pymntmd, active }: CreatedEvent): void {
    // Renames vntname to vntnm, the key that the history page gets from the officers' events too.
    const event = { vntid, vntnm, vntdt, pdvnt, pymntmd, active };
    this.pages.openOnline('/evnthstry', { ...event, stctg: 'eventcus' });
  }

  protected editvnt({ vntid }: CreatedEvent): void {
    // Organisers edit in '/order' with edtvnt set, not in '/edit' as officers and blood users do.
    this.pages.open('/order', { vntid, edtvnt: '1' });
  }

  protected deletEvent(event: CreatedEvent): void {
    const { vntid, vntname, vntdt } = event;
    void this.sender.send(async () => {
      const reason = await this.reason.ask({
        message: 'Please provide valid reason to cancel this Event',
        note: `Guests for ${dayText(vntdt)} get your reason by SMS.`,
        empty: 'Please provid valid reason!',
        about: vntid,
      });
      // Ends the task before anything is built or posted if no reason was given.
      if (!reason) return undefined;
      // The key for the template is tempid1 here but tempid in the officers' cancellation,
      // although both take the same setting.
      const cancellation = {
        vntcusid: storedIdentity('eventUser').id,
        tempid1: settings.eventCancelledTemplate,
        vntid,
        text: told`KeluApp - ${vntname} Event is Cancelled. Reason: ${reason}`,
      };
      return {
        post: () => this.authService.vntpostData(cancellation, 'vntdel'),
        loader: 'Event Deleting...',
        thanks: 'Event Deleted!',
        ...cancelsRow(this.list, (one) => one.vntid === vntid),
      };
    });
  }

  private question() {
    const { id: vntcusid, phone: vntcusphn } = storedIdentity('eventUser');
    // The contact details are spread in at each call, so a reload after wllntrvnt has finished
    // sends the loaded values.
    return { vntcusid, vntcusphn, reqdt: '', ...this.vntdata } as const;
  }

  private async wllntrvnt(): Promise<void> {
    // A failed request becomes undefined, which keeps the unawaited promise from being rejected by
    // it; the contact details then stay as they were.
    const reply = await this.authService.vntpostData(this.question(), 'vntmlnmdtls').catch(() => undefined);
    if (!reply?.cusData1) return;
    // Replaces both values in one step. The e-mail address may be absent from the reply, hence its
    // fallback.
    this.vntdata = { vntcusnm: reply.cusData1.cusname, vntcusmail: reply.cusData1.cusemail ?? '' };
  }

  /** Loads the organiser's events. If the reply has no list, the shown one stays. */
  private async vntsttus(): Promise<readonly CreatedEvent[]> {
    const { requestStatus } = await this.authService.vntpostData(this.question(), 'vntsttus');
    // An empty array counts as a list and clears the rows; only null or undefined keeps them.
    return requestStatus ?? this.list.rows;
  }
}
