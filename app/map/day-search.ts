import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Clock } from '../services/clock';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { getdate } from './days';
import type { Tile } from './strip';
import { StripSearch } from './strip-search';

/** A search for what happens on one of the coming days. */
export abstract class DaySearch<Row> extends StripSearch<Row> {
  /** The day of the last search. */
  private searchedOn?: string;

  constructor() {
    super();
    const lifecycle = inject(PageLifecycle);
    lifecycle.onEntry(() => this.renew());
    // Runs when the user has come back to the app, and its clock has the server's time again. That clock stands still
    // while the phone sleeps, so the app doesn't know before that the day has passed.
    inject(Clock)
      .refreshed.pipe(takeUntilDestroyed())
      .subscribe(() => lifecycle.isShown && this.renew());
  }

  protected get days(): Tile[] {
    return getdate(this.scrpt.newdate());
  }

  /** The chosen day; empty, as for "All", if that day is over: the map may have stayed open overnight. */
  override get chosen(): string | undefined {
    const day = this.key;
    return day && day < this.days[0].key ? '' : day;
  }

  protected override search(tapped: boolean): Promise<void> {
    this.searchedOn = this.days[0].key;
    return super.search(tapped);
  }

  /** Searches again if a new day has begun since the last search, because the markers are still those of that day. */
  private renew(): void {
    if (this.searchedOn && this.searchedOn !== this.days[0].key) this.searchHere();
  }
}
