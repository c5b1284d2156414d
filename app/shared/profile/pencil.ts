import { Component, inject, input, output } from '@angular/core';
import { ProfileRows } from './profile-rows';

/**
 * Opens a row of a profile, and saves it once it is open. Both pictures come with the page: by the time the row opens,
 * there may be no connection for another one.
 */
@Component({
  selector: 'app-pencil',
  template: `
    @let isOpen = rows.isOpen(row());
    <button type="button" [hidden]="isOpen" [attr.aria-label]="'Edit ' + subject()" (click)="edit.emit()">
      <img src="assets/imgs/editpen.png" alt="" />
    </button>
    <button
      type="button"
      class="saves"
      [hidden]="!isOpen"
      [attr.aria-label]="'Save ' + subject()"
      (click)="close()"
    >
      <img src="assets/imgs/save.png" alt="" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      flex: none;
      margin-inline: -4px;
    }

    button {
      width: 44px;
      height: 44px;
      padding: 10px;
      border: 0;
      background: none;
    }

    img {
      display: block;
      width: 24px;
      height: 24px;
    }

    .saves {
      padding: 6px;
    }

    .saves img {
      width: 32px;
      height: 32px;
    }
  `,
})
export class Pencil {
  readonly row = input.required<string>();
  /** What the buttons change. */
  readonly subject = input.required<string>();
  readonly edit = output();
  readonly save = output();

  protected readonly rows = inject(ProfileRows);

  /** A second tap comes when the first has closed the row. */
  protected close(): void {
    if (this.rows.isOpen(this.row())) this.save.emit();
  }
}
