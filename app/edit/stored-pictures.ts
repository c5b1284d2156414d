import { Component, inject, input, model } from '@angular/core';
import { ImageSource } from '../shared/pictures/image-source';
import { PictureSlots } from '../shared/pictures/picture-slots';
import { type Slot, isFilled, withPicture, withoutPicture } from './slots';

/** The pictures of a post, to be replaced and removed. */
@Component({
  selector: 'app-stored-pictures',
  template: '<app-picture-slots empty="req" [pictures]="shown()" (choose)="choose($event)" />',
  imports: [PictureSlots],
})
export class StoredPictures {
  private readonly source = inject(ImageSource);

  readonly slots = model.required<readonly Slot[]>();
  /** Where the server keeps the stored picture of each slot. */
  readonly addresses = input.required<readonly string[]>();

  /** A free slot shows once the one before it is filled. */
  protected shown(): (string | undefined)[] {
    const slots = this.slots();
    return slots.map((slot, place) => {
      if (isFilled(slot)) return slot.picked || this.addresses()[place];
      return place === 0 || isFilled(slots[place - 1]) ? '' : undefined;
    });
  }

  protected choose(place: number): void {
    const remove = isFilled(this.slots()[place]) ? 'Remove this image' : '';
    const take = (image: string) =>
      this.slots.update((slots) => (image ? withPicture(slots, place, image) : withoutPicture(slots, place)));
    void this.source.choose(take, { remove });
  }
}
