import { Component, booleanAttribute, input, output } from '@angular/core';
import { CardOpener } from '../lists/card-opener';
import { Unbroken } from '../page/unbroken';

/** The card of a person who has applied, with links to call and write. Further lines and buttons go inside. */
@Component({
  selector: 'app-guest-card',
  template: `
    @if (gone(); as gone) {
      <p>{{ gone[0] }}</p>
      <p class="gone">{{ gone[1] }}</p>
    } @else {
      <div [class.alone]="!whole()">
        <app-card-opener translate="no" (open)="open.emit()">{{ name() || 'N/A' }}</app-card-opener>
      </div>
      @if (phone()) {
        <p>
          <a class="link" translate="no" [href]="'tel:' + phone()">{{ phone() }}</a>
        </p>
      }
      @if (mail(); as mail) {
        <p>
          <a class="link" [href]="'mailto:' + mail"><app-unbroken [text]="mail" /></a>
        </p>
      }
    }
    <ng-content />
  `,
  styles: `
    /* Name, number and address lie one below the other, each high enough for a finger. */
    div {
      margin-top: calc(-1 * var(--gap));
      padding: var(--gap) 0 8px;
    }

    /* Where a card has buttons, only the name opens the person. */
    .alone {
      position: relative;
    }

    p {
      margin: 0;
      line-height: 1.4;
      overflow-wrap: anywhere;
    }

    /* Above the name's button, which covers the whole card and would take the tap */
    a {
      position: relative;
      z-index: 1;
      display: inline-block;
      padding: 11px 0;
    }
  `,
  host: { class: 'card' },
  imports: [Unbroken, CardOpener],
})
export class GuestCard {
  readonly name = input.required<string>();
  readonly phone = input.required<string>();
  readonly mail = input<string | null>();
  /** Replaces name and links if the account is deleted: a line with the id, and a notice. */
  readonly gone = input<readonly [string, string] | undefined>();
  /** Whether a tap anywhere on the card opens the person. */
  readonly whole = input(false, { transform: booleanAttribute });
  readonly open = output();
}
