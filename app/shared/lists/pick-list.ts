import { signal } from '@angular/core';
import { listed } from '../../rules/listed';

/**
 * The choices of a field. If they failed to load, they are requested again when the field is opened. Entries that the
 * user has added stay when the others arrive.
 */
export class PickList<Row> {
  /** Undefined until entries were loaded or added. */
  readonly rows = signal<readonly Row[] | undefined>(undefined);
  /** The text that shows while there are no rows. */
  note = 'Loading...';
  /** Whether the latest request has failed. */
  failed = false;

  private loaded?: readonly Row[];
  private added: readonly Row[] = [];
  private asking?: Promise<void>;

  constructor(private readonly ask: () => Promise<readonly Row[] | undefined>) {}

  load(): Promise<void> {
    if (this.loaded) return Promise.resolve();
    return (this.asking ??= this.fetch().finally(() => (this.asking = undefined)));
  }

  add(row: Row): void {
    this.added = [...this.added, row];
    this.join();
  }

  private async fetch(): Promise<void> {
    this.note = 'Loading...';
    this.failed = false;
    this.loaded = await this.ask()
      .then((rows) => rows && listed(rows))
      .catch(() => undefined);
    this.failed = !this.loaded;
    this.note = this.loaded ? 'The list is empty' : 'This could not be loaded.';
    if (this.loaded) this.join();
  }

  private join(): void {
    this.rows.set([...(this.loaded ?? []), ...this.added]);
  }
}

/** The chosen name as a list of rows, which is what a field with a pick-list needs. */
export function rowsOf<Member extends string>(
  member: Member,
  name: string,
): readonly Record<Member, string>[] {
  return name ? [{ [member]: name } as Record<Member, string>] : [];
}
