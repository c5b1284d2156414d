import { Component, input } from '@angular/core';
import { PhoneLink } from '../shared/page/phone-link';
import { TypedLink } from '../shared/page/typed-link';
import { Unbroken } from '../shared/page/unbroken';
import type { PersonFact } from './person-facts';

/** The value in a line about a person. A phone number, an e-mail address and a web address are links. */
@Component({
  selector: 'app-evntreqacpt-fact-text',
  template: `
    @let text = fact().text;
    @switch (fact().opens) {
      @case ('call') {
        <app-phone-link [phone]="text" />
      }
      @case ('mail') {
        <a class="link" [href]="'mailto:' + text"><app-unbroken [text]="text" /></a>
      }
      @case ('page') {
        <app-typed-link [address]="text">{{ text }}</app-typed-link>
      }
      @default {
        {{ text }}
      }
    }
  `,
  imports: [PhoneLink, TypedLink, Unbroken],
})
export class FactText {
  readonly fact = input.required<PersonFact>();
}
