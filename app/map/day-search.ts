import { Directive, type DoCheck, inject } from '@angular/core';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { getdate } from './days';
import type { Tile } from './strip';
import { StripSearch } from './strip-search';

/** A search for what happens on one of the coming days. */
@Directive()
export abstract class DaySearch<Row> extends StripSearch<Row> implements DoCheck {
  private readonly connectivity = inject(ConnectivityProvider);

  /** The first day that the map shows; nothing before the first search. */
  private first?: string;

  protected get days(): Tile[] {
    return getdate(this.scrpt.newdate());
  }

  /** The chosen day; empty, as for "All", if that day is over. */
  override get chosen(): string | undefined {
    const day = super.chosen;
    return day && day < this.days[0].key ? '' : day;
  }

  /** Searches again if the page has stayed open overnight, because the first day on the map is over then. */
  ngDoCheck(): void {
    const isOver = !!this.first && this.first < this.days[0].key;
    if (isOver && this.connectivity.isOnline()) this.recentre();
  }

  protected override search(tapped: boolean): Promise<void> {
    this.first = this.chosen || this.days[0].key;
    return super.search(tapped);
  }
}
