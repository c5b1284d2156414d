/*
 * Renders the lines of a bill as a list of labels with one or more texts each. A line without
 * texts is left out entirely, label included. The styles set the last rendered line in heavier
 * type, so the emphasis follows from the order of the lines and not from a mark on the total.
 */
import { Component, input } from '@angular/core';
import type { SumLine } from '../../rules/order-sums';

/** What an order costs, line by line. The last line is the total. */
@Component({
  selector: 'app-order-sums',
  template: `
    <dl>
      @for (line of lines(); track line.label) {
        @if (line.texts.length) {
          <div>
            <dt>{{ line.label }}</dt>
            <dd>
              @for (text of line.texts; track text) {
                <span>{{ text }}</span>
              }
            </dd>
          </div>
        }
      }
    </dl>
  `,
  styles: `
    :host {
      display: block;
      margin: 14px 0;
      padding: 8px 0;
      border-block: 1px dashed var(--line);
    }

    :host(:last-child) {
      margin-bottom: 0;
      padding-bottom: 0;
      border-bottom: 0;
    }

    div {
      display: flex;
      flex-wrap: wrap;
      column-gap: 16px;
      padding: 3px 0;
      line-height: 1.4;
    }

    div:last-child {
      font-size: 1.06em;
      font-weight: 600;
    }

    dl {
      margin: 0;
    }

    dt {
      color: var(--ink-soft);
    }

    div:last-child dt {
      color: inherit;
    }

    /* The amount stands beside its label, unless the font is so large that one word needs the whole line. */
    dd {
      flex: 1 1 min-content;
      margin: 0;
      text-align: end;
    }

    span {
      display: block;
    }
  `,
})
export class OrderSums {
  /**
   * The labels must differ from one another, as must the texts within a line, because the template
   * tracks both by their content. A line added after the total would take over its emphasis.
   */
  readonly lines = input.required<readonly SumLine[]>();
}
