import { Component, input } from '@angular/core';
import { Picture } from './picture';

/** Three pictures of the server side by side. An empty address is a picture that isn't there. */
@Component({
  selector: 'app-pictures',
  template: `
    @for (source of sources(); track $index) {
      <app-picture [source]="source" [name]="'Picture ' + ($index + 1)" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: 10px;
      margin: 8px 0;
    }
  `,
  imports: [Picture],
})
export class Pictures {
  readonly sources = input.required<readonly (string | undefined)[]>();
}
