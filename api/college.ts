import type { Digit, Unread } from './common';

/** Colleges: students, placement officers, companies and the master data of degrees. */
export interface CollegeApi {
  /** Skills, languages or courses. */
  details: { sent: 'skllst' | 'lng' | 'crs'; reply: { detailDatas?: Detail[] } };
  dgrData: { sent: { dgrgrdt: string }; reply: { shopyData?: Degree[] } };
  dgrgrdtData: { sent: { clfictxt: string }; reply: { shopyData?: Qualification[] } };
  /** The specializations of the given degrees, without any all there are. */
  dgrspclztnData: { sent: { clficspz: readonly Degree[] | '' }; reply: { shopyData?: Specialization[] } };
  mgsregisterPush: Unread<{ mgsuuId: string; mgspushToken: string; mgsphn: string; mgsid: Digit }>;
  plclogin: { sent: { plcphn: string }; reply: { userData?: OfficerPerson } };
  /** Whether a number belongs to a placement officer. */
  plcmntffcr: { sent: { plcphn: string }; reply: { plcmntData?: OfficerPerson } };
  plcregisterPush: Unread<{ plcuuId: string; plcpushToken: string; plcphn: string; plcmntfcrid: Digit }>;
  /** A code to an officer's new number; without `usersData` the number is taken. */
  plcupdotp: {
    sent: { plcphn: string; plcmntfcrid: Digit; hashcode: string };
    reply: { usersData?: { yourphone: string } };
  };
  /** A code for a sign-in. The reply names the other role when the number is registered there. */
  regCheck: {
    sent: { cusphone: string; hashcode: string; ctgrys: Digit; ppl: Digit; stdctg: Digit };
    reply: { usersData?: { cusphone: string }; plcmntData?: object; stdntData?: object };
  };
  sendotp: { sent: { cusphone: string; hashcode: string }; reply: { usersData?: { cusphone: string } } };
  /** The student account of a number under the given kind of student. */
  stdlogin: { sent: { mgsphn: string; ctg: Digit }; reply: { userData?: StudentPerson } };
  /** Whether a number belongs to a student. */
  stdnt: { sent: { mgsphn: string }; reply: { stdntData?: StudentPerson } };
  /** A code to a student's new number; without `usersData` the number is taken. */
  stdupdotp: {
    sent: { mgsphn: string; mgsid: Digit; hashcode: string };
    reply: { usersData?: { yourphone: string } };
  };
}

/** A level of education: "UG", "PG" and so on. */
export interface Qualification {
  dgrgrdt: string;
}

export interface Degree {
  dgr: string;
}

export interface Specialization {
  dgrspclztn: string;
}

export interface Detail {
  Value: string;
}

export interface StudentPerson {
  mgsid: Digit;
  mgsphn: string;
  mgsname: string;
  mgsemail: string;
  stdctg: Digit;
  rgstnmbr: string;
}

export interface OfficerPerson {
  plcmntfcrid: Digit;
  plcphn: string;
  plcnm: string;
  plcemail: string;
  clgnm: string;
}
