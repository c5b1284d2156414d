import { getdate } from './days';
import type { Tile } from './strip';
import { StripSearch } from './strip-search';

/** A search for what happens on one of the coming days. */
export abstract class DaySearch<Row> extends StripSearch<Row> {
  protected get days(): Tile[] {
    return getdate(this.scrpt.newdate());
  }

  /** The page may stay open overnight: a day that has gone by is chosen no longer. */
  override get chosen(): string | undefined {
    const day = super.chosen;
    return day && day < this.days[0].key ? '' : day;
  }
}
