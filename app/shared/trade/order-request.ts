import { Component, input } from '@angular/core';
import type { Asked } from '../../rules/order-party';
import { Pictures } from '../pictures/pictures';
import { MapLink } from '../places/map-link';

/** What a customer asked for, of whom, and where both sides meet. */
@Component({
  selector: 'app-order-request',
  template: `
    @if (request().pictures; as pictures) {
      <app-pictures [sources]="pictures" />
    }
    @if (request().text) {
      <p class="told">{{ request().text }}</p>
    }
    @let party = request().party;
    <div>
      <img [src]="'assets/imgs/' + party.way.img + '.png'" alt="" />
      <p>
        <span class="label">{{ party.way.label }}</span>
        {{ party.way.text }}
      </p>
    </div>
    @if (party.deleted) {
      <div>
        <img src="assets/imgs/shopi.png" alt="" />
        <p>{{ party.deleted }}</p>
      </div>
    }
    @if (party.type; as type) {
      <div>
        <img [src]="type.icon" alt="" />
        <p>
          <span class="label">{{ type.label }}</span>
          {{ type.name }}
        </p>
      </div>
    }
    @if (party.contact; as contact) {
      <div>
        <img src="assets/imgs/prof.png" alt="" />
        <p>
          <span class="label">{{ contact.label }}</span>
          {{ contact.name }}
          <a [href]="'tel:' + contact.phone">{{ contact.phone }}</a>
        </p>
      </div>
    }
    <div>
      <img src="assets/imgs/location_pin.png" alt="" />
      <p>
        <span class="label">{{ party.place.label }}</span>
        {{ party.place.address }}
      </p>
      @if (party.place.lat && party.place.lng) {
        <app-map-link [lat]="party.place.lat" [lng]="party.place.lng" />
      }
    </div>
  `,
  styles: `
    :host {
      display: grid;
      gap: 14px;
    }

    div {
      display: flex;
      align-items: center;
      gap: 14px;
    }

    img {
      flex: none;
      width: 28px;
      height: 28px;
      object-fit: contain;
    }

    p {
      flex: 1;
      margin: 0;
      line-height: 1.4;
      overflow-wrap: anywhere;
    }

    .told {
      padding: 12px;
      border-radius: 10px;
      background: var(--paper);
      white-space: pre-line;
    }

    .label {
      display: block;
      color: var(--ink-soft);
      font-size: 14px;
    }

    a {
      display: block;
      width: fit-content;
      padding: 4px 0;
      color: var(--ion-color-primary-shade);
    }
  `,
  imports: [MapLink, Pictures],
})
export class OrderRequest {
  readonly request = input.required<Asked>();
}
