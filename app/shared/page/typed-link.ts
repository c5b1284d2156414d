import { Component, inject, input } from '@angular/core';
import { Outside } from '../../phone/outside';

/** A link that another user typed; it opens outside the app, and only as a web page. */
@Component({
  selector: 'app-typed-link',
  template: `
    <button type="button" class="link" (click)="outside.openTyped(address())"><ng-content /></button>
  `,
})
export class TypedLink {
  protected readonly outside = inject(Outside);

  readonly address = input.required<string>();
}
