import { DestroyRef, Injectable, inject } from '@angular/core';
import { ScriptProvider } from '../services/script.provider';

/** Loads what the details page shows, each time it comes into view. */
@Injectable()
export class LatestLoad {
  private readonly scrpt = inject(ScriptProvider);
  private readonly page = inject(DestroyRef);

  private latest = 0;

  /** Nothing comes of a load that fails, that a later one has overtaken, or that nobody waits for any more. */
  async load<Reply>(call: () => Promise<Reply>): Promise<Reply | undefined> {
    const load = ++this.latest;
    await this.scrpt.showLoader('Loading...');
    try {
      const reply = await call();
      return load === this.latest && !this.page.destroyed ? reply : undefined;
    } catch {
      console.warn('The details could not be loaded');
      return undefined;
    } finally {
      this.scrpt.loadingdismiss();
    }
  }
}
