import type { College, ListEntry, StudentQuestion } from '../../api/college';
import { same } from '../../app/rules/codes';
import type { Ground } from './ground';
import { nameOf, places } from './places';

/** A college with its students; a search counts those that fit. */
export interface KeptCollege extends Omit<College, 'COUNT'> {
  /** The `crprtctgtxt` of its type. */
  type: string;
  students: CollegeStudent[];
}

export interface CollegeStudent {
  /** 1 a student, 2 a differently abled one, 3 a transgender one. */
  stdctg: '1' | '2' | '3';
  gender: 'Male' | 'Female' | 'Transgender';
  /** The level of the present degree: "UG", "PG" and so on. */
  level: string;
  degree: string;
  subject: string;
  /** The year of passing. */
  year: number;
  percent: number;
  backlogs: number;
}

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
  return places(ground, 0.43, 25, 20).map(({ lat, lng }, index) => {
    const [type, , courses, names] = types[index % types.length];
    return {
      clgid: String(6001 + index),
      clgnm: nameOf(names, Math.floor(index / types.length)),
      clglt: lat,
      clglng: lng,
      type,
      students: students(courses, 60 + ((index * 41) % 140), ground.now().getFullYear()),
    };
  });
}

function students(courses: Course[], count: number, year: number): CollegeStudent[] {
  return Array.from({ length: count }, (_, index) => {
    const [level, degree, subject] = courses[index % courses.length];
    const stdctg = index % 40 === 39 ? '3' : index % 15 === 14 ? '2' : '1';
    return {
      stdctg,
      gender: stdctg === '3' ? 'Transgender' : index % 7 < 4 ? 'Female' : 'Male',
      level,
      degree,
      subject,
      year: year + ((index * 3) % 4),
      percent: 45 + ((index * 29) % 51),
      backlogs: index % 5 === 4 ? 1 + (index % 6) : 0,
    };
  });
}

export function collegeRow(
  { clgid, clgnm, clglt, clglng, students }: KeptCollege,
  question: StudentQuestion,
): College {
  return { clgid, clgnm, clglt, clglng, COUNT: students.filter((student) => fits(student, question)).length };
}

function fits(student: CollegeStudent, question: StudentQuestion): boolean {
  const { level, degree, subject } = student;
  const percents: Record<string, number | '' | undefined> = {
    Diploma: question.dplmprcnt,
    UG: question.ugprcnt,
    PG: question.pgprcnt,
    PhD: question.phdprcnt,
  };
  const least = question.stdntpernm ? [question.xprcnt, question.xllprcnt, percents[level]].map(Number) : [];
  const takes = (degrees: StudentQuestion['dgr'], subjects: StudentQuestion['dgrspz']) =>
    has(degrees, ({ dgr }) => dgr === degree) && has(subjects, ({ dgrspclztn }) => dgrspclztn === subject);
  return (
    (!question.stdctg || same(student.stdctg, question.stdctg)) &&
    has(question.msgndr, (gender) => gender === student.gender) &&
    has(question.yrpsng, (year) => Number(year) === student.year) &&
    has(question.dgrgrdt, (name) => name === level) &&
    (takes(question.dgr, question.dgrspz) ||
      (!!question.dgr1?.length && takes(question.dgr1, question.dgrspz1))) &&
    least.every((percent) => student.percent >= percent) &&
    student.backlogs <= mostBacklogs(question)
  );
}

/** Nothing chosen lets every student in. */
function has<Choice>(
  choices: readonly Choice[] | '' | undefined,
  fits: (choice: Choice) => boolean,
): boolean {
  return !choices || !choices.length || choices.some(fits);
}

function mostBacklogs({ hstryrrs, crntlrrprsntdg }: StudentQuestion): number {
  if (!hstryrrs) return Infinity;
  return hstryrrs === 'current' ? Number(crntlrrprsntdg) || Infinity : 0;
}
