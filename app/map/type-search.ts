import type { Tile } from './strip';
import { StripSearch } from './strip-search';

/** A search for one of the types that the server lists. */
export abstract class TypeSearch<Row> extends StripSearch<Row> {
  types: Tile[] = [];
  private asking = false;

  protected abstract askTypes(): Promise<Tile[]>;

  /** Loads the types for the strip. If that fails, the next search tries again. */
  async loadTypes(): Promise<void> {
    if (this.asking || this.types.length) return;
    this.asking = true;
    this.types = await this.askTypes().catch(() => []);
    this.asking = false;
  }

  protected override search(tapped: boolean): Promise<void> {
    void this.loadTypes();
    return super.search(tapped);
  }
}
