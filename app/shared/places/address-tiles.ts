/*
 * Shows addresses as a row of equally wide radio buttons that look like tiles. The parent owns the
 * choice: `chosen` comes in, a pick goes out through `choose`, and the parent has to store it for
 * `chosen` to follow. The usual radio circle is hidden, so only the border and background of the
 * checked tile show the choice.
 */
import { Component, input, output } from '@angular/core';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';

/** One address of several. */
export interface AddressTile<Kind extends string = string> {
  /**
   * Serves as the visible label, the radio's value and the tracking key at once, so two tiles must
   * not share a kind.
   */
  kind: Kind;
  /** A picture of assets/imgs. */
  picture: string;
}

/** Picks the address that a form shows. */
@Component({
  selector: 'app-address-tiles',
  template: `
    <ion-radio-group aria-label="Address" [value]="chosen()" (ionChange)="choose.emit($event.detail.value)">
      @for (tile of tiles(); track tile.kind) {
        <ion-radio labelPlacement="start" [value]="tile.kind" [disabled]="isBarred()(tile)">
          <img [src]="'assets/imgs/' + tile.picture + '.png'" alt="" />
          {{ tile.kind }}
        </ion-radio>
      }
    </ion-radio-group>
  `,
  styles: `
    ion-radio-group {
      display: grid;
      grid-auto-columns: 1fr;
      grid-auto-flow: column;
      gap: 8px;
    }

    ion-radio {
      padding: 10px 4px;
      border: 1px solid var(--edge);
      border-radius: 12px;
    }

    ion-radio::part(container) {
      display: none;
    }

    ion-radio::part(label) {
      flex: 1;
      margin: 0;
      text-align: center;
    }

    ion-radio.radio-checked {
      border-color: var(--ion-color-primary);
      background: var(--accent-pale);
    }

    img {
      display: block;
      width: 32px;
      height: 32px;
      margin: 0 auto 4px;
    }
  `,
  imports: [IonRadio, IonRadioGroup],
})
export class AddressTiles<Kind extends string> {
  readonly tiles = input.required<readonly AddressTile<Kind>[]>();
  /**
   * Has to equal the `kind` of a tile; otherwise no tile is marked.
   */
  readonly chosen = input.required<Kind>();
  /** Whether an address can't be picked now. */
  readonly isBarred = input<(tile: AddressTile<Kind>) => boolean>(() => false);
  readonly choose = output<Kind>();
}
