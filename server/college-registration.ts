/*
 * Registers students and placement officers, and lets the forms add courses, languages and skills
 * to the shared lists. Both registrations check the phone number against both groups, take the
 * code, build the record, store it in world.people and then confirm the mail address. Further
 * degrees and school marks are added to a stored student afterwards, by mgsid. Colleges that the
 * master data lacks are entered on the way.
 */
import type { ChosenCollege } from '../api/college-choice';
import type { DegreeRow } from '../api/college-profile';
import type {
  CollegeRegistrationApi,
  OfficerRegistration,
  StudentRegistration,
} from '../api/college-registration';
import { same } from '../app/rules/codes';
import { saveDegree } from './college-profiles';
import type { KeptOfficer, KeptStudent } from './data/college-people';
import { welcome } from './data/college-records';
import { addTo } from './data/lists';
import type { Handlers } from './handlers';
import type { World } from './world';

export const collegeRegistration: Handlers<CollegeRegistrationApi> = {
  addcrss: ({ crss }, { lists }) => {
    addTo(lists.courses, crss);
    return {};
  },
  addlngs: ({ lngs }, { lists }) => {
    addTo(lists.languages, lngs);
    return {};
  },
  addsklls: ({ skll }, { lists }) => {
    addTo(lists.skills, skll);
    return {};
  },
  // With an id, that alone decides. Without one, name and district must both match, as colleges in
  // different districts may share a name.
  getrplcmnt: ({ clgid, clgnm, dist }, { people }) => ({
    plcData: people.officers
      .filter((officer) =>
        clgid ? same(officer.clgid, clgid) : officer.clgnm === clgnm && officer.clgdstrct === dist,
      )
      .map(({ plcmntfcrid, plcphn, plcnm }) => ({ plcmntfcrid, plcphn, plcnm })),
  }),
  languagelist: (_, { lists }) => ({ lngsData: lists.languages.map((lngs) => ({ lngs })) }),
  newmgstdntsrgs: (sent, world) => {
    // The number is checked first, so takeCode isn't called for one that is already registered.
    if (isKnown(world, sent.mgsphn) || !world.takeCode(sent.mgsphn, sent.code)) return {};
    const student = newStudent(sent, world);
    world.people.students.push(student);
    world.confirmMail(student);
    // The welcome is handed to world.later instead of being run here, after the student has been
    // stored.
    world.later(() => welcome(world, world.collegeRecords, String(student.mgsid)));
    return { userData: student };
  },
  plcmntffcrrgs: (sent, world) => {
    const userData = world.people.officers.find(({ plcphn }) => plcphn === sent.plcphn);
    // For a known officer this call is a sign-in: the stored record comes back if the code fits,
    // and nothing is created. It comes before the college check, because a sign-in needs no clgnm.
    if (userData) return world.takeCode(sent.plcphn, sent.code) ? { userData } : {};
    // Officers with this number were dealt with above, so isKnown can only find a student here.
    if (!sent.clgnm || isKnown(world, sent.plcphn)) return {};
    const predecessor = world.people.officers.find(({ plcmntfcrid }) => same(plcmntfcrid, sent.plcrepid));
    // If plcrepid names an existing officer, the code must be the one for that officer's phone;
    // otherwise it is the one for the new number.
    if (!world.takeCode(predecessor?.plcphn ?? sent.plcphn, sent.code)) return {};
    const officer = newOfficer(sent, world);
    world.people.officers.push(officer);
    world.confirmMail(officer);
    return { userData: officer };
  },
  svqlfctn: (sent, world) => {
    const userData = world.people.students.find(({ mgsid }) => same(mgsid, sent.mgsid));
    if (!userData) return {};
    // A payload with qualification has the form of a registration, and its degree is added without
    // being marked as current. The other form goes through saveDegree, where a fresh id makes it a
    // new row and the payload may mark it as current.
    if ('qualification' in sent) userData.degrees.push(degreeRow(sent, world, userData.mgsid));
    else if (!saveDegree(userData, { ...sent, stdqlftndtlsid: world.id() }, world)) return {};
    return { userData };
  },
  tensubmit: (sent, { people }) => {
    const student = people.students.find(({ mgsid }) => same(mgsid, sent.mgsid));
    if (!student) return {};
    const { xyrpsng, xllyrpsng } = sent;
    // Gives both marks two decimals, the form that newStudent starts with: '85.5' becomes '85.50'.
    const [xprcnt, xllprcnt] = [sent.xprcnt, sent.xllprcnt].map((text) => Number(text).toFixed(2));
    Object.assign(student, { xyrpsng, xllyrpsng, xprcnt, xllprcnt });
    return { success: sent.mgsid };
  },
};

