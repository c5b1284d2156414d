import { Injectable, inject, signal } from '@angular/core';
import type { DegreeChange, DegreeRow } from '../../../api/college-profile';
import { same } from '../../rules/codes';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import type { Outcome } from '../../services/errands';
import { storedIdentity } from '../../services/sign-in';

/** What the student tells of a degree. */
const answers = [
  'clgid',
  'dgrtyp',
  'dgrnm',
  'spclztn',
  'prcnt',
  'prcnttill',
  'yrpsng',
  'plcmntfcr',
  'mblplcmntfcr',
  'mldplcmntfcr',
] as const;

/**
 * Saves degrees of the student. Nobody can delete one, so none may be stored twice: a new degree that has got no answer is
 * remembered here, whichever page the student goes to.
 */
@Injectable({ providedIn: 'root' })
export class DegreeSaves {
  private readonly server = inject(AuthServiceProvider);

  /** Rises with each save that ends when its page is gone. */
  readonly late = signal(0);
  /** A new degree was sent, and may have arrived. */
  private isOpen = false;

  async rows(): Promise<readonly DegreeRow[] | undefined> {
    const { id: mgsid, phone: mgsphn } = storedIdentity('student');
    return (await this.server.mgspostData({ mgsid, mgsphn }, 'stntsdataqlfn')).stntsdata;
  }

  async change(change: DegreeChange): Promise<Outcome> {
    return { success: (await this.server.mgspostData(change, 'stdvludt')).stntsdata };
  }

  async add(change: DegreeChange): Promise<Outcome> {
    const arrived = this.isOpen && (await this.rows())?.find((row) => isNew(row, change));
    if (arrived) return this.change({ ...change, stdqlftndtlsid: arrived.stdqlftndtlsid });
    this.isOpen = true;
    const { userData } = await this.server.mgspostData(change, 'svqlfctn');
    this.isOpen = false;
    return { success: userData };
  }

  /** Whether a degree is stored as it was sent, to change one or to add it. */
  async has(change: DegreeChange, adds: boolean): Promise<boolean> {
    const isIt = adds ? isNew : isSame;
    const row = (await this.rows())?.find((row) => isIt(row, change));
    if (!row || (same(change.curt_dgrgrdt, 1) && !same(row.curt_dgrgrdt, 1))) return false;
    return answers.every((name) => `${row[name] ?? ''}` === `${change[name] ?? ''}`);
  }
}

function isSame({ stdqlftndtlsid }: DegreeRow, change: DegreeChange): boolean {
  return same(stdqlftndtlsid, change.stdqlftndtlsid);
}

/** A student has two degrees of a level at most. The second one is marked, or else it was added from the first. */
function isNew(row: DegreeRow, change: DegreeChange): boolean {
  const isMarked = same(row.dldgrck, 1) === same(change.dldgrck, 1);
  return row.dgrgrdt === change.dgrgrdt && isMarked && !isSame(row, change);
}
