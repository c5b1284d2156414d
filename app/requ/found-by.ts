import { Directive, ElementRef, afterRenderEffect, inject, input } from '@angular/core';

/** The heading of a list that comes to the top with each search: what is found may lie below the edge, or the keyboard. */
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
