/*
 * Loads, changes and removes the profiles of students and placement officers. Changes mostly
 * arrive as a pair of field name and value; e-mail addresses take their own path through
 * changeMail, which can refuse them. saveStudent handles the student's fields, and saveDegree
 * keeps the list of degrees together with the values that the student copies from the current one.
 * Records are changed in place in world.people.
 */
import type {
  CollegeProfileApi,
  DegreeChange,
  DegreeRow,
  LoadedAddresses,
  StudentChange,
} from '../api/college-profile';
import { same } from '../app/rules/codes';
import type { KeptStudent } from './data/college-people';
import { names, pick } from './data/pick';
import { studentDegrees } from './data/student-details';
import type { Handlers } from './handlers';
import { changeMail, find, remove, validator } from './profiles';
import type { World } from './world';

export const collegeProfiles: Handlers<CollegeProfileApi> = {
  stntsdata: (sent, { people }) => {
    const student = find(people.students, sent, 'mgsid', 'mgsphn');
    // The validator is added to a copy, so the stored student doesn't gain that member.
    return student ? { stntsdata: { ...student, emailvalidator: validator(student) } } : {};
  },
  // Placement officers call this, too, for students without an account on this server.
  stntsdataqlfn: ({ mgsid }, world) => {
    // Degrees kept for an account win. Otherwise they are derived from the student and college
    // that the world finds, and if that fails too, stntsdata is undefined.
    const user = world.people.students.find((student) => same(student.mgsid, mgsid));
    const other = world.student(mgsid);
    return { stntsdata: user?.degrees ?? (other && studentDegrees(other.student, other.college)) };
  },
  fysprof: (sent, world) => {
    const student = find(world.people.students, sent, 'mgsid', 'mgsphn');
    if (!student) return {};
    // The payload has two shapes. With idcardimg it changes a profile field; without it, varc is
    // the new value of active.
    if ('idcardimg' in sent) {
      // False comes from the e-mail case alone, hence the fixed text.
      if (!saveStudent(student, sent, world)) return { Mail: 'already registered' };
    } else {
      student.active = sent.varc;
    }
    return { fysprfData: { active: student.active } };
  },
  stdvludt: (sent, world) => {
    const student = world.people.students.find(({ mgsid }) => same(mgsid, sent.mgsid));
    // The degree must exist already, because saveDegree would add one with an unknown id instead
    // of refusing it.
    const isKnown = student?.degrees.some(({ stdqlftndtlsid }) => same(stdqlftndtlsid, sent.stdqlftndtlsid));
    return student && isKnown && saveDegree(student, sent, world) ? { stntsdata: 'saved' } : {};
  },
  std_deleteac: (sent, { people }) => remove(people.students, sent, 'mgsid', 'mgsphn'),

  plcmntdata: (sent, { people }) => {
    const officer = find(people.officers, sent, 'plcmntfcrid', 'plcphn');
    return officer ? { plcfcrData: { ...officer, emailvalidator: validator(officer) } } : {};
  },
  plcprof: ({ vara: name, varb: value, id, phn, clgtyp }, world) => {
    const { officers } = world.people;
    const officer = find(officers, { plcmntfcrid: id, plcphn: phn }, 'plcmntfcrid', 'plcphn');
    if (!officer) return {};
    // The address has to go through changeMail, which reports whether it is still free; the plain
    // assignment below would skip that test.
    if (name === 'plcemail') {
      const isFree = changeMail(world, officers, officer, String(value), 'plcemail');
      return isFree ? { plcprfData: 'saved' } : { Mail: 'already registered' };
    }
    if (name === 'clgid') {
      const college = world.master.find(value, noCollege);
      if (!college) return {};
      // The five members describe one college and change together; setting clgid alone would leave
      // the officer with the names of the former college.
      const place = pick(college, ['clgstt', 'unvrstynm', 'clgdstrct', 'clgnm', 'clgid']);
      Object.assign(officer, place, { clgtyp });
    } else {
      Object.assign(officer, { [name]: value });
    }
    return { plcprfData: 'saved' };
  },
  plc_deleteac: (sent, { people }) => remove(people.officers, sent, 'plcmntfcrid', 'plcphn'),
};

