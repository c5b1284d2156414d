/*
 * Shows the amount to pay for an event, or the noPrice text where there is none. With two or more
 * ticket classes a select comes first and the amount waits for a choice; otherwise the amount
 * shows at once. The choice is a two-way model, so the parent that binds it learns the class
 * without a separate event.
 */
import {
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  input,
  model,
} from '@angular/core';
import type { Ticketed } from '../../../api/posts';
import { noPrice } from '../../rules/event-terms';
import { hasPrice, ticketClasses } from '../../rules/tickets';
import { ChoiceField } from '../fields/choice-field';
import { TicketAmount } from './ticket-amount';

/** Shows what the user has to pay for an event. If there are several ticket classes, the user chooses one. */
@Component({
  selector: 'app-ticket-choice',
  template: `
    @if (classes().length > 1) {
      <app-choice-field
        field="class"
        label="Price Class"
        [choices]="classes()"
        [value]="prcclss()"
        (valueChange)="choose($event)"
      />
    }
    @if (prcclss() || classes().length < 2) {
      <p>
        @if (hasPrice(post(), prcclss(), today())) {
          Amount to be Paid:-
          <app-ticket-amount [post]="post()" [today]="today()" [prcclss]="prcclss()" />
        } @else {
          {{ noPrice }}
        }
      </p>
    }
  `,
  styles: `
    :host {
      scroll-margin-block: var(--gap);
    }

    p {
      margin: 0;
      line-height: 1.5;
    }

    app-ticket-amount {
      font-weight: 600;
    }
  `,
  host: { class: 'card' },
  imports: [ChoiceField, TicketAmount],
})
export class TicketChoice {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  protected readonly hasPrice = hasPrice;
  protected readonly noPrice = noPrice;

  readonly post = input.required<Ticketed>();
  /** As 2021-05-07. */
  readonly today = input.required<string>();
  /** "tcktclss1" to "tcktclss10"; empty until the user has chosen. */
  readonly prcclss = model.required<string>();

  /**
   * The choice field wants text and value, so name is renamed. The value is what ends up in
   * prcclss.
   */
  protected readonly classes = computed(() =>
    ticketClasses(this.post()).map(({ name: text, value }) => ({ text, value })),
  );

  /** Scrolls the price into view, which appears below the choice. */
  protected choose(prcclss: string): void {
    // Set first, because this makes the template draw the amount that is then scrolled to.
    this.prcclss.set(prcclss);
    // With "nearest", a card that is already in full view doesn't move.
    const show = () => this.host.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    // The amount isn't in the page until Angular has rendered the choice, so scrolling at once
    // would miss its height. The injector is passed because an event handler runs outside an
    // injection context, where afterNextRender would throw without one.
    afterNextRender({ read: show }, { injector: this.injector });
  }
}
