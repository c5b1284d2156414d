/*
 * Wraps Ionic's refresher: a pull runs the function passed as `refresh`, and the spinner stays
 * until its promise settles.
 */
import { Component, input } from '@angular/core';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';

/** Pull-to-refresh for a list. It has to be the first element in the page's content. */
@Component({
  selector: 'app-refresher',
  template: `
    <ion-refresher slot="fixed" (ionRefresh)="run($event.target)">
      <ion-refresher-content pullingText="Pull to refresh" refreshingText="Refreshing..." />
    </ion-refresher>
  `,
  styles: `
    :host {
      width: 100%;
    }
  `,
  imports: [IonRefresher, IonRefresherContent],
  host: { slot: 'fixed' },
})
export class Refresher {
  readonly refresh = input.required<() => Promise<unknown>>();

  protected async run(refresher: HTMLIonRefresherElement): Promise<void> {
    try {
      // The first call reads the input signal, the second runs the function in it.
      await this.refresh()();
    } finally {
      // Runs after a rejection too, or the spinner would stay.
      await refresher.complete();
    }
  }
}
