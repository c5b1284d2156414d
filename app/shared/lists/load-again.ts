import { Component, input } from '@angular/core';
import type { ListLoad } from './list-load';

/** Stands below a field whose choices could not be loaded, with a link to load them again. */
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
})
export class LoadAgain {
  readonly list = input.required<Pick<ListLoad<unknown>, 'answered' | 'failed' | 'isEmpty' | 'load'>>();
}
