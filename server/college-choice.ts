/*
 * Answers the questions a form asks while someone picks a college: states, then universities,
 * districts and colleges, along with the college types and the subjects for each level of degree.
 * Places and colleges are read from world.master, subjects from world.lists. The three calls that
 * add something write to the same master data, so later questions can find it.
 */
import type { CollegeChoiceApi, CollegeQuestion } from '../api/college-choice';
import { collegeTypes } from './data/colleges';
import type { Lists } from './data/lists';
import type { Handlers } from './handlers';
import type { World } from './world';

export const collegeChoice: Handlers<CollegeChoiceApi> = {
  // A college without a name isn't entered, yet the reply is the same. The app's clgmplctn is kept
  // as location; dstrct below turns it back.
  addlctn: ({ clgmplctn, ...college }, { master }) => {
    if (college.clgnm) master.enter({ ...college, location: clgmplctn });
    return {};
  },
  // The reply takes the id from what enter returns, so the app can refer to the college at once.
  addnewclg: (college, { master }) => ({ success: { clgid: master.enter(college).clgid } }),
  addunv: ({ clgstt, unvrstynm, clgdstrct, clgnm, clglt, clglng }, { master }) => {
    const college = { clgstt, unvrstynm, clgdstrct, clgnm, clglt, clglng, location: '' };
    // Without a district, only the university is new.
    if (clgnm && clgdstrct) master.enter(college);
    else master.enterUniversity(clgstt, unvrstynm);
    return {};
  },
  clgdtl: (question, { master }) => ({
    clgData: master.in(question).map(({ clgnm, clgid }) => ({ clgnm, clgid })),
  }),
  // This call and dgtyp give the same names under different keys.
  crplist1: () => ({ shopyData: typeNames.map((crprtctgtxt) => ({ crprtctgtxt })) }),
  dgtyp: () => ({ dgrtypData: typeNames.map((dgrtyp) => ({ dgrtyp })) }),
  distdtl: ({ sttnm }, { master }) => ({ distData: master.districts(sttnm).map((dstrct) => ({ dstrct })) }),
  dplm: (_, { lists }) => ({ dplmData: subjects(lists, 'Diploma') }),
  dplmunvrstydtl: (question, world) => ({ distData: districtsOf('Diploma', question, world) }),
  dstrct: ({ clgid, sttnm, unvrstynm, dist, clgnm }, { master }) => {
    // Both the id and the names are handed over for the search. If no college is found, the reply
    // is an empty list rather than a missing one.
    const college = master.find(clgid, { clgstt: sttnm, unvrstynm, clgdstrct: dist, clgnm });
    if (!college) return { clgData: [] };
    const { clgdstrct, clglt, clglng, location: clgmplctn } = college;
    return { clgData: [{ clgid: college.clgid, clgdstrct, clglt, clglng, clgmplctn }] };
  },
  iti: (_, { lists }) => ({ itiData: subjects(lists, 'ITI') }),
  itiunvrstydtl: (question, world) => ({ distData: districtsOf('ITI', question, world) }),
  ndrgrdt: (_, { lists }) => ({ ndrgrdtData: subjects(lists, 'UG') }),
  // The level is put into capitals before comparing, so 'ug' finds the degrees of 'UG'.
  pgdgrunq: ({ dgrgrdt }, { lists }) => ({
    psdgrData: lists.degrees
      .filter(({ level }) => level === dgrgrdt.toUpperCase())
      .map(({ degree }) => ({ dgr: degree })),
  }),
  phd: (_, { lists }) => ({ phdData: subjects(lists, 'PhD') }),
  pstgrdt: (_, { lists }) => ({ psgrdtData: subjects(lists, 'PG') }),
  statedtl: (_, { master }) => ({ unvrstyData: master.states.map((clgstt) => ({ clgstt })) }),
  unvrstydtl: ({ sttnm }, { master }) => ({
    unvrstyData: master.universities(sttnm).map((unvrstynm) => ({ unvrstynm })),
  }),
};

/** All ITIs share one entry, whatever their university, and so do all Diploma colleges. */
const typeNames = [
  ...collegeTypes.map(({ crprtctgtxt }) => crprtctgtxt).filter((type) => !/ITI|Polytechnic/.test(type)),
  'All Diploma',
  'All ITI',
];

/**
 * Degrees of one level can share subjects. The set keeps the first of each: Physics, Maths and
 * then Maths, Botany give Physics, Maths, Botany.
 */
function subjects({ degrees }: Lists, level: string) {
  const names = degrees.filter((degree) => degree.level === level).flatMap(({ subjects }) => subjects);
  return [...new Set(names)].map((dgrspclztn) => ({ dgrspclztn }));
}

/**
 * ITIs and Diploma colleges have one authority for each state here, so it is looked up once and
 * repeated in the row of every district.
 */
function districtsOf(kind: 'ITI' | 'Diploma', { sttnm }: CollegeQuestion, { master }: World) {
  const unvrstynm = master.authority(kind, sttnm);
  return master.districts(sttnm).map((dstrct) => ({ dstrct, unvrstynm }));
}
