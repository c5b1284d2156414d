import type { Detail, Language } from '../../../api/college';
import type { AuthServiceProvider } from '../../services/auth-service.provider';
import { PickList } from '../lists/pick-list';

/** The languages, skills or courses of a student: chosen from a list that the student may add to. */
export class Ability<Row extends object> {
  readonly list: PickList<Row>;
  /** What the field shows; the record takes it only while it isn't too much. Absent until the user has chosen. */
  chosen?: readonly Row[];
  private added: readonly Row[] = [];

  constructor(
    /** The member of a row that names it. */
    readonly member: keyof Row,
    /** Of the question for a new name. */
    readonly flag: string,
    ask: () => Promise<readonly Row[] | undefined>,
    private readonly send: (names: string[]) => Promise<unknown>,
  ) {
    this.list = new PickList(ask);
  }

  add(name: string): Row {
    const row = { [this.member]: name } as Row;
    this.list.add(row);
    this.added = [...this.added, row];
    return row;
  }

  /** Tells the server of the new names that are still chosen. Nobody waits for that. */
  tell(): void {
    if (!this.added.length) return;
    const added = namesOf(this.added, this.member);
    const names = namesOf(this.chosen ?? [], this.member).filter((name) => added.includes(name));
    this.send(names).catch(() => undefined);
  }
}

/** Whoever types several names at once, with commas, adds each of them. */
function namesOf<Row>(rows: readonly Row[], member: keyof Row): string[] {
  return rows.flatMap((row) => String(row[member]).split(','));
}

export function languages(server: AuthServiceProvider): Ability<Language> {
  return new Ability<Language>(
    'lngs',
    '13',
    async () => (await server.mgspostData('lng', 'languagelist')).lngsData,
    (lngs) => server.mgspostData({ lngs }, 'addlngs'),
  );
}

export function skills(server: AuthServiceProvider): Ability<Detail> {
  return new Ability<Detail>(
    'Value',
    '15',
    async () => (await server.mgspostData('skllst', 'details')).detailDatas,
    (skll) => server.mgspostData({ skll }, 'addsklls'),
  );
}

export function courses(server: AuthServiceProvider): Ability<Detail> {
  return new Ability<Detail>(
    'Value',
    '14',
    async () => (await server.mgspostData('crs', 'details')).detailDatas,
    (crss) => server.mgspostData({ crss }, 'addcrss'),
  );
}
