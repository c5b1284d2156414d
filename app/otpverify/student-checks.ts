/*
 * Turns the answers of a student into ordered lists of checks, with one function for each part of
 * the registration. A check has a condition that must be true, the message for when it is not, and
 * the name of a field. The functions only read the records, so they can run again after each
 * change. Some checks come from field definitions through `fieldChecks`; the others are written
 * out, many of them because they depend on the level or on a second answer.
 */
import type { DegreeRecord, SchoolRecord, StudentDetails } from '../../api/college-registration';
import type { Check } from '../rules/checks';
import { same, studentKindCodes } from '../rules/codes';
import { collegeKindOf, hasCollegePosition } from '../rules/college';
import { digits, keeps, percentage } from '../rules/typed';
import { fieldChecks } from '../shared/fields/form-field';
import { backlogFields, helper, presentLevel, referral, studentPerson } from './college-fields';
import type { BacklogAnswers } from './student-records';

const { differentlyAbled } = studentKindCodes;

/**
 * The level is no member of `details`, so it comes separately and is wrapped in a record of its
 * own for `presentLevel`. A level without an entry in `backlogFields` adds no checks about
 * backlogs. An empty referral number passes the comparison with the student's own number.
 */
export function detailsChecks(
  details: StudentDetails & BacklogAnswers,
  qualification: string,
  ownNumber: string,
): Check[] {
  const { stdctg, dffrntlyabld, rfrrlid } = details;
  return [
    ...fieldChecks(studentPerson(0), details),
    ...fieldChecks(presentLevel, { qualification }),
    ...fieldChecks(backlogFields[qualification] ?? [], details),
    [!same(stdctg, differentlyAbled) || !!dffrntlyabld, ' Please check Differently Abled ', 'dffrntlyabld'],
    ...fieldChecks(referral, details),
    [
      !rfrrlid || rfrrlid !== ownNumber,
      "Referral Mobile Number can't be same as your mobile Number ",
      'rfrrlid',
    ],
  ];
}

/** `first` is true for the present degree, with which the registration begins. */
export function degreeChecks(degree: DegreeRecord, level: string, first: boolean): Check[] {
  // Only a general level has to name the university and the type of college. For the others,
  // `completeDegree` puts the level itself into `dgrtyp`.
  const general = collegeKindOf(level) === 'general';
  const named = level !== 'PG' && level !== 'UG';
  // With `prcntntrcv` 1, the checks of the percentage and of the semester pass whatever is typed,
  // because `completeDegree` blanks these members before they are sent.
  const received = !degree.prcntntrcv;
  return [
    [!!degree.clgstt, 'Please check State Name ', 'clgstt'],
    [!general || !!degree.unvrstynm, 'Please check University Name ', 'unvrstynm'],
    [!general || !!degree.dgrtyp, 'Please check College Type ', 'dgrtyp'],
    [!!degree.clgdstrct, 'Please check District Name ', 'clgdstrct'],
    [!!degree.clgnm, 'Please check College Name ', 'clgnm'],
    [hasCollegePosition(degree), 'Please Locate College!! ', 'location'],
    [named || !!degree.dgrnm, 'Please check  Degree Name', 'dgrnm'],
    [!!degree.spclztn, 'Please check  Specialization ', 'spclztn'],
    [
      !received || (!!degree.percent && fits(degree.percent, degree.decimal)),
      'Please check Percentage ',
      'prcnt',
    ],
    [
      !first || !received || !!degree.prcnttill,
      'Please Answer Till Which Semester You had Received Percentage? ',
      'prcnttill',
    ],
    [!!degree.yrpsng, 'Please check Year of Passing ', 'yrpsng'],
    ...fieldChecks(helper, degree),
  ];
}

/** The 10th or the 12th class is enough, but each needs both the percentage and the year. */
export function schoolChecks(school: SchoolRecord): Check[] {
  const { xllpercent, xlldecimal, xllyrpsng, percent, decimal, xyrpsng } = school;
  // Percentage and year require each other. With only the year 2021 for the 12th class, the first
  // two checks pass and the third asks for the percentage. With only 92 for the 10th, the last one
  // asks for the year.
  return [
    [!!(xllyrpsng || xllpercent || xyrpsng || percent), 'Please Enter +2 and/or 10th Details', 'xllprcnt'],
    [fits(xllpercent, xlldecimal), 'Please check 12th Percentage ', 'xllprcnt'],
    [!xllyrpsng || !!xllpercent, 'Please check 12th Percentage ', 'xllprcnt'],
    [!xllpercent || !!xllyrpsng, 'Please check 12th Year of Passing ', 'xllyrpsng'],
    [fits(percent, decimal), 'Please check 10th Percentage ', 'xprcnt'],
    [!xyrpsng || !!percent, 'Please check 10th Percentage ', 'xprcnt'],
    [!percent || !!xyrpsng, 'Please check 10th Year of Passing ', 'xyrpsng'],
  ];
}

/**
 * An empty text passes, because a class may be left out. Where a percentage is required, the
 * caller has to test for that itself, as `degreeChecks` does.
 */
function fits(whole: string, decimal: string): boolean {
  return keeps(whole, percentage) && keeps(decimal, digits);
}
