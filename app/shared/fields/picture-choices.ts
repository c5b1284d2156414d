/*
 * Keeps no selection of its own: a tap only emits the value of its button, and the button looks
 * pressed once the parent passes that value back through `chosen`. A parent that ignores the event
 * therefore leaves the display as it was.
 */
import { Component, input, output } from '@angular/core';

export interface PictureChoice<Value> {
  /**
   * Compared by `===`, so an object must be the same instance as the one in `chosen`.
   */
  value: Value;
  /**
   * Must be unique within the list, because the loop tracks the buttons by it.
   */
  label: string;
  /**
   * The bare file name: 'car' loads assets/imgs/car.png.
   */
  img: string;
}

/** A few choices side by side, each with its picture. */
@Component({
  selector: 'app-picture-choices',
  template: `
    @for (choice of choices(); track choice.label) {
      <button
        type="button"
        [attr.aria-pressed]="choice.value === chosen()"
        [disabled]="isBarred()(choice.value)"
        (click)="choose.emit(choice.value)"
      >
        <img [src]="'assets/imgs/' + choice.img + '.png'" alt="" />
        {{ choice.label }}
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: 12px;
    }

    button {
      display: grid;
      flex: 1;
      justify-items: center;
      align-content: center;
      gap: 8px;
      min-height: 88px;
      padding: 10px 8px;
      border: 1.5px solid var(--edge);
      border-radius: 12px;
      color: var(--ink);
      background: #ffffff;
      font: inherit;
      font-size: 0.875rem;
      line-height: 1.25;
    }

    button[aria-pressed='true'] {
      border-color: var(--ion-color-primary);
      background: var(--accent-pale);
      /* Looks bold without getting wider. Wider words could wrap, which would move everything below. */
      -webkit-text-stroke: 0.4px;
    }

    button:disabled {
      opacity: 0.4;
    }

    img {
      width: 36px;
      height: 36px;
      object-fit: contain;
    }
  `,
})
export class PictureChoices<Value> {
  readonly choices = input.required<readonly PictureChoice<Value>[]>();
  readonly chosen = input<Value | undefined>();
  /** True for a choice that is disabled. */
  readonly isBarred = input<(value: Value) => boolean>(() => false);
  /**
   * Emits again when the pressed choice is tapped, but not for a disabled one.
   */
  readonly choose = output<Value>();
}
