/*
 * Holds the question lists for registering students and college placement officers, as plain data
 * for a form to show and check. Labels, rules and texts that several people share sit in the
 * constants at the top. The exported lists spread these and add a `name`, the key of the record
 * that takes the answer. What stands after a spread wins, so a list can change one text and keep
 * the rest. A `when` function reads earlier answers from the record and tells whether its question
 * applies.
 */
import type { DegreeRecord, OfficerRegistration, StudentDetails } from '../../api/college-registration';
import { same, studentKindCodes } from '../rules/codes';
import { collegeMail, mobileNumber, personName } from '../rules/typed';
import {
  backlogCounts,
  backlogLevels,
  levels,
  studentGenders,
  yesNo,
} from '../shared/college/student-choices';
import type { FormField, Question } from '../shared/fields/form-field';
import type { Rung } from './degree-ladder';
import type { BacklogAnswers } from './student-records';

/**
 * Has no `needed` text, because the placement officer's and principal's names build on it and may
 * stay empty. `own` adds that text for the person who registers.
 */
const name: Question = {
  label: 'Full Name',
  hint: 'Enter Full Name',
  capitals: true,
  rule: personName,
  lines: {
    short: "Name can't be less than 3 characters.",
    long: "Name can't be more than 30 characters.",
    pattern: 'Special Symbols and Numbers are NOT Allowed.',
  },
};

/**
 * The texts go with the college rule for addresses, which allows 64 characters; customers have
 * their own question with a limit of 50.
 */
const mail: Question = {
  label: 'Email ID',
  hint: 'Enter Email ID',
  type: 'email',
  rule: collegeMail,
  lines: {
    short: "E-mail ID can't be less than 6 characters.",
    long: "E-mail ID can't be more than 64 characters.",
    pattern: 'Invalid E-Mail Address.',
  },
};

/**
 * Has no label, so each field that spreads it must bring one. `as const` keeps `type` as the
 * literal 'tel' instead of a plain string. Too few and too many digits get the same text, as only
 * ten will do.
 */
const number = {
  hint: 'eg. 861xxxxx35',
  type: 'tel',
  rule: mobileNumber,
  lines: {
    short: 'Mobile number should be 10 digits.',
    long: 'Mobile number should be 10 digits.',
    pattern: 'Special symbols are NOT allowed.',
  },
} as const;

/**
 * What students and officers are asked about themselves, with the `needed` texts that make the
 * difference from the bare questions above. The birthday has no `refusal` or `wheels` here, since
 * both differ between the two lists that use it.
 */
const own = {
  name: { ...name, needed: 'Name is Required.', refusal: 'Please check Name ' },
  mail: { ...mail, needed: 'Email ID is Required.', refusal: ' Please check E-Mail Id ' },
  birthday: {
    label: 'Date of Birth',
    hint: 'Select Date of Birth',
    needed: 'Date Of Birth is Required.',
  },
};

/** Students are about fifteen years old at least; most are in their early twenties. */
export function studentPerson(year: number): FormField<StudentDetails>[] {
  // The dates count from the `year` passed in. For 2025, the last date is 2010-12-31 and the
  // wheels start at 2004-01-01.
  return [
    { ...own.name, name: 'mgsname' },
    { ...own.mail, name: 'mgsemail' },
    {
      ...own.birthday,
      name: 'mgsdbh',
      refusal: ' Please check Date Of Birth ',
      wheels: { last: `${year - 15}-12-31`, start: `${year - 21}-01-01` },
    },
    {
      name: 'msgndr',
      label: 'Gender',
      hint: 'Select Gender',
      choices: studentGenders,
      needed: 'Gender is Required.',
      refusal: ' Please check Gender ',
      // The category chosen earlier already answers this for transgender students, so the question
      // is left out for them.
      when: ({ stdctg }) => !same(stdctg, studentKindCodes.transgender),
    },
  ];
}

/**
 * Offers the same `levels` that key `backlogFields`, so every value that can be chosen here finds
 * its list of questions there.
 */
export const presentLevel: FormField<Pick<Rung, 'qualification'>>[] = [
  {
    name: 'qualification',
    label: 'Current Qualification',
    heading: 'Select Your Current Qualification',
    hint: 'Select Current Qualification',
    choices: levels,
    needed: 'Your Current Qualification is Required.',
    refusal: ' Please check Current Qualification ',
  },
];

