import { Component, ElementRef, afterRenderEffect, computed, inject, input, model } from '@angular/core';
import type { Digit, SavedAddresses } from '../../../api/common';
import { priceText } from '../../rules/money';
import { type PictureChoice, PictureChoices } from '../fields/picture-choices';
import { AddressChoice, type ChosenAddress } from '../places/address-choice';

/**
 * Where goods are handed over, or a service is done: "1" at the customer's address, "0" at the shop or the
 * professional's place. Empty until the customer has chosen.
 */
export type AtHome = '' | '0' | '1';

export interface DoorWords {
  heading: string;
  own: PictureChoice<AtHome>;
  theirs: PictureChoice<AtHome>;
  fee: string;
  feePicture: string;
  free: string;
  address: string;
}

export const deliveryWords: DoorWords = {
  heading: 'Delivery Details',
  own: { value: '1', label: 'Door Delivery', img: 'delivery' },
  theirs: { value: '0', label: 'PickUp', img: 'pickup' },
  fee: 'Delivery Fee',
  feePicture: 'door_delivery',
  free: 'Free Delivery',
  address: 'Delivery Address -',
};

export const visitWords: DoorWords = {
  heading: 'Visiting Details',
  own: { value: '1', label: 'Visit to Your Place', img: 'homevist' },
  theirs: { value: '0', label: "Visit to Professional's Place", img: 'cusvisit' },
  fee: 'Visiting Fee',
  feePicture: 'homevist',
  free: 'Free Home Visit',
  address: 'Visiting Address -',
};

/**
 * Lets the customer choose between delivery and pickup, or between a visit at home and one to the professional. For a
 * delivery or a visit at home, it shows the fee and asks for the address.
 */
@Component({
  selector: 'app-door-choice',
  template: `
    <h2>{{ words().heading }}</h2>
    <app-picture-choices field="door" [choices]="tiles()" [chosen]="door()" (choose)="door.set($event)" />
    @if (door() === '1') {
      @if (free() || hasFee()) {
        <div class="fee">
          <img [src]="'assets/imgs/' + words().feePicture + '.png'" alt="" />
          @if (free()) {
            <strong>{{ words().free }}</strong>
          } @else {
            <p>
              {{ words().fee }}
              <br />
              <strong>₹ {{ priceText(fee()) }}/-</strong>
            </p>
          }
        </div>
      }
      <app-address-choice
        [title]="words().address"
        [addresses]="addresses()"
        [(chosen)]="address"
        [load]="load()"
      />
    }
  `,
  styles: `
    :host {
      scroll-margin-block: var(--gap);
    }

    .fee {
      display: flex;
      align-items: center;
      gap: 12px;
      margin-top: 14px;
    }

    app-address-choice {
      display: block;
      margin-top: 14px;
    }

    .fee img {
      width: 32px;
      height: 32px;
    }

    .fee p {
      margin: 0;
    }
  `,
  host: { class: 'card' },
  imports: [AddressChoice, PictureChoices],
})
export class DoorChoice {
  readonly words = input.required<DoorWords>();
  /** True if the shop delivers, or the professional visits customers. Otherwise there is only one choice. */
  readonly comes = input(true);
  /** The fee for the delivery or visit. Absent if the request goes to many, because each has a fee of its own. */
  readonly fee = input<Digit | null>();
  readonly free = input(false);
  readonly addresses = input<SavedAddresses | undefined>();
  readonly door = model.required<AtHome>();
  readonly address = model.required<ChosenAddress>();
  /** Loads the saved addresses, if the user taps before they are there. */
  readonly load = input.required<() => Promise<SavedAddresses | undefined>>();

  protected readonly priceText = priceText;
  protected readonly hasFee = computed(() => Number(this.fee()) > 0);
  protected readonly tiles = computed(() =>
    this.comes() ? [this.words().own, this.words().theirs] : [this.words().theirs],
  );
  private readonly place = computed(() => this.address().cusaddress);

  constructor() {
    const card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Scrolls the card into view when it grows: the fee, the addresses and the chosen address appear at its lower end,
    // which may lie below the screen.
    afterRenderEffect(() => {
      this.place();
      if (this.door() === '1') card.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    });
  }
}
