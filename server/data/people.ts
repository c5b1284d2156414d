/** The sample users of each kind. Who registers joins them. */
export function people() {
  return {
    shoppers: [
      {
        userid: '1',
        cusphone: '9000000001',
        cusname: 'Priya Raman',
        cusemail: 'priya@example.com',
        verified: true,
      },
    ] as Shopper[],
    serviceCustomers: [
      {
        srvccusid: '1',
        srvccusphn: '9000000005',
        cusname: 'Joseph Mathew',
        cusemail: 'joseph@example.com',
        verified: true,
      },
    ] as ServiceCustomer[],
    eventUsers: [
      {
        vntcusid: '1',
        cusphone: '9000000003',
        cusname: 'Anita Desai',
        cusemail: 'anita@example.com',
        verified: true,
      },
    ] as EventUser[],
    bloodUsers: [
      {
        bldcusid: '1',
        cusphone: '9000000004',
        cusname: 'Imran Khan',
        cusemail: 'imran@example.com',
        verified: true,
      },
    ] as BloodUser[],
    students: [
      {
        mgsid: '1',
        mgsphn: '9000000002',
        mgsname: 'Karthik Selvam',
        mgsemail: 'karthik@example.com',
        stdctg: '1',
        rgstnmbr: 'CS2023014',
        verified: true,
      },
    ] as Student[],
    officers: [
      {
        plcmntfcrid: '1',
        plcphn: '9000000006',
        plcnm: 'Lakshmi Iyer',
        plcemail: 'lakshmi@example.com',
        clgnm: 'Marina Engineering College',
        verified: true,
      },
    ] as Officer[],
  };
}

export type People = ReturnType<typeof people>;

/** Whether the person has followed the link in the verification mail. */
interface Verified {
  verified: boolean;
}

export interface Shopper extends Verified {
  userid: string;
  cusphone: string;
  cusname: string;
  cusemail: string;
}

export interface ServiceCustomer extends Verified {
  srvccusid: string;
  srvccusphn: string;
  cusname: string;
  cusemail: string;
}

export interface EventUser extends Verified {
  vntcusid: string;
  cusphone: string;
  cusname: string | null;
  cusemail: string | null;
}

export interface BloodUser extends Verified {
  bldcusid: string;
  cusphone: string;
  cusname: string | null;
  cusemail: string | null;
}

export interface Student extends Verified {
  mgsid: string;
  mgsphn: string;
  mgsname: string;
  mgsemail: string;
  stdctg: string;
  rgstnmbr: string;
}

export interface Officer extends Verified {
  plcmntfcrid: string;
  plcphn: string;
  plcnm: string;
  plcemail: string;
  clgnm: string;
}
