import { inject } from '@angular/core';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';
import { listed } from '../../rules/listed';
import type { PaymentMode } from '../../rules/payment';
import { withTimeout } from '../../rules/with-timeout';
import { gone } from '../lists/list-load';
import { portion } from '../lists/portions';
import { RecordLoad } from '../lists/record-load';
import type { Segment } from '../lists/segments';
import { Confirm } from '../sending/confirm';
import type { Outcome } from '../sending/errand';
import { type Preparation, Sender, type Task } from '../sending/sender';
import { type Arrival, CheckIn, type CodeWay, type Door, type Expected } from './check-in';

/** Some of those who have applied, under a name of their own. */
export interface GuestGroup<Person, Name extends string> {
  value: Name;
  label: string;
  holds: (person: Person) => boolean;
  /** What is said when there is nobody. */
  empty: string;
}

interface Guests<Person, Name extends string> {
  /** Everybody, whatever group is chosen. */
  people: readonly Person[];
  groups: Map<Name, readonly Person[]>;
  segments: readonly Segment<Name>[];
}

/**
 * Those who have applied to something, in groups with their numbers. What is done to one of them is asked first, sent
 * once, and followed by a new look at the list.
 */
export class GuestList<Person, Name extends string>
  extends RecordLoad<Guests<Person, Name>>
  implements Expected<Person>
{
  private readonly confirm = inject(Confirm);
  private readonly checkIn = inject(CheckIn);
  private readonly sender = new Sender(this);

  group: Name;
  /** How many of the chosen group are drawn. */
  reach = portion;
  private readonly unknown: readonly Segment<Name>[];
  readonly entry = { number: '', otp: '' };
  /** How those who aren't in yet have paid at the door, by their ids. */
  private readonly modes = new Map<Digit, PaymentMode | ''>();
  /** The question for the list that is under way. */
  private question?: Promise<boolean>;
  /** The latest list that was asked for before the guest stood there. */
  private before?: Guests<Person, Name>;

  constructor(
    ask: (unneeded: AbortSignal) => Promise<readonly Person[] | null | undefined>,
    private readonly groups: readonly GuestGroup<Person, Name>[],
  ) {
    // A reply without the list says nothing new: people wait at the door.
    super(async (unneeded) => this.grouped(listed((await ask(unneeded)) ?? this.people)));
    this.group = groups[0].value;
    this.unknown = groups.map(({ value, label }) => ({ value, label }));
  }

  get people(): readonly Person[] {
    return this.record?.people ?? [];
  }

  get segments(): readonly Segment<Name>[] {
    return this.record?.segments ?? this.unknown;
  }

  /** Those of the chosen group. */
  get rows(): readonly Person[] {
    return this.record?.groups.get(this.group) ?? [];
  }

  get drawn(): readonly Person[] {
    return this.rows.slice(0, this.reach);
  }

  override get isEmpty(): boolean {
    return !this.rows.length;
  }

  get emptyText(): string {
    return this.groups.find(({ value }) => value === this.group)!.empty;
  }

  /** Those in hand are shown at once, and asked for anew. */
  choose(group: Name): void {
    this.group = group;
    this.reach = portion;
    if (this.connectivity.requireOnline()) void this.load();
  }

  /**
   * Does something to one of them, once the user has confirmed it: the person for whom it `isOpen`, unless he has cancelled
   * meanwhile. `change` is what is different then.
   */
  act(
    question: { header: string; message: string } | undefined,
    task: Pick<Task, 'post' | 'refusals'>,
    isOpen: (person: Person) => boolean,
    change: Partial<Person>,
  ): void {
    const changed = (one: Person) => (isOpen(one) ? { ...one, ...change } : one);
    void this.sender.send(async () => {
      const isSure = !question || (this.connectivity.requireOnline() && (await this.confirm.ask(question)));
      return (
        isSure && {
          ...task,
          done: () => (this.record = this.grouped(this.people.map(changed))),
          why: () => (this.people.some(isOpen) ? undefined : gone),
        }
      );
    });
  }

  /** Sends something to the people, for which they have to be there: a list that hasn't come isn't an empty one. */
  write(prepare: Preparation<Task>): void {
    void this.sender.send(async () => {
      const isKnown = this.answered && !this.failed;
      return (isKnown || !!(await this.fresh())) && prepare();
    });
  }

  override fetch(): Promise<boolean> {
    const question = (this.question = super.fetch());
    // One that hangs isn't waited for any longer: the next tap asks again.
    void withTimeout(question, 30_000).then(() => {
      if (this.question === question) this.question = undefined;
    });
    return question;
  }

  /** People wait at the door. On a slow line the list would never come if each tap asked for it from the beginning. */
  async askAnew(mayCome: boolean): Promise<boolean> {
    if (!mayCome && !this.connectivity.requireOnline()) return false;
    this.before = this.record;
    void this.question?.then(() => (this.before = this.record));
    const ask = () => withTimeout(this.question ?? this.fetch(), mayCome ? 3000 : 10_000);
    const isNew = await this.scrpt.lookUp(ask);
    if (!isNew && !mayCome) this.scrpt.presentToast('This could not be loaded.');
    return !!isNew || mayCome;
  }

  /** Takes in somebody who has come. */
  receive(way: CodeWay, door: Door<Person>): void {
    const { admitted, refusals, wrongCode } = door.words;
    void this.sender.send(async () => {
      const arrival = await this.arrival(way, door);
      if (!arrival) return undefined;
      const guest = () =>
        this.people.find((one) => door.id(one) === door.id(arrival.person)) ?? arrival.person;
      const isIn = () => door.isIn(guest());
      // By an old list he may have been let in before, on the same ticket.
      const wasOutside = this.record !== this.before && !isIn();
      return {
        post: () => (wasOutside ? this.admit(arrival, door, isIn) : door.admit(arrival)),
        done: () => this.forget(door.phone(arrival.person)),
        thanks: admitted,
        why: () => door.bars(guest()),
        refusals,
        refused: () => wrongCode?.[way],
      };
    });
  }

  private grouped(people: readonly Person[]): Guests<Person, Name> {
    const members = this.groups.map(({ value, holds }) => [value, people.filter(holds)] as const);
    const segments = members.map(([value, { length }], index) => ({
      value,
      label: `${this.groups[index].label} - ${length}`,
    }));
    return { people, groups: new Map(members), segments };
  }

  /** Without an answer the guest's own row tells: nobody searches a long list while others wait. */
  private async admit(arrival: Arrival<Person>, door: Door<Person>, isIn: () => boolean): Promise<Outcome> {
    try {
      return await door.admit(arrival);
    } catch (failure) {
      // What is asked for in the moment in which the user goes back is broken off, too.
      await new Promise((resolve) => setTimeout(resolve));
      if ((await withTimeout(this.fetch(), 3000)) && isIn()) return { success: true };
      throw failure;
    }
  }

  private async arrival(way: CodeWay, door: Door<Person>): Promise<Arrival<Person> | undefined> {
    const arrival = await this.checkIn[way](this, door);
    if (!arrival || !this.connectivity.requireOnline()) return undefined;
    const bar = door.bars(arrival.person);
    if (bar) {
      this.scrpt.presentToast(bar);
      if (door.isIn(arrival.person)) this.forget(door.phone(arrival.person));
      return undefined;
    }
    const id = door.id(arrival.person);
    const mode = await this.checkIn.confirm(door.question(arrival.person), this.modes.get(id));
    if (mode === undefined) return undefined;
    this.modes.set(id, mode);
    return { ...arrival, mode };
  }

  /** For somebody who is in. After a late answer the next guest's digits may stand there, and stay. */
  private forget(phone: Digit): void {
    if (same(phone, this.entry.number)) Object.assign(this.entry, { number: '', otp: '' });
  }
}
