import type { Detail, Language } from '../../../api/college-basics';
import type { Check } from '../../rules/checks';
import type { AuthServiceProvider } from '../../services/auth-service.provider';
import { PickList } from '../lists/pick-list';

const most = 5;

/** The languages, skills or courses of a student: chosen from a list that the student may add to. */
export class Ability<Row extends object> {
  readonly list: PickList<Row>;
  /** The rows that the field shows, even if there are too many. */
  chosen: readonly Row[] = [];
  private added: readonly Row[] = [];
  /** The names that the server has. Undefined once another choice was sent, because it may have arrived or not. */
  private before?: string = '';

  constructor(
    /** The member of a row that holds its name. */
    readonly member: keyof Row,
    /** The kind of window that asks for a new name. */
    readonly flag: string,
    /** The toast for more than five. */
    private readonly limitText: string,
    ask: () => Promise<readonly Row[] | undefined>,
    private readonly send: (names: string[]) => Promise<unknown>,
  ) {
    this.list = new PickList(ask);
  }

  get text(): string {
    return this.chosen.map((row) => row[this.member]).join(', ');
  }

  get isUntouched(): boolean {
    return this.text === this.before;
  }

  /** Checks that at most five are chosen. */
  limit(field?: string): Check {
    return [this.chosen.length <= most, this.limitText, field];
  }

  /** Gives the choice to be sent. From now on it isn't untouched, whether it arrives or not. */
  take(): readonly Row[] {
    this.before = undefined;
    return this.chosen;
  }

  /** Chooses the names in a text, and adds those to the list that it lacks. */
  async start(text: string): Promise<void> {
    const names = text.split(',').map((name) => name.trim());
    this.chosen = names.filter(Boolean).map((name) => this.row(name));
    this.before = this.text;
    await this.list.load();
    const listed = this.list.rows();
    const isListed = (row: Row) => listed?.some((other) => other[this.member] === row[this.member]);
    if (listed) for (const row of this.chosen) if (!isListed(row)) this.list.add(row);
  }

  add(name: string): Row {
    const row = this.row(name);
    this.list.add(row);
    this.added = [...this.added, row];
    return row;
  }

  private row(name: string): Row {
    return { [this.member]: name } as Row;
  }

  /** The state that `KeptForm` keeps. */
  get choice() {
    const { chosen, added } = this;
    return { chosen, added };
  }

  set choice({ chosen, added }) {
    this.chosen = chosen;
    this.added = added;
    for (const row of added) this.list.add(row);
  }

  /** Sends the new names that are still chosen to the server, without waiting for the answer. */
  tell(): void {
    if (!this.added.length) return;
    const added = namesOf(this.added, this.member);
    const names = namesOf(this.chosen, this.member).filter((name) => added.includes(name));
    this.send(names).catch(() => undefined);
  }
}

/** The names of the rows. Users type several new names at once, with commas, so each text is split. */
function namesOf<Row>(rows: readonly Row[], member: keyof Row): string[] {
  return rows.flatMap((row) => String(row[member]).split(','));
}

export function languages(server: AuthServiceProvider): Ability<Language> {
  return new Ability<Language>(
    'lngs',
    '13',
    'Please select maximum 5 type of the Language Type Only!',
    async () => (await server.mgspostData('lng', 'languagelist')).lngsData,
    (lngs) => server.mgspostData({ lngs }, 'addlngs'),
  );
}

export function skills(server: AuthServiceProvider): Ability<Detail> {
  return new Ability<Detail>(
    'Value',
    '15',
    'Maximum 5 Skillset Type Only!',
    async () => (await server.mgspostData('skllst', 'details')).detailDatas,
    (skll) => server.mgspostData({ skll }, 'addsklls'),
  );
}

export function courses(server: AuthServiceProvider): Ability<Detail> {
  return new Ability<Detail>(
    'Value',
    '14',
    'Maximum 5 Course Type Only!',
    async () => (await server.mgspostData('crs', 'details')).detailDatas,
    (crss) => server.mgspostData({ crss }, 'addcrss'),
  );
}
