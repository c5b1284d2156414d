/*
 * Shows one picture in a frame, or a placeholder when the address is empty or undefined. A tap
 * gives the same address to `PhotoViewer`; the placeholder has no button around it, so it can't be
 * tapped. The same condition sets the class `none` on the host, and its image then leaves the
 * layout, so that it can't stretch the low frame.
 */
import { Component, inject, input } from '@angular/core';
import { PhotoViewer } from './photo-viewer';

/** A square picture of the server; a tap shows it whole. */
@Component({
  selector: 'app-picture',
  template: `
    @if (source(); as source) {
      <button type="button" [attr.aria-label]="name()" (click)="viewer.presentImage(source)">
        <img [src]="source" alt="" loading="lazy" />
      </button>
    } @else {
      <img src="assets/imgs/img_na.png" alt="" />
    }
  `,
  styles: `
    :host {
      display: block;
      border: 1px solid var(--line);
      border-radius: 12px;
      aspect-ratio: 1;
      overflow: hidden;
    }

    /* The screenshot of a payment gets a tall frame, so that it can be read without a tap. */
    :host([proof]) {
      width: 50%;
      aspect-ratio: 3 / 4;
    }

    /* Without a picture, the frame is low, unless a picture beside it is higher. */
    :host(.none) {
      position: relative;
      min-height: 44px;
      aspect-ratio: auto;
      background: var(--paper);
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

    /* In a low frame, only the symbol of the placeholder shows, not the words below it. */
    :host(.none) img {
      position: absolute;
      object-position: 50% 30%;
    }
  `,
  host: { '[class.none]': '!source()' },
})
export class Picture {
  protected readonly viewer = inject(PhotoViewer);

  /** Nothing when there is no picture. */
  readonly source = input.required<string | undefined>();
  /**
   * The button's label for screen readers, since the image has an empty `alt`. Pictures side by
   * side need different names, such as "Picture 1" and "Picture 2".
   */
  readonly name = input('Picture');
}
