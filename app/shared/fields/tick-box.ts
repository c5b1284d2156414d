import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkbox, squareOutline } from 'ionicons/icons';

/** Ticks one entry of a list, whose name it tells to screen readers. */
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
      <ion-icon [name]="ticked() ? 'checkbox' : 'square-outline'" aria-hidden="true" />
    </button>
  `,
  styles: `
    button {
      margin: -8px;
      padding: 8px;
      border: 0;
      color: var(--ion-color-primary);
      background: none;
      font-size: 28px;
      line-height: 0;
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
