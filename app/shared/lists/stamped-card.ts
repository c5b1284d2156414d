/*
 * Lays a faded picture over the content of a card while a stamp is set. The stamp is the key to
 * one table that gives both the file name and the alternative text.
 */
import { Component, input } from '@angular/core';

export type Stamp = 'paid' | 'cancelled' | 'elapsed';

/**
 * Needs an entry for each `Stamp`. For example, 'paid' loads assets/imgs/amtpaid.png.
 */
const stamps = {
  paid: { picture: 'amtpaid', meaning: 'Amount paid' },
  cancelled: { picture: 'cancel', meaning: 'Cancelled' },
  elapsed: { picture: 'ELAPSED', meaning: 'Elapsed' },
};

/** A card with a stamp across it, which says that its content is paid, cancelled or elapsed. */
@Component({
  selector: 'app-stamped-card',
  template: `
    <ng-content />
    @if (stamp(); as stamp) {
      <img [src]="'assets/imgs/' + stamps[stamp].picture + '.png'" [alt]="stamps[stamp].meaning" />
    }
  `,
  styles: `
    :host {
      position: relative;
    }

    img {
      position: absolute;
      top: 3px;
      right: 38px;
      width: 66px;
      opacity: 0.7;
      pointer-events: none;
    }
  `,
  host: { class: 'card' },
})
export class StampedCard {
  readonly stamp = input<Stamp | undefined>();

  protected readonly stamps = stamps;
}
