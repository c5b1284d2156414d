import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { type Check, passes } from '../rules/checks';
import { same } from '../rules/codes';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { Modals } from '../services/modals';
import { ScriptProvider } from '../services/script.provider';
import { FilterCriteria, type FilterReply } from './filter.records';

/** What the user fills in, and the ways out. Each opened filter has a form of its own. */
@Injectable()
export class FilterForm {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly modals = inject(Modals);

  readonly fltr = new FilterCriteria();

  /** Applies the criteria. The checks concern those that don't count for a user who asks what he is eligible for. */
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

  /** What only a customized search asks for is forgotten, so that a later one starts without it. */
  sel_srctyp(kind: Digit): void {
    this.fltr.vntsrctyp = kind;
    if (same(kind, 1)) Object.assign(this.fltr, { dly: '', stdntgrdt: '' });
  }

  /**
   * Fills a list of choices. A reply without it is told where there is a word for it; a failed call, or one that is
   * out of date and gives null, never is.
   */
  async load<Entry>(
    call: Promise<Entry[] | null | undefined>,
    take: (entries: Entry[]) => void,
    missing = '',
  ) {
    const entries = await call.catch(() => null);
    if (entries) take(entries);
    else if (entries === undefined && missing) this.scrpt.presentToast(missing);
  }

  close(reply?: FilterReply): void {
    void this.modals.close(reply);
  }
}
