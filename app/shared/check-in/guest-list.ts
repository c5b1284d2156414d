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

/** A group of the people who have applied, such as "Approved". Each has its own segment above the list. */
export interface GuestGroup<Person, Name extends string> {
  value: Name;
  label: string;
  holds: (person: Person) => boolean;
  /** The text that replaces an empty list. */
  empty: string;
}

interface Guests<Person, Name extends string> {
  /** When the list was requested, in milliseconds since the app was opened. */
  asked: number;
  /** Everybody, whatever group is chosen. */
  people: readonly Person[];
  groups: Map<Name, readonly Person[]>;
  segments: readonly Segment<Name>[];
}

/**
 * The people who have applied to an event or a blood request, in groups with their counts. Sends what the user decides
 * about them, checks them in, and loads the list again each time.
 */
export class GuestList<Person, Name extends string>
  extends RecordLoad<Guests<Person, Name>>
  implements Expected<Person>
{
  private readonly confirm = inject(Confirm);
  private readonly checkIn = inject(CheckIn);
  private readonly sender = new Sender(this);

  group: Name;
  /** How many rows of the chosen group are rendered. */
  reach = portion;
  /** The segments while the counts are unknown. */
  private readonly uncounted: readonly Segment<Name>[];
  readonly entry = { number: '', otp: '' };
  /** The payment modes chosen at the door, by the guests' ids. They are kept in case the server refuses the code. */
  private readonly modes = new Map<string, PaymentMode | ''>();
  /** The request for the list, while it is pending. */
  private pending?: Promise<boolean>;

  constructor(
    private readonly requestPeople: (unneeded?: AbortSignal) => Promise<readonly Person[] | null | undefined>,
    private readonly groups: readonly GuestGroup<Person, Name>[],
  ) {
    super(async (unneeded) => {
      const asked = performance.now();
      const people = await requestPeople(unneeded);
      // If a reply lacks the list, the last one stays, because people are waiting at the door.
      return people || !this.record ? this.grouped(listed(people), asked) : this.record;
    });
    this.group = groups[0].value;
    this.uncounted = groups.map(({ value, label }) => ({ value, label }));
  }

  get people(): readonly Person[] {
    return this.record?.people ?? [];
  }

  get segments(): readonly Segment<Name>[] {
    return this.record?.segments ?? this.uncounted;
  }

  /** The people of the chosen group. */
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

  /**
   * Shows a group at once, from its first row, and loads the list again. Not during a send, because that may wait for the
   * list itself.
   */
  choose(group: Name): void {
    if (this.sender.isBusy) return;
    this.group = group;
    this.reach = portion;
    this.showRow?.(0);
    if (this.connectivity.requireOnline()) void this.load();
  }

  /**
   * Sends a decision about a person, once the user has confirmed the question. `isOpen` is true for this person as long
   * as there is something to decide; `change` is what the decision changes in the row. If `renews` is true, the server
   * is asked for the people again before the decision is sent, because the person may have cancelled meanwhile.
   */
  act(
    question: { header: string; message: string } | undefined,
    { renews, post, refusals }: Pick<Task, 'post' | 'refusals'> & { renews?: boolean },
    isOpen: (person: Person) => boolean,
    change: Partial<Person>,
  ): void {
    const changed = (one: Person) => (isOpen(one) ? { ...one, ...change } : one);
    void this.sender.send(async () => {
      const isSure = !question || (this.connectivity.requireOnline() && (await this.confirm.ask(question)));
      return (
        isSure && {
          // Asks the server directly, because `fetch` ends when the user opens another page. An empty reply counts as
          // "not done".
          post: async () => (!renews || listed(await this.requestPeople()).some(isOpen) ? post() : {}),
          refusals,
          long: renews,
          done: () => (this.record = this.grouped(this.people.map(changed), this.record!.asked)),
          why: () => (this.people.some(isOpen) ? undefined : gone),
        }
      );
    });
  }

  /** Sends something that needs the list, such as a message to everybody. If the list isn't loaded, loads it first. */
  write(prepare: Preparation<Task>): void {
    void this.sender.send(async () => {
      const isKnown = this.answered && !this.failed;
      return (isKnown || !!(await this.fresh())) && prepare();
    });
  }

  override fetch(): Promise<boolean> {
    const pending = (this.pending = super.fetch());
    // After 30 seconds without an answer, the next tap sends a new request.
    void withTimeout(pending, 30_000).then(() => {
      if (this.pending === pending) this.pending = undefined;
    });
    return pending;
  }

  /**
   * Loads the list again before it decides about a guest at the door, because more people may be approved or have paid
   * by now.
   *
   * - If the old list would let the guest in, it decides alone after 3 seconds without a new one.
   * - If it wouldn't, he has to wait for the new list, for up to 10 seconds.
   *
   * A request that is pending already is used for this. Otherwise no list would ever arrive on a slow connection,
   * because each tap would start a new request.
   */
  async renewFor(
    isIt: (person: Person) => boolean,
    otp: string,
    { isIn, bars }: Door<Person>,
  ): Promise<boolean> {
    const guest = this.people.find(isIt);
    // A new list would change nothing for a code that is too short, or for a guest who is in already.
    if (guest && (otp.length !== 6 || isIn(guest))) return true;
    const renew = (timeout: number) =>
      this.scrpt.lookUp(() => withTimeout(this.pending ?? this.fetch(), timeout));
    if (guest && !bars(guest)) {
      await renew(3000);
      return true;
    }
    if (!this.connectivity.requireOnline()) return false;
    if (await renew(10_000)) return true;
    this.scrpt.presentToast('This could not be loaded.');
    return false;
  }

  /** Checks in a guest: finds him by his code, asks the user, and tells the server. */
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

  /**
   * Sends the check-in. If no answer arrives, the list is loaded again to see whether the guest is in: the user can't
   * search it himself while others wait.
   */
  private async admit(arrival: Arrival<Person>, door: Door<Person>): Promise<Outcome> {
    const isIn = () => door.isIn(this.current(arrival.person, door));
    // A list from before he came doesn't prove it: since then, somebody else may have come in on the same ticket.
    const wasOutside = this.record!.asked >= arrival.since && !isIn();
    try {
      return await door.admit(arrival);
    } catch (failure) {
      if (!wasOutside) throw failure;
      // If the user has just gone back, the loader aborts every request that starts before the next task.
      await new Promise((resolve) => setTimeout(resolve));
      if ((await withTimeout(this.fetch(), 3000)) && isIn()) return { success: true };
      throw failure;
    }
  }

  /** The person's row in the latest list. */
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
    const id = String(door.id(arrival.person));
    const mode = await this.checkIn.confirm(door.question(arrival.person), this.modes.get(id));
    if (mode === undefined) return undefined;
    this.modes.set(id, mode);
    return { ...arrival, mode };
  }

  /** Clears what was typed for a guest who is in now. If the next guest's number is typed there already, it stays. */
  private forget(phone: Digit): void {
    if (same(phone, this.entry.number)) Object.assign(this.entry, { number: '', otp: '' });
  }
}
