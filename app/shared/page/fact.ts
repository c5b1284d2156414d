import { Component, computed, input } from '@angular/core';

/** A line of details: a label and its value. The attributes `strong` and `main` make the value stand out. */
@Component({
  selector: 'app-fact',
  template: `
    <span class="label">{{ unbroken() }}</span>
    <span class="value"><ng-content /></span>
  `,
  styles: `
    /* Side by side, and below each other where large letters leave no room for both */
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      gap: 0 12px;
      padding: 7px 0;
      line-height: 1.4;
    }

    .label {
      flex: 2 1 5.5rem;
      color: var(--ink-soft);
      font-size: 0.875rem;
    }

    /* Keeps the line breaks of a typed text. A long value moves to its own line before it wraps, and can be copied. */
    .value {
      flex: 3 1 8.5rem;
      max-width: 100%;
      overflow-wrap: break-word;
      user-select: text;
      white-space: pre-line;
    }

    :host([strong]) .value {
      font-weight: 600;
    }

    :host([main]) .value {
      font-size: 1.0625rem;
      font-weight: 600;
    }
  `,
})
export class Fact {
  readonly label = input.required<string>();

  protected readonly unbroken = computed(() => unbrokenLabel(this.label()));
}

/** Keeps a colon or a dash at the end of a label on the same line as the last word. */
export function unbrokenLabel(label: string): string {
  return label.replace(/ ([:-])$/, '\u00a0$1');
}
