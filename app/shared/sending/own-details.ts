import { withTimeout } from '../../rules/with-timeout';

/**
 * Loads the user's details, which are sent with a request. A page loads them at each entry, because the profile may
 * have changed.
 */
export class OwnDetails<Details> {
  details?: Details;
  private questions = 0;

  constructor(private readonly ask: () => Promise<Details | undefined>) {}

  readonly load = async (): Promise<Details | undefined> => {
    const question = ++this.questions;
    const details = await this.ask().catch(() => undefined);
    // A late answer may tell of an address that has changed since.
    if (details && question === this.questions) this.details = details;
    return this.details;
  };

  /**
   * Gives the details for a request that is about to be sent. If they could not be loaded before, this tries again, but
   * not for long.
   */
  async needed(): Promise<Details | undefined> {
    return this.details ?? withTimeout(this.load(), 10_000);
  }
}
