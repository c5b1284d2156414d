import { DestroyRef, Injectable, inject } from '@angular/core';
import { ScriptProvider } from '../services/script.provider';

/** Loads what the details page shows, each time it comes into view. */
@Injectable()
export class LatestLoad {
  private readonly scrpt = inject(ScriptProvider);
  private readonly page = inject(DestroyRef);

  private loads = 0;
  /** Whether the latest load brought nothing. */
  failed = false;

  /** Nothing comes of a load that fails, that a later one has overtaken, or that nobody waits for any more. */
  async load<Found>(ask: () => Promise<Found | undefined>): Promise<Found | undefined> {
    const load = ++this.loads;
    const found = await this.scrpt.loading('Loading...', ask).catch(() => undefined);
    if (load !== this.loads || this.page.destroyed) return undefined;
    this.failed = !found;
    return found;
  }
}
