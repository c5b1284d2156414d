import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { eyeOutline } from 'ionicons/icons';
import { LoadFailed } from './load-failed';
import type { RecordLoad } from './record-load';

/**
 * Tells why a page shows no content: it could not be loaded, or there is none, which the text inside explains. If only
 * a refresh failed, the note stands beside the old content.
 */
@Component({
  selector: 'app-load-note',
  template: `
    @let shown = load();
    @if (shown.failed) {
      <app-load-failed [hasOlderContent]="!shown.isEmpty" (again)="shown.load()" />
    } @else if (shown.answered && shown.isEmpty) {
      <div class="card empty" role="status">
        <ion-icon name="eye-outline" aria-hidden="true" />
        <ng-content />
      </div>
    }
  `,
  styles: `
    :host {
      display: contents;
    }

    ion-icon {
      display: block;
      margin: 0 auto 6px;
      font-size: 28px;
    }
  `,
  imports: [IonIcon, LoadFailed],
})
export class LoadNote {
  readonly load = input.required<Pick<RecordLoad<unknown>, 'answered' | 'failed' | 'isEmpty' | 'load'>>();

  constructor() {
    addIcons({ eyeOutline });
  }
}
