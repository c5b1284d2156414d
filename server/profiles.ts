/*
 * Edits, deletes and presents the accounts of shoppers, service customers, event users and blood
 * users. An edit first looks up the account by its id and phone, then writes into the kept object
 * itself, so later requests see the change without a separate save. E-mail addresses go through
 * one shared check, which keeps them unique within a list and has a new one confirmed. The
 * functions that build replies read the same accounts, fill in what an account lacks and give the
 * confirmation as '1' or '0'.
 */
import type { BloodPerson, BloodUserRegistration } from '../api/blood';
import type { ThreeAddresses } from '../api/common';
import type { EventPerson, EventProfile } from '../api/events';
import type { CustomerRegistration, ShopCustomer } from '../api/products';
import type {
  BloodUserProfile,
  BloodUserProfileApi,
  CustomerChange,
  CustomerProfile,
  EventUserProfileApi,
  ServiceCustomerProfileApi,
  ShopperProfileApi,
} from '../api/profiles';
import type { ServiceRegistration, ServiceUser } from '../api/services';
import { addresses, noAddresses, noParts, partNames } from '../app/rules/address';
import type { Kept } from './data/people';
import { pick } from './data/pick';
import type { Handlers } from './handlers';
import type { World } from './world';

type Shopper = Kept<ShopCustomer, CustomerRegistration>;
type ServiceCustomer = Kept<ServiceUser, ServiceRegistration>;
type EventUser = Kept<EventPerson, CustomerRegistration>;
type BloodUser = Kept<BloodPerson, BloodUserRegistration>;

export const shopperProfile: Handlers<ShopperProfileApi> = {
  // Without a matching account, the reply is an empty object rather than an error.
  cusproupdu: (sent, world) => {
    const person = find(world.people.shoppers, sent, 'userid', 'cusphone');
    return person ? saveCustomer(world, world.people.shoppers, person, sent) : {};
  },
  usr_deleteac: (sent, { people }) => remove(people.shoppers, sent, 'userid', 'cusphone'),
};

export const serviceCustomerProfile: Handlers<ServiceCustomerProfileApi> = {
  srvccusproupd: (sent, world) => {
    const person = find(world.people.serviceCustomers, sent, 'srvccusid', 'srvccusphn');
    return person ? saveCustomer(world, world.people.serviceCustomers, person, sent) : {};
  },
  srvc_usr_deleteac: (sent, { people }) => remove(people.serviceCustomers, sent, 'srvccusid', 'srvccusphn'),
};

export const eventUserProfile: Handlers<EventUserProfileApi> = {
  vntprof: (sent, world) => {
    const person = find(world.people.eventUsers, sent, 'vntcusid', 'cusphone');
    if (!person) return {};
    const { vntvar: name, vntvarc: value } = sent;
    // The request calls the e-mail address prtcpntemail, but the account keeps it as cusemail. It
    // can't take the plain assignment below, because a new address must be unique and confirmed.
    if (name === 'prtcpntemail') {
      if (!changeMail(world, world.people.eventUsers, person, value, 'cusemail'))
        return { Mail: 'already registered' };
    } else {
      // In this branch only prtcpntnm has another name in the account: with the value 'Asha', it
      // sets cusname to 'Asha'. Other names are used as the account's field as they stand.
      Object.assign(person, { [name === 'prtcpntnm' ? 'cusname' : name]: value });
    }
    return { vntprfData: 'saved' };
  },
  vnt_usr_deleteac: (sent, { people }) => remove(people.eventUsers, sent, 'vntcusid', 'cusphone'),
};

export const bloodUserProfile: Handlers<BloodUserProfileApi> = {
  bldprof: (sent, world) => {
    const person = find(world.people.bloodUsers, sent, 'bldcusid', 'cusphone');
    if (!person) return {};
    const { bldvar: name, bldvarc: value } = sent;
    if (name === 'cusemail') {
      if (!changeMail(world, world.people.bloodUsers, person, value, 'cusemail'))
        return { Mail: 'already registered' };
    } else if (name === 'cusaddress') {
      // An address is several fields, so its parts and coordinates are taken from the same
      // request. The text comes from cusaddress; bldvarc isn't read here.
      Object.assign(person, pick(sent, [...partNames, 'cusaddress', 'cushlat', 'cushlng']));
    } else {
      Object.assign(person, { [name]: value });
    }
    return { bldprfData: 'saved' };
  },
  deleteac: (sent, { people }) => remove(people.bloodUsers, sent, 'bldcusid', 'cusphone'),
};

