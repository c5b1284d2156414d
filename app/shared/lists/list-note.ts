import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { eyeOutline } from 'ionicons/icons';
import { LoadFailed } from './load-failed';
import type { ListLoad } from './list-load';
import { Portions } from './portions';

/**
 * Stands below the rows of a list, and has more of them drawn as the user comes near. In place of rows: what the page is
 * for, inside, or that the list could not be loaded.
 */
@Component({
  selector: 'app-list-note',
  template: `
    @let state = list().state;
    @if (state === 'failed') {
      <app-load-failed (again)="list().load()" />
    } @else if (state !== 'waiting' && !list().rows.length) {
      <div class="card empty" role="status">
        <ion-icon name="eye-outline" aria-hidden="true" />
        <ng-content />
      </div>
    } @else {
      <app-portions [total]="list().rows.length" [(reach)]="list().reach" />
    }
  `,
  styles: `
    ion-icon {
      display: block;
      margin: 0 auto 6px;
      font-size: 28px;
    }
  `,
  imports: [IonIcon, LoadFailed, Portions],
})
export class ListNote {
  readonly list = input.required<Pick<ListLoad<unknown>, 'state' | 'rows' | 'reach' | 'load'>>();

  constructor() {
    addIcons({ eyeOutline });
  }
}
