import type { Digit } from '../../api/common';
import type { AuthServiceProvider } from '../services/auth-service.provider';
import { PickList } from '../shared/lists/pick-list';

/** Names from the server that a row of a profile offers, and to which the user may add. */
export class NameList<Member extends string> extends PickList<Record<Member, string>> {
  /** The added names that the server doesn't have yet. */
  private readonly unsent = new Set<Record<Member, string>>();

  constructor(
    /** The member of an entry that holds its name. */
    readonly member: Member,
    /** The kind of window that asks for a new name. */
    readonly flag: Digit,
    ask: () => Promise<readonly Record<Member, string>[] | undefined>,
    private readonly send: (entry: Record<Member, string>) => Promise<unknown>,
  ) {
    super(ask);
    void this.load();
  }

  override add(entry: Record<Member, string>): void {
    super.add(entry);
    this.unsent.add(entry);
  }

  /**
   * Sends the added names to the server, without waiting for the answer. Called with each save of the profile, until
   * they have arrived.
   */
  post(): void {
    for (const entry of this.unsent) {
      this.send(entry).then(
        () => this.unsent.delete(entry),
        () => undefined,
      );
    }
  }
}

/** The kinds of disability to choose from. */
export function specialNeeds(server: AuthServiceProvider, user: object) {
  return new NameList(
    'dsblts',
    9,
    async () => (await server.vntpostData(user, 'dsbltsdtl')).dsbltsData,
    (entry) => server.vntpostData(entry, 'adddsblts'),
  );
}
