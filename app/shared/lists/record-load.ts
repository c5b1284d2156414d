import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type Check, passes } from '../../rules/checks';
import { asRead } from '../../rules/texts';
import { Alerts } from '../../services/alerts';
import { Clock } from '../../services/clock';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { Loader } from '../../services/loader';
import { isCovered } from '../../services/overlays';
import { ScriptProvider } from '../../services/script.provider';
import { PageLifecycle } from '../page/page-lifecycle';

/**
 * Loads a record from the server, and holds it for the page. `ask` sends the request, and gives undefined if the server
 * has no such record. Only the reply to the latest request counts, and the old record shows until then.
 */
export class RecordLoad<Found> {
  protected readonly scrpt = inject(ScriptProvider);
  protected readonly connectivity = inject(ConnectivityProvider);
  private readonly alerts = inject(Alerts);

  record?: Found;
  /** True once the server has answered. If there is no `record` then, the server has none. */
  answered = false;
  /** True if the latest request has failed. */
  failed = false;
  /** When the record was loaded, by the server's clock. Pages show states such as "elapsed" as of this moment. */
  moment = this.scrpt.newdate();
  /** Scrolls to the row at this index, or to the last one. `ListNote` sets this, because it knows the elements. */
  showRow?: (place: number) => void;
  /** Runs before the rows change, and gives what then keeps those in view in their place. `ListNote` sets this. */
  holdRows?: () => () => void;
  /** Runs each time `load` has succeeded. */
  onLoaded?: () => unknown;

  /** Aborts the pending request. On a slow connection it would delay the next one, and everything that is sent. */
  private latest?: AbortController;
  private stopWaiting: () => void = () => undefined;

  /** `message` is the text on the loader. If it is empty, no loader covers the page. */
  constructor(
    private readonly ask: (unneeded: AbortSignal) => Promise<Found | undefined>,
    private readonly message = 'Loading...',
  ) {
    // Ends `fetch` when the user leaves the page, so that no question or payment window follows.
    inject(PageLifecycle, { optional: true })?.onLeave(() => this.stopWaiting());
    inject(DestroyRef).onDestroy(() => this.stopWaiting());
  }

  /**
   * Loads the record at each entry. When the user comes back to the app, or has read a notification in it, `renew` loads
   * it again, unless he is waiting for something or has a window open. Whatever he types on the page must be kept
   * outside the record, because the new one would replace it.
   */
  loadOnEntry(renew: () => unknown = () => this.fetch()): void {
    const lifecycle = inject(PageLifecycle);
    const loader = inject(Loader);
    lifecycle.onEntry(() => this.load());
    inject(Clock)
      .refreshed.pipe(takeUntilDestroyed())
      .subscribe(() => {
        if (lifecycle.isShown && !loader.signal && !isCovered()) renew();
      });
  }

  get isEmpty(): boolean {
    return this.record === undefined;
  }

  /** Loads under the loader, which a quick reply keeps away. Gives true if a reply came while the user was waiting. */
  async load(): Promise<boolean> {
    const isLoaded = await (this.message
      ? this.scrpt.loading(this.message, () => this.fetch())
      : this.fetch());
    if (isLoaded) this.onLoaded?.();
    return isLoaded;
  }

  /** Loads without the loader, while the page stays usable. */
  fetch(): Promise<boolean> {
    this.stopWaiting();
    this.latest?.abort();
    const { signal } = (this.latest = new AbortController());
    const left = new Promise<boolean>((resolve) => (this.stopWaiting = () => resolve(false)));
    return Promise.race([this.renew(signal), left]);
  }

  /** Loads the record again before something that can't be undone, such as a payment. If it fails, a toast says so. */
  async fresh(): Promise<Found | undefined> {
    if (!this.connectivity.requireOnline()) return undefined;
    if (await this.scrpt.lookUp(() => this.fetch())) return this.record;
    if (this.failed) this.scrpt.presentToast('This could not be loaded.');
    return undefined;
  }

  /**
   * Loads the record again before the user agrees to something, such as a price. `terms` gives what he has read, each
   * part under the text that says that it has changed. Gives true if `terms` gives the same before and after, and the
   * `checks` pass. If a part differs, its text shows in an alert. The user has to dismiss it, so that a second tap
   * doesn't agree to terms that he hasn't read.
   */
  async stands(terms: () => Record<string, unknown>, checks: () => Check[]): Promise<boolean> {
    const read = () => Object.entries(terms()).map(([changed, part]) => ({ changed, text: asRead(part) }));
    const before = read();
    if (!(await this.fresh()) || !passes(this.scrpt, checks)) return false;
    const other = read().find(({ text }, place) => text !== before[place].text);
    if (!other) return true;
    await this.alerts.show({ message: other.changed, backdropDismiss: false, buttons: ['OK'] });
    return false;
  }

  /** Drops the record, and aborts a pending request. */
  clear(): void {
    this.latest?.abort();
    this.latest = undefined;
    this.record = undefined;
    this.answered = false;
    this.failed = false;
  }

  private async renew(unneeded: AbortSignal): Promise<boolean> {
    const answer = await this.ask(unneeded).then(
      (record) => ({ record }),
      () => undefined,
    );
    if (unneeded.aborted) return false;
    this.latest = undefined;
    this.failed = !answer;
    if (!answer) return false;
    const keepPlace = this.holdRows?.();
    this.record = answer.record;
    keepPlace?.();
    this.answered = true;
    this.moment = this.scrpt.newdate();
    return true;
  }
}
