import { Component, ElementRef, NgZone, effect, inject, input, model } from '@angular/core';

/** How many rows of a long list are drawn at once: few enough that nothing stutters. */
export const portion = 2;

/** As many rows are drawn before anybody scrolls. */
const least = 12;

/** How far below the screen rows are drawn before they are seen. */
const ahead = '900px';

/** Stands below a long list of which only a part is drawn, and has more drawn as the user comes near its end. */
@Component({
  selector: 'app-portions',
  template: '',
  styles: `
    :host {
      display: block;
      height: 1px;
    }
  `,
})
export class Portions {
  private readonly end = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly total = input.required<number>();
  /** How many rows are drawn. */
  readonly reach = model.required<number>();

  constructor() {
    const zone = inject(NgZone);
    // Each new observer looks once at once: rows come portion by portion until there are enough of them.
    effect((whenGrown) => {
      if (this.reach() >= this.total()) return;
      const grow = () => this.reach.update((reach) => reach + portion);
      const observer = new IntersectionObserver(
        (places) => (places.at(-1)?.isIntersecting || this.reach() < least) && zone.run(grow),
        // The page scrolls within the screen: the second margin is the one that counts there.
        { rootMargin: ahead, scrollMargin: ahead } as IntersectionObserverInit,
      );
      observer.observe(this.end);
      whenGrown(() => observer.disconnect());
    });
  }
}
