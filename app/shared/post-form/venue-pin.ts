import { Component, booleanAttribute, inject, input, model } from '@angular/core';
import type { AddressParts } from '../../../api/common';
import { type PingReply, partNames } from '../../rules/address';
import { AddressFields } from '../places/address-fields';
import { PinnedPlace } from '../places/pinned-place';

/** A venue: the place as it was pinned on the map, and the address as the user completed it. */
export interface Venue {
  place: PingReply;
  parts: Required<AddressParts>;
}

/** The parts of a venue's address under the names that a record has for them: `vntlclty`, `bldlclty`. */
export function venueMembers<Prefix extends 'vnt' | 'bld'>(
  parts: AddressParts | undefined,
  prefix: Prefix,
): Record<`${Prefix}${keyof AddressParts}`, string> {
  return Object.fromEntries(partNames.map((name) => [prefix + name, parts?.[name] ?? ''])) as ReturnType<
    typeof venueMembers<Prefix>
  >;
}

/**
 * Lets the user pin a venue on the map, and then complete its address. `venue` is undefined until then. Projected
 * content: further fields.
 */
@Component({
  selector: 'app-venue-pin',
  template: `
    <h2 field="venue">
      <button type="button" (click)="locate()">
        Pin Your Venue Location Here
        <img src="assets/imgs/gps.png" alt="" />
      </button>
    </h2>
    @if (venue(); as venue) {
      <app-address-fields [pinned]="venue.place.local" [record]="venue.parts" [texts]="texts" />
    } @else if (!optional()) {
      <p class="note">Venue Address Not Yet Mentioned.</p>
    }
    <ng-content />
  `,
  styles: `
    h2 {
      margin: -8px;
    }

    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 12px;
      width: 100%;
      padding: 8px;
      border: 0;
      color: inherit;
      background: none;
      font: inherit;
      text-align: left;
    }

    .at-fault button {
      border-radius: 12px;
      outline: 1px solid var(--ion-color-danger);
    }

    img {
      display: block;
      width: 32px;
      height: 32px;
    }

    .note {
      margin: 12px 0 0;
    }
  `,
  host: { class: 'card' },
  imports: [AddressFields],
})
export class VenuePin {
  private readonly place = inject(PinnedPlace);

  readonly venue = model.required<Venue | undefined>();
  /** True if no venue is needed. The event then takes place at the officer's own college. */
  readonly optional = input(false, { transform: booleanAttribute });

  protected readonly texts = { sbthrghfr: 'Door/Flat No.', thrghfr: 'Area', ctryNm: 'Country Name' };

  protected async locate(): Promise<void> {
    const place = await this.place.ask();
    const parts = Object.fromEntries(partNames.map((name) => [name, place.local[name] ?? '']));
    this.venue.set({ place, parts: parts as Venue['parts'] });
  }
}
