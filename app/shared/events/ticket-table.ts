import { Component, computed, inject, input } from '@angular/core';
import type { Ticketed } from '../../../api/posts';
import { ScriptProvider } from '../../services/script.provider';
import { same } from '../../rules/codes';
import { offerRuns, ticketClasses } from '../../rules/tickets';

/** The ticket classes of an event with what each costs, now and without the early-bird offer. */
@Component({
  selector: 'app-ticket-table',
  template: `
    <table>
      <thead>
        <tr>
          <th>Class Name</th>
          <th>Seat Count</th>
          <th>Price Per Seat</th>
          @if (post().ffrtyp === 'date') {
            <th>Early Bird Date</th>
          }
          @if (post().ffrtyp === 'seat') {
            <th>Early Bird Seat</th>
          }
          @if (offered()) {
            <th>Price After Discount</th>
          }
        </tr>
      </thead>
      <tbody>
        @for (each of classes(); track each.value) {
          <tr>
            <td>{{ each.name }}</td>
            <td>{{ each.seats }}</td>
            <td>{{ each.price && each.price + '/-' }}</td>
            @if (post().ffrtyp === 'date') {
              <td class="date">{{ post().erlybrddt && scrpt.formatDate(post().erlybrddt!) }}</td>
            }
            @if (post().ffrtyp === 'seat') {
              <td>{{ each.earlySeats }}</td>
            }
            @if (offered()) {
              <td>{{ afterDiscount(each) }}</td>
            }
          </tr>
        }
      </tbody>
    </table>
  `,
  styles: `
    :host {
      display: block;
      overflow-x: auto;
    }

    table {
      width: 100%;
      border-collapse: collapse;
      font-size: 13px;
    }

    th,
    td {
      padding: 8px 4px;
      border-bottom: 1px solid var(--line);
      text-align: start;
      vertical-align: top;
    }

    .date {
      white-space: nowrap;
    }

    th {
      color: var(--ink-soft);
      font-weight: 500;
    }
  `,
})
export class TicketTable {
  protected readonly scrpt = inject(ScriptProvider);

  readonly post = input.required<Ticketed>();
  /** As 2021-05-07. */
  readonly today = input.required<string>();

  protected readonly classes = computed(() => ticketClasses(this.post()));
  protected readonly offered = computed(() => same(this.post().erlybrdffr, 1));

  protected afterDiscount(each: ReturnType<typeof ticketClasses>[number]): string {
    if (!this.post().ffrtyp) return '';
    const price = (offerRuns(this.post(), this.today(), each) && each.afterDiscount) || each.price;
    return price ? `₹${price}/-` : '';
  }
}
