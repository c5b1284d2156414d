import { Component, input, model } from '@angular/core';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';

/** How many rows of a long list are drawn at first, and how many more each time. */
export const portion = 12;

/** Stands below a long list of which only a part is drawn, and has more drawn as the user comes near its end. */
@Component({
  selector: 'app-portions',
  template: `
    <ion-infinite-scroll
      threshold="900px"
      [disabled]="reach() >= total()"
      (ionInfinite)="showMore($event.target)"
    />
  `,
  styles: `
    /* Without a height of its own it never notices that the user comes near. */
    ion-infinite-scroll {
      min-height: 1px;
    }
  `,
  imports: [IonInfiniteScroll],
})
export class Portions {
  readonly total = input.required<number>();
  /** How many rows are drawn. */
  readonly reach = model.required<number>();

  protected showMore(scroll: HTMLIonInfiniteScrollElement): void {
    this.reach.update((reach) => reach + portion);
    void scroll.complete();
  }
}
