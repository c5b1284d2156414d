import { Component, input } from '@angular/core';

/** A phone number on a line of its own. A tap dials it. */
@Component({
  selector: 'app-phone-link',
  template: `
    @if (phone()) {
      <a class="link" translate="no" [href]="'tel:' + phone()">{{ phone() }}</a>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    /* High enough for a finger, without moving the lines around it apart */
    a {
      display: inline-block;
      margin: -11px 0;
      padding: 11px 0;
    }
  `,
})
export class PhoneLink {
  readonly phone = input.required<string>();
}
