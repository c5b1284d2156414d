import { Directive, ElementRef, afterRenderEffect, inject, input } from '@angular/core';

/**
 * Scrolls the heading of a list to the top with each search, because results may be below the screen or the keyboard.
 */
@Directive({ selector: '[appFoundBy]' })
export class FoundBy {
  readonly appFoundBy = input.required<string>();

  constructor() {
    const heading = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect(() => {
      if (this.appFoundBy()) heading.scrollIntoView();
    });
  }
}
