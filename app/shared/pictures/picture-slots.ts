import { Component, input, output } from '@angular/core';

/** A row of pictures. The user taps one to replace it. */
@Component({
  selector: 'app-picture-slots',
  template: `
    @for (picture of pictures(); track $index) {
      @if (picture !== undefined) {
        <button type="button" [attr.aria-label]="'Image ' + ($index + 1)" (click)="choose.emit($index)">
          <img [src]="picture || 'assets/imgs/' + empty() + '.png'" alt="" />
        </button>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: 12px;
    }

    button {
      padding: 0;
      border: 0;
      border-radius: 12px;
      background: none;
      aspect-ratio: 1;
      overflow: hidden;
    }

    img {
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class PictureSlots {
  /** An empty text for an empty slot, and undefined for one that isn't shown yet. */
  readonly pictures = input.required<readonly (string | undefined)[]>();
  /** The picture of assets/imgs that an empty slot shows. */
  readonly empty = input('bill-img');
  readonly choose = output<number>();
}
