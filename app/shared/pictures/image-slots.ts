import { Component, inject, input, model } from '@angular/core';
import { ImageSource } from './image-source';
import { PictureSlots } from './picture-slots';

/**
 * Up to three pictures that the user attaches. They fill from the first slot; a removed one lets the later ones
 * move up.
 */
@Component({
  selector: 'app-image-slots',
  template: '<app-picture-slots [pictures]="shown()" [empty]="empty()" (choose)="choose($event)" />',
  imports: [PictureSlots],
})
export class ImageSlots {
  private readonly source = inject(ImageSource);

  readonly images = model.required<readonly string[]>();
  /** The words of the button that removes a picture. */
  readonly removal = input('Remove this Image');
  /** The picture of assets/imgs that an empty slot shows. */
  readonly empty = input('bill-img');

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
