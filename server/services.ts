import type { ServicesApi } from '../api/services';
import type { Answers } from './answers';

export const services: Answers<ServicesApi> = {
  srvccusrgstrPush: () => ({}),
  srvcuser: ({ srvccusphn }, { people }) => ({
    userData: people.serviceCustomers.find((customer) => customer.srvccusphn === srvccusphn),
  }),
};
