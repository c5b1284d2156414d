import { inject } from '@angular/core';
import type { Digit } from '../../../api/common';
import { same } from '../../rules/codes';
import { listed } from '../../rules/listed';
import type { PaymentMode } from '../../rules/payment';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { ScriptProvider } from '../../services/script.provider';
import { portion } from '../lists/portions';
import { RecordLoad } from '../lists/record-load';
import type { Segment } from '../lists/segments';
import { Confirm } from '../sending/confirm';
import { type Change, SendChange, notOpen } from '../sending/send-change';
import { type Arrival, CheckIn, type CodeWay, type Door, type Expected } from './check-in';

/** Some of those who have applied, under a name of their own. */
export interface GuestGroup<Person, Name extends string> {
  value: Name;
  label: string;
  holds: (person: Person) => boolean;
  /** What is said when there is nobody. */
  empty: string;
}

interface GuestChange<Person> extends Pick<Change<unknown>, 'post' | 'refusals'> {
  /** Whom it is about. */
  isIt: (person: Person) => boolean;
  isDone: (person: Person) => boolean;
  /** Whether it can still be done: the person may have cancelled meanwhile. */
  isOpen: (person: Person) => boolean;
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
  private readonly page = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly confirm = inject(Confirm);
  private readonly checkIn = inject(CheckIn);
  private readonly sender = new SendChange(this);
  readonly turns = this.sender.turns;

  group: Name;
  /** How many of the chosen group are drawn. */
  reach = portion;
  private readonly unknown: readonly Segment<Name>[];
  readonly entry = { number: '', otp: '' };
  /** How those who aren't in yet have paid at the door, by their ids. */
  private readonly modes = new Map<Digit, PaymentMode | ''>();

  constructor(
    ask: () => Promise<readonly Person[] | null | undefined>,
    private readonly groups: readonly GuestGroup<Person, Name>[],
  ) {
    super(async () => {
      const people = listed(await ask());
      const members = groups.map(({ value, holds }) => [value, people.filter(holds)] as const);
      const segments = members.map(([value, { length }], index) => ({
        value,
        label: `${groups[index].label} - ${length}`,
      }));
      return { people, groups: new Map(members), segments };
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
    if (this.networkonline.requireOnline()) void this.load();
  }

  /** Does something to one of them, once the user has confirmed it. */
  act(
    question: { header: string; message: string } | undefined,
    { isIt, isDone, isOpen, ...change }: GuestChange<Person>,
  ): Promise<void> {
    return this.sender.send({
      ...change,
      ask: async () => !question || (this.networkonline.requireOnline() && this.confirm.ask(question)),
      standing: ({ people }) => {
        const person = people.find(isIt);
        if (!person) return notOpen;
        return isDone(person) || (!isOpen(person) && notOpen);
      },
    });
  }

  /** Does something with the people, for which they have to be there: a list that hasn't come isn't an empty one. */
  withPeople(work: () => Promise<unknown>): Promise<void> {
    return this.turns.take(async () => {
      if (await this.sender.isKnown()) await work();
    });
  }

  readonly askAnew = () => this.sender.askAnew();

  /** Takes in somebody who has come. */
  receive(way: CodeWay, door: Door<Person>): Promise<void> {
    const { admitted, refusals, wrongCode } = door.words;
    let guest: Person | undefined;
    const isGuest = (one: Person) => !!guest && door.id(one) === door.id(guest);
    return this.sender.send({
      ask: async () => {
        const arrival = await this.arrival(way, door);
        guest = arrival?.person;
        return arrival;
      },
      post: (arrival) => door.admit(arrival),
      standing: ({ people }, refused) => {
        const person = people.find(isGuest);
        if (!person) return false;
        if (!refused && door.isIn(person)) return true;
        return door.bars(person) ?? ((refused && wrongCode?.[way]) || false);
      },
      done: () => guest && this.forget(door.phone(guest)),
      thanks: admitted,
      refusals,
    });
  }

  private async arrival(way: CodeWay, door: Door<Person>): Promise<Arrival<Person> | undefined> {
    const arrival = await this.checkIn[way](this, door);
    if (!arrival || !this.networkonline.requireOnline()) return undefined;
    const bar = door.bars(arrival.person);
    if (bar) {
      this.page.presentToast(bar);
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
