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

/** The endpoints for the lists of universities and districts. States and colleges have one endpoint for all kinds. */
const lookups = {
  general: { unvrstynm: 'unvrstydtl', clgdstrct: 'distdtl' },
  ITI: { unvrstynm: undefined, clgdstrct: 'itiunvrstydtl' },
  Diploma: { unvrstynm: undefined, clgdstrct: 'dplmunvrstydtl' },
} as const;

interface Ways {
  kind: () => CollegeKind;
  /** What is stored as the university of ITIs and Diploma colleges, in place of what the server names. */
  authorities?: Partial<Record<CollegeKind, string>>;
  /** Sent with the request for the states. */
  dgrtyp?: string;
  /** True if the position of a college that the user has typed isn't looked up. */
  trustsTyped?: boolean;
  /** True if the id comes only from the chosen row, not from the lookup of the position. */
  idFromList?: boolean;
  /** Runs once the user has located the college. */
  located?: () => unknown;
}

/**
 * The choice of a college in steps: state, university, district, college and its position on the map. The chosen values
 * are only in the record that the page sends.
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
  /** The list of each step. A change in a higher step drops the lists below, and so any late answer for them. */
  private lists: Partial<Record<CollegeStep, PickList<CollegeRow>>> = {};
  private rows: Partial<Record<CollegeStep, readonly CollegeRow[]>> = {};
  private choices = 0;
  private lookup = Promise.resolve();

  constructor(
    readonly record: ChosenCollege,
    private readonly ways: Ways,
  ) {}

  /** True if a new university, college or position has to be sent before the record. */
  get hasNews(): boolean {
    return this.selectunv || this.selectclg;
  }

  /** The state that `KeptForm` keeps, apart from the record. */
  get state() {
    const { selectunv, selectclg, captured, isNew } = this;
    return { selectunv, selectclg, captured, isNew };
  }

  set state(state) {
    Object.assign(this, state);
    // The lookup of the position may have been lost with the page, so it starts again.
    if (this.record.clgnm && !this.selectclg && !hasCollegePosition(this.record))
      this.lookup = this.findPosition();
  }

  list(step: CollegeStep): PickList<CollegeRow> {
    return (this.lists[step] ??= new PickList(() => this.ask(step)));
  }

  /**
   * The choice of a step, as rows for its field. The array is a new one only if the choice changes, because Angular
   * compares inputs by reference.
   */
  chosen(step: CollegeStep): readonly CollegeRow[] {
    const name = this.record[step];
    const rows = this.rows[step];
    if (rows && (rows[0]?.[rowMembers[step]] ?? '') === name) return rows;
    return (this.rows[step] = name ? [{ [rowMembers[step]]: name }] : []);
  }

  /** Chooses a row of a step, and empties the steps below. Without a row, the step is empty, too. */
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

  /** True if the form asks for this step. For ITIs and Diploma colleges it asks for no university, as they have none. */
  asks(step: CollegeStep): boolean {
    return step !== 'unvrstynm' || this.ways.kind() === 'general';
  }

  /** Waits until it is known whether the college has to be located. Gives false if the loader stops before that. */
  settle(): Promise<boolean> {
    return this.scrpt.lookUp(() => {
      const { signal } = this.loader;
      const stopped = new Promise<boolean>((stop) => signal?.addEventListener('abort', () => stop(false)));
      return Promise.race([this.lookup.then(() => true), stopped]);
    });
  }

  /** Adds a university or a college to its list, and chooses it. */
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

  /** Adds a new college to the server, at the position that the user has pinned. Gives the id that it gets there. */
  async addnewclg(): Promise<Digit> {
    const { success } = await this.authService.mgspostData(collegePlace(this.record), 'addnewclg');
    return (this.record.clgid = success?.clgid ?? '');
  }

  /**
   * Sends a new university or college to the server. The answer may be empty, which can't be parsed, so that error is
   * ignored.
   */
  async unvhit(clgtyp: string): Promise<void> {
    const news = newCollege(this.record, clgtyp, this.isNew);
    await this.authService.mgspostData(news, 'addunv').catch((failure) => {
      if (!(failure instanceof SyntaxError)) throw failure;
    });
  }

  /** Sends the position of the college to the server, without waiting for the answer. */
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

  /** Looks up the position of the college. If no answer comes in time, the user has to locate the college. */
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
