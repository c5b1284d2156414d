import { listed } from '../../rules/listed';

/**
 * What a field offers to choose from. A list that failed to load is asked for again when its field is opened. Entries
 * that the user adds stay, whenever the others arrive.
 */
export class PickList<Row> {
  /** Absent until there is anything. */
  rows?: readonly Row[];
  /** Stands in place of rows. */
  note = 'Loading...';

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
    this.loaded = await this.ask()
      .then((rows) => rows && listed(rows))
      .catch(() => undefined);
    this.note = this.loaded ? 'The list is empty' : 'This could not be loaded.';
    if (this.loaded) this.join();
  }

  private join(): void {
    this.rows = [...(this.loaded ?? []), ...this.added];
  }
}

/** A chosen name as a field with a pick-list takes it. */
export function rowsOf<Member extends string>(
  member: Member,
  name: string,
): readonly Record<Member, string>[] {
  return name ? [{ [member]: name } as Record<Member, string>] : [];
}
