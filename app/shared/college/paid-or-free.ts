import { Component, input } from '@angular/core';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';

/** A line that says whether an event is paid or free. It is empty if the record doesn't tell. */
@Component({
  selector: 'app-paid-or-free',
  template: `
    @if (same(pdvnt(), 1)) {
      <p class="paid">This is a Paid Event</p>
    } @else if (same(pdvnt(), 0)) {
      <p>This is a Free Event</p>
    }
  `,
  styles: `
    p {
      margin: -6px 0 6px;
      color: var(--ion-color-success-shade);
      font-weight: 500;
    }

    .paid {
      color: var(--ion-color-danger);
    }
  `,
})
export class PaidOrFree {
  readonly pdvnt = input.required<Digit>();

  protected readonly same = same;
}
