import { Component, inject, input, output } from '@angular/core';
import { ProfileRows } from './profile-rows';

/**
 * The button that opens a row of a profile, and saves it once it is open. Both icons are loaded with the page, because
 * the connection may be gone when the row opens.
 */
@Component({
  selector: 'app-pencil',
  template: `
    @let isOpen = rows.isOpen(row());
    <button
      type="button"
      [hidden]="isOpen"
      [disabled]="rows.isSending(row())"
      [attr.aria-label]="'Edit ' + subject()"
      (click)="edit.emit()"
    >
      <img src="assets/imgs/editpen.png" alt="" />
    </button>
    <button
      type="button"
      class="saves"
      [hidden]="!isOpen"
      [attr.aria-label]="'Save ' + subject()"
      (click)="save.emit()"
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

    /* The pencil pulses while its row is being saved. If the answer comes quickly, the delay hides that. */
    button:disabled img {
      animation: wait 0.7s 0.4s infinite alternate;
    }

    @keyframes wait {
      to {
        opacity: 0.15;
      }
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
}