/**
 * Stands in for the names when a college is looked up by its id.
 */
const noCollege = { clgstt: '', unvrstynm: '', clgdstrct: '', clgnm: '' };

/**
 * Saves only the field that was changed; the payload also has others. Gives false if another student has the e-mail
 * address.
 */
function saveStudent(student: KeptStudent, sent: StudentChange, world: World): boolean {
  // varnm holds the name of the changed field and varc its new value.
  const { varnm: name, varc: value } = sent;
  switch (name) {
    case 'mgsemail':
      return changeMail(world, world.people.students, student, String(value), 'mgsemail');
    case 'idcardimg':
      // The picture goes through world.upload under the student's id, and what that returns is
      // merged into the student in place of the sent value.
      Object.assign(
        student,
        world.upload(`clg_accets/std_pro_pic/${student.mgsid}`, { idcardimg: String(value) }),
      );
      return true;
    case 'hmaddrs':
    case 'praddrs':
      Object.assign(student, loadedAddress(sent, name === 'hmaddrs' ? 'hm' : 'pr'));
      return true;
    case 'hstryrrs':
      // The backlog answers belong together, so the other three are taken from the payload along
      // with the changed one.
      Object.assign(student, pick(sent, ['hstrybcklg', 'crntlrrprsntdg', 'ttlnmbrrs']), { hstryrrs: value });
      return true;
    case 'courses':
      // The app says courses, but the student keeps them under course. The next case renames its
      // field as well.
      student.course = names(value);
      return true;
    case 'dffrntlyabld':
      student.mgsdsblts = names(value);
      return true;
    default:
      Object.assign(student, { [name]: names(value) });
      return true;
  }
}

/** An address is loaded under other names than those under which it is saved. */
function loadedAddress(sent: StudentChange, prefix: 'hm' | 'pr'): LoadedAddresses {
  // With 'hm', the member hmaddrs becomes stdhmaddress, while a name such as hmx would become
  // stdhmx. Members that don't start with the prefix are dropped.
  const members = Object.entries(sent).filter(([name]) => name.startsWith(prefix));
  return Object.fromEntries(
    members.map(([name, value]) => [name === `${prefix}addrs` ? `std${prefix}address` : `std${name}`, value]),
  );
}

/**
 * Changes or adds a degree, and moves the current one to the front. Gives false if the server doesn't know the college.
 */
export function saveDegree(student: KeptStudent, sent: DegreeChange, { master }: World): boolean {
  const college = master.find(sent.clgid, noCollege);
  if (!sent.clgid || !college) return false;
  // Works on a copy, so the deletions below don't touch the payload. These members are sent with a
  // degree but aren't kept in its row.
  const row: DegreeRow & Partial<DegreeChange> = { ...sent };
  for (const name of ['percent', 'decimal', 'clgsrtnm', 'location'] as const) delete row[name];
  // A known id replaces the whole row, so members that the payload lacks are gone afterwards. An
  // unknown id adds a row, which is how registration uses this with a fresh id.
  const place = student.degrees.findIndex(({ stdqlftndtlsid }) => same(stdqlftndtlsid, row.stdqlftndtlsid));
  if (place < 0) student.degrees.push(row);
  else student.degrees[place] = row;
  if (same(row.curt_dgrgrdt, 1)) {
    // Clearing the mark on the others leaves this row as the only current degree.
    for (const other of student.degrees) if (other !== row) other.curt_dgrgrdt = 0;
    // Just the current row moves; the sort is stable, so the others keep their order: a, b, row
    // becomes row, a, b.
    student.degrees.sort((one, other) => Number(other === row) - Number(one === row));
    // The student carries copies of these values from the current degree, and they would go stale
    // without this step.
    const { dgrgrdt, prcnttill, prcntntrcv } = row;
    Object.assign(student, { dgrgrdt, prcnttill, prcntntrcv });
  }
  return true;
}
