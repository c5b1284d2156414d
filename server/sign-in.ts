import type { Digit } from '../api/common';
import type { World } from './world';

interface Account {
  cusemail: string | null;
  verified: boolean;
}

/** Signs the owner of a number in, or opens an account for the number; either way only with its code. */
export function enter<Person extends Account, Phone extends keyof Person & string>(
  world: World,
  sent: { code: string; cusemail: string | null } & Record<Phone, string>,
  accounts: Person[],
  phone: Phone,
  id: keyof Person,
): { userData?: Person; Mail?: string } {
  const { code, ...typed } = sent;
  const number: string = sent[phone];
  if (!world.isCode(number, code)) return {};
  let userData = accounts.find((person) => String(person[phone]) === number);
  if (!userData) {
    const mail = sent.cusemail?.toLowerCase();
    if (mail && accounts.some(({ cusemail }) => cusemail?.toLowerCase() === mail)) {
      return { Mail: 'already registered' };
    }
    // Everything that the user typed is kept, for the profile to show.
    userData = { ...typed, [id]: world.id(), verified: !mail } as unknown as Person;
    accounts.push(userData);
    if (mail) world.confirmMail(userData);
  }
  world.takeCode(number, code);
  return { userData };
}

/** Gives an account a new number, if the code that went there is right and nobody has the number. */
export function changeNumber<Person, Phone extends keyof Person & string, Id extends keyof Person & string>(
  world: World,
  sent: { code: string } & Record<Phone, string> & Record<Id, Digit>,
  accounts: Person[],
  phone: Phone,
  id: Id,
): { userData?: Person } {
  const number: string = sent[phone];
  const userData = accounts.find((person) => String(person[id]) === String(sent[id]));
  const taken = accounts.some((person) => person[phone] === number);
  if (!userData || taken || !world.takeCode(number, sent.code)) return {};
  const old = userData[phone];
  Object.assign(userData, { [phone]: number });
  // What the user has sent or created before stays with the account.
  for (const record of recordsOf(world)) {
    if (String(record[id]) !== String(userData[id])) continue;
    // A number for payments stays, even if it was the same: the user hasn't changed that.
    const phones = Object.keys(record).filter(
      (member) => /ph(n|one)$/.test(member) && record[member] === old,
    );
    for (const member of phones) record[member] = number;
  }
  return { userData };
}

/** All records that contain the phone number of their owner. */
function recordsOf({ kept, town, tickets, donations, collegeRecords }: World): Record<string, unknown>[] {
  const posts = collegeRecords.posts.map(({ details }) => details);
  const records: object[] = [...town.events, ...town.bloodRequests, ...tickets, ...donations, ...posts];
  return [...kept.map(({ sent }) => sent), ...(records as Record<string, unknown>[])];
}
