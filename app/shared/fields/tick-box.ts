import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkbox, squareOutline } from 'ionicons/icons';

/**
 * Ticks one entry of a list, whose name it tells to screen readers. A word beside the box goes inside. With `whole` a tap
 * anywhere on the entry counts, which is a positioned element around the box.
 */
@Component({
  selector: 'app-tick-box',
  template: `
    <button
      type="button"
      role="checkbox"
      [attr.aria-checked]="ticked()"
      [attr.aria-label]="name()"
      (click)="toggled.emit()"
    >
      <!-- In a row that comes as the user scrolls, an icon misses a name that it isn't born with. -->
      @if (ticked()) {
        <ion-icon name="checkbox" aria-hidden="true" />
      } @else {
        <ion-icon name="square-outline" aria-hidden="true" />
      }
      <ng-content />
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      gap: 12px;
      margin: -8px;
      padding: 8px;
      border: 0;
      color: var(--ink);
      background: none;
      font: inherit;
    }

    :host([whole]) button::after {
      content: '';
      position: absolute;
      inset: 0;
    }

    ion-icon {
      color: var(--ion-color-primary);
      font-size: 28px;
    }
  `,
  imports: [IonIcon],
})
export class TickBox {
  readonly name = input.required<string>();
  readonly ticked = input.required<boolean>();
  readonly toggled = output();

  constructor() {
    addIcons({ checkbox, squareOutline });
  }
}
