import type { ServicesApi } from '../api/services';
import { same } from '../app/shared/codes';
import type { Answers } from './answers';
import { professionalRow, serviceTypes } from './data/professionals';
import { enter } from './sign-in';

export const services: Answers<ServicesApi> = {
  cusphnupdotp: ({ srvccusphn, hashcode }, world) => {
    if (world.people.serviceCustomers.some((customer) => customer.srvccusphn === srvccusphn)) return {};
    world.sendCode(srvccusphn, hashcode);
    return { usersData: { srvccusphn } };
  },
  emailvalidatecus: ({ srvccusphn }, { people }) => ({
    Mail: people.serviceCustomers.find((customer) => customer.srvccusphn === srvccusphn)?.verified,
  }),
  sendotp: ({ srvccusphn, hashcode }, world) => {
    world.sendCode(srvccusphn, hashcode);
    return { usersData: { srvccusphn } };
  },
  srchsrvc: ({ srvcphone }, { town }) => {
    const professional = town.professionals.find((professional) => professional.srvcphone === srvcphone);
    return professional ? { srvcphn: professionalRow(professional) } : { error: { text: 'not found' } };
  },
  srvccusrgstrPush: () => ({}),
  srvclist: () => ({ shopyData: serviceTypes }),
  srvcuser: ({ srvccusphn }, { people }) => ({
    userData: people.serviceCustomers.find((customer) => customer.srvccusphn === srvccusphn),
  }),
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
  user: ({ srvccusphn, cusphone }, { people }) => ({
    userData: people.serviceCustomers.find((customer) => customer.srvccusphn === (srvccusphn ?? cusphone)),
  }),
  userReg: (sent, world) => enter(world, sent, world.people.serviceCustomers, 'srvccusphn', 'srvccusid'),
};
