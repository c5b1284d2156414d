import { Component, input, linkedSignal } from '@angular/core';

/** Around a field that must be filled: says so below it, once the user has left it empty or has tried to go on. */
@Component({
  selector: 'app-needed',
  template: `
    <ng-content />
    @if (!filled() && (tried() || left())) {
      <p class="error">{{ text() }}</p>
    }
  `,
  host: { '(focusout)': 'leave($event.target)' },
})
export class Needed {
  readonly text = input.required<string>();
  readonly filled = input.required<boolean>();
  readonly tried = input.required<boolean>();

  /** A field that another answer has emptied isn't blamed on the user. */
  protected readonly left = linkedSignal({ source: this.filled, computation: () => false });

  /** Nor is one whose choices have just opened. */
  protected leave(field: EventTarget | null): void {
    if (!(field as Element).matches('.select-expanded')) this.left.set(true);
  }
}
