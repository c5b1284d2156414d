import { inject } from '@angular/core';
import type { DegreeRow } from '../../../api/college-profile';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';
import { listed } from '../../rules/listed';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { KeptForm } from '../sending/kept-form';

/** A degree that a student adds. Nobody can delete one, so it must not be stored twice, whether an answer comes or not. */
export class NewDegree {
  private readonly server = inject(AuthServiceProvider);
  private readonly kept = inject(KeptForm);
  /** What the student had before this one was sent. */
  before?: readonly DegreeRow[];

  constructor(
    private readonly student: { mgsid: Digit; mgsphn: string },
    private readonly level: string,
    /** The student has no other yet. Only then may the server have no list of them. */
    private readonly isFirst = false,
  ) {}

  /** Adds it, or does what remains to be done with the one that has arrived already. */
  async save<Reply extends object>(
    add: () => Promise<Reply>,
    change: (id: Digit) => Promise<Reply> | Reply,
  ): Promise<Reply> {
    const { before } = this;
    if (!before) {
      this.before = await this.rows().catch(() => undefined);
      this.kept.save();
      // Nothing was sent, which an answer without a word for "done" says.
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
