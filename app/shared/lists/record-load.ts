import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type Check, passes } from '../../rules/checks';
import { Alerts } from '../../services/alerts';
import { Clock } from '../../services/clock';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { Loader } from '../../services/loader';
import { isCovered } from '../../services/overlays';
import { ScriptProvider } from '../../services/script.provider';
import { PageLifecycle } from '../page/page-lifecycle';

const tenMinutes = 600_000;

/**
 * What a page shows of the server's. `ask` gives it, or nothing when the server has none. Only the answer to the latest
 * question counts; what is shown stays until there is another answer.
 */
export class RecordLoad<Found> {
  protected readonly scrpt = inject(ScriptProvider);
  protected readonly connectivity = inject(ConnectivityProvider);
  private readonly alerts = inject(Alerts);

  record?: Found;
  /** Whether there was an answer. One without a record says that there is none. */
  answered = false;
  /** Whether the latest question got no answer. */
  failed = false;
  /** When the record came. How it stands is told as of then, by the server's clock. */
  moment = this.scrpt.newdate();
  /** Runs when the page has been loaded, at an entry or once more. */
  onLoaded?: () => unknown;

  /** Ends the latest question while it is open: on a thin line it would hold up the next one, and whatever is sent. */
  private latest?: AbortController;
  private stopWaiting: () => void = () => undefined;

  /** `message` stands on the loader. An empty one leaves the page in use meanwhile. */
  constructor(
    private readonly ask: (unneeded: AbortSignal) => Promise<Found | undefined>,
    private readonly message = 'Loading...',
  ) {
    // Whoever has left is asked nothing any more, and pays for nothing.
    inject(PageLifecycle, { optional: true })?.onLeave(() => this.stopWaiting());
    inject(DestroyRef).onDestroy(() => this.stopWaiting());
  }

  /**
   * For a page that only tells how things stand: it loads at each entry, and quietly when somebody comes back to the app
   * after a while. What he does there goes first: nothing is loaded while he waits for something, or under a window.
   */
  loadOnEntry(renew: () => unknown = () => this.fetch()): void {
    const lifecycle = inject(PageLifecycle);
    const loader = inject(Loader);
    lifecycle.onEntry(() => this.load());
    inject(Clock)
      .refreshed.pipe(takeUntilDestroyed())
      .subscribe(() => {
        const isOld = this.scrpt.newdate().getTime() - this.moment.getTime() > tenMinutes;
        const isFree = lifecycle.isShown && !this.latest && !loader.signal && !isCovered();
        if (isOld && isFree) renew();
      });
  }

  get isEmpty(): boolean {
    return this.record === undefined;
  }

  /** Asks under the loader, which a quick answer spares the user. Whether there was an answer that somebody waits for. */
  async load(): Promise<boolean> {
    const isLoaded = await (this.message
      ? this.scrpt.loading(this.message, () => this.fetch())
      : this.fetch());
    if (isLoaded) this.onLoaded?.();
    return isLoaded;
  }

  /** Asks while the page stays in use. */
  fetch(): Promise<boolean> {
    this.stopWaiting();
    this.latest?.abort();
    const { signal } = (this.latest = new AbortController());
    const left = new Promise<boolean>((resolve) => (this.stopWaiting = () => resolve(false)));
    return Promise.race([this.renew(signal), left]);
  }

  /** The record as it is now, for what can't be taken back, as a payment. The user hears when it could not be loaded. */
  async fresh(): Promise<Found | undefined> {
    if (!this.connectivity.requireOnline()) return undefined;
    if (await this.scrpt.lookUp(() => this.fetch())) return this.record;
    if (this.failed) this.scrpt.presentToast('This could not be loaded.');
    return undefined;
  }

  /**
   * Whether the user can agree to what he has read: `terms` tell of it, before the record is loaded anew and after. What has
   * changed he sees first, and puts these words away: a second tap must not agree to it. `checks` tell what else has to hold.
   */
  async stands(terms: () => unknown, changed: string, checks: () => Check[]): Promise<boolean> {
    const before = JSON.stringify(terms());
    if (!(await this.fresh()) || !passes(this.scrpt, checks)) return false;
    if (JSON.stringify(terms()) === before) return true;
    await this.alerts.show({ message: changed, backdropDismiss: false, buttons: ['OK'] });
    return false;
  }

  /** Forgets the record, and an answer that is still on its way. */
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
    this.record = answer.record;
    this.answered = true;
    this.moment = this.scrpt.newdate();
    return true;
  }
}
