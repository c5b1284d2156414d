/** Who asks: the customer's name and saved addresses. A page loads them at each entry, for the profile may have changed. */
export class CustomerLoad<Details> {
  details?: Details;

  constructor(private readonly ask: () => Promise<Details | undefined>) {}

  readonly load = async (): Promise<Details | undefined> => {
    this.details = (await this.ask().catch(() => undefined)) ?? this.details;
    return this.details;
  };

  /** For what can't do without them: what could not be loaded at first is asked for once more. */
  async needed(): Promise<Details | undefined> {
    return this.details ?? this.load();
  }
}
