/*
 * Lets one profile page serve two sorts of customer. Each object holds the texts that differ and
 * the two calls, which send the same kind of data to different endpoints under different key
 * names. Both calls read id and phone from the stored sign-in when they run, so a caller passes
 * only the server and the change. Whatever name the server uses for the e-mail address, `details`
 * copies it to `mail`, so that readers need only one member.
 */
import type { CustomerChange, CustomerProfile } from '../../api/profiles';
import type { AuthServiceProvider } from '../services/auth-service.provider';
import { storedIdentity } from '../services/sign-in';

/** The differences between the profiles of shop customers and of professionals' customers. */
export interface CustomerKind {
  user: 'shopper' | 'serviceCustomer';
  /** The name of the e-mail address at the server, and the label of its field. */
  mailName: 'cusemail' | 'cusmail';
  mailLabel: string;
  /** Who may see the mobile number. */
  others: string;
  /** The profile, with the e-mail address as `mail`. */
  details(server: AuthServiceProvider): Promise<CustomerRecord | undefined>;
  save(server: AuthServiceProvider, change: CustomerChange): Promise<CustomerAnswer>;
}

export type CustomerRecord = CustomerProfile & { mail: string };
/**
 * Derived from the shopper's reply, so the other kind's reply must be assignable to it, or the
 * list at the end no longer compiles.
 */
type CustomerAnswer = Awaited<ReturnType<typeof shopper.save>>;

const shopper = {
  user: 'shopper',
  mailName: 'cusemail',
  mailLabel: 'EMail ID',
  others: 'Shop keeper',
  async details(server: AuthServiceProvider) {
    const { id: userid, phone: cusphone } = storedIdentity('shopper');
    const { cusData1 } = await server.postData({ userid, cusphone }, 'cusdetails');
    return cusData1 && { ...cusData1, mail: cusData1.cusemail };
  },
  save(server: AuthServiceProvider, change: CustomerChange) {
    const { id: userid, phone: cusphone } = storedIdentity('shopper');
    const { usrprfdt, varnm, varb, ...rest } = change;
    return server.postData({ usrprfdt, varnm, varb, userid, cusphone, ...rest }, 'cusproupdu');
  },
} as const;

const serviceCustomer = {
  user: 'serviceCustomer',
  mailName: 'cusmail',
  mailLabel: 'Mail ID',
  others: 'Service professional',
  async details(server: AuthServiceProvider) {
    const { id: srvccusid, phone: srvccusphn } = storedIdentity('serviceCustomer');
    const { userData } = await server.srvcpostData({ srvccusid, srvccusphn }, 'srvcuser');
    // Either name may hold the address: with `cusmail` null and `cusemail` 'x', `mail` becomes
    // 'x'. An empty `cusmail` is kept, because `??` passes over null and undefined only.
    return userData && { ...userData, mail: userData.cusmail ?? userData.cusemail ?? '' };
  },
  save(server: AuthServiceProvider, change: CustomerChange) {
    const { id: srvccusid, phone: srvccusphn } = storedIdentity('serviceCustomer');
    const { usrprfdt, varnm, varb, ...rest } = change;
    return server.srvcpostData({ usrprfdt, varnm, varb, srvccusid, srvccusphn, ...rest }, 'srvccusproupd');
  },
} as const;

export const customerKinds: readonly CustomerKind[] = [shopper, serviceCustomer];
