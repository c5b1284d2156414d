import type { Digit } from '../../api/common';
import { isKept, read, remove, removeDrafts, write } from '../phone/storage';
import { same } from '../rules/codes';

/** The categories that a user signs in to. */
export const prdct = 1;
export const mgstrnds = 2;
export const event = 3;
export const blood = 4;
export const srvc = 5;
/** The roles within the college category. */
export const pplstdnts = 1;
export const pplplcmnt = 2;

/** Who is signed in. The sign-in page stores texts, the switch page numbers. */
export interface CtgryDetails {
  ctgrys: Digit;
  ppl: Digit | null;
  mgsphn: string;
  stdctg?: Digit | null;
}

/** The user's data in the sign-in record, for each kind of user. */
interface Users {
  shopper: { userid: Digit; cusphone: string; mapid?: Digit };
  serviceCustomer: { srvccusid: Digit; srvccusphn: string };
  eventUser: { vntcusid: Digit; cusphone: string; cusname?: string | null };
  bloodUser: { bldcusid: Digit; cusphone: string; cusname?: string | null };
  student: { mgsid: Digit; mgsphn: string; mgsname?: string; stdctg?: Digit };
  officer: {
    plcmntfcrid: Digit;
    /** Another id of the same officer, which some endpoints need. */
    plcid?: Digit;
    plcphn: string;
    plcnm?: string;
    clgid?: Digit;
    clgnm?: string;
  };
}

export type UserKind = keyof Users;

interface UserKindFacts<K extends UserKind> {
  ctgrys: number;
  /** The role, where kinds share a category. */
  ppl: number | '';
  /** The server's reply to the sign-in is kept whole under this key. */
  key: string;
  id: keyof Users[K];
  phone: keyof Users[K];
}

export const userKinds: { [K in UserKind]: UserKindFacts<K> } = {
  shopper: { ctgrys: prdct, ppl: '', key: 'userData', id: 'userid', phone: 'cusphone' },
  serviceCustomer: { ctgrys: srvc, ppl: '', key: 'serviceData', id: 'srvccusid', phone: 'srvccusphn' },
  student: { ctgrys: mgstrnds, ppl: pplstdnts, key: 'mgsstdntsData', id: 'mgsid', phone: 'mgsphn' },
  officer: { ctgrys: mgstrnds, ppl: pplplcmnt, key: 'plcmntoffcrsData', id: 'plcmntfcrid', phone: 'plcphn' },
  eventUser: { ctgrys: event, ppl: '', key: 'vntuserData', id: 'vntcusid', phone: 'cusphone' },
  bloodUser: { ctgrys: blood, ppl: '', key: 'blduserData', id: 'bldcusid', phone: 'cusphone' },
};

/** A new mobile number for the account that the user has in one category. */
interface NumberChange {
  ctgrys: number;
  old: string;
  next: string;
  /** In milliseconds since 1970. */
  moment: number;
}

const changesKey = 'numberChanges';
/** In milliseconds. After that time, somebody else may have a number that the user gave up. */
const sixtyDays = 60 * 86_400_000;

const allKinds = Object.keys(userKinds) as UserKind[];

export function kindOf({ ctgrys, ppl }: Pick<CtgryDetails, 'ctgrys' | 'ppl'>): UserKind | undefined {
  return allKinds.find((kind) => {
    const known = userKinds[kind];
    return same(ctgrys, known.ctgrys) && (!known.ppl || same(ppl, known.ppl));
  });
}

/** The category of the signed-in user. Null if nobody is signed in, or if the stored record can't be read. */
export function storedCategory(): CtgryDetails | null {
  const category = read('ctgryDetails') as CtgryDetails | null;
  const kind = category && kindOf(category);
  return kind && storedUser(kind) ? category : null;
}

/** Whether the user is still signed in at the next start. */
export function staysSignedIn(): boolean {
  const kind = signedInKind();
  return isKept('ctgryDetails') && (!kind || isKept(userKinds[kind].key));
}

