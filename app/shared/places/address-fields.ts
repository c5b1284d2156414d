import { Component, input } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import type { AddressParts } from '../../../api/common';
import type { AddressPrefix, PrefixedParts } from '../../rules/address';

interface Field {
  name: keyof AddressParts;
  text: string;
  /** True for a part that the user can always change, because he knows it better than the map. */
  free?: boolean;
}

const fields: Field[] = [
  { name: 'sbthrghfr', text: 'Flat/Door No', free: true },
  { name: 'thrghfr', text: 'Street/Road', free: true },
  { name: 'sbLclty', text: 'Area/Block' },
  { name: 'lclty', text: 'City/Village' },
  { name: 'sbAdmnstrtvr', text: 'District' },
  { name: 'admnstrtvr', text: 'State' },
  { name: 'pstlCd', text: 'Pin Code' },
  { name: 'ctryNm', text: 'Country' },
];

/**
 * The parts of a pinned address. What the map supplied can't be changed, except for the flat and the street. What it
 * left out can be typed, and that may be everything.
 */
@Component({
  selector: 'app-address-fields',
  template: `
    @if (pinned(); as known) {
      <div class="field pair">
        @for (field of fields; track field.name) {
          @let text = texts()[field.name] ?? field.text;
          @let value = record()[key(field.name)];
          @if (!locked() && (field.free || !known[field.name])) {
            <ion-input
              fill="outline"
              labelPlacement="floating"
              autocapitalize="words"
              [label]="text"
              [placeholder]="text"
              [value]="value"
              (ionInput)="record()[key(field.name)] = $event.detail.value ?? ''"
            />
          } @else if (value) {
            <p>
              <span>{{ text }}</span>
              {{ value }}
            </p>
          }
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    /* With large letters, each part gets a line of its own. */
    .pair {
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 12.5ch), 1fr));
      gap: 14px 8px;
      font-size: 0.9375rem;
      margin-top: 20px;
    }

    /* Leaves room for "Thiruvananthapuram". With a smaller font, Safari would zoom in when the field gets the focus. */
    .field ion-input {
      --padding-start: 9px;
      --padding-end: 2px;
      min-height: max(48px, 2.5rem);
      font-size: 1rem;
    }

    p {
      margin: 0;
      line-height: 1.35;
      overflow-wrap: anywhere;
    }

    span {
      display: block;
      color: var(--ink-soft);
      font-size: 0.8125rem;
    }
  `,
  imports: [IonInput],
})
export class AddressFields {
  readonly record = input.required<PrefixedParts>();
  readonly prefix = input<AddressPrefix>('');
  /** The address as the map gave it; absent until the user has pinned one. */
  readonly pinned = input.required<AddressParts | undefined>();
  /** True if the address can't be changed. */
  readonly locked = input(false);
  /** The names of single fields, where they differ. */
  readonly texts = input<Partial<Record<keyof AddressParts, string>>>({});

  protected readonly fields = fields;

  protected key(name: keyof AddressParts): keyof PrefixedParts {
    return `${this.prefix()}${name}`;
  }
}