/** The questions about backlogs, by the student's present level. Each answer decides which question follows. */
export const backlogFields = Object.fromEntries(
  levels.map(({ value: level }): [string, FormField<BacklogAnswers>[]] => [
    level,
    [
      {
        name: 'hstryrrs',
        label: 'Cleared all Semester',
        heading: 'Cleared all Semester / Exams in First Attempt from 10th (No History of Backlogs)',
        hint: 'Select Cleared all Semester',
        choices: yesNo,
        needed: 'History of Backlog Details is Required.',
        refusal: 'Please check History of Backlogs ',
      },
      {
        name: 'hstrybcklg',
        label: 'Backlog(s) History',
        heading: 'In which Qualification you had Backlog(s)',
        hint: 'Select Backlog(s) History',
        choices: backlogLevels[level],
        multiple: true,
        needed: 'Please Select In which Qualification you had Backlog(s).',
        refusal: 'Please Select In which Qualification you had Backlog(s) ',
        // Compares with 'no' itself, so the question stays away while the first one is unanswered,
        // not just after a 'yes'.
        when: ({ hstryrrs }) => hstryrrs === 'no',
      },
      {
        name: 'crntlrrprsntdg',
        label: 'Backlog in Current Degree?',
        heading: 'Do you have Backlog in Current Degree?',
        hint: 'Select Backlog in Current Degree?',
        choices: yesNo,
        needed: 'Please answer Whether Do you have Backlog in Current Degree?',
        refusal: 'Please answer Whether Do you have Backlog in Current Degree?',
        // The answer before is a list, because that question takes several choices. An empty list
        // counts as no answer, but the record must hold a list from the start, or reading `length`
        // fails.
        when: ({ hstrybcklg }) => !!hstrybcklg.length,
      },
      {
        name: 'ttlnmbrrs',
        label: 'Total Number of Backlogs',
        hint: 'Select Total Number of Backlogs',
        choices: backlogCounts,
        needed: 'Total Number of Backlogs is Required.',
        refusal: 'Please check Total Number of Backlogs ',
        // The count follows only after a 'yes' for the current degree. A student who answers 'no',
        // picks one level and then answers 'yes' gets all four questions; one who answers 'no' at
        // the third ends there.
        when: ({ crntlrrprsntdg }) => crntlrrprsntdg === 'yes',
      },
    ],
  ]),
);

/**
 * `lines` replaces the whole set from `number`, as a spread doesn't merge nested objects, so all
 * three texts are given again. Without a `needed` text, the number may stay empty.
 */
export const referral: FormField<StudentDetails>[] = [
  {
    ...number,
    name: 'rfrrlid',
    label: 'Referral Mobile No.',
    lines: {
      short: "Referral Mobile Number can't be less than 10 characters.",
      long: "Referral Mobile Number can't be more than 10 characters.",
      pattern: 'Special Symbols NOT Allowed',
    },
    refusal: 'Please check Referral Mobile Number ',
  },
];

/** The fields for the placement officer of the student's college. */
export const helper: FormField<DegreeRecord>[] = [
  {
    ...name,
    name: 'plcmntfcr',
    label: 'Placement Officer/HOD Name',
    hint: 'Enter Placement Officer (Optional)',
    refusal: 'Please check Principal Name ',
  },
  {
    ...number,
    name: 'mblplcmntfcr',
    label: 'Placement Officer Mobile No',
    hint: 'Enter Placement Officer (Optional)',
    refusal: 'Please check Principal Mobile Number ',
  },
  {
    ...mail,
    name: 'mldplcmntfcr',
    label: 'Placement Officer E-mail',
    hint: 'Enter Placement Officer E-mail (Optional)',
    lines: { ...mail.lines, pattern: 'Invalid Email Address.' },
    refusal: 'Please check Principal Mail-Id ',
  },
];

/**
 * The birthday wheels start at a fixed date and have no `last`, unlike those for students, which
 * move with the year. Joining is asked to the month only.
 */
export const officerPerson: FormField<OfficerRegistration>[] = [
  { ...own.name, name: 'plcnm', limit: 30 },
  {
    ...own.birthday,
    name: 'plcdbh',
    refusal: 'Please check Date Of Birth ',
    wheels: { start: '1985-01-01' },
  },
  { ...own.mail, name: 'plcemail' },
  {
    name: 'plcdjng',
    label: 'Select Month & Year of Joining',
    hint: 'Select Month & Year of Joining',
    wheels: { precision: 'month' },
    needed: 'Year of Joining is Required.',
    refusal: 'Please check Year of Joining ',
  },
];

/**
 * None of these has a `needed` text, so an officer can register without naming a principal. The
 * mobile number keeps the example hint of `number`, while the other two bring their own.
 */
export const principal: FormField<OfficerRegistration>[] = [
  {
    ...name,
    name: 'plcprnname',
    label: 'Name of the Principal',
    hint: 'Enter Name of the Principal(Optional)',
    refusal: 'Please check Principal Name ',
  },
  {
    ...number,
    name: 'plcprnmbl',
    label: 'Mobile Number of the Principal',
    refusal: 'Please check Principal Mobile Number ',
  },
  {
    ...mail,
    name: 'plcprnmld',
    label: 'E-mail ID of the Principal',
    hint: 'Enter E-mail ID of the Principal',
    refusal: 'Please check Principal Mail-Id ',
  },
];

/**
 * The stored value follows the choice texts, not the label: 'yes' means that this officer took
 * over from someone, 'no' that the position is new. That is why the choices are written out here
 * instead of using `yesNo`.
 */
export const replacement: FormField<OfficerRegistration>[] = [
  {
    name: 'rplcmnt',
    label: 'Are you replaced by someone?',
    heading: 'Are you replaced by someone? or Is your Position Newly Created?',
    hint: 'Select Are you replaced by someone?',
    choices: [
      { text: 'Replaced Someone', value: 'yes' },
      { text: 'Newly Created', value: 'no' },
    ],
    needed: 'Replacement Detail is Required.',
    refusal: 'Please Select Whether You Replaced Someone or Your Position Newly Created ',
  },
];

/** The field for a predecessor who isn't in the college's list. */
export const predecessor: FormField<OfficerRegistration>[] = [
  {
    ...name,
    name: 'rplcmntnmothr',
    label: 'Name of the Predecessor',
    hint: 'Enter Name of the Predecessor',
    limit: 30,
    needed: 'Predecessor Name is Required.',
    refusal: 'Please Enter Name of the Predecessor',
  },
];
