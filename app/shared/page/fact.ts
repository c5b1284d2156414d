import { Component, computed, input } from '@angular/core';

/** A label and what there is to say: the line of which details are made. */
@Component({
  selector: 'app-fact',
  template: `
    <span class="label">{{ unbroken() }}</span>
    <span class="value"><ng-content /></span>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 2fr 3fr;
      gap: 12px;
      padding: 7px 0;
      line-height: 1.4;
    }

    .label {
      color: var(--ink-soft);
      font-size: 14px;
    }

    .value {
      overflow-wrap: anywhere;
    }
  `,
})
export class Fact {
  readonly label = input.required<string>();

  /** The colon stays on the line of its word. */
  protected readonly unbroken = computed(() => this.label().replace(/ ([:-])$/, '\u00a0$1'));
}
