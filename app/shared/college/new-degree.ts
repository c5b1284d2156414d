import { inject } from '@angular/core';
import type { DegreeRow } from '../../../api/college-profile';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';
import { listed } from '../../rules/listed';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { KeptForm } from '../sending/kept-form';

/**
 * Saves a new degree of a student, and never stores it twice. Nobody can delete a degree, and an earlier try may have
 * arrived although no answer came.
 */
export class NewDegree {
  private readonly server = inject(AuthServiceProvider);
  private readonly kept = inject(KeptForm);
  /** The student's degrees before the first try. */
  before?: readonly DegreeRow[];

  constructor(
    private readonly student: { mgsid: Digit; mgsphn: string },
    private readonly level: string,
    /** True if the student has no degree yet. Only then may the server answer without a list. */
    private readonly isFirst = false,
  ) {}

  /** Adds the degree. If an earlier try has arrived already, `change` runs with its id instead. */
  async save<Reply extends object>(
    add: () => Promise<Reply>,
    change: (id: Digit) => Promise<Reply> | Reply,
  ): Promise<Reply> {
    const { before } = this;
    if (!before) {
      this.before = await this.rows().catch(() => undefined);
      this.kept.save();
      // Without the earlier degrees nothing is sent. An empty reply counts as "not done".
      return this.before ? add() : ({} as Reply);
    }
    const isKnown = ({ stdqlftndtlsid: id }: DegreeRow) =>
      before.some(({ stdqlftndtlsid }) => same(stdqlftndtlsid, id));
    const added = (await this.rows()).find((row) => row.dgrgrdt === this.level && !isKnown(row));
    return added ? change(added.stdqlftndtlsid) : add();
  }

  private async rows(): Promise<readonly DegreeRow[]> {
    const { stntsdata } = await this.server.mgspostData(this.student, 'stntsdataqlfn');
    if (!stntsdata && !this.isFirst) throw new Error('The server tells no degrees');
    return listed(stntsdata);
  }
}
