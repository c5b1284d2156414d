import { inject } from '@angular/core';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';
import { listed } from '../../rules/listed';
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
  /** When the list was asked for, in milliseconds since the app was opened. */
  asked: number;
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
  /** The question for the list, while it is open. */
  private question?: Promise<boolean>;

  constructor(
    ask: (unneeded: AbortSignal) => Promise<readonly Person[] | null | undefined>,
    private readonly groups: readonly GuestGroup<Person, Name>[],
  ) {
    super(async (unneeded) => {
      const asked = performance.now();
      const people = await ask(unneeded);
      // A reply without the list says nothing new: people wait at the door.
      return people || !this.record ? this.grouped(listed(people), asked) : this.record;
    });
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
          done: () => (this.record = this.grouped(this.people.map(changed), this.record!.asked)),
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

  /**
   * Makes sure that the list can judge a guest at the door. Its age decides:
   *
   * 1. It was asked for while he stood there: it judges everybody. When it shows him outside and a later one shows him inside,
   *    the call in between has let him in, even if no answer came (`admit`).
   * 2. It was under way when he came: a tap waits for it, and it judges everybody, too. On a slow line no list would ever come if
   *    each tap asked for a new one.
   * 3. It is older: others may have been approved or have paid since, so it judges only a guest whom it would let in, and only
   *    when no new one has come after 3 seconds.
   */
  async renewFor(
    isIt: (person: Person) => boolean,
    otp: string,
    { isIn, bars }: Door<Person>,
  ): Promise<boolean> {
    const guest = this.people.find(isIt);
    // No other list mends a code that is too short, or lets somebody in twice.
    if (guest && (otp.length !== 6 || isIn(guest))) return true;
    const renew = (timeout: number) =>
      this.scrpt.lookUp(() => withTimeout(this.question ?? this.fetch(), timeout));
    if (guest && !bars(guest)) {
      await renew(3000);
      return true;
    }
    if (!this.connectivity.requireOnline()) return false;
    if (await renew(10_000)) return true;
    this.scrpt.presentToast('This could not be loaded.');
    return false;
  }

  /** Takes in somebody who has come. */
  receive(way: CodeWay, door: Door<Person>): void {
    const { admitted, refusals, wrongCode } = door.words;
    void this.sender.send(async () => {
      const arrival = await this.arrival(way, door);
      return (
        arrival && {
          post: () => this.admit(arrival, door),
          done: () => this.forget(door.phone(arrival.person)),
          thanks: admitted,
          why: () => door.bars(this.current(arrival.person, door)),
          refusals,
          refused: () => wrongCode?.[way],
        }
      );
    });
  }

  private grouped(people: readonly Person[], asked: number): Guests<Person, Name> {
    const members = this.groups.map(({ value, holds }) => [value, people.filter(holds)] as const);
    const segments = members.map(([value, { length }], index) => ({
      value,
      label: `${this.groups[index].label} - ${length}`,
    }));
    return { asked, people, groups: new Map(members), segments };
  }

  /** Without an answer the guest's own row tells whether he is in: nobody searches a long list while others wait. */
  private async admit(arrival: Arrival<Person>, door: Door<Person>): Promise<Outcome> {
    const isIn = () => door.isIn(this.current(arrival.person, door));
    // Since an older list was asked for, somebody may have come in on the same ticket.
    const wasOutside = this.record!.asked >= arrival.since && !isIn();
    try {
      return await door.admit(arrival);
    } catch (failure) {
      if (!wasOutside) throw failure;
      // What is asked for in the moment in which the user goes back is broken off, too.
      await new Promise((resolve) => setTimeout(resolve));
      if ((await withTimeout(this.fetch(), 3000)) && isIn()) return { success: true };
      throw failure;
    }
  }

  /** The person as the latest list has him. */
  private current(person: Person, { id }: Door<Person>): Person {
    return this.people.find((one) => id(one) === id(person)) ?? person;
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
    const mode = await this.checkIn.confirm(door.question(arrival.person));
    return mode === undefined ? undefined : { ...arrival, mode };
  }

  /** For somebody who is in. After a late answer the next guest's digits may stand there, and stay. */
  private forget(phone: Digit): void {
    if (same(phone, this.entry.number)) Object.assign(this.entry, { number: '', otp: '' });
  }
}
