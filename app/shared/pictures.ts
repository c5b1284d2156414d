import { Component, inject, input } from '@angular/core';
import { PhotoViewer } from './photo-viewer';

/** Three pictures of the server side by side; a tap shows one whole. An empty address is a picture that isn't there. */
@Component({
  selector: 'app-pictures',
  template: `
    @for (source of sources(); track $index) {
      @if (source) {
        <button
          type="button"
          [attr.aria-label]="'Picture ' + ($index + 1)"
          (click)="viewer.presentImage(source)"
        >
          <img [src]="source" alt="" loading="lazy" />
        </button>
      } @else {
        <img src="assets/imgs/img_na.png" alt="" />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: 10px;
    }

    button {
      padding: 0;
      border: 0;
      background: none;
    }

    img {
      display: block;
      width: 100%;
      aspect-ratio: 1;
      border-radius: 12px;
      object-fit: cover;
    }
  `,
})
export class Pictures {
  protected readonly viewer = inject(PhotoViewer);

  readonly sources = input.required<readonly (string | undefined)[]>();
}
