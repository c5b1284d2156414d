/*
 * Makes up colleges with their students, and counts for a search how many students of a college
 * fit its question. The students are calculated from their index, without chance, so that they
 * stay the same within a year. For a count, collegeRow gets the generated students from studentsAt
 * together with the users enrolled there, whom asStudent brings into the same form. fits then
 * judges one student at a time, and a criterion that was left empty excludes nobody.
 */
import type { College, ListEntry, StudentQuestion } from '../../api/college';
import type { Digit } from '../../api/common';
import { same } from '../../app/rules/codes';
import type { KeptStudent } from './college-people';
import type { Ground } from './ground';
import { nameOf, places } from './places';

/** A college with its students; a search counts those that fit. */
export interface KeptCollege extends Omit<College, 'COUNT'> {
  /** The `crprtctgtxt` of its type. */
  type: string;
  students: CollegeStudent[];
}

/** The members of a student by which searches and broadcasts choose. */
export interface Student {
  mgsid: Digit;
  mgsphn: string;
  /** 1 a student, 2 a differently abled one, 3 a transgender one. */
  stdctg: Digit;
  gender: string;
  /** The level of the present degree: "UG", "PG" and so on. */
  level: string;
  /**
   * Compared letter by letter with the choices of a question, as is the subject, so "B.E." and
   * "BE" differ.
   */
  degree: string;
  subject: string;
  /** The year of passing. */
  year: number;
  percent: number;
  // The percentages of the 10th and the 12th.
  xprcnt: number;
  xllprcnt: number;
  /**
   * How many there are in the present degree; 0 for none.
   */
  backlogs: number;
}

/** A student without an account on this server. */
export interface CollegeStudent extends Student {
  mgsname: string;
  mgsemail: string;
  /** 3 once the account is deleted. */
  usractive: Digit;
}

/**
 * The order matters: colleges go through the types in turn, and collegeTypes numbers them from 21.
 * Engineering with the Marina college has to stay first, because the sample people belong to id
 * 6001.
 */
const types: [type: string, label: string, courses: Course[], colleges: string[]][] = [
  [
    'Engineering',
    'Engineering',
    [
      ['UG', 'B.E.', 'Computer Science'],
      ['UG', 'B.E.', 'Mechanical Engineering'],
      ['UG', 'B.Tech.', 'Information Technology'],
      ['PG', 'M.E.', 'VLSI Design'],
    ],
    ['Marina Engineering College', 'Kaveri Institute of Technology', 'St. Thomas Engineering College'],
  ],
  [
    'Arts and Science',
    'Arts & Science',
    [
      ['UG', 'B.Sc.', 'Physics'],
      ['UG', 'B.Com.', 'Accounting'],
      ['UG', 'B.A.', 'English'],
      ['PG', 'M.Sc.', 'Data Science'],
    ],
    ['Queen Mary Arts College', 'Presidency Government College', 'Bharathi Arts and Science College'],
  ],
  [
    'Management',
    'Management',
    [
      ['PG', 'MBA', 'Finance'],
      ['PG', 'MBA', 'Marketing'],
      ['UG', 'BBA', 'Logistics'],
    ],
    ['Chola Business School', 'Deccan School of Management'],
  ],
  [
    'Polytechnic',
    'Polytechnic',
    [
      ['Diploma', 'Diploma', 'Mechatronics'],
      ['Diploma', 'Diploma', 'Civil Engineering'],
    ],
    ['Sri Vidya Polytechnic', 'Central Polytechnic'],
  ],
  [
    'ITI',
    'ITI',
    [
      ['ITI', 'ITI', 'Electrician'],
      ['ITI', 'ITI', 'Welder'],
    ],
    ['Government ITI', 'Don Bosco ITI'],
  ],
];

type Course = [level: string, degree: string, subject: string];

export const collegeTypes: ListEntry[] = types.map(([crprtctgtxt, crpshrt], index) => ({
  crprtctgtxt,
  crpshrt,
  crprtctgid: String(21 + index),
}));

export function colleges(ground: Ground): KeptCollege[] {
  // Index 5 is again of the first type, now with name number 1, and has the id 6006 and 60 + 205 %
  // 140 = 125 students. A college has from 60 to 199 students.
  return places(ground, 0.43, 25, 20).map(({ lat, lng }, index) => {
    const [type, , courses, names] = types[index % types.length];
    return {
      clgid: String(6001 + index),
      clgnm: nameOf(names, Math.floor(index / types.length)),
      clglt: lat,
      clglng: lng,
      type,
      students: students(index, courses, 60 + ((index * 41) % 140), ground.now().getFullYear()),
    };
  });
}

/**
 * Names of women and men alternate and their number is even, so a name keeps in step with the
 * gender that students derives from the same index.
 */
const firstNames = [
  'Divya',
  'Arun',
  'Meena',
  'Farhan',
  'Grace',
  'Vikram',
  'Nisha',
  'Suresh',
  'Anjali',
  'Rahul',
];
/**
 * Seven last names against ten first names: a full name, and with it the mail address, comes again
 * only after 70 students of a college.
 */
const lastNames = ['Krishnan', 'Thomas', 'Begum', 'Pillai', 'Nair', 'Rajan', 'Fernandes'];

