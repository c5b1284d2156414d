import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { checkbox, squareOutline } from 'ionicons/icons';

/**
 * A checkbox with a line of text; a tap anywhere on the line toggles it. Without a text, it needs a `name` for screen
 * readers. With the attribute `whole`, it takes the taps on the whole positioned element around it. The names of the
 * icons are fixed: a bound name comes too late for an icon that is drawn when its line scrolls into view.
 */
@Component({
  selector: 'app-tick-line',
  template: `
    <button
      type="button"
      role="checkbox"
      [attr.aria-checked]="ticked()"
      [attr.aria-label]="name()"
      (click)="toggled.emit()"
    >
      @if (ticked()) {
        <ion-icon name="checkbox" aria-hidden="true" />
      } @else {
        <ion-icon name="square-outline" aria-hidden="true" />
      }
      <span><ng-content /></span>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      display: flex;
      align-items: center;
      gap: 12px;
      width: 100%;
      min-height: 44px;
      padding: 4px 0;
      border: 0;
      color: var(--ink);
      background: none;
      font: inherit;
      line-height: 1.35;
      text-align: left;
    }

    span:empty {
      display: none;
    }

    :host([whole]) button::after {
      content: '';
      position: absolute;
      inset: 0;
    }

    ion-icon {
      flex: none;
      color: var(--ion-color-primary);
      font-size: 26px;
    }

    :host-context(.at-fault) ion-icon {
      color: var(--ion-color-danger);
    }
  `,
  imports: [IonIcon],
})
export class TickLine {
  readonly name = input<string>();
  readonly ticked = input.required<boolean>();
  readonly toggled = output();

  constructor() {
    addIcons({ checkbox, squareOutline });
  }
}
