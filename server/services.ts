import type { ServicesApi } from '../api/services';
import type { Answers } from './answers';
import { enter } from './sign-in';

export const services: Answers<ServicesApi> = {
  cusphnupdotp: ({ srvccusphn, hashcode }, world) => {
    if (world.people.serviceCustomers.some((customer) => customer.srvccusphn === srvccusphn)) return {};
    world.sendCode(srvccusphn, hashcode);
    return { usersData: { srvccusphn } };
  },
  sendotp: ({ srvccusphn, hashcode }, world) => {
    world.sendCode(srvccusphn, hashcode);
    return { usersData: { srvccusphn } };
  },
  srvccusrgstrPush: () => ({}),
  srvcuser: ({ srvccusphn }, { people }) => ({
    userData: people.serviceCustomers.find((customer) => customer.srvccusphn === srvccusphn),
  }),
  user: ({ srvccusphn, cusphone }, { people }) => ({
    userData: people.serviceCustomers.find((customer) => customer.srvccusphn === (srvccusphn ?? cusphone)),
  }),
  userReg: (sent, world) => enter(world, sent, world.people.serviceCustomers, 'srvccusphn', 'srvccusid'),
};
