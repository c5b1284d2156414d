import { Component, input, output } from '@angular/core';

/** A picture that leads to a user category. The picture carries the words; the names serve questions and readers. */
export interface Tile {
  name: string;
  subname: string;
  imagepath: string;
}

@Component({
  selector: 'app-tiles',
  template: `
    @for (tile of tiles(); track tile.imagepath) {
      <button type="button" (click)="openmodule.emit(tile)">
        <img [src]="tile.imagepath" [alt]="tile.name + ' ' + tile.subname" />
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
      border-radius: 14px;
    }
  `,
})
export class Tiles<Entry extends Tile> {
  readonly tiles = input.required<Entry[]>();
  readonly openmodule = output<Entry>();
}
