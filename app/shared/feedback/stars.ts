import { Component, model } from '@angular/core';

/** One to five stars; a tap changes them. */
@Component({
  selector: 'app-stars',
  template: `
    @for (star of [1, 2, 3, 4, 5]; track star) {
      <button
        type="button"
        role="radio"
        [attr.aria-checked]="star === stars()"
        [attr.aria-label]="star === 1 ? '1 star' : star + ' stars'"
        [class.lit]="star <= stars()"
        (click)="stars.set(star)"
      >
        ★
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
    }

    button {
      min-width: 48px;
      min-height: 48px;
      padding: 0;
      border: 0;
      color: #8fa3a9;
      background: none;
      font-size: 34px;
      line-height: 1;
    }

    .lit {
      color: #c77700;
    }
  `,
  host: { role: 'radiogroup', 'aria-label': 'Rating' },
})
export class Stars {
  /** 0 until the user has chosen. */
  readonly stars = model.required<number>();
}
