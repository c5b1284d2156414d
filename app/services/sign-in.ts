import type { Digit } from '../../api/common';
import { same } from '../rules/codes';

/** The user categories, and the roles within the college category. */
export const prdct = 1;
export const mgstrnds = 2;
export const event = 3;
export const blood = 4;
export const srvc = 5;
export const pplstdnts = 1;
export const pplplcmnt = 2;

/** Who is signed in. The sign-in page stores texts, the switch page numbers. */
export interface CtgryDetails {
  ctgrys: Digit;
  ppl: Digit | null;
  mgsphn: string;
  stdctg?: Digit | null;
}

/** The server's reply to a sign-in is kept whole under the key of its category; pages read its `userData`. */
export interface SignInRecords {
  userData: { userData: { userid: Digit; cusphone: string; mapid?: Digit } };
  serviceData: { userData: { srvccusid: Digit; srvccusphn: string } };
  vntuserData: { userData: { vntcusid: Digit; cusphone: string; cusname?: string | null } };
  blduserData: { userData: { bldcusid: Digit; cusphone: string; cusname?: string | null } };
  mgsstdntsData: { userData: { mgsid: Digit; mgsphn: string; mgsname?: string; stdctg?: Digit } };
  plcmntoffcrsData: {
    userData: {
      plcmntfcrid: Digit;
      /** The same id under its other name. */
      plcid?: Digit;
      plcphn: string;
      plcnm?: string;
      clgid?: Digit;
      clgnm?: string;
    };
  };
}

export type SignInKey = keyof SignInRecords;

export function recordKey(ctgrys: Digit, ppl: Digit | null): SignInKey | undefined {
  if (same(ctgrys, prdct)) return 'userData';
  if (same(ctgrys, srvc)) return 'serviceData';
  if (same(ctgrys, event)) return 'vntuserData';
  if (same(ctgrys, blood)) return 'blduserData';
  if (same(ctgrys, mgstrnds) && same(ppl, pplstdnts)) return 'mgsstdntsData';
  if (same(ctgrys, mgstrnds) && same(ppl, pplplcmnt)) return 'plcmntoffcrsData';
  return undefined;
}

export function storedCategory(): CtgryDetails | null {
  return read('ctgryDetails') as CtgryDetails | null;
}

/** Where the record of the signed-in user is kept. */
export function signedInKey(): SignInKey | undefined {
  const category = storedCategory();
  return category ? recordKey(category.ctgrys, category.ppl) : undefined;
}

/** The signed-in user's own fields, as the latest sign-in of that category left them. */
export function storedUser<K extends SignInKey>(key: K): SignInRecords[K]['userData'] | undefined {
  return (read(key) as SignInRecords[K] | null)?.userData;
}

const identities: { [K in SignInKey]: [id: keyof SignInRecords[K]['userData'], phone: string] } = {
  userData: ['userid', 'cusphone'],
  serviceData: ['srvccusid', 'srvccusphn'],
  vntuserData: ['vntcusid', 'cusphone'],
  blduserData: ['bldcusid', 'cusphone'],
  mgsstdntsData: ['mgsid', 'mgsphn'],
  plcmntoffcrsData: ['plcmntfcrid', 'plcphn'],
};

/** A stored user's id and mobile number, whatever their names are in the records of that category. */
export function storedIdentity(key: SignInKey): { id: Digit; phone: string } {
  const user = storedUser(key) as Record<string, Digit> | undefined;
  const [id, phone] = identities[key];
  return { id: user?.[id] ?? '', phone: String(user?.[phone] ?? '') };
}

/** The signed-in placement officer, whichever name the sign-in record gives the id. */
export function storedOfficer() {
  const officer: Partial<SignInRecords['plcmntoffcrsData']['userData']> =
    storedUser('plcmntoffcrsData') ?? {};
  const { plcmntfcrid, plcid, plcphn = '', plcnm = '', clgid = '' } = officer;
  return { plcmntfcrid: plcmntfcrid ?? plcid ?? '', plcphn, plcnm, clgid };
}

export function storeSignIn<K extends SignInKey>(category: CtgryDetails, key: K, reply: object): void {
  localStorage.setItem('ctgryDetails', JSON.stringify(category));
  localStorage.setItem(key, JSON.stringify(reply));
}

/** Takes a change of the profile into the stored sign-in. All else of it stays. */
export function changeStoredUser<K extends SignInKey>(
  key: K,
  changes: Partial<SignInRecords[K]['userData']>,
): void {
  const record = read(key) as SignInRecords[K];
  localStorage.setItem(key, JSON.stringify({ ...record, userData: { ...record.userData, ...changes } }));
}

export function removeSignIn(keys: SignInKey[] = allKeys): void {
  for (const key of ['ctgryDetails', ...keys]) localStorage.removeItem(key);
}

const allKeys: SignInKey[] = [
  'userData',
  'vntuserData',
  'blduserData',
  'serviceData',
  'mgsstdntsData',
  'plcmntoffcrsData',
];

function read(key: string): unknown {
  return JSON.parse(localStorage.getItem(key) ?? 'null');
}
