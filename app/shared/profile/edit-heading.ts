import { Component, input, output } from '@angular/core';
import { Pencil } from './pencil';

/**
 * The heading of a profile's card that is edited as a whole, with a pencil, or a save button while the card is open.
 */
@Component({
  selector: 'app-edit-heading',
  template: `
    @if (picture()) {
      <img class="sign" [src]="'assets/img/' + picture() + '.png'" alt="" />
    }
    <h2>{{ text() }}</h2>
    <app-pencil [row]="row()" [subject]="subject() ?? text()" (edit)="edit.emit()" (save)="save.emit()" />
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
  `,
  imports: [Pencil],
})
export class EditHeading {
  /** A picture of assets/img. */
  readonly picture = input<string>();
  readonly text = input.required<string>();
  /** What the buttons change, for screen readers, where it isn't the heading. */
  readonly subject = input<string>();
  /** The card's name in `ProfileRows`. Empty if the pencil opens another page. */
  readonly row = input('');
  readonly edit = output();
  readonly save = output();
}
