import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { type Check, passes } from '../rules/checks';
import { same } from '../rules/codes';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { Modals } from '../services/modals';
import { ScriptProvider } from '../services/script.provider';
import { PickList } from '../shared/lists/pick-list';
import { FilterCriteria, type FilterReply } from './filter.records';

/** The criteria that the user fills in, and the functions that close the filter. Each filter has its own instance. */
@Injectable()
export class FilterForm {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly modals = inject(Modals);

  readonly fltr = new FilterCriteria();

  /**
   * Closes the filter with the criteria. If the user searches for what he is eligible for, the `checks` don't run,
   * because their criteria don't count then.
   */
  filter(checks: readonly Check[] = []): void {
    const eligible = same(this.fltr.vntsrctyp, 1);
    if (!this.passes([this.networkonline.onlineCheck, ...(eligible ? [] : checks)])) return;
    if (eligible) {
      Object.assign(this.fltr, { dly: '', stdntgrdt: '', stdntg: '', ccptn: '', phychl: '', agelmt1: '' });
    }
    this.close({ ctg: 2, fltr: this.fltr });
  }

  online(): boolean {
    return this.networkonline.requireOnline();
  }

  passes(checks: readonly Check[]): boolean {
    return passes(this.scrpt, () => checks);
  }

  /**
   * Sets the kind of search. 1 clears the criteria that only a customized search has, so that a later one starts
   * without.
   */
  sel_srctyp(kind: Digit): void {
    this.fltr.vntsrctyp = kind;
    if (same(kind, 1)) Object.assign(this.fltr, { dly: '', stdntgrdt: '' });
  }

  /**
   * Creates the list of choices of a field, which `ask` requests from the server. If the reply has none, a toast shows
   * the text `missing`, if there is one, and the new list takes the choices of the list `before`.
   */
  createList<Row>(
    ask: () => Promise<readonly Row[] | undefined>,
    missing = '',
    before?: PickList<Row>,
  ): PickList<Row> {
    return new PickList(async () => {
      const rows = await ask();
      if (!rows && missing) this.scrpt.presentToast(missing);
      return rows ?? before?.rows();
    });
  }

  close(reply?: FilterReply): void {
    void this.modals.close(reply);
  }
}
