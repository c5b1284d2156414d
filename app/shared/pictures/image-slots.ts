import { Component, inject, input, model } from '@angular/core';
import { ImageSource } from './image-source';

/**
 * Up to three pictures that the user attaches. They fill from the first slot; a removed one lets the later ones
 * move up.
 */
@Component({
  selector: 'app-image-slots',
  template: `
    @for (image of shown(); track $index) {
      <button type="button" [attr.aria-label]="'Image ' + ($index + 1)" (click)="choose($index)">
        <img [src]="image || empty()" alt="" />
      </button>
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
export class ImageSlots {
  private readonly source = inject(ImageSource);

  readonly images = model.required<readonly string[]>();
  /** The words of the button that removes a picture. */
  readonly removal = input('Remove this Image');
  /** The picture of an empty slot. */
  readonly empty = input('assets/imgs/bill-img.png');

  /** The filled slots, and the next one while there is room. */
  protected shown(): readonly string[] {
    return this.images().length < 3 ? [...this.images(), ''] : this.images();
  }

  protected choose(slot: number): void {
    const remove = this.images()[slot] && this.removal();
    void this.source.choose((image) => this.images.set(replaced(this.images(), slot, image)), { remove });
  }
}

function replaced(images: readonly string[], slot: number, image: string): string[] {
  const next = [...images];
  next[slot] = image;
  return next.filter(Boolean);
}
