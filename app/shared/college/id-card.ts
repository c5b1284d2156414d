/*
 * Shows the picture it is given, or a placeholder, and lets the user view or replace it. A tap on
 * a picture opens the viewer, while the pen, and with `asks` also the placeholder, leads to the
 * choice of a new one. The component keeps no picture itself: the choice goes out through
 * `chosen`, and the display changes only when the parent passes another `source`.
 */
import { Component, booleanAttribute, inject, input, output } from '@angular/core';
import { ImageSource } from '../pictures/image-source';
import { PhotoViewer } from '../pictures/photo-viewer';

/** The picture of a student's ID card, with a button to change it. */
@Component({
  selector: 'app-id-card',
  template: `
    @if (source() || asks()) {
      <button type="button" class="picture" aria-label="ID card" (click)="profileImage()">
        <img [src]="source() || placeholder" alt="" />
      </button>
    } @else {
      <div class="picture"><img [src]="placeholder" alt="" /></div>
    }
    <button
      type="button"
      class="pen"
      aria-label="Choose the picture of your ID card"
      (click)="presentActionSheet()"
    >
      <img src="assets/imgs/editpen.png" alt="" />
    </button>
    <span aria-hidden="true">ID card</span>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      width: 144px;
      margin: 0 auto 20px;
    }

    span {
      display: block;
      margin-top: 6px;
      color: var(--ink-soft);
      font-size: 0.875rem;
      text-align: center;
    }

    button {
      padding: 0;
      border: 0;
      background: none;
    }

    .picture {
      display: block;
      width: 144px;
      height: 144px;
      border: 1px solid var(--line);
      border-radius: 14px;
      overflow: hidden;
      background: #ffffff;
    }

    .picture img {
      width: 100%;
      height: 100%;
      object-fit: contain;
    }

    .pen {
      position: absolute;
      top: 110px;
      right: -14px;
      display: grid;
      place-items: center;
      width: 44px;
      height: 44px;
    }

    .pen img {
      width: 32px;
      height: 32px;
    }
  `,
})
export class IdCard {
  /** Nothing while there is no picture. */
  readonly source = input.required<string | undefined>();
  /** True if a tap on the placeholder asks for a picture, too. */
  readonly asks = input(false, { transform: booleanAttribute });
  /** Emits the new picture, or an empty text when the user removes the old one. */
  readonly chosen = output<string>();

  private readonly viewer = inject(PhotoViewer);
  private readonly imageSource = inject(ImageSource);

  /**
   * Stands in both branches of the template, as a button with `asks` and as a plain picture
   * without it.
   */
  protected readonly placeholder = 'assets/imgs/bill-img.png';

  /**
   * Without a picture, the template offers this tap only if `asks` is true, so the second branch
   * needs no check of its own.
   */
  protected profileImage(): void {
    const source = this.source();
    if (source) void this.viewer.presentImage(source);
    else this.presentActionSheet();
  }

  protected presentActionSheet(): void {
    // An empty or undefined source is passed on as it is, so the label is there only with a
    // picture to remove.
    const remove = this.source() && 'Remove this image';
    // The result comes through the callback, not through the promise, which is why nothing waits
    // here.
    void this.imageSource.choose((image) => this.chosen.emit(image), { remove, crop: true });
  }
}
