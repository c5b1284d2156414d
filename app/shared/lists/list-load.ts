import { listed } from '../../rules/listed';
import { isCovered } from '../../services/overlays';
import { most, portion } from './portions';
import { RecordLoad } from './record-load';

export const gone = 'This is not open any more.';
const somethingNew = 'There is something new in this list.';

/** Loads the rows of a list, and holds them for the page. A reply without a list counts as an empty one. */
export class ListLoad<Row> extends RecordLoad<readonly Row[]> {
  /** How many rows are rendered; `Portions` raises it as the user scrolls. */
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

  /** The member that identifies a row. `ListRow` sets this. */
  by?: keyof Row;

  /** The rows that the list had when the user was last shown what is new. */
  private known: readonly Row[] = [];

  /** A user who is on the page already is told that there is something new. He is shown it when he comes back. */
  override loadOnEntry(renew: () => unknown = () => this.fetch()): void {
    super.loadOnEntry(async () => {
      const { rows } = this;
      await renew();
      if (this.firstNew(rows) >= 0) this.scrpt.presentToast(somethingNew);
    });
  }

  override async load(): Promise<boolean> {
    const isLoaded = await super.load();
    if (isLoaded) this.showNew();
    return isLoaded;
  }

  /**
   * Scrolls to the first new row. Otherwise a user who has scrolled down misses what he has just sent, or takes an old
   * reply for the new one. If it is too far down, a toast says that there is one. While a question is open, the row that
   * it is about stays in view.
   */
  private showNew(): void {
    if (isCovered()) return;
    const place = this.firstNew(this.known);
    this.known = this.rows;
    if (place >= this.reach + most) this.scrpt.presentToast(somethingNew);
    else if (place >= 0) this.showRow?.(place);
  }

  /** The index of the first row that isn't among the earlier ones, or -1. If there were none, no row counts as new. */
  private firstNew(earlier: readonly Row[]): number {
    const { by } = this;
    if (!by || !earlier.length) return -1;
    const ids = new Set(earlier.map((row) => row[by]));
    return this.rows.findIndex((row) => !ids.has(row[by]));
  }

  /** Loads a row again before something that can't be undone. If the row is gone, a toast says so. */
  async freshRow(isIt: (row: Row) => boolean): Promise<Row | undefined> {
    if (!(await this.fresh())) return undefined;
    const row = this.rows.find(isIt);
    if (!row) this.scrpt.presentToast(gone);
    return row;
  }

  /** Loads the list for pull-to-refresh, which shows its own spinner in place of the loader. */
  async refresh(): Promise<void> {
    if (this.connectivity.requireOnline() && (await this.fetch())) this.showNew();
  }

  override clear(): void {
    super.clear();
    this.known = [];
    this.reach = portion;
  }
}
