/*
 * Answers the requests of the service part of the app: signing in, customer details, and finding
 * professionals with their ratings and rate cards. Handlers read the shared world directly, mostly
 * by searching a list for a phone number, and return plain objects that the server sends as JSON.
 * Orders, profile changes and changes of number are left to modules that other parts can share.
 * When nothing is found, many replies have an undefined member, which JSON leaves out.
 */
import type { Bases } from '../api/bases';
import type { ProfessionalProfile } from '../api/services';
import { same } from '../app/rules/codes';
import { accountsOf } from './data/accounts';
import { rateCardOf } from './data/items';
import { savedAddresses } from './data/people';
import {
  type KeptProfessional,
  professionalRow,
  professionalTerms,
  serviceTypes,
} from './data/professionals';
import { ratingsOf } from './data/ratings';
import type { Handlers } from './handlers';
import { serviceOrders, takeServiceRequest } from './orders';
import { customerProfile, serviceCustomerProfile } from './profiles';
import { changeNumber, enter } from './sign-in';

export const services: Handlers<Bases['srvcapi']> = {
  ...serviceOrders,
  ...serviceCustomerProfile,
  cusdetails: ({ cusphone }, { people }) => {
    const customer = people.serviceCustomers.find(({ srvccusphn }) => srvccusphn === cusphone);
    return {
      cusData1: customer && {
        cusname: customer.cusname,
        cusmail: customer.cusemail,
        ...savedAddresses(customer, customer.srvccusid),
      },
    };
  },
  // A number that already has an account gets an empty reply and no code. Unlike this, sendotp
  // sends a code to whatever number is given.
  cusphnupdotp: ({ srvccusphn, hashcode }, world) => {
    if (world.people.serviceCustomers.some((customer) => customer.srvccusphn === srvccusphn)) return {};
    world.sendCode(srvccusphn, hashcode);
    return { usersData: { srvccusphn } };
  },
  // Gives undefined for an unknown number, so the reply then has no Mail at all, rather than
  // false.
  emailvalidatecus: ({ srvccusphn }, { people }) => ({
    Mail: people.serviceCustomers.find((customer) => customer.srvccusphn === srvccusphn)?.verified,
  }),
  request: takeServiceRequest,
  sendotp: ({ srvccusphn, hashcode }, world) => {
    world.sendCode(srvccusphn, hashcode);
    return { usersData: { srvccusphn } };
  },
  srchsrvc: ({ srvcphone }, { town }) => {
    const professional = town.professionals.find((professional) => professional.srvcphone === srvcphone);
    return professional ? { srvcphn: professionalRow(professional) } : { error: { text: 'not found' } };
  },
  srvcchngphneno: (sent, world) =>
    changeNumber(world, sent, world.people.serviceCustomers, 'srvccusphn', 'srvccusid'),
  srvccusrgstrPush: () => ({}),
  // The reply is a pair: the profile, then the rate card. An unknown id keeps this shape, with '0'
  // and an empty list.
  srvcimage: ({ srvcid }, world) => {
    const professional = world.professional(srvcid);
    if (!professional) return { imageData: ['0', []] };
    const { srvcid: id, srvctypeid } = professional;
    return { imageData: [professionalProfile(professional), rateCardOf(String(id), String(srvctypeid))] };
  },
  srvclist: () => ({ shopyData: serviceTypes }),
  // An unknown professional is replaced by one with an empty rating, so ratingsOf still gets an
  // object.
  srvcrating: ({ srvcid }, world) => ({
    srvcrating: ratingsOf(world, world.professional(srvcid) ?? { rating: '' }),
  }),
  srvcuser: ({ srvccusphn }, { people }) => {
    const customer = people.serviceCustomers.find((customer) => customer.srvccusphn === srvccusphn);
    return {
      userData: customer && {
        ...customerProfile(customer),
        ...savedAddresses(customer, customer.srvccusid),
        cusmail: customer.cusemail,
      },
    };
  },
  // The filters add up. Without srvctypeid, every type passes; only a dly of '1' limits the result
  // to professionals whose hmvst is 1.
  srvcview: (sent, world) => {
    const near = world.search(sent);
    return {
      locations: world.town.professionals
        .filter((professional) => near(professional.lat, professional.lng))
        .filter((professional) => !sent.srvctypeid || same(professional.srvctypeid, sent.srvctypeid))
        .filter((professional) => sent.dly !== '1' || professional.hmvst === 1)
        .map(professionalRow),
    };
  },
  // The phone may come under either name. cusphone counts only if srvccusphn is null or missing;
  // an empty srvccusphn is still used.
  user: ({ srvccusphn, cusphone }, { people }) => ({
    userData: people.serviceCustomers.find((customer) => customer.srvccusphn === (srvccusphn ?? cusphone)),
  }),
  userReg: (sent, world) => enter(world, sent, world.people.serviceCustomers, 'srvccusphn', 'srvccusid'),
};

function professionalProfile(professional: KeptProfessional): ProfessionalProfile {
  // Leaves out the first part: 'Shop 4, Adyar, Chennai' gives 'Adyar' and 'Chennai'. Parts that
  // are missing become empty strings.
  const [, sbLclty = '', lclty = ''] = professional.srvcaddress.split(', ');
  // The spreads come first so that the members below win: active and hmvst are kept as other
  // types, and the reply needs them as strings.
  return {
    ...professional,
    ...accountsOf(professional.srvcphone, Number(professional.srvcid)),
    ...professionalTerms(String(professional.srvcid)),
    srvcaddsid: `${professional.srvcid}1`,
    sbLclty,
    lclty,
    sbAdmnstrtvr: lclty,
    admnstrtvr: 'Tamil Nadu',
    pstlCd: '600004',
    ctryNm: 'India',
    active: String(professional.active),
    hmvst: String(professional.hmvst),
  };
}
