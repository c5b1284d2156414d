/*
 * Supplies the starting users of the server, in one list for each kind of account, and the types
 * for keeping them. Registered users share these lists with the samples, so a kept user combines
 * the fields of the person with those typed at registration, which may be absent. savedAddresses
 * reads the three addresses of such a user and gives them the shape that pages expect.
 */
import type { BloodPerson, BloodUserRegistration } from '../../api/blood';
import type { Digit, SavedAddresses, ThreeAddresses } from '../../api/common';
import type { EventPerson } from '../../api/events';
import type { CustomerRegistration, ShopCustomer } from '../../api/products';
import type { ServiceRegistration, ServiceUser } from '../../api/services';
import { sampleOfficer, sampleStudent } from './college-people';

/** The users of each kind: a sample user, and everybody who registers. */
export function people() {
  // Each call builds new lists, so callers that are to see the same registrations must share one
  // result. Ids count within a list: "1" is a different user in each of the four lists written out
  // here. The sample orders belong to customer "1" of their trade. In the two samples with an
  // address, cusaddress is the eight parts below it, joined by commas in the same order.
  return {
    shoppers: [
      {
        userid: '1',
        cusphone: '9000000001',
        cusname: 'Priya Raman',
        cusemail: 'priya@example.com',
        cusaddress: '12,Beach Road,Triplicane,Chennai,Chennai,Tamil Nadu,600005,India',
        sbthrghfr: '12',
        thrghfr: 'Beach Road',
        sbLclty: 'Triplicane',
        lclty: 'Chennai',
        sbAdmnstrtvr: 'Chennai',
        admnstrtvr: 'Tamil Nadu',
        pstlCd: '600005',
        ctryNm: 'India',
        cushlat: 13.0587,
        cushlng: 80.2757,
        verified: true,
      },
    ] as Kept<ShopCustomer, CustomerRegistration>[],
    serviceCustomers: [
      {
        srvccusid: '1',
        srvccusphn: '9000000005',
        cusname: 'Joseph Mathew',
        cusemail: 'joseph@example.com',
        cusaddress: '7,Church Street,Mylapore,Chennai,Chennai,Tamil Nadu,600005,India',
        sbthrghfr: '7',
        thrghfr: 'Church Street',
        sbLclty: 'Mylapore',
        lclty: 'Chennai',
        sbAdmnstrtvr: 'Chennai',
        admnstrtvr: 'Tamil Nadu',
        pstlCd: '600005',
        ctryNm: 'India',
        cushlat: 13.0587,
        cushlng: 80.2757,
        verified: true,
      },
    ] as Kept<ServiceUser, ServiceRegistration>[],
    eventUsers: [
      {
        vntcusid: '1',
        cusphone: '9000000003',
        cusname: 'Anita Desai',
        cusemail: 'anita@example.com',
        prtcpntdbh: '1994-08-12',
        prtcpntgndr: 'Female',
        prtcpntocptn: 'emp',
        qulfctn: 'B.Com.',
        verified: true,
      },
    ] as Kept<EventPerson, CustomerRegistration>[],
    bloodUsers: [
      {
        bldcusid: '1',
        cusphone: '9000000004',
        cusname: 'Imran Khan',
        cusemail: 'imran@example.com',
        cusdbh: '1990-02-20',
        bldgrup: 'O+',
        verified: true,
      },
    ] as Kept<BloodPerson, BloodUserRegistration>[],
    students: [sampleStudent()],
    officers: [sampleOfficer()],
  };
}

/**
 * Derived from the function, so a list added there appears here by itself.
 */
export type People = ReturnType<typeof people>;

/** A user as the server keeps one: with what was typed at registration, and whether the e-mail address is confirmed. */
export type Kept<Person, Typed = unknown> = Person &
  Partial<Typed> & {
    /**
     * Required, unlike the typed fields, so code that adds a user has to decide it.
     */
    verified: boolean;
    /** "1" if others see the mobile number, "0" if not. */
    phnvsbl?: string;
  };

/** A customer's addresses as pages offer them; what was never pinned has no id. */
export function savedAddresses(person: Partial<ThreeAddresses>, id: Digit): SavedAddresses {
  // The last digit of an id tells the address: user 1 has "11", "12" and "13". An empty address
  // gives an empty id and null, because `||` also replaces empty texts. Coordinates use `??`
  // instead, so that a latitude or longitude of 0 is kept and only a missing one becomes an empty
  // text.
  return {
    cushaddsid: person.cusaddress ? `${id}1` : '',
    cuswaddsid: person.cuswaddress ? `${id}2` : '',
    cusoaddsid: person.cusoaddress ? `${id}3` : '',
    cusaddress: person.cusaddress || null,
    cuswaddress: person.cuswaddress || null,
    cusoaddress: person.cusoaddress || null,
    cushlat: person.cushlat ?? '',
    cushlng: person.cushlng ?? '',
    cuswlat: person.cuswlat ?? '',
    cuswlng: person.cuswlng ?? '',
    cusolat: person.cusolat ?? '',
    cusolng: person.cusolng ?? '',
  };
}
