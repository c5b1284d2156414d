import type { Circle, Digit } from '../api/common';
import { same } from '../app/rules/codes';
import { momentOf } from '../app/rules/dates';
import { CollegeMaster } from './data/college-master';
import { collegeRecords } from './data/college-records';
import { companyRequests } from './data/company-requests';
import { donations } from './data/donations';
import type { Ground, Place } from './data/ground';
import { type Lists, lists } from './data/lists';
import { orders } from './data/orders';
import { type People, people } from './data/people';
import { farthest } from './data/places';
import { tickets } from './data/tickets';
import { move, town } from './data/town';

export interface TextMessage {
  phone: string;
  text: string;
}

export interface Kept {
  id: string;
  kind: string;
  sent: Record<string, unknown>;
  at: Date;
}

/** A picture as users send it: a data URL with its type and content. */
export const uploadedPicture = /^data:(image\/(?:png|jpeg|webp));base64,(.+)$/s;

/** Everything that one running server remembers. Each test starts a world of its own. */
export class World implements Ground {
  readonly people: People = people();
  readonly lists: Lists = lists();
  readonly master = new CollegeMaster();
  /** All text messages sent so far. */
  readonly messages: TextMessage[] = [];
  /** True if text messages reach the app by themselves, as on a phone that lets it read them. */
  delivers = true;
  /** Called with each text message. */
  told?: (message: TextMessage) => void;
  /** The middle of all sample data: the first place that the app asks about, or the latest one far from it. */
  centre?: Place;
  /** How long the other side (a shop, an organiser, a company) takes to answer, in milliseconds. */
  pause = 4000;
  /** The version of the app that the store offers. */
  version = '0.01.90';
  /** How far this server's clock is ahead of the machine's, in milliseconds. */
  ahead = 0;

  /** The least number of records of each kind within ten kilometres of the centre. Set it before the first search. */
  crowd = 0;

  /** What the app has sent to shops, professionals, companies and organisers, in order. */
  readonly kept: Kept[] = [];

  /** Pictures that users have sent, each as a data URL, by the path at which the app requests it. */
  readonly uploads = new Map<string, string>();

  private readonly made = new Map<unknown, unknown>();
  private readonly codes = new Map<string, string>();
  /** The callbacks of the apps that wait for a text, in order, each with its address. */
  private readonly waiting = new Map<(text: string) => void, string>();
  private readonly undelivered = new Map<string, string>();
  private readonly pending = new Set<() => void>();
  /** Above the ids of all sample data. */
  private lastId = 10_000;

  now(): Date {
    return new Date(Date.now() + this.ahead);
  }

  id(): string {
    return String(++this.lastId);
  }

  /** The calendar date some days from now, as 2021-05-07. */
  day(ahead: number): string {
    const date = this.now();
    date.setDate(date.getDate() + ahead);
    return dateText(date);
  }

  /**
   * True if something that ends on this date at this time is still ahead. If a day is chosen, it must be on that day,
   * too.
   */
  comes(date: string, end: string, day = ''): boolean {
    return (!day || day.startsWith(date)) && momentOf(date, end) > this.now();
  }

  /** Everything that searches find: shops, professionals, events and so on. */
  get town() {
    return this.sample(town);
  }

  /** All orders of shops and professionals. */
  get orders() {
    return this.sample(orders);
  }

  /** What placement officers have asked of companies. */
  get companyRequests() {
    return this.sample(companyRequests);
  }

  /** What students and placement officers got from companies and colleges, and how they answered. */
  get collegeRecords() {
    return this.sample(collegeRecords);
  }

  /** Who has applied to which event of an organiser. */
  get tickets() {
    return this.sample(tickets);
  }

  /** Who has applied to donate for which blood request. */
  get donations() {
    return this.sample(donations);
  }

  /** Creates sample data when it is first needed: by then the clock is set, and the centre known. */
  private sample<Data>(make: (ground: Ground) => Data): Data {
    if (!this.made.has(make)) this.made.set(make, make(this));
    return this.made.get(make) as Data;
  }

  /** Returns a function that is true for places within the circle that the app searches. */
  search({ latt, lngg, srchkms }: Circle): (lat: number, lng: number) => boolean {
    const centre = { lat: Number(latt), lng: Number(lngg) };
    const radius = Number(srchkms);
    // The sample data moves to a search that lies far away from it: the first position may have been a stand-in.
    const isBeyond = !this.centre || distance(centre, this.centre) > radius + farthest;
    if (isBeyond && Number.isFinite(centre.lat + centre.lng)) {
      this.centre = centre;
      // The town exists already if another page has used it before the first search.
      if (this.made.has(town)) move(this.town, town(this));
    }
    return (lat, lng) => distance(centre, { lat, lng }) <= radius;
  }

  shop(mapid: Digit) {
    return this.town.shops.find((shop) => same(shop.mapid, mapid));
  }

  professional(srvcid: Digit) {
    return this.town.professionals.find((professional) => same(professional.srvcid, srvcid));
  }

  event(vntid: Digit) {
    return this.town.events.find((event) => same(event.vntid, vntid));
  }

