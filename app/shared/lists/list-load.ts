import { listed } from '../../rules/listed';
import { portion } from './portions';
import { RecordLoad } from './record-load';

export const gone = 'This is not open any more.';

/** What a page lists. When the answer has no list, the page says what it is for. */
export class ListLoad<Row> extends RecordLoad<readonly Row[]> {
  /** How many rows are drawn. */
  reach = portion;

  constructor(ask: () => Promise<readonly Row[] | null | undefined>, message?: string) {
    super(async () => listed(await ask()), message);
  }

  get rows(): readonly Row[] {
    return this.record ?? [];
  }

  get drawn(): readonly Row[] {
    return this.rows.slice(0, this.reach);
  }

  override get isEmpty(): boolean {
    return !this.rows.length;
  }

  /** Shows the row at this place from its beginning, or the last one. The note below the rows knows where they are. */
  showRow?: (place: number) => void;

  /** The row as it is now, for what can't be taken back. The user hears when there is none any more. */
  async freshRow(isIt: (row: Row) => boolean): Promise<Row | undefined> {
    if (!(await this.fresh())) return undefined;
    const row = this.rows.find(isIt);
    if (!row) this.scrpt.presentToast(gone);
    return row;
  }

  /** For the pull-to-refresh, which has a sign of its own. */
  async refresh(): Promise<void> {
    if (this.connectivity.requireOnline()) await this.fetch();
  }

  override clear(): void {
    super.clear();
    this.reach = portion;
  }
}
