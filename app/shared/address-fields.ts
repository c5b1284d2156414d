import { Component, input } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import type { AddressParts } from '../../api/common';
import type { AddressPrefix, PrefixedParts } from './address';

interface Field {
  name: keyof AddressParts;
  text: string;
  /** The user knows it better than the map. */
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
 * The parts of a pinned address. What the map supplied stands fast, but for the flat and the street; what it left
 * out can be typed.
 */
@Component({
  selector: 'app-address-fields',
  template: `
    @if (open() ?? !!record()[key('ctryNm')]) {
      <div class="field pair">
        @for (field of fields; track field.name) {
          @let text = texts()[field.name] ?? field.text;
          <ion-input
            fill="outline"
            labelPlacement="floating"
            [label]="text"
            [placeholder]="text"
            [readonly]="!field.free && !!pinned()[field.name]"
            [value]="record()[key(field.name)]"
            (ionInput)="record()[key(field.name)] = $event.detail.value ?? ''"
          />
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .pair {
      gap: 14px 12px;
      margin-top: 20px;
    }

    ion-input[readonly] {
      --background: var(--paper);
    }
  `,
  imports: [IonInput],
})
export class AddressFields {
  readonly record = input.required<PrefixedParts>();
  readonly prefix = input<AddressPrefix>('');
  /** The address as the map gave it. */
  readonly pinned = input.required<AddressParts>();
  /** Whether they show; unless told otherwise, once the map has named the country. */
  readonly open = input<boolean>();
  /** The names of single fields, where they differ. */
  readonly texts = input<Partial<Record<keyof AddressParts, string>>>({});

  protected readonly fields = fields;

  protected key(name: keyof AddressParts): keyof PrefixedParts {
    return `${this.prefix()}${name}`;
  }
}
