import { Component, ElementRef, afterRenderEffect, inject, input, output } from '@angular/core';

export interface Segment<Value extends string> {
  value: Value;
  label: string;
  /** A picture of assets/imgs that takes the place of the label while the segment is chosen. */
  img?: string;
}

/** The segments below a header, which switch between lists. Only `chosen` is highlighted: the page may refuse a tap. */
@Component({
  selector: 'app-segments',
  template: `
    @for (segment of segments(); track segment.value) {
      <button
        type="button"
        [attr.aria-pressed]="segment.value === chosen()"
        [attr.aria-label]="segment.label"
        (click)="choose.emit(segment.value)"
      >
        @if (segment.img && segment.value === chosen()) {
          <img [src]="'assets/imgs/' + segment.img + '.png'" alt="" />
        } @else {
          {{ segment.label }}
        }
      </button>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: flex;
      overflow-x: auto;
      background: #ffffff;
      scrollbar-width: none;
    }

    button {
      flex: 1 0 auto;
      min-height: 48px;
      padding: 4px 12px;
      border: 0;
      border-bottom: 3px solid transparent;
      color: var(--ink-soft);
      background: none;
      font: inherit;
      font-size: 0.875rem;
      font-weight: 500;
    }

    button[aria-pressed='true'] {
      border-bottom-color: var(--ion-color-primary);
      color: var(--ion-color-primary-shade);
    }

    img {
      display: block;
      width: 24px;
      height: 24px;
      margin: auto;
    }
  `,
})
export class Segments<Value extends string> {
  readonly segments = input.required<readonly Segment<Value>[]>();
  readonly chosen = input.required<Value>();
  readonly choose = output<Value>();

  constructor() {
    const bar = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Scrolls the chosen segment to the middle if the bar is wider than the screen.
    afterRenderEffect(() => {
      this.chosen();
      const button = bar.querySelector<HTMLElement>('[aria-pressed="true"]');
      if (button) bar.scrollLeft = button.offsetLeft - (bar.clientWidth - button.offsetWidth) / 2;
    });
  }
}
