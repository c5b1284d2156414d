/*
 * Shows a text as a button and reports a tap through `find`; the search itself is left to the
 * parent. The host is the page's first-level heading, and its `tabindex` of -1 lets code move the
 * focus there without adding a stop for the Tab key.
 */
import { Component, input, output } from '@angular/core';

/** The address in the header of a map, where other pages have their title; a tap on it searches for another place. */
@Component({
  selector: 'app-place-line',
  template: `
    <button type="button" [attr.aria-label]="'Search Place: ' + text()" (click)="find.emit()">
      <span class="dot"></span>
      <span class="text">{{ text() }}</span>
    </button>
  `,
  styles: `
    /* The same height for every address, so that the map below keeps its size. */
    :host {
      display: block;
      margin: 6px 12px 6px 0;
    }

    button {
      display: flex;
      align-items: center;
      gap: 10px;
      width: 100%;
      height: 44px;
      padding: 4px 12px;
      border: 0;
      border-radius: 12px;
      color: var(--ink);
      background: var(--paper);
      font: inherit;
      font-size: 0.8125rem;
      line-height: 1.3;
      text-align: left;
    }

    .dot {
      flex: none;
      width: 8px;
      height: 8px;
      border-radius: 50%;
      background: var(--ion-color-success);
    }

    .text {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
    }
  `,
  host: { role: 'heading', 'aria-level': '1', tabindex: '-1' },
})
export class PlaceLine {
  /**
   * Two lines fit the fixed height, and the rest is cut off. The button's label repeats the text,
   * so that screen readers still get all of it.
   */
  readonly text = input.required<string>();
  readonly find = output();
}
