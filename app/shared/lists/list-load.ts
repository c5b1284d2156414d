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

  /** The rows that the user has been shown. If the first row isn't among them, it is new. */
  private known: readonly Row[] = [];

  override loadOnEntry(renew: () => unknown = () => this.fetch()): void {
    super.loadOnEntry(async () => {
      await renew();
      this.showNew();
    });
  }

  override async load(): Promise<boolean> {
    const isLoaded = await super.load();
    if (isLoaded) this.showNew();
    return isLoaded;
  }

  /**
   * Shows the beginning if the first row is new. Otherwise a user who has scrolled down misses what he has just sent, or
   * takes an old reply for the new one. While a question is open, the row that it is about stays in view.
   */
  private showNew(): void {
    if (isCovered()) return;
    const { by, rows, known } = this;
    this.known = rows;
    const [first] = rows;
    const isNew = by && first && known.length && !known.some((row) => row[by] === first[by]);
    if (isNew) this.showRow?.(0);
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
