import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { ScriptProvider } from '../services/script.provider';
import { type Add, additions } from './additions';
import { CmmnpstsPage } from './cmmnpsts.page';

/** Asks for a name that a pick-list lacks. */
@Injectable({ providedIn: 'root' })
export class AskAddition {
  private readonly scrpt = inject(ScriptProvider);

  /** `rows` is what the list holds, where the name must not stand yet. */
  async ask(flag: Digit, rows?: readonly object[]): Promise<string | undefined> {
    const add = await this.scrpt.presentPopover<Add>(CmmnpstsPage, { flag: String(flag), chkdata: rows });
    return add?.[additions[flag]!.member].trim();
  }
}
