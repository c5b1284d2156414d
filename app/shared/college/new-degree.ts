import { inject } from '@angular/core';
import type { DegreeRow } from '../../../api/college-profile';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';
import { AuthServiceProvider } from '../../services/auth-service.provider';

/** A degree that a student adds. Nobody can delete one, so it must not be stored twice, whether an answer comes or not. */
export class NewDegree {
  private readonly server = inject(AuthServiceProvider);
  /** What the student had before. */
  private readonly before: Promise<readonly DegreeRow[] | undefined>;
  /** It was sent, and may have arrived. */
  private isSent = false;

  constructor(
    private readonly student: { mgsid: Digit; mgsphn: string },
    private readonly level: string,
  ) {
    const ask = () => this.rows();
    this.before = ask()
      .catch(ask)
      .catch(() => undefined);
  }

  /** Adds it, or does what remains to be done with the one that has arrived already. */
  async save<Reply>(add: () => Promise<Reply>, change: (id: Digit) => Promise<Reply> | Reply) {
    const id = this.isSent && (await this.find());
    this.isSent = true;
    return id ? change(id) : add();
  }

  /** The id that it has got: one of this level that wasn't there before. */
  async find(): Promise<Digit | undefined> {
    const before = await this.before;
    const rows = before && (await this.rows());
    const isKnown = ({ stdqlftndtlsid }: DegreeRow) =>
      before?.some((row) => same(row.stdqlftndtlsid, stdqlftndtlsid));
    return rows?.find((row) => row.dgrgrdt === this.level && !isKnown(row))?.stdqlftndtlsid;
  }

  private async rows(): Promise<readonly DegreeRow[] | undefined> {
    return (await this.server.mgspostData(this.student, 'stntsdataqlfn')).stntsdata;
  }
}
