import { Component, input } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';

/**
 * The main buttons of a page, in a footer that is always visible. Elements with the attribute `above` go above them.
 * `note` is a text above the buttons, or says why there are none.
 */
@Component({
  selector: 'app-actions',
  template: `
    <ion-footer>
      <ng-content select="[above]" />
      @if (note()) {
        <p role="status">{{ note() }}</p>
      }
      <div><ng-content /></div>
    </ion-footer>
  `,
  styles: `
    :host {
      display: contents;
    }

    ion-footer {
      padding: 10px var(--gap) calc(10px + var(--ion-safe-area-bottom));
      background: #ffffff;
      box-shadow: 0 -1px 6px rgb(23 50 58 / 12%);
    }

    p {
      margin: 4px 0;
      color: var(--ink-soft);
      font-weight: 500;
      line-height: 1.35;
      text-align: center;
    }

    div {
      display: flex;
      gap: 8px;
    }
  `,
  imports: [IonFooter],
})
export class Actions {
  readonly note = input<string | null>();
}
