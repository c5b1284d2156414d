import type { Backlogs, DegreeRecord, SchoolRecord, StudentDetails } from '../../api/college-registration';
import type { Check } from '../rules/checks';
import { same } from '../rules/codes';
import { chainOf, isPlaced } from '../rules/college';
import { collegeMail, decimals, keeps, mobileNumber, percentage, personName } from '../rules/typed';

export function detailsChecks(
  details: StudentDetails & Backlogs,
  qualification: string,
  ownNumber: string,
): Check[] {
  const { mgsname, mgsemail, hstrybcklg, crntlrrprsntdg, ttlnmbrrs, rfrrlid } = details;
  const cleared = details.hstryrrs !== 'no';
  return [
    [!!mgsname && keeps(mgsname, personName), 'Please check Name ', 'mgsname'],
    [!!mgsemail && keeps(mgsemail, collegeMail), ' Please check E-Mail Id ', 'mgsemail'],
    [!!details.mgsdbh, ' Please check Date Of Birth ', 'mgsdbh'],
    [!!details.msgndr, ' Please check Gender ', 'msgndr'],
    [!!qualification, ' Please check Current Qualification ', 'qualification'],
    [!!details.hstryrrs, 'Please check History of Backlogs ', 'hstryrrs'],
    [
      cleared || !!hstrybcklg.length,
      'Please Select In which Qualification you had Backlog(s) ',
      'hstrybcklg',
    ],
    [
      cleared || !!crntlrrprsntdg,
      'Please answer Whether Do you have Backlog in Current Degree?',
      'crntlrrprsntdg',
    ],
    [
      cleared || crntlrrprsntdg === 'no' || !!ttlnmbrrs,
      'Please check Total Number of Backlogs ',
      'ttlnmbrrs',
    ],
    [!same(details.stdctg, 2) || !!details.dffrntlyabld, ' Please check Differently Abled ', 'dffrntlyabld'],
    [keeps(rfrrlid, mobileNumber), 'Please check Referral Mobile Number ', 'rfrrlid'],
    [
      !rfrrlid || rfrrlid !== ownNumber,
      "Referral Mobile Number can't be same as your mobile Number ",
      'rfrrlid',
    ],
  ];
}

/** `first` is the degree that the registration begins with. */
export function degreeChecks(degree: DegreeRecord, level: string, first: boolean): Check[] {
  const general = chainOf(level) === 'general';
  const named = level !== 'PG' && level !== 'UG';
  const received = !degree.prcntntrcv;
  return [
    [!!degree.clgstt, 'Please check State Name ', 'clgstt'],
    [!general || !!degree.unvrstynm, 'Please check University Name ', 'unvrstynm'],
    [!general || !!degree.dgrtyp, 'Please check College Type ', 'dgrtyp'],
    [!!degree.clgdstrct, 'Please check District Name ', 'clgdstrct'],
    [!!degree.clgnm, 'Please check College Name ', 'clgnm'],
    [isPlaced(degree), 'Please Locate College!! ', 'location'],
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
    [keeps(degree.plcmntfcr, personName), 'Please check Principal Name ', 'plcmntfcr'],
    [keeps(degree.mblplcmntfcr, mobileNumber), 'Please check Principal Mobile Number ', 'mblplcmntfcr'],
    [keeps(degree.mldplcmntfcr, collegeMail), 'Please check Principal Mail-Id ', 'mldplcmntfcr'],
  ];
}

/** Either class may be given alone; a percentage and its year go together. */
export function schoolChecks(school: SchoolRecord): Check[] {
  const { xllpercent, xlldecimal, xllyrpsng, percent, decimal, xyrpsng } = school;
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

function fits(whole: string, decimal: string): boolean {
  return keeps(whole, percentage) && keeps(decimal, decimals);
}
