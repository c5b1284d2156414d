/*
 * Shows who the customer deals with, and lets the parent place content of its own between the
 * heading and the pictures. The picture addresses are derived from two inputs: the folder says
 * where the files are, the flags say which of the three exist.
 */
import { Component, computed, input } from '@angular/core';
import { PhoneLink } from '../page/phone-link';
import { freshPicture } from '../pictures/fresh-picture';
import { Pictures } from '../pictures/pictures';

/**
 * Only whether a text is empty counts. Anything else means that the picture exists, even "0".
 */
interface Flags {
  menucard: string;
  menucard1: string;
  menucard2: string;
}

/** The shop or professional that the customer deals with: pictures, name, phone number and address. */
@Component({
  selector: 'app-seller-card',
  template: `
    @if (heading()) {
      <h2>{{ heading() }}</h2>
    }
    <ng-content />
    <app-pictures [sources]="sources()" />
    <div class="who">
      <img src="assets/imgs/shopi.png" alt="" />
      <p>
        <strong translate="no">{{ name() }}</strong>
        <app-phone-link [phone]="phone()" />
        {{ address() }}
      </p>
    </div>
  `,
  styles: `
    .who {
      display: flex;
      gap: 12px;
      margin-top: 14px;
    }

    .who img {
      flex: none;
      width: 32px;
      height: 32px;
    }

    p {
      margin: 0;
      line-height: 1.5;
      overflow-wrap: anywhere;
    }
  `,
  host: { class: 'card' },
  imports: [PhoneLink, Pictures],
})
export class SellerCard {
  /**
   * When left empty, the card has no heading element at all.
   */
  readonly heading = input('');
  readonly name = input.required<string>();
  readonly phone = input.required<string>();
  readonly address = input.required<string>();
  /** The server's folder with the pictures of this shop or professional. */
  readonly folder = input.required<string>();
  readonly flags = input.required<Flags>();

  protected readonly sources = computed(() => {
    const { menucard, menucard1, menucard2 } = this.flags();
    // Keeps three places in a fixed order. With the second flag empty, the result is menucard.png,
    // an empty string and menucard2.png, the files each passed through freshPicture. Filtering out
    // the empty string would move the third picture into second place.
    return [menucard && 'menucard', menucard1 && 'menucard1', menucard2 && 'menucard2'].map(
      (name) => name && freshPicture(`${this.folder()}/${name}.png`),
    );
  });
}
