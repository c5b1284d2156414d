import { Component, booleanAttribute, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { businessOutline, callOutline, homeOutline, personOutline } from 'ionicons/icons';
import { addressText } from '../../rules/address';

/** The name, phone numbers and address of a person or a company. A button for the address goes inside. */
@Component({
  selector: 'app-contact',
  template: `
    @if (name()) {
      <p>
        <ion-icon [name]="company() ? 'business-outline' : 'person-outline'" aria-hidden="true" />
        <strong translate="no">{{ name() }}</strong>
      </p>
    }
    @for (phone of phones(); track $index) {
      @if (phone) {
        <p>
          <ion-icon name="call-outline" aria-hidden="true" />
          <a translate="no" [href]="'tel:' + phone">{{ phone }}</a>
        </p>
      }
    }
    @if (address() !== undefined) {
      <p>
        <ion-icon name="home-outline" aria-hidden="true" />
        <span>{{ addressLabel() }}{{ addressText(address()) || 'N/A' }}</span>
        <ng-content />
      </p>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
    }

    p {
      display: flex;
      align-items: center;
      gap: 12px;
      margin: 0;
      line-height: 1.4;
      overflow-wrap: anywhere;
    }

    span {
      flex: 1;
    }

    ion-icon {
      flex: none;
      color: var(--ink-soft);
      font-size: 20px;
    }

    /* Above a button that covers the whole card, and high enough for a finger */
    a {
      margin: -11px 0;
      padding: 11px 0;
      position: relative;
      z-index: 1;
      color: var(--ion-color-primary-shade);
    }
  `,
  imports: [IonIcon],
})
export class Contact {
  protected readonly addressText = addressText;

  readonly name = input('');
  readonly phones = input<readonly (string | null)[]>([]);
  /**
   * Undefined leaves the line out. An empty address reads "N/A": its place may have been pinned on the map without an
   * address, and the button that shows the map needs the line.
   */
  readonly address = input<string | null>();
  readonly addressLabel = input('');
  /** True for a company or a college, which has another icon than a person. */
  readonly company = input(false, { transform: booleanAttribute });

  constructor() {
    addIcons({ businessOutline, callOutline, homeOutline, personOutline });
  }
}
