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
    userData = { ...typed, [id]: world.id(), verified: false } as unknown as Person;
    accounts.push(userData);
    world.confirmMail(userData);
  }
  world.takeCode(number, code);
  return { userData };
}
