import { inject } from '@angular/core';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { type Outcome, ScriptProvider } from '../../services/script.provider';
import { ListLoad } from '../lists/list-load';
import { portion } from '../lists/portions';
import type { Segment } from '../lists/segments';
import { Confirm } from '../sending/confirm';
import { Turns } from '../sending/turns';
import { CheckIn, type CodeWay, type Door } from './check-in';

/** Some of those who have applied, under a name of their own. */
export interface GuestGroup<Person, Name extends string> {
  value: Name;
  label: string;
  holds: (person: Person) => boolean;
  /** What is said when there is nobody. */
  empty: string;
}

/**
 * Those who have applied to something, in groups with their numbers. What is done to one of them is asked first, sent
 * once, and followed by a new look at the list.
 */
export class GuestList<Person, Name extends string> {
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly confirm = inject(Confirm);
  private readonly checkIn = inject(CheckIn);
  private readonly list: ListLoad<Person>;
  readonly turns = new Turns();

  group: Name;
  segments: readonly Segment<Name>[] = [];
  /** Those of the chosen group, of whom the first `reach` are drawn. */
  rows: readonly Person[] = [];
  reach = portion;

  constructor(
    ask: () => Promise<readonly Person[] | undefined>,
    private readonly groups: readonly GuestGroup<Person, Name>[],
  ) {
    this.list = new ListLoad(ask);
    this.group = groups[0].value;
    this.arrange();
  }

  /** Everybody, whatever group is chosen. */
  get people(): readonly Person[] {
    return this.list.rows;
  }

  get drawn(): readonly Person[] {
    return this.rows.slice(0, this.reach);
  }

  get answered(): boolean {
    return this.list.answered;
  }

  get failed(): boolean {
    return this.list.failed;
  }

  get isEmpty(): boolean {
    return !this.rows.length;
  }

  get emptyText(): string {
    return this.groups.find(({ value }) => value === this.group)!.empty;
  }

  async load(): Promise<boolean> {
    const came = await this.turns.reply(this.list.load());
    this.arrange();
    return came;
  }

  /** Those in hand are shown at once, and asked for anew. */
  choose(group: Name): void {
    this.group = group;
    this.reach = portion;
    this.arrange();
    if (this.networkonline.requireOnline()) void this.load();
  }

  /** Asks, unless there is no question, and sends. */
  act(
    question: { header: string; message: string } | undefined,
    post: () => Promise<Outcome>,
    refusals?: Record<string, string>,
  ): Promise<void> {
    return this.turns.take(async () => {
      if (!this.networkonline.requireOnline()) return;
      if (question && !(await this.confirm.ask(question))) return;
      await this.send(post, undefined, refusals);
    });
  }

  /** Does something with the people, for which they have to be there: a list that hasn't come isn't an empty one. */
  withPeople(work: () => Promise<unknown>): Promise<void> {
    return this.turns.take(async () => {
      if (this.answered || (await this.load())) await work();
      else this.scrpt.presentToast('This could not be loaded.');
    });
  }

  /** Takes in somebody who has come. */
  receive(way: CodeWay, door: Door<Person>): Promise<void> {
    return this.withPeople(async () => {
      const arrival = await this.checkIn[way](this.people, door);
      if (!arrival || !this.networkonline.requireOnline()) return;
      const bar = door.bars(arrival.person);
      if (bar) return this.scrpt.presentToast(bar);
      const mode = await this.checkIn.confirm(door.question(arrival.person));
      if (mode === undefined) return;
      await this.send(() => door.admit({ ...arrival, mode }), door.words.admitted, door.words.refusals);
    });
  }

  private async send(
    post: () => Promise<Outcome>,
    thanks?: string,
    refusals?: Record<string, string>,
  ): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    const call = () => this.turns.reply(post());
    if (await this.scrpt.carryOut('Loading...', call, thanks, refusals)) await this.load();
  }

  private arrange(): void {
    const members = this.groups.map(({ holds }) => this.list.rows.filter(holds));
    this.rows = members[this.groups.findIndex(({ value }) => value === this.group)];
    this.segments = this.groups.map(({ value, label }, index) => ({
      value,
      label: `${label} - ${this.answered ? members[index].length : ''}`,
    }));
  }
}
