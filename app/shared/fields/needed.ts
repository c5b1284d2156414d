import { Component, input, linkedSignal } from '@angular/core';

/** Wraps a required field, and shows an error below it once the user has left it empty or has tried to go on. */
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

  /**
   * True once the user has left the field. Reset when `filled` changes, so a field that another answer has emptied
   * shows no error yet.
   */
  protected readonly left = linkedSignal({ source: this.filled, computation: () => false });

  /** When a select opens its list, the focus moves there, but the user hasn't left the field. */
  protected leave(field: EventTarget | null): void {
    if (!(field as Element).matches('.select-expanded')) this.left.set(true);
  }
}
