import { NgComponentOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { viewOf } from '../shared/page/view-of';
import { SharedEvents } from './shared-events';
import { ShopBalances } from './shop-balances';

/** The page with a customer's balances with shops, or the events that other colleges have shared with an officer. */
@Component({
  selector: 'app-status-two',
  template: '<ng-container [ngComponentOutlet]="view()" />',
  providers: [PageLifecycle],
  imports: [NgComponentOutlet],
})
export class StatusTwoPage {
  protected readonly view = viewOf({ shopper: ShopBalances, officer: SharedEvents });
}
