/*
 * Defines how students and officers with an account are kept, and makes the sample student and the
 * sample officer. Both belong to the college in marina, whose id 6001 is also that of the first
 * college in colleges.ts, so searches count the student there. Their ids and the officer's
 * telephone number are repeated in college-records.ts and have to agree with it.
 */
import type { OfficerPerson, StudentPerson } from '../../api/college-basics';
import type { DegreeRow, OfficerProfile, StudentProfile } from '../../api/college-profile';
import type { Digit } from '../../api/common';

/** A student with everything that the profile shows. */
export interface KeptStudent extends StudentPerson, StudentProfile {
  verified: boolean;
  /** The current degree comes first. */
  degrees: DegreeRow[];
}

/**
 * Members that both types have are taken from OfficerProfile; the Omit keeps their types from
 * clashing.
 */
export interface KeptOfficer extends Omit<OfficerPerson, keyof OfficerProfile>, OfficerProfile {
  /**
   * Not the same as plcmntfcrid: the sample officer has 31 here and 1 there.
   */
  plcid: Digit;
  verified: boolean;
}

const marina = {
  clgstt: 'Tamil Nadu',
  unvrstynm: 'Anna University',
  clgdstrct: 'Chennai',
  clgnm: 'Marina Engineering College',
  clgid: '6001',
};

/**
 * Each call makes new objects, so changes to one student don't reach another.
 */
export function sampleStudent(): KeptStudent {
  // Used for the student and for the present degree, so the two agree. Searches read the number
  // from the degree.
  const backlogs = { hstryrrs: 'no', hstrybcklg: 'UG', crntlrrprsntdg: 'yes', ttlnmbrrs: '1' };
  return {
    ...backlogs,
    mgsid: '1',
    mgsphn: '9000000002',
    mgsname: 'Karthik Selvam',
    mgsemail: 'karthik@example.com',
    stdctg: '1',
    rgstnmbr: 'CS2023014',
    idcardimg: '1',
    mgsdbh: '2005-03-18',
    msgndr: 'Male',
    mgsdsblts: '',
    dgrgrdt: 'UG',
    language: 'Tamil,English',
    skllst: 'Java,Python',
    course: 'Machine Learning',
    xprcnt: '91.40',
    xyrpsng: '2020',
    xllprcnt: '88.50',
    xllyrpsng: '2022',
    active: '1',
    prcnttill: '5th',
    prcntntrcv: '0',
    rfrrlid: '',
    verified: true,
    degrees: [
      {
        ...marina,
        ...backlogs,
        stdqlftndtlsid: '1',
        mgsid: '1',
        dgrgrdt: 'UG',
        dldgrck: '0',
        curt_dgrgrdt: 1,
        dgrtyp: 'Engineering',
        dgrnm: 'B.E.',
        spclztn: 'Computer Science',
        prcnt: '81.25',
        prcntntrcv: '0',
        prcnttill: '5th',
        yrpsng: '2027',
        clgmplctn: '14, Beach Road, Triplicane, Chennai, Tamil Nadu, 600005, India',
        clglt: 13.0569,
        clglng: 80.2787,
        unvtyp: '',
        plcmntfcr: 'Lakshmi Iyer',
        mblplcmntfcr: '9000000006',
        mldplcmntfcr: 'lakshmi@example.com',
        active: '1',
      },
    ],
  };
}

export function sampleOfficer(): KeptOfficer {
  return {
    ...marina,
    plcmntfcrid: '1',
    plcid: '31',
    plcphn: '9000000006',
    plcnm: 'Lakshmi Iyer',
    plcemail: 'lakshmi@example.com',
    plcgndr: 'Female',
    plcdbh: '1984-11-02',
    plcdjng: '2016-06',
    plcprnname: 'Dr.Ramesh Babu',
    plcprnmbl: '9000000016',
    plcprnmld: 'principal@example.com',
    clgtyp: 'Engineering',
    verified: true,
  };
}
