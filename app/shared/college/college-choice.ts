import { inject } from '@angular/core';
import type { ChosenCollege, CollegeRow } from '../../../api/college-choice';
import type { Digit } from '../../../api/common';
import {
  type CollegeKind,
  type CollegeStep,
  collegeLocation,
  collegePlace,
  collegeQuestion,
  emptyFrom,
  hasCollegePosition,
  newCollege,
  rowMembers,
  stepsFrom,
} from '../../rules/college';
import { withTimeout } from '../../rules/with-timeout';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { Loader } from '../../services/loader';
import { ScriptProvider } from '../../services/script.provider';
import { PickList } from '../lists/pick-list';
import { PinnedPlace } from '../places/pinned-place';

/** Where the lists of the first steps come from. That of the states is one for all, like that of the colleges. */
const lookups = {
  general: { unvrstynm: 'unvrstydtl', clgdstrct: 'distdtl' },
  ITI: { unvrstynm: undefined, clgdstrct: 'itiunvrstydtl' },
  Diploma: { unvrstynm: undefined, clgdstrct: 'dplmunvrstydtl' },
} as const;

interface Ways {
  kind: () => CollegeKind;
  /** Stands for the university of these kinds of college, whatever the server names. */
  authorities?: Partial<Record<CollegeKind, string>>;
  /** Travels with the question for the states. */
  dgrtyp?: string;
  /** A college that the user has typed in is asked of nobody. */
  trustsTyped?: boolean;
  /** Only a college of the list has an id, whatever the server says of its place. */
  idFromList?: boolean;
  /** Runs once the user has located the college. */
  located?: () => unknown;
}

/**
 * The way to a college: state, university, district, college and its position on the map. The choices stand in the
 * record that the page sends, and nowhere else.
 */
export class CollegeChoice {
  private readonly authService = inject(AuthServiceProvider);
  private readonly loader = inject(Loader);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly pinnedPlace = inject(PinnedPlace);

  /** The user has added the university, and the server doesn't have it yet. */
  selectunv = false;
  /** The college has to be located: the server knows no position for it. */
  selectclg = false;
  /** The user has located the college. */
  captured = false;

  /** The user has added the college. */
  private isNew = false;
  /** A change above a list leaves it behind, and with it an answer that is still on its way. */
  private lists: Partial<Record<CollegeStep, PickList<CollegeRow>>> = {};
  private rows: Partial<Record<CollegeStep, readonly CollegeRow[]>> = {};
  private choices = 0;
  private lookup = Promise.resolve();

  constructor(
    readonly record: ChosenCollege,
    private readonly ways: Ways,
  ) {}

  /** Something has to reach the server before the record does. */
  get hasNews(): boolean {
    return this.selectunv || this.selectclg;
  }

  /** What survives beside the record when the phone drops the page. */
  get state() {
    const { selectunv, selectclg, captured, isNew } = this;
    return { selectunv, selectclg, captured, isNew };
  }

  set state(state) {
    Object.assign(this, state);
    // The server may have been asked for the position.
    if (this.record.clgnm && !this.selectclg && !hasCollegePosition(this.record))
      this.lookup = this.findPosition();
  }

  list(step: CollegeStep): PickList<CollegeRow> {
    return (this.lists[step] ??= new PickList(() => this.ask(step)));
  }

  /** As the pick-list of the step wants it; the same list as long as the choice stands. */
  chosen(step: CollegeStep): readonly CollegeRow[] {
    const name = this.record[step];
    const rows = this.rows[step];
    if (rows && (rows[0]?.[rowMembers[step]] ?? '') === name) return rows;
    return (this.rows[step] = name ? [{ [rowMembers[step]]: name }] : []);
  }

  /** Without a row the choice is taken back. */
  choose(step: CollegeStep, row?: CollegeRow): void {
    this.restart(step);
    const { record } = this;
    record[step] = row?.[rowMembers[step]] ?? '';
    if (step === 'clgdstrct') {
      const kind = this.ways.kind();
      if (kind !== 'general') {
        record.unvrstynm = row ? (this.ways.authorities?.[kind] ?? row.unvrstynm ?? '') : '';
      }
    }
    if (!row) return;
    if (step === 'clgnm') {
      record.clgid = row.clgid ?? '';
      if (row.clgid || !this.ways.trustsTyped) this.lookup = this.findPosition();
    } else {
      const next = stepsFrom(step).find((lower) => lower !== step && this.asks(lower));
      if (next) void this.list(next).load();
    }
  }