/**
 * A number may belong to one person across both groups, so a student can't register again as an
 * officer, or the other way round.
 */
function isKnown({ people }: World, phone: string): boolean {
  return (
    people.students.some(({ mgsphn }) => mgsphn === phone) ||
    people.officers.some(({ plcphn }) => plcphn === phone)
  );
}

function newStudent(sent: StudentRegistration, world: World): KeptStudent {
  // The id is made first, because the path of the picture and the first degree both need it.
  const mgsid = world.id();
  const { mgsphn, mgsname, mgsemail, mgsdbh, msgndr, stdctg, prcnttill } = sent;
  // Lists arrive as objects and are kept as comma-separated text: Tamil and English become
  // 'Tamil,English', and a missing list an empty text. The first degree is marked as current,
  // which overrides the 0 from degreeRow; saveDegree relies on that mark when another degree takes
  // over.
  return {
    ...backlogs(sent),
    ...world.upload(`clg_accets/std_pro_pic/${mgsid}`, { idcardimg: sent.idcardimg }),
    mgsid,
    mgsphn,
    mgsname,
    mgsemail,
    mgsdbh,
    msgndr,
    stdctg,
    prcnttill,
    rgstnmbr: '',
    mgsdsblts: sent.dffrntlyabld,
    dgrgrdt: sent.qualification,
    language: (sent.language || []).map(({ lngs }) => lngs).join(),
    skllst: (sent.skillset || []).map(({ Value }) => Value).join(),
    course: (sent.course || []).map(({ Value }) => Value).join(),
    xprcnt: '0.00',
    xyrpsng: '',
    xllprcnt: '0.00',
    xllyrpsng: '',
    active: '1',
    prcntntrcv: String(sent.prcntntrcv),
    rfrrlid: sent.rfrrlid ?? '',
    verified: false,
    degrees: [{ ...degreeRow(sent, world, mgsid), curt_dgrgrdt: 1 }],
  };
}

/** The members for backlogs, which are sent with the first degree. */
function backlogs({ hstryrrs, hstrybcklg, crntlrrprsntdg, ttlnmbrrs }: StudentRegistration) {
  // The answers are stored both on the student and on the degree. hstrybcklg must be sent, since
  // spreading undefined throws.
  return { hstryrrs, hstrybcklg: [...hstrybcklg].join(), crntlrrprsntdg, ttlnmbrrs };
}

function degreeRow(sent: StudentRegistration, world: World, mgsid: KeptStudent['mgsid']): DegreeRow {
  const { dgrtyp, dgrnm, spclztn, prcnt, prcnttill, yrpsng, plcmntfcr, mblplcmntfcr, mldplcmntfcr } = sent;
  // The college's location is taken out, because a degree keeps it as clgmplctn. The other members
  // are spread first in the row, so the degree's own values win over any of the same name.
  const { location: clgmplctn, ...college } = collegeOf(sent, world);
  return {
    ...college,
    ...backlogs(sent),
    clgmplctn,
    dgrtyp,
    dgrnm,
    spclztn,
    prcnt,
    prcnttill,
    yrpsng,
    plcmntfcr,
    mblplcmntfcr,
    mldplcmntfcr,
    stdqlftndtlsid: world.id(),
    mgsid: String(mgsid),
    dgrgrdt: sent.qualification,
    dldgrck: sent.dldgrck || '0',
    curt_dgrgrdt: 0,
    prcntntrcv: String(sent.prcntntrcv),
    unvtyp: '',
    active: '1',
  };
}

function newOfficer(sent: OfficerRegistration, world: World): KeptOfficer {
  const { plcphn, plcnm, plcemail, plcdbh, plcdjng, plcprnname, plcprnmbl, plcprnmld, clgtyp } = sent;
  // The names come from the master data when the college is found there, not from the payload, so
  // officers of one college carry the same spelling.
  const { clgid, clgstt, unvrstynm, clgdstrct, clgnm } = collegeOf(sent, world);
  return {
    plcmntfcrid: world.id(),
    plcid: world.id(),
    plcphn,
    plcnm,
    plcemail,
    plcgndr: '',
    plcdbh,
    plcdjng,
    plcprnname,
    plcprnmbl,
    plcprnmld,
    clgtyp,
    clgid,
    clgstt,
    unvrstynm,
    clgdstrct,
    clgnm,
    verified: false,
  };
}

/** The chosen college. If the master data lacks it, it is added there. */
function collegeOf(sent: ChosenCollege, { master }: World) {
  // This can add a college, so callers build the new record only after the code or the student has
  // been checked.
  return master.find(sent.clgid, sent) ?? master.enter(sent);
}