export function customerProfile(person: Shopper | ServiceCustomer): CustomerProfile {
  // The result of noAddresses() serves twice: as the starting values, and through its keys as the
  // list of what to take from the account. An account without phnvsbl is given '1', as in the
  // reply of saveCustomer.
  return {
    ...noAddresses(),
    ...pick(person, Object.keys(noAddresses()) as (keyof ThreeAddresses)[]),
    cusname: person.cusname,
    emailvalidator: validator(person),
    phnvsbl: person.phnvsbl ?? '1',
  };
}

/**
 * Names each field, so the id and the phone of the account stay out of the reply. Missing optional
 * fields become null, because JSON.stringify would drop them if they were undefined.
 */
export function eventProfile(person: EventUser): EventProfile {
  return {
    cusname: person.cusname,
    cusemail: person.cusemail,
    emailvalidator: validator(person),
    prtcpntdbh: person.prtcpntdbh,
    prtcpntgndr: person.prtcpntgndr,
    prtcpntocptn: person.prtcpntocptn,
    nmorg: person.nmorg ?? null,
    lnkdyn: person.lnkdyn ?? null,
    wbst: person.wbst ?? null,
    qulfctn: person.qulfctn,
    dffrntlyabld: person.dffrntlyabld ?? null,
  };
}

const noDetails = {
  cusgndr: null,
  cusocptn: null,
  nmorg: null,
  lnkdyn: null,
  fb: null,
  instgrm: null,
  cusaddress: null,
  cushlat: null,
  cushlng: null,
};

export function bloodProfile(person: BloodUser) {
  // The order matters: the account comes last, so that its own values replace the nulls. Unlike in
  // eventProfile, all fields of the account are in the result.
  const profile: BloodPerson & BloodUserProfile = { ...noParts, ...noDetails, ...person };
  return { ...profile, emailvalidator: validator(person) };
}

/** Saves only the field that was changed. The payload also has others, which the user may still be typing. */
function saveCustomer(
  world: World,
  accounts: (Shopper | ServiceCustomer)[],
  person: Shopper | ServiceCustomer,
  sent: CustomerChange,
): { userData?: { phnvsbl?: string }; Mail?: string } {
  const { varnm: name, varb: value } = sent;
  const address = Object.values(addresses).find(({ line }) => line === name);
  // Both names lead to the one field cusemail.
  if (name === 'cusemail' || name === 'cusmail') {
    if (!changeMail(world, accounts, person, value, 'cusemail')) return { Mail: 'already registered' };
  } else if (address) {
    const { prefix, lat, lng } = address;
    // The three addresses have the same parts, told apart by a prefix, so the names of the fields
    // are put together here. The line itself comes from varb, as the last source of the
    // assignment.
    const members = [...partNames.map((part) => prefix + part), lat, lng] as (keyof CustomerChange)[];
    Object.assign(person, pick(sent, members), { [name]: value });
  } else {
    Object.assign(person, { [name]: value });
  }
  return { userData: { phnvsbl: person.phnvsbl ?? '1' } };
}

/** Changes an e-mail address, which the owner must then confirm. Gives false if somebody else has it. */
export function changeMail<
  Name extends string,
  Person extends Record<Name, string | null> & { verified: boolean },
>(world: World, accounts: Person[], person: Person, mail: string | null, name: Name): boolean {
  // Compares by identity, so the person must be an element of the list, or their own address would
  // count as taken. Case is ignored. An empty address is never taken, so many accounts can go
  // without one.
  const taken = accounts.some(
    (other) => other !== person && !!mail && other[name]?.toLowerCase() === mail.toLowerCase(),
  );
  if (taken) return false;
  // Where there is no address, there is nothing to confirm.
  const verified = !mail || (mail === person[name] && person.verified);
  Object.assign(person, { [name]: mail, verified });
  if (!verified) world.confirmMail(person);
  return true;
}

/** The account with this id and this phone. */
export function find<Person extends object, Key extends keyof Person & string>(
  accounts: Person[],
  sent: Record<Key, unknown>,
  ...keys: Key[]
): Person | undefined {
  // Compares as text, so an id that is sent as the number 81 matches a kept '81'. All keys must
  // match; the first such account wins.
  return accounts.find((person) => keys.every((key) => String(person[key]) === String(sent[key])));
}

/**
 * Takes the account out of the given array in place, so everything that holds this array sees it
 * gone. The status is only a member of the reply: the HTTP status is 200 in both cases.
 */
export function remove<Person extends object, Key extends keyof Person & string>(
  accounts: Person[],
  sent: Record<Key, unknown>,
  ...keys: Key[]
): { status: number } {
  const person = find(accounts, sent, ...keys);
  if (!person) return { status: 404 };
  accounts.splice(accounts.indexOf(person), 1);
  return { status: 200 };
}

export function validator({ verified }: { verified: boolean }): string {
  return verified ? '1' : '0';
}
