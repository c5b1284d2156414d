/*
 * Builds the blank records for a request to shops and for one to professionals, each starting with
 * the id and phone of the signed-in customer.
 */
import { storedUser } from '../services/sign-in';

/**
 * Spread into both records, so each record gets its own members.
 */
const times = { cusreqsentdate: '', cusreqallenddate: '', cusreqchkdate: '', cusreqenddate: '' };

/** An empty request to shops. */
export function newShopRequest() {
  // The `!` takes a stored shopper for granted; without one, destructuring would throw.
  const { userid, cusphone } = storedUser('shopper')!;
  return {
    userid,
    avatar: '',
    avatar1: '',
    avatar2: '',
    cusname: '',
    cusphone,
    cusemail: '',
    cusaddress: '',
    cusaddsid: '',
    lat: 0,
    lng: 0,
    delivery: '',
    ...times,
    add: '',
    reqcontent: '',
  };
}

/** An empty request to professionals. */
export function newServiceRequest() {
  const { srvccusid, srvccusphn } = storedUser('serviceCustomer')!;
  return {
    srvccusid,
    avatar: '',
    cusaddsid: '',
    avatar1: '',
    avatar2: '',
    cusname: '',
    srvccusphn,
    cusmail: '',
    cusaddress: '',
    hmvst: '',
    ...times,
    add: '',
    reqcontent: '',
  };
}
