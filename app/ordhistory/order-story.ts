/*
 * Draws a `Story` that its parent loads, and does no loading or posting itself. The parent hands
 * in the load, the label of the button and the function that sends a rating, and listens to
 * `items` to open the list. `rate` is an input and not an output, because an output can't give the
 * promise of the sending back to the caller.
 */
import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { OrderRating } from '../../api/orders';
import { type Feedback, RatingCard } from '../shared/feedback/rating-card';
import { LoadNote } from '../shared/lists/load-note';
import type { RecordLoad } from '../shared/lists/record-load';
import { Fact } from '../shared/page/fact';
import { Header } from '../shared/page/header';
import { Picture } from '../shared/pictures/picture';
import { Pictures } from '../shared/pictures/pictures';
import { OrderRequest } from '../shared/trade/order-request';
import { OrderSums } from '../shared/trade/order-sums';
import { DatedHeading } from './dated-heading';
import type { Story } from './stories';

/** The details of one order from a shop or a professional, with its state and the customer's rating. */
@Component({
  selector: 'app-order-story',
  templateUrl: './order-story.html',
  styleUrl: './order-story.css',
  host: { class: 'view' },
  imports: [
    DatedHeading,
    Fact,
    Header,
    IonButton,
    IonContent,
    LoadNote,
    OrderRequest,
    OrderSums,
    Picture,
    Pictures,
    RatingCard,
  ],
})
export class OrderStory {
  readonly story = input.required<RecordLoad<Story>>();
  /** The label of the button that opens the list of ordered items or services. */
  readonly itemsButton = input.required<string>();
  /** Sends the customer's rating. */
  readonly rate = input.required<(rating: OrderRating) => Promise<unknown>>();
  /**
   * Carries no value: the parent has the order and knows what to open.
   */
  readonly items = output();

  /**
   * An order allows 200 characters, so the shared `feedbackWords`, which allow 300, don't fit
   * here.
   */
  protected readonly words = {
    noStar: 'Please give the Star Rating',
    tooLong: 'Please give the valid Feedback with in 200 character..',
    most: 200,
    submit: 'SUBMIT',
  };

  protected readonly send = (feedback: Feedback): Promise<unknown> => {
    // The story calls the number of the order `id`, while the rating sends it as `trnsid`. The
    // record must be loaded by now.
    const { id: trnsid } = this.story().record!;
    // `toDateString` gives the day on the phone's own calendar without the time, such as 'Mon Jan
    // 05 2026'.
    return this.rate()({ ...feedback, trnsid, feedbackdate: new Date().toDateString() });
  };
}
