import { Component, input } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import type { AddressParts } from '../../api/common';
import { type AddressPrefix, type PrefixedParts, partNames } from './address';

/**
 * The parts of a pinned address, once the map has named its country. What the map supplied stands fast, but for
 * the flat and the street; what it left out can be typed.
 */
@Component({
  selector: 'app-address-fields',
  template: `
    @if (record()[key('ctryNm')]) {
      <div class="field pair">
        @for (name of names; track name) {
          <ion-input
            fill="outline"
            labelPlacement="floating"
            [label]="texts()[$index]"
            [placeholder]="texts()[$index]"
            [readonly]="$index > 1 && !!pinned()[name]"
            [value]="record()[key(name)]"
            (ionInput)="record()[key(name)] = $event.detail.value ?? ''"
          />
        }
      </div>
    }
  `,
  styles: `
    .pair {
      gap: 12px;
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
  readonly texts = input([
    'Flat/Door No',
    'Street/Road',
    'Area/Block',
    'City/Village',
    'District',
    'State',
    'Pin Code',
    'Country',
  ]);

  protected readonly names = partNames;

  protected key(name: keyof AddressParts): keyof PrefixedParts {
    return `${this.prefix()}${name}`;
  }
}
