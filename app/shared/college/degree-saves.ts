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
  /** The degrees that the student knows of: another one of its level is the new one that has arrived. */
  private known?: readonly DegreeRow[];

  /** The degrees for a page that shows them. */
  async rows(): Promise<readonly DegreeRow[] | undefined> {
    return (this.known = await this.stored());
  }

  async change(change: DegreeChange): Promise<Outcome> {
    return { success: (await this.server.mgspostData(change, 'stdvludt')).stntsdata };
  }

  async add(change: DegreeChange): Promise<Outcome> {
    const known = this.known ?? (await this.rows());
    const isNew = (row: DegreeRow) =>
      row.dgrgrdt === change.dgrgrdt && !known?.some((other) => isSame(row, other));
    const arrived = this.isOpen && (await this.stored())?.find(isNew);
    this.isOpen = true;
    const outcome = arrived
      ? await this.change({ ...change, stdqlftndtlsid: arrived.stdqlftndtlsid })
      : { success: (await this.server.mgspostData(change, 'svqlfctn')).userData };
    if (outcome.success) this.end();
    return outcome;
  }

  /** Whether a degree is stored as it was sent, to change one or to add it. */
  async has(change: DegreeChange, adds: boolean): Promise<boolean> {
    const isStored = !!(await this.stored())?.some(
      (row) => (adds ? row.dgrgrdt === change.dgrgrdt : isSame(row, change)) && holdsAll(row, change),
    );
    if (isStored && adds) this.end();
    return isStored;
  }

  private end(): void {
    this.isOpen = false;
    this.known = undefined;
  }

  private async stored(): Promise<readonly DegreeRow[] | undefined> {
    const { id: mgsid, phone: mgsphn } = storedIdentity('student');
    return (await this.server.mgspostData({ mgsid, mgsphn }, 'stntsdataqlfn')).stntsdata;
  }
}

type Degree = Pick<DegreeRow, 'stdqlftndtlsid'>;

function isSame(one: Degree, other: Degree): boolean {
  return same(one.stdqlftndtlsid, other.stdqlftndtlsid);
}

function holdsAll(row: DegreeRow, change: DegreeChange): boolean {
  if (same(change.curt_dgrgrdt, 1) && !same(row.curt_dgrgrdt, 1)) return false;
  return answers.every((name) => `${row[name] ?? ''}` === `${change[name] ?? ''}`);
}
