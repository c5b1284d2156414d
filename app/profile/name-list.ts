import type { Digit } from '../../api/common';
import type { AuthServiceProvider } from '../services/auth-service.provider';
import { PickList } from '../shared/lists/pick-list';

/** Names from the server that a row of a profile offers, and to which the user may add. */
export class NameList<Member extends string> extends PickList<Record<Member, string>> {
  /** What the server hasn't heard of yet. */
  private readonly unsent = new Set<Record<Member, string>>();

  constructor(
    /** The member of an entry that is its name. */
    readonly member: Member,
    /** Of the question for a new name. */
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

  /** Goes along with each save of the profile, until it has arrived. Nobody waits for it. */
  post(): void {
    for (const entry of this.unsent) {
      this.send(entry).then(
        () => this.unsent.delete(entry),
        () => undefined,
      );
    }
  }
}

/** What people may be differently able as. */
export function specialNeeds(server: AuthServiceProvider, user: object) {
  return new NameList(
    'dsblts',
    9,
    async () => (await server.vntpostData(user, 'dsbltsdtl')).dsbltsData,
    (entry) => server.vntpostData(entry, 'adddsblts'),
  );
}
