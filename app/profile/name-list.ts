import { inject } from '@angular/core';
import type { Add } from '../cmmnpsts/additions';
import { CmmnpstsPage } from '../cmmnpsts/cmmnpsts.page';
import { ScriptProvider } from '../services/script.provider';
import type { SearchSelect } from '../shared/fields/search-select';

interface Source<Entry> {
  /** What the window for additions goes by. */
  flag: string;
  load: () => Promise<Entry[] | undefined>;
  entryOf: (add: Add) => Entry;
  /** Tells the server of an added entry. */
  post: (entry: Entry) => Promise<unknown>;
}

/** Names from the server that a row of a profile offers, and to which the user may add. */
export class NameList<Entry> {
  private readonly scrpt = inject(ScriptProvider);

  /** Absent until it is loaded: nothing can be added before. */
  entries?: readonly Entry[];
  /** What the server hasn't heard of yet. */
  private readonly added = new Set<Entry>();

  constructor(private readonly source: Source<Entry>) {
    void this.load();
  }

  /** A list that didn't come is asked for again when its row opens. */
  async load(): Promise<void> {
    if (this.entries) return;
    const entries = await this.source.load().catch(() => undefined);
    this.entries ??= entries;
  }

  /** Asks for a name that the list lacks, and gives its entry. */
  async add(select: SearchSelect<Entry>): Promise<Entry | undefined> {
    const { flag, entryOf } = this.source;
    const add = await this.scrpt.presentPopover<Add>(CmmnpstsPage, { flag, chkdata: this.entries });
    if (!add) return undefined;
    const entry = entryOf(add);
    this.entries = [...(this.entries ?? []), entry];
    this.added.add(entry);
    select.close();
    return entry;
  }

  /** Goes along with each save of the profile, until it has arrived. Nobody waits for it. */
  post(): void {
    for (const entry of this.added) {
      this.source.post(entry).then(
        () => this.added.delete(entry),
        () => undefined,
      );
    }
  }
}
