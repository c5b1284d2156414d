/*
 * Shows pictures as a grid of two columns and emits the tile that the user taps. The tile that
 * equals `current` gets an outline and a check mark; the parent has to update `current`, as a tap
 * alone doesn't move the mark.
 */
import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkmarkCircle } from 'ionicons/icons';

/** A picture that leads to a user category. It contains its text; the names are for alerts and screen readers. */
export interface Tile {
  name: string;
  subname: string;
  /**
   * Also identifies the tile in the template's loop, so it should differ between the tiles of a
   * list.
   */
  imagepath: string;
}

@Component({
  selector: 'app-tiles',
  template: `
    @for (tile of tiles(); track tile.imagepath) {
      <button type="button" [attr.aria-current]="tile === current() || null" (click)="openmodule.emit(tile)">
        <img [src]="tile.imagepath" [alt]="tile.name + ' ' + tile.subname" />
        @if (tile === current()) {
          <ion-icon name="checkmark-circle" aria-hidden="true" />
        }
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 1fr 1fr;
      margin: 0 -10px;
    }

    button {
      padding: 5px;
      border: 0;
      background: none;
    }

    img {
      display: block;
      width: 100%;
      aspect-ratio: 43 / 41;
      border-radius: 14px;
      background: #ffffff;
    }

    [aria-current] {
      position: relative;
    }

    [aria-current] img {
      outline: 3px solid var(--ion-color-primary);
    }

    ion-icon {
      position: absolute;
      top: -2px;
      right: -2px;
      border-radius: 50%;
      color: var(--ion-color-primary);
      background: #ffffff;
      font-size: 28px;
    }
  `,
  imports: [IonIcon],
})
export class Tiles<Entry extends Tile> {
  /**
   * `current` is compared with these entries by identity: a copy with the same fields would not be
   * marked.
   */
  readonly tiles = input.required<Entry[]>();
  /** The tile of the user's present category. */
  readonly current = input<Entry>();
  /**
   * Emits the very object from `tiles`, so a parent gets its own type back, with fields beyond
   * those of `Tile`.
   */
  readonly openmodule = output<Entry>();

  constructor() {
    addIcons({ checkmarkCircle });
  }
}
