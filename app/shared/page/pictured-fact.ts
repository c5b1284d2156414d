import { Component, input } from '@angular/core';
import { unbrokenLabel } from './fact';

/** A line of a card: a picture, a label and its value. A button with the attribute `end` goes at the line's end. */
@Component({
  selector: 'app-pictured-fact',
  template: `
    <img [src]="picture()" alt="" loading="lazy" />
    <div>
      @if (label()) {
        <span>{{ unbroken(label()) }}</span>
      }
      <ng-content />
    </div>
    <ng-content select="[end]" />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 14px;
      line-height: 1.4;
    }

    img {
      flex: none;
      width: 28px;
      height: 28px;
      object-fit: contain;
    }

    div {
      flex: 1;
      overflow-wrap: anywhere;
    }

    span {
      display: block;
      color: var(--ink-soft);
      font-size: 0.875rem;
    }
  `,
})
export class PicturedFact {
  readonly picture = input.required<string>();
  readonly label = input('');

  protected readonly unbroken = unbrokenLabel;
}
