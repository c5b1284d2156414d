/*
 * Prepares the data of one event post for display: pictures, price, conditions for taking part and
 * the state of the organiser's account. The post and the current day come in from the parent, and
 * the values are computed signals that follow the post when it changes. The card loads and sends
 * nothing itself.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { heartDislikeOutline } from 'ionicons/icons';
import type { EventPostRecord } from '../../api/events';
import { accountCodes, same } from '../rules/codes';
import { momentText } from '../rules/dates';
import { paidOrFree, seatPrice } from '../rules/event-terms';
import { ScriptProvider } from '../services/script.provider';
import { ageLimits, gendersOf, spacedList, occuparry } from '../shared/events/eligibility';
import { EventFacts } from '../shared/events/event-facts';
import { EventLinks } from '../shared/events/event-links';
import { TicketTable } from '../shared/events/ticket-table';
import { Contact } from '../shared/page/contact';
import { Fact } from '../shared/page/fact';
import { Joined } from '../shared/page/joined.pipe';
import { Pictures } from '../shared/pictures/pictures';
import { posterPictures } from '../shared/pictures/posters';
import { MapLink } from '../shared/places/map-link';

/** Everything that an organiser tells of an event, and who the organiser is. */
@Component({
  selector: 'app-event-card',
  templateUrl: './event-card.html',
  styleUrl: '../shared/page/post.css',
  imports: [Contact, EventFacts, EventLinks, Fact, IonIcon, Joined, MapLink, Pictures, TicketTable],
})
export class EventCard {
  protected readonly scrpt = inject(ScriptProvider);

  readonly post = input.required<EventPostRecord>();
  /** As 2021-05-07. */
  readonly today = input.required<string>();

  /**
   * A required input can't be read while the class is being built. computed puts the reading off
   * until the value is first used, so these fields may be declared with initialisers.
   */
  protected readonly pictures = computed(() =>
    posterPictures(this.scrpt.vntpstr_imgs + this.post().vntid, this.post()),
  );
  protected readonly price = computed(() => seatPrice(this.post()));
  protected readonly paidOrFree = paidOrFree;
  protected readonly genders = computed(() => gendersOf(this.post().elgblgndr ?? ''));
  /**
   * Limits of 18 and 25 are shown as "18-25".
   */
  protected readonly ages = computed(() => ageLimits(this.post()).join('-'));
  protected readonly occupations = computed(() => occuparry(this.post().elgblccptn ?? ''));
  protected readonly specialNeeds = computed(() => spacedList(this.post().elgblspclnds));
  /**
   * Tested apart from organiserDeleted, because an account that isn't active need not be deleted;
   * with some other state both are false.
   */
  protected readonly organiserActive = computed(() => same(this.post().usractive, accountCodes.active));
  protected readonly organiserDeleted = computed(() => same(this.post().usractive, accountCodes.deleted));
  protected readonly created = computed(() => momentText(this.post().reqdt));

  constructor() {
    // ion-icon finds an icon by name only after it has been registered.
    addIcons({ heartDislikeOutline });
  }
}
