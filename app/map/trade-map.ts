import type { FilterCriteria } from '../filter/filter.records';
import type { MapView } from './strip-search';
import { TypeSearch } from './type-search';

/** The words in which shops and service professionals differ. */
export interface TradeWords {
  hint: string;
  choose: string;
  /** Gives the message if there is nobody of the chosen type within the radius. `andFilter` is that of the search. */
  none: (andFilter: string) => string;
  noneTapped: (andFilter: string) => string;
}

/**
 * Finding shops and finding service professionals: the same search over two parts of the server. Subclasses say
 * what is asked, what a marker shows and what the next page is given.
 */
export abstract class TradeMap<Row> extends TypeSearch<Row> implements MapView {
  /** The criteria that the user has last chosen in the filter. */
  protected readonly fltr = { srchkms: '10', dly: '', shopphone: '' };

  protected abstract readonly words: TradeWords;
  /** The user's own number. */
  protected abstract readonly phone: string;

  /** Gives the shop or professional with this phone number, or undefined if there is none. */
  protected abstract askPhone(phone: string): Promise<Row | undefined>;
  protected abstract askMail(): Promise<{ Mail?: unknown }>;
  protected abstract openDetails(row: Row): void;
  protected abstract openRequest(rows: Row[]): void;

  protected override isFiltered(): boolean {
    return !!this.fltr.dly;
  }

  load(): void {
    if (this.map.online()) void this.loadTypes();
  }

  protected tellEmpty(tapped: boolean): void {
    const { choose, none, noneTapped } = this.words;
    if (!this.chosen) this.scrpt.presentToast(choose);
    else this.map.tellNone((tapped ? noneTapped : none)(this.andFilter));
  }

  /** Opens the details of the tapped marker. */
  protected details(): void {
    const row = this.picked;
    this.gate(() => this.openDetails(row));
  }

  protected reqall(): void {
    if (!this.chosen) return this.scrpt.presentToast(this.words.choose);
    // The last search has failed, or is still pending.
    if (!this.answered) return void this.choose(this.chosen);
    const { rows } = this;
    if (!rows.length) return this.map.tellNone(this.words.none(this.andFilter));
    if (!this.map.online()) return;
    // The map may have moved on meanwhile, and searched again.
    this.gate(() => rows === this.rows && this.openRequest(rows));
  }

  private gate(goOn: () => unknown): void {
    void this.map.gate(() => this.askMail(), 'Please verify your Email', goOn);
  }

  async filter(): Promise<void> {
    if (!this.map.online()) return;
    const reply = await this.map.askFilter({ cusphone: this.phone, fltr: this.fltr });
    if (reply?.ctg === 1) await this.findByPhone(reply.fltr.shopphone);
    else if (reply) this.narrow(reply.fltr);
  }

  private narrow({ dly, srchkms }: FilterCriteria): void {
    this.fltr.dly = String(dly);
    this.map.takeRadius(srchkms);
    this.choose(this.chosen ?? '');
  }

  private async findByPhone(phone: string): Promise<void> {
    this.fltr.shopphone = phone;
    if (!this.map.online()) return;
    const reply = await this.map.answer(async () => ({ row: await this.askPhone(phone) }));
    if (reply?.row) this.openDetails(reply.row);
    else if (reply) this.map.tellNone(this.words.none(''));
  }
}
