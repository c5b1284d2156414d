import { Directive, ElementRef, afterRenderEffect, inject, input } from '@angular/core';

/**
 * Scrolls the heading of a list to the top with each search, because results may be below the screen or the keyboard.
 */
@Directive({ selector: '[appScrollOnSearch]' })
export class ScrollOnSearch {
  readonly appScrollOnSearch = input.required<string>();

  constructor() {
    const heading = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect(() => {
      if (this.appScrollOnSearch()) heading.scrollIntoView();
    });
  }
}
