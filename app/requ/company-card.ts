/*
 * Lays out a company's name, phone and address beside whatever the parent puts inside the element,
 * such as a tick box. It only displays its three inputs and keeps no state.
 */
import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { callOutline, homeOutline } from 'ionicons/icons';

/** A company that gets the request. In a list, its tick box goes inside. */
@Component({
  selector: 'app-company-card',
  template: `
    <ng-content />
    <div>
      <strong>{{ name() }}</strong>
      <p>
        <ion-icon name="call-outline" aria-hidden="true" />
        {{ phone() }}
      </p>
      <p>
        <ion-icon name="home-outline" aria-hidden="true" />
        {{ address() }}
      </p>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 16px;
    }

    p {
      display: flex;
      align-items: center;
      gap: 8px;
      margin: 4px 0 0;
      line-height: 1.4;
    }

    ion-icon {
      flex: none;
      color: var(--ink-soft);
    }
  `,
  imports: [IonIcon],
})
export class CompanyCard {
  readonly name = input.required<string>();
  readonly phone = input.required<string>();
  readonly address = input.required<string>();

  /**
   * Registers the icons under the names that the template uses: `callOutline` becomes
   * 'call-outline'. An icon added to the template has to be registered here too.
   */
  constructor() {
    addIcons({ callOutline, homeOutline });
  }
}
