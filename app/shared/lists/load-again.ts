import { Component, input } from '@angular/core';
import type { ListLoad } from './list-load';

/** Below a field that has nothing to choose from, because its list didn't come: asks for it again. */
@Component({
  selector: 'app-load-again',
  template: `
    @let entries = list();
    @if (entries.isEmpty && (entries.answered || entries.failed)) {
      <p class="error" role="status">
        This could not be loaded.
        <button type="button" class="link" (click)="entries.load()">Try Again</button>
      </p>
    }
  `,
  // The link's height is for the finger.
  styles: 'p { margin: -8px 0; }',
})
export class LoadAgain {
  readonly list = input.required<Pick<ListLoad<unknown>, 'answered' | 'failed' | 'isEmpty' | 'load'>>();
}
