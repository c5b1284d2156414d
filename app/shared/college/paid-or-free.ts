import { Component, input } from '@angular/core';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';

/** Whether an event costs something. Nothing stands there for a record that doesn't say. */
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