function students(college: number, courses: Course[], count: number, year: number): CollegeStudent[] {
  // The first student of college 0 has the id 6001001 and the number 9846001001. The count has to
  // stay below 1000 to keep the number at ten digits.
  return Array.from({ length: count }, (_, index) => {
    // The number of the college, then that of the student there. The telephone number ends with both.
    const mgsid = `${6001 + college}${String(index + 1).padStart(3, '0')}`;
    const first = firstNames[index % firstNames.length];
    const last = lastNames[(index + 3 * college) % lastNames.length];
    // Women and men alternate, so two students in a row share each course and year.
    const pair = index >> 1;
    const [level, degree, subject] = courses[pair % courses.length];
    // The rarer case is tested first: index 119 meets both conditions and gets "3".
    const stdctg = index % 40 === 39 ? '3' : index % 15 === 14 ? '2' : '1';
    // The year goes up after each round of the courses. With four courses, indexes 0 to 7 pass
    // this year, 8 to 15 next year, and after four years it starts again. Every fifth student has
    // backlogs, from 1 to 6: index 4 has 5, index 9 has 4.
    return {
      mgsid,
      mgsphn: `984${mgsid}`,
      mgsname: `${first} ${last}`,
      mgsemail: `${first}.${last}@example.com`.toLowerCase(),
      usractive: index % 12 === 9 ? '3' : '1',
      stdctg,
      gender: stdctg === '3' ? 'Transgender' : index % 2 ? 'Male' : 'Female',
      level,
      degree,
      subject,
      year: year + (Math.floor(pair / courses.length) % 4),
      percent: 45 + ((index * 29) % 51),
      xprcnt: 61 + ((index * 7) % 38),
      xllprcnt: 58 + ((index * 11) % 40),
      backlogs: index % 5 === 4 ? 1 + (index % 6) : 0,
    };
  });
}

/** All students of a college, including those with an account on this server. */
export function studentsAt(college: KeptCollege, users: KeptStudent[]): Student[] {
  // Only the first degree counts, so the present one must stay in front, and a user needs at least
  // one degree.
  const enrolled = users.filter(({ degrees: [present] }) => same(college.clgid, present.clgid));
  return [...college.students, ...enrolled.map(asStudent)];
}

/**
 * Level and backlogs come from the present degree, not from the members of the same name in the
 * profile. The texts become numbers, as "81.25" becomes 81.25, because fits compares the year
 * strictly.
 */
function asStudent({ degrees: [present], ...user }: KeptStudent): Student {
  return {
    mgsid: user.mgsid,
    mgsphn: user.mgsphn,
    stdctg: user.stdctg,
    gender: user.msgndr,
    level: present.dgrgrdt,
    degree: present.dgrnm,
    subject: present.spclztn,
    year: Number(present.yrpsng),
    percent: Number(present.prcnt),
    xprcnt: Number(user.xprcnt),
    xllprcnt: Number(user.xllprcnt),
    backlogs: Number(present.ttlnmbrrs),
  };
}

export function collegeRow(college: KeptCollege, users: KeptStudent[], question: StudentQuestion): College {
  const { clgid, clgnm, clglt, clglng } = college;
  // Counted anew for each question, so a user who has just joined or moved to another college is
  // included.
  const COUNT = studentsAt(college, users).filter((student) => fits(student, question)).length;
  return { clgid, clgnm, clglt, clglng, COUNT };
}

export function fits(student: Student, question: StudentQuestion): boolean {
  const { level, degree, subject } = student;
  // Only the minimum for the student's own level applies. A level that isn't here, such as ITI,
  // has none.
  const percents: Record<string, number | '' | undefined> = {
    Diploma: question.dplmprcnt,
    UG: question.ugprcnt,
    PG: question.pgprcnt,
    PhD: question.phdprcnt,
  };
  // A minimum that wasn't given counts as 0. A UG student with 81.25 passes a ugprcnt of 80,
  // whatever pgprcnt says.
  const least = [
    [student.xprcnt, question.xprcnt],
    [student.xllprcnt, question.xllprcnt],
    [student.percent, percents[level]],
  ].map(([own, asked]) => Number(own) >= Number(asked || 0));
  // A degree goes with the subjects of its own set. If one set asks for B.E. in Physics and the
  // other for MBA in Finance, a B.E. in Finance fits neither.
  const takes = (degrees: StudentQuestion['dgr'], subjects: StudentQuestion['dgrspz']) =>
    has(degrees, ({ dgr }) => dgr === degree) && has(subjects, ({ dgrspclztn }) => dgrspclztn === subject);
  // The second set counts only if it names a degree; an empty one would otherwise let everybody in
  // through has. The minimum percentages matter only when stdntpernm is set.
  return (
    (!question.stdctg || same(student.stdctg, question.stdctg)) &&
    has(question.msgndr, (gender) => gender === student.gender) &&
    has(question.yrpsng, (year) => Number(year) === student.year) &&
    has(question.dgrgrdt, (name) => name === level) &&
    (takes(question.dgr, question.dgrspz) ||
      (!!question.dgr1?.length && takes(question.dgr1, question.dgrspz1))) &&
    (!question.stdntpernm || least.every(Boolean)) &&
    student.backlogs <= mostBacklogs(question)
  );
}

/** True if one of the choices fits, or if there are none. */
function has<Choice>(
  choices: readonly Choice[] | '' | undefined,
  fits: (choice: Choice) => boolean,
): boolean {
  return !choices || !choices.length || choices.some(fits);
}

/**
 * Gives the highest number of backlogs that still fits. Without hstryrrs there is no limit. With
 * "current", a crntlrrprsntdg of 2 admits students with up to 2, and an empty one or 0 sets no
 * limit. Any other value admits only students without backlogs.
 */
function mostBacklogs({ hstryrrs, crntlrrprsntdg }: StudentQuestion): number {
  if (!hstryrrs) return Infinity;
  return hstryrrs === 'current' ? Number(crntlrrprsntdg) || Infinity : 0;
}
