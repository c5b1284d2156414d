import { Component, computed, input } from '@angular/core';

/** A label and what there is to say: the line of which details are made. With `main` it stands out, with `strong` a little. */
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

    /* What others typed keeps its lines. */
    .value {
      overflow-wrap: anywhere;
      white-space: pre-line;
    }

    :host([strong]) .value {
      font-weight: 600;
    }

    :host([main]) .value {
      font-size: 17px;
      font-weight: 600;
    }
  `,
})
export class Fact {
  readonly label = input.required<string>();

  /** The colon stays on the line of its word. */
  protected readonly unbroken = computed(() => this.label().replace(/ ([:-])$/, '\u00a0$1'));
}
