import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Visit } from '../shared/page/visit';
import { SharedEvents } from './shared-events';
import { ShopBalances } from './shop-balances';

/** Balances with shops, and events that other colleges have shared. */
@Component({
  selector: 'app-status-two',
  template: `
    @switch (visit.kind()) {
      @case ('shopper') {
        <app-status-two-shop-balances />
      }
      @case ('officer') {
        <app-status-two-shared-events />
      }
      @default {
        <app-elsewhere />
      }
    }
  `,
  providers: [Visit],
  imports: [Elsewhere, SharedEvents, ShopBalances],
})
export class StatusTwoPage {
  protected readonly visit = inject(Visit);
}
