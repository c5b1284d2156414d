import { Component, ElementRef, NgZone, effect, inject, input, model } from '@angular/core';

/** How many rows are rendered in one step: few, so that scrolling doesn't stutter. */
export const portion = 2;

/** How many rows are rendered before the user scrolls. */
const least = 12;

/** How many more rows may be rendered at once to show a certain one. With more, the page would freeze. */
export const most = 30;

/** How far below the viewport rows are rendered in advance. */
const ahead = '900px';

/** The infinite scroll of a list that is already loaded: stands below its rows, and renders more as it comes near. */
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
  /** How many rows are rendered. */
  readonly reach = model.required<number>();

  constructor() {
    const zone = inject(NgZone);
    // Each new observer reports once at the start, so the effect repeats until enough rows are rendered.
    effect((whenGrown) => {
      if (this.reach() >= this.total()) return;
      const grow = () => this.reach.update((reach) => reach + portion);
      const observer = new IntersectionObserver(
        (places) => (places.at(-1)?.isIntersecting || this.reach() < least) && zone.run(grow),
        // `rootMargin` alone has no effect here: it is `ion-content` that scrolls, not the window.
        { rootMargin: ahead, scrollMargin: ahead } as IntersectionObserverInit,
      );
      observer.observe(this.end);
      whenGrown(() => observer.disconnect());
    });
  }
}
