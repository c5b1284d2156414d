import { withTimeout } from '../../rules/with-timeout';

/** What the server knows of the user, to be sent along. A page loads it at each entry, for the profile may have changed. */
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

  /** For what is about to be sent. What could not be loaded at first is asked for once more, but holds nothing up. */
  async needed(): Promise<Details | undefined> {
    return this.details ?? withTimeout(this.load(), 10_000);
  }
}
