/*
 * Prints the text of a state and copies its tone to the host's `data-tone` attribute, by which the
 * styles pick the colour.
 */
import { Component, input } from '@angular/core';

/** The state of something in words, with the tone that sets its colour. */
export interface State {
  text: string;
  /**
   * Each tone has its own `:host` rule below; without one the text would keep the inherited
   * colour.
   */
  tone: 'waiting' | 'good' | 'bad' | 'over';
}

@Component({
  selector: 'app-state',
  template: '{{ state().text }}',
  styles: `
    :host {
      font-weight: 600;
    }

    :host([data-tone='waiting']) {
      color: #6c3fc4;
    }

    :host([data-tone='good']) {
      color: var(--ion-color-success-shade);
    }

    :host([data-tone='bad']) {
      color: var(--ion-color-danger);
    }

    :host([data-tone='over']) {
      color: #b4005a;
    }
  `,
  host: { '[attr.data-tone]': 'state().tone' },
})
export class StateLine {
  readonly state = input.required<State>();
}
