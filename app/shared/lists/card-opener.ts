/*
 * Puts the projected title and a chevron into a native button, and passes each click on as `open`,
 * so the parent decides what happens. The button itself isn't positioned, so its `::after`
 * stretches over the nearest positioned ancestor, which has to be the card.
 */
import { Component, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { chevronForwardOutline } from 'ionicons/icons';

/** The title of a card, as a button that covers the whole card. Links on the card stay above it. */
@Component({
  selector: 'app-card-opener',
  template: `
    <button type="button" (click)="open.emit()">
      <span><ng-content /></span>
      <ion-icon name="chevron-forward-outline" aria-hidden="true" />
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      width: 100%;
      margin: -4px 0 4px;
      padding: 0;
      border: 0;
      color: inherit;
      background: none;
      font: inherit;
      font-size: 1.0625rem;
      font-weight: 600;
      text-align: left;
      overflow-wrap: anywhere;
    }

    button::after {
      content: '';
      position: absolute;
      inset: 0;
      border-radius: 14px;
    }

    ion-icon {
      flex: none;
      color: var(--ink-soft);
    }
  `,
  imports: [IonIcon],
})
export class CardOpener {
  readonly open = output();

  /**
   * The template finds the icon by name, so it must be registered first; `chevronForwardOutline`
   * becomes `chevron-forward-outline`.
   */
  constructor() {
    addIcons({ chevronForwardOutline });
  }
}
