/*
 * Lays out a customer's request from a single object that the rules have already prepared, with
 * labels and icons included. The template decides only what to leave out: pictures, text, the
 * deletion note, the type and the contact appear when present. The way and the place are shown in
 * every case, so the object must have both. A name or address that is empty reads N/A.
 */
import { Component, input } from '@angular/core';
import type { Asked } from '../../rules/order-party';
import { PhoneLink } from '../page/phone-link';
import { PicturedFact } from '../page/pictured-fact';
import { Pictures } from '../pictures/pictures';
import { MapLink } from '../places/map-link';

/** A customer's request: pictures, text, the shop or professional, and the address for delivery, pickup or visit. */
@Component({
  selector: 'app-order-request',
  template: `
    @if (request().pictures; as pictures) {
      <app-pictures [sources]="pictures" />
    }
    @if (request().text) {
      <p>{{ request().text }}</p>
    }
    @let party = request().party;
    <app-pictured-fact [picture]="'assets/imgs/' + party.way.img + '.png'" [label]="party.way.label">
      {{ party.way.text }}
    </app-pictured-fact>
    @if (party.deleted) {
      <app-pictured-fact picture="assets/imgs/shopi.png">{{ party.deleted }}</app-pictured-fact>
    }
    @if (party.type; as type) {
      <app-pictured-fact [picture]="type.icon" [label]="type.label">{{
        type.name || 'N/A'
      }}</app-pictured-fact>
    }
    @if (party.contact; as contact) {
      <app-pictured-fact picture="assets/imgs/prof.png" [label]="contact.label">
        <span translate="no">{{ contact.name || 'N/A' }}</span>
        <app-phone-link [phone]="contact.phone" />
      </app-pictured-fact>
    }
    <app-pictured-fact picture="assets/imgs/location_pin.png" [label]="party.place.label">
      {{ party.place.address || 'N/A' }}
      <app-map-link end [lat]="party.place.lat" [lng]="party.place.lng" />
    </app-pictured-fact>
  `,
  styles: `
    :host {
      display: grid;
      gap: 14px;
    }

    app-pictures {
      margin: 0;
    }

    p {
      margin: 0;
      padding: 12px;
      border-radius: 10px;
      background: var(--paper);
      line-height: 1.45;
      overflow-wrap: anywhere;
      white-space: pre-line;
    }
  `,
  imports: [MapLink, PhoneLink, PicturedFact, Pictures],
})
export class OrderRequest {
  /**
   * The value of party.way.img is a bare file name: "pickup" becomes assets/imgs/pickup.png,
   * whereas type.icon is used as a complete path. The text keeps its line breaks through the
   * pre-line style.
   */
  readonly request = input.required<Asked>();
}
