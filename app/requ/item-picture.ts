import { Component, inject, input } from '@angular/core';
import { PhotoViewer } from '../shared/photo-viewer';

/** The small picture of an item or a service; a tap shows it whole. */
@Component({
  selector: 'app-item-picture',
  template: `
    @if (source(); as source) {
      <button type="button" aria-label="Picture" (click)="viewer.presentImage(source)">
        <img [src]="source" alt="" loading="lazy" />
      </button>
    } @else {
      <img src="assets/imgs/img_na.png" alt="" />
    }
  `,
  styles: `
    :host {
      flex: none;
      width: 64px;
      height: 64px;
      border-radius: 10px;
      overflow: hidden;
    }

    button {
      width: 100%;
      height: 100%;
      padding: 0;
      border: 0;
      background: none;
    }

    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class ItemPicture {
  protected readonly viewer = inject(PhotoViewer);

  /** Nothing when there is no picture. */
  readonly source = input.required<string | undefined>();
}
