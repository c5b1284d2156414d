import { listed } from '../../rules/listed';
import { isCovered } from '../../services/overlays';
import { portion } from './portions';
import { RecordLoad } from './record-load';

export const gone = 'This is not open any more.';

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

  /** Scrolls to the row at this index, or to the last one. `ListNote` sets this, because it knows the elements. */
  showRow?: (place: number) => void;

  /** The member that identifies a row. `ListRow` sets this. */
  by?: keyof Row;

  /** The rows that the list had when the user was last shown what is new. */
  private known: readonly Row[] = [];

  /** A user who is on the page already is told that there is something new. He is shown it when he comes back. */
  override loadOnEntry(renew: () => unknown = () => this.fetch()): void {
    super.loadOnEntry(async () => {
      const { rows } = this;
      await renew();
      if (this.newRows(rows).length) this.scrpt.presentToast('There is something new in this list.');
    });
  }

  override async fetch(): Promise<boolean> {
    const { rows } = this;
    const isLoaded = await super.fetch();
    // Otherwise rows that the user sees would no longer be rendered, because the new ones push them down.
    if (isLoaded) this.reach += this.newRows(rows).length;
    return isLoaded;
  }

  override async load(): Promise<boolean> {
    const isLoaded = await super.load();
    if (isLoaded) this.showNew();
    return isLoaded;
  }

  /**
   * Scrolls to the first new row. Otherwise a user who has scrolled down misses what he has just sent, or takes an old
   * reply for the new one. While a question is open, the row that it is about stays in view.
   */
  private showNew(): void {
    if (isCovered()) return;
    const [first] = this.newRows(this.known);
    this.known = this.rows;
    if (first) this.showRow?.(this.rows.indexOf(first));
  }

  /** The rows that aren't among the earlier ones. If there were none, no row counts as new. */
  private newRows(earlier: readonly Row[]): readonly Row[] {
    const { by } = this;
    if (!by || !earlier.length) return [];
    const ids = new Set(earlier.map((row) => row[by]));
    return this.rows.filter((row) => !ids.has(row[by]));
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