  /** A poster or an event of a college, on the map or sent to people. */
  post(pstrid: Digit) {
    const isIt = (post: { pstrid: string }) => same(post.pstrid, pstrid);
    return this.town.posts.find(isIt) ?? this.collegeRecords.posts.find(isIt);
  }

  company(crpdtlid: Digit) {
    return this.town.companies.find((company) => same(company.crpdtlid, crpdtlid));
  }

  /** An officer by `plcid`, which is the second of the two ids. */
  officer(plcid: Digit) {
    return this.people.officers.find((officer) => same(officer.plcid, plcid));
  }

  college(clgid: Digit) {
    return this.town.colleges.find((college) => same(college.clgid, clgid));
  }

  /** A student without an account on this server, with the college. */
  student(mgsid: Digit) {
    const college = this.town.colleges.find(({ clgid }) => String(mgsid).startsWith(String(clgid)));
    const student = college?.students.find((one) => same(mgsid, one.mgsid));
    return college && student && { college, student };
  }

  bloodRequest(bldid: Digit) {
    return this.town.bloodRequests.find((request) => same(request.bldid, bldid));
  }

  /** Stores a request or an application, and gives the reply to it. */
  keep(kind: string, sent: object): { success: string } {
    const id = this.id();
    this.kept.push({ id, kind, sent: sent as Kept['sent'], at: this.now() });
    return { success: id };
  }

  /** Stores the pictures that were sent. Gives "1" for each name with a picture, and an empty text for the others. */
  upload<Name extends string>(folder: string, images: Record<Name, string>): Record<Name, string> {
    const flags = Object.entries<string>(images).map(([name, image]) => {
      if (!uploadedPicture.test(image)) return [name, ''];
      this.uploads.set(`${folder}/${name}.png`, image);
      return [name, '1'];
    });
    return Object.fromEntries(flags) as Record<Name, string>;
  }

  /** Runs what the other side does by itself, a moment after the app has sent something. */
  later(act: () => void): void {
    this.pending.add(act);
    if (this.pause < Infinity) setTimeout(() => this.pending.delete(act) && act(), this.pause).unref();
  }

  /** Has the other side do at once what it would do later. */
  settle(): void {
    for (const act of [...this.pending]) if (this.pending.delete(act)) act();
  }

  /** What was sent before with all of these members. */
  find(kind: string, members: Record<string, unknown>): Kept | undefined {
    return this.kept.find(
      (one) =>
        one.kind === kind &&
        Object.entries(members).every(([name, value]) => String(one.sent[name]) === String(value)),
    );
  }

  /** A place some kilometres east and north of the centre. */
  place(east: number, north: number): Place {
    const { lat, lng } = this.centre ?? { lat: 13.0827, lng: 80.2707 };
    return {
      lat: lat + north / 111.2,
      lng: lng + east / (111.2 * Math.cos((lat * Math.PI) / 180)),
    };
  }

  sendCode(phone: string, appHash: string): void {
    const code = String(Math.floor(100_000 + Math.random() * 900_000));
    this.codes.set(phone, code);
    // A message that nobody has read by now holds an older code.
    this.undelivered.delete(appHash);
    // The app reads the code from the tenth character on.
    this.text(phone, `Your OTP ${code} opens KeluApp. Do not share it with anybody.`, appHash);
  }

  /** A code serves once, and only the latest one does. */
  takeCode(phone: string, code: string): boolean {
    return this.isCode(phone, code) && this.codes.delete(phone);
  }

  isCode(phone: string, code: string): boolean {
    return !!code && this.codes.get(phone) === code;
  }

  codeOf(phone: string): string {
    return this.codes.get(phone) ?? '';
  }

  /** Confirms a new e-mail address after a moment, as if the user had opened the link in a mail. */
  confirmMail(person: { verified: boolean }): void {
    this.later(() => (person.verified = true));
  }

  text(phone: string, text: string, appHash?: string): void {
    const message = { phone, text };
    this.messages.push(message);
    this.told?.(message);
    if (appHash && this.delivers) setTimeout(() => this.deliver(appHash, text), 1500).unref();
  }

  /**
   * Hands a text to the app that waits at this address, or keeps the latest one until it asks. Of several windows of
   * one phone the last to ask gets it.
   */
  deliver(address: string, text: string): void {
    const [take] = [...this.waiting].findLast(([, other]) => other === address) ?? [];
    if (!take) this.undelivered.set(address, text);
    else if (this.waiting.delete(take)) take(text);
  }

  wait(address: string, take: (text: string) => void): () => unknown {
    const text = this.undelivered.get(address);
    if (text !== undefined) {
      this.undelivered.delete(address);
      take(text);
      return () => undefined;
    }
    this.waiting.set(take, address);
    return () => this.waiting.delete(take);
  }
}

function dateText(date: Date): string {
  const two = (part: number) => String(part).padStart(2, '0');
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}

/** Kilometres between two places, near enough for a town. */
function distance(one: Place, other: Place): number {
  const north = (one.lat - other.lat) * 111.2;
  const east = (one.lng - other.lng) * 111.2 * Math.cos((one.lat * Math.PI) / 180);
  return Math.hypot(north, east);
}
