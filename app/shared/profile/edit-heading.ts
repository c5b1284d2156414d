import { Component, inject, input, output } from '@angular/core';
import { ProfileRows } from './profile-rows';

/** The heading of a card of a profile that is changed as a whole, with its pencil, or while it is open with a save button. */
@Component({
  selector: 'app-edit-heading',
  template: `
    @if (picture()) {
      <img class="sign" [src]="'assets/img/' + picture() + '.png'" alt="" />
    }
    <h2>{{ text() }}</h2>
    @if (open) {
      <button
        type="button"
        class="saves"
        [attr.aria-label]="'Save ' + (subject() ?? text())"
        (click)="close()"
      >
        <img src="assets/imgs/save.png" alt="" />
      </button>
    } @else {
      <button type="button" [attr.aria-label]="'Edit ' + (subject() ?? text())" (click)="edit.emit()">
        <img src="assets/imgs/editpen.png" alt="" />
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 12px;
      margin: -6px 0 6px;
    }

    h2 {
      flex: 1;
      margin: 0;
    }

    img {
      display: block;
      width: 24px;
      height: 24px;
    }

    button {
      flex: none;
      width: 44px;
      height: 44px;
      margin-right: -4px;
      padding: 10px;
      border: 0;
      background: none;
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
export class EditHeading {
  /** A picture of assets/img. */
  readonly picture = input<string>();
  readonly text = input.required<string>();
  /** What the buttons change, where it isn't the heading. */
  readonly subject = input<string>();
  /** The row that the card is, where it is edited in place. */
  readonly row = input<string>();
  readonly edit = output();
  readonly save = output();

  private readonly rows = inject(ProfileRows);

  protected get open(): boolean {
    return this.rows.isOpen(this.row() ?? '');
  }

  /** A second tap comes when the first has closed the card. */
  protected close(): void {
    if (this.open) this.save.emit();
  }
}
