import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { listed } from '../rules/listed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { GoogleMapsProvider } from '../services/google-maps.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { MapStart } from '../shared/places/map-start';
import { MapRecords } from './map.records';

/** The view of the map tab for one kind of user. The page around it calls these functions. */
export abstract class MapView {
  /** Runs once, when the server is known to answer. */
  load?(): void;
  /** Searches around the centre of the map. */
  abstract searchHere(): void;
  abstract filter(): void;
}

/** A search that the strip steers: a tap on one of its items runs it, and so does every new centre of the map. */
export abstract class StripSearch<Row> {
  protected readonly map = inject(MapRecords);
  protected readonly maps = inject(GoogleMapsProvider);
  protected readonly scrpt = inject(ScriptProvider);
  protected readonly authSevice = inject(AuthServiceProvider);
  protected readonly nav = inject(NavController);
  protected readonly pages = inject(Pages);
  private readonly mapStart = inject(MapStart);

  protected readonly loading: string = 'Loading...';
  /** True if a search for a new centre shows no loader. */
  protected readonly quiet: boolean = false;
  /** The key of the item that was tapped last. A day that is over stays here, but is no longer `chosen`. */
  protected key?: string;
  private found: { turn: number; rows: Row[] } = { turn: -1, rows: [] };

  /** Gives the rows, or nothing when the reply has no list. */
  protected abstract ask(): Promise<Row[] | undefined>;
  protected abstract mark(row: Row, index: number): void;
  /** `tapped` is true if the user has tapped the strip, and false if the map has moved. */
  protected abstract tellEmpty(tapped: boolean): void;

  /** `replied` is true if the server has answered, but without a list. */
  protected tellFailed(_replied: boolean): void {
    this.map.tellFailure();
  }

  /** The key of the chosen item: empty for "All", nothing before the first choice. */
  get chosen(): string | undefined {
    return this.key;
  }

  /** True if the latest search has succeeded, even if nothing was found. */
  get answered(): boolean {
    return this.found.turn === this.map.turn;
  }

  /** True if the filter may hide results. Its radius doesn't count, because the messages name that anyway. */
  protected isFiltered(): boolean {
    return false;
  }

  /** Names the filter in the message that nothing was found. Empty if the filter can't be the reason. */
  get andFilter(): string {
    return this.isFiltered() ? ' and Filter' : '';
  }

  /** The rows behind the markers, in their order. */
  get rows(): Row[] {
    return this.answered ? this.found.rows : [];
  }

  /** The row of the tapped marker. */
  get picked(): Row {
    return this.rows[this.maps.mapindex!];
  }

  async choose(key: string | undefined): Promise<void> {
    if (!this.map.online()) return;
    if (!this.mapStart.isOpen) {
      this.tellNoMap();
      return;
    }
    this.key = key;
    this.map.iconswap.set(0);
    await this.search(true);
  }

  searchHere(): void {
    void this.search(false);
  }

  protected tellNoMap(): void {
    this.scrpt.presentToast('Please Wait Until Map Loads!!');
  }

  protected async search(tapped: boolean): Promise<void> {
    this.map.clear();
    const { turn } = this.map;
    const ask = () => {
      const reply = this.ask().then((rows) => ({ rows: rows && listed(rows) }));
      return this.map.withinTurn(reply.catch(() => undefined));
    };
    const reply = await this.cover(tapped, ask);
    if (turn !== this.map.turn) return;
    const rows = reply?.rows;
    if (!rows) {
      this.tellFailed(!!reply);
      return;
    }
    this.found = { turn, rows };
    if (!rows.length) this.tellEmpty(tapped);
    await this.map.draw(rows.length, (index) => this.mark(rows[index], index));
  }

  /** Shows the loader while a search is under way. The first search begins by itself, while the map is still opening. */
  private cover<Reply>(tapped: boolean, ask: () => Promise<Reply>): Promise<Reply> {
    if (!this.mapStart.isOpen) return this.mapStart.loading(this.loading, ask, this.mapStart.delay);
    return this.quiet && !tapped ? ask() : this.scrpt.loading(this.loading, ask);
  }
}
