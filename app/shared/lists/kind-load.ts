import { inject } from '@angular/core';
import { PageLifecycle } from '../page/page-lifecycle';
import { ListLoad } from './list-load';
import type { Segment } from './segments';

/** A list that loads one kind at a time. The user picks the kind in the segments below the header. */
export class KindLoad<Row, Kind extends string> extends ListLoad<Row> {
  kind: Kind;

  constructor(
    private readonly first: NoInfer<Kind>,
    ask: (kind: Kind) => Promise<readonly Row[] | null | undefined>,
    message?: string,
  ) {
    super(() => ask(this.kind), message);
    this.kind = first;
  }

  /** Loads another kind. Without a connection, the present one stays. */
  async change(kind: Kind): Promise<void> {
    if (!this.connectivity.requireOnline()) return;
    this.bring(kind);
    await this.load();
  }

  /** Like `loadOnEntry`, but begins with the first kind each time, unless the page was only covered by another one. */
  loadFirstOnEntry(): void {
    inject(PageLifecycle).onEntry((covered) => {
      if (!covered && this.kind !== this.first) this.bring(this.first);
    });
    this.loadOnEntry();
  }

  private bring(kind: Kind): void {
    this.kind = kind;
    this.clear();
  }
}

/** The kind with which the page was opened, if any. */
export function openedKind<Kind extends string>(kinds: readonly Segment<Kind>[]): Kind | undefined {
  const { ctg } = inject(PageLifecycle).parameters;
  return kinds.find(({ value }) => value === ctg)?.value;
}
