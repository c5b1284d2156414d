import { getdate } from './days';
import type { Tile } from './strip';
import { StripSearch } from './strip-search';

/** A search for what happens on one of the coming days. */
export abstract class DaySearch<Row> extends StripSearch<Row> {
  protected get days(): Tile[] {
    return getdate(this.scrpt.newdate());
  }

  /** The chosen day; empty, as for "All", if that day is over: the map may have stayed open overnight. */
  override get chosen(): string | undefined {
    const day = super.chosen;
    return day && day < this.days[0].key ? '' : day;
  }
}