  /** Whether the user answers this step. */
  asks(step: CollegeStep): boolean {
    return step !== 'unvrstynm' || this.ways.kind() === 'general';
  }

  /** Until then nobody knows whether the college has to be located. Whether the user has waited for it. */
  settle(): Promise<boolean> {
    return this.scrpt.lookUp(() => {
      const { signal } = this.loader;
      const stopped = new Promise<boolean>((stop) => signal?.addEventListener('abort', () => stop(false)));
      return Promise.race([this.lookup.then(() => true), stopped]);
    });
  }

  /** Takes in a university or a college that the list lacks. */
  add(step: 'unvrstynm' | 'clgnm', name: string): void {
    const row = { [step]: name };
    this.list(step).add(row);
    this.choose(step, row);
    if (step === 'unvrstynm') this.selectunv = true;
    else this.isNew = this.selectclg = true;
  }

  /** Empties a step and all below it. */
  restart(step: CollegeStep): void {
    this.choices++;
    emptyFrom(step, this.record);
    for (const lower of stepsFrom(step)) if (lower !== step) delete this.lists[lower];
    if (step === 'clgstt' || step === 'unvrstynm') this.selectunv = false;
    this.selectclg = this.captured = this.isNew = false;
  }

  async locateclg(): Promise<void> {
    const { clgnm, unvrstynm } = this.record;
    if (!clgnm || !unvrstynm) {
      this.scrpt.presentToast('Please select University and College Name First!');
      return;
    }
    if (!this.networkonline.requireOnline()) return;
    const { address, lat, lng } = await this.pinnedPlace.ask();
    // The district stays the chosen one, wherever the pin stands.
    Object.assign(this.record, { location: address ?? '', clglt: lat, clglng: lng });
    this.captured = true;
    this.ways.located?.();
  }

  /** Enters a college that the server lacks, where the user has located it. Gives its id, which it has only then. */
  async addnewclg(): Promise<Digit> {
    const { success } = await this.authService.mgspostData(collegePlace(this.record), 'addnewclg');
    return (this.record.clgid = success?.clgid ?? '');
  }

  /** Tells the server of a new university or college. Its answer says nothing, and may be empty. */
  async unvhit(clgtyp: string): Promise<void> {
    const news = newCollege(this.record, clgtyp, this.isNew);
    await this.authService.mgspostData(news, 'addunv').catch((failure) => {
      if (!(failure instanceof SyntaxError)) throw failure;
    });
  }

  /** Tells the server where the college stands. Nobody waits for that. */
  lctnhit(): void {
    this.authService.mgspostData(collegeLocation(this.record), 'addlctn').catch(() => undefined);
  }

  private async ask(step: CollegeStep): Promise<readonly CollegeRow[] | undefined> {
    if (step === 'clgstt') {
      const question = { dgrtyp: this.ways.dgrtyp ?? '', dgrgrdt: 'University' };
      return (await this.authService.mgspostData(question, 'statedtl')).unvrstyData;
    }
    const endpoint = step === 'clgnm' ? 'clgdtl' : lookups[this.ways.kind()][step];
    if (!endpoint) return undefined;
    const reply: Partial<Record<'unvrstyData' | 'distData' | 'clgData', CollegeRow[]>> =
      await this.authService.mgspostData(collegeQuestion(this.record), endpoint);
    return reply.unvrstyData ?? reply.distData ?? reply.clgData;
  }

  /** A college that can't be looked up soon has to be located like one without a position. */
  private async findPosition(): Promise<void> {
    const choice = this.choices;
    const answer = this.authService.mgspostData(collegeQuestion(this.record), 'dstrct');
    const reply = await withTimeout(answer, 10_000).catch(() => undefined);
    // By now the user may have chosen another college, or pinned this one.
    if (choice !== this.choices || this.captured) return;
    const found = reply?.clgData?.[0];
    if (found && !this.ways.idFromList) this.record.clgid = found.clgid;
    if (found?.clglt && found.clglng) {
      const { clglt, clglng, clgmplctn: location } = found;
      Object.assign(this.record, { clglt, clglng, location: location ?? '' });
    }
    this.selectclg = !hasCollegePosition(this.record);
  }
}