export function signedInKind(): UserKind | undefined {
  const category = storedCategory();
  return category ? kindOf(category) : undefined;
}

/**
 * The data of the user who has last signed in as this kind. For students and officers, it stays after a switch to
 * another category.
 */
export function storedUser<K extends UserKind>(kind: K): Users[K] | undefined {
  return storedRecord(kind)?.userData;
}

/** A stored user's id and mobile number, whatever their names are in the records of that kind. */
export function storedIdentity(kind: UserKind): { id: Digit; phone: string } {
  const user = storedUser(kind) as Record<string, Digit> | undefined;
  const { id, phone } = userKinds[kind];
  return { id: user?.[id] ?? '', phone: String(user?.[phone] ?? '') };
}

/** The signed-in placement officer. Where the sign-in record lacks one of the ids, the other serves for both. */
export function storedOfficer() {
  const officer: Partial<Users['officer']> = storedUser('officer') ?? {};
  const { plcmntfcrid, plcid, plcphn, plcnm, clgid } = officer;
  return {
    plcmntfcrid: plcmntfcrid || plcid || '',
    plcid: plcid || plcmntfcrid || '',
    plcphn: plcphn ?? '',
    plcnm: plcnm ?? '',
    clgid: clgid ?? '',
  };
}

export function storeSignIn(category: CtgryDetails, kind: UserKind, reply: object): void {
  write('ctgryDetails', category);
  write(userKinds[kind].key, reply);
}

/** Whether this user is still signed in. When an answer comes late, it may be somebody else. */
export function isSignedIn(kind: UserKind, id: Digit): boolean {
  return signedInKind() === kind && same(id, storedIdentity(kind).id);
}

/** Takes a change of this user's profile into the stored sign-in. All else of it stays. */
export function changeStoredUser<K extends UserKind>(kind: K, id: Digit, changes: Partial<Users[K]>): void {
  if (!isSignedIn(kind, id)) return;
  const record = storedRecord(kind);
  const changed = { ...record, userData: { ...record?.userData, ...changes } };
  write(userKinds[kind].key, changed);
}

/** Removes the records and drafts of the user, and the numbers that he has had. */
export function removeSignIn(): void {
  removeCategory(allKinds);
  remove(changesKey);
}

/** Removes the stored category, the sign-in records for these kinds of user, and all drafts. */
export function removeCategory(kinds: readonly UserKind[]): void {
  removeDrafts();
  remove('ctgryDetails');
  for (const kind of kinds) remove(userKinds[kind].key);
}

/** Remembers the new number of an account, because the user's accounts in other categories keep the old one. */
export function rememberNumberChange(kind: UserKind, old: string, next: string): void {
  const change: NumberChange = { ctgrys: userKinds[kind].ctgrys, old, next, moment: Date.now() };
  write(changesKey, [...numberChanges(), change]);
}

/** True if "Switch To" may still find accounts of the user under an earlier number. */
export function hasEarlierNumber(): boolean {
  return numberChanges().some(({ moment }) => Date.now() - moment <= sixtyDays);
}

/** The numbers under which the signed-in user may have an account of this kind, the oldest first. */
export function ownPhones(kind: UserKind): string[] {
  const changes = numberChanges();
  const own = changes.findLast(({ ctgrys }) => ctgrys === userKinds[kind].ctgrys);
  // Somebody else may have the account's old number by now.
  if (own) return [own.next];
  const isLost = (phone: string) =>
    changes.some(({ old, moment }) => old === phone && Date.now() - moment > sixtyDays);
  const known = changes.flatMap(({ old, next }) => [old, next]).filter((phone) => !isLost(phone));
  return [...new Set([...known, storedIdentity(signedInKind()!).phone])];
}

/** The changes since the user signed in, the oldest first. */
function numberChanges(): NumberChange[] {
  return (read(changesKey) ?? []) as NumberChange[];
}

function storedRecord<K extends UserKind>(kind: K): { userData?: Users[K] } | null {
  return read(userKinds[kind].key) as { userData?: Users[K] } | null;
}
