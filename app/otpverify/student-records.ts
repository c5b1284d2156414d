import type {
  Backlogs,
  DegreeRecord,
  NewNumber,
  SchoolRecord,
  StudentDetails,
} from '../../api/college-registration';
import { collegeKindOf, noCollege } from '../rules/college';

export const noDetails: Omit<StudentDetails, 'stdctg'> = {
  idcardimg: '',
  mgsname: '',
  mgsemail: '',
  mgsdbh: '',
  msgndr: '',
  dffrntlyabld: '',
  language: '',
  skillset: '',
  course: '',
};

/**
 * The answers about backlogs, as the form holds them. Without levels, `hstrybcklg` is an empty list here, but is sent
 * as an empty text.
 */
export type BacklogAnswers = Backlogs & { hstrybcklg: readonly string[] };

export const noBacklogs: BacklogAnswers = { hstryrrs: '', hstrybcklg: [], crntlrrprsntdg: '', ttlnmbrrs: '' };

/** An empty degree. It leaves out what the student has added to the lists, because that is kept for the next degree. */
export const noDegree: Omit<DegreeRecord, 'adddgr' | 'addspz' | 'dldgrck'> = {
  ...noCollege,
  dgrtyp: '',
  dgrnm: '',
  spclztn: '',
  percent: '',
  decimal: '',
  prcnt: '',
  prcntntrcv: 0,
  prcnttill: '',
  yrpsng: '',
  plcmntfcr: '',
  mblplcmntfcr: '',
  mldplcmntfcr: '',
  dgr2: 0,
};

export const noSchool: SchoolRecord = {
  xllpercent: '',
  xlldecimal: '',
  xllprcnt: '',
  xllyrpsng: '',
  percent: '',
  decimal: '',
  xprcnt: '',
  xyrpsng: '',
};

/** A degree as it is sent, with the members that follow from the answers. */
export function completeDegree(degree: DegreeRecord, level: string): DegreeRecord {
  const dgrtyp = collegeKindOf(level) === 'general' ? degree.dgrtyp : level;
  if (degree.prcntntrcv) return { ...degree, dgrtyp, percent: '', decimal: '', prcnt: '', prcnttill: '' };
  const decimal = degree.decimal || '00';
  return { ...degree, dgrtyp, decimal, prcnt: `${degree.percent}.${decimal}` };
}

export function completeSchool(school: SchoolRecord): SchoolRecord {
  const { xllpercent, xlldecimal, percent, decimal } = school;
  return {
    ...school,
    xllprcnt: xllpercent && `${xllpercent}.${xlldecimal}`,
    xprcnt: percent && `${percent}.${decimal}`,
  };
}

/** The server's record of a student, in its order. It has more members than the registration asks for. */
const members = `
  rgstnmbr mgsname mgsdbh mgsemail msgndr acronym mgsid mgsphn code praddrs hmaddrs hmlat hmlng prlat prlng hmctryNm
  hmadmnstrtvr hmsbAdmnstrtvr hmlclty hmsbLclty hmthrghfr hmsbthrghfr hmpstlCd prctryNm pradmnstrtvr prsbAdmnstrtvr
  prlclty prsbLclty prthrghfr prsbthrghfr prpstlCd skillset language course decimal percent itidecimal itidecimal2
  itipercent itipercent2 xlldecimal xllpercent dplmdecimal dplmdecimal2 dplmpercent dplmpercent2 ugdecimal ugdecimal2
  ugpercent ugpercent2 pgdecimal pgdecimal2 pgpercent pgpercent2 phddecimal phdpercent phdpercent2 phddecimal2
  prcnttill prcntntrcv pg2 phd2 ug2 dplm2 iti2 qualification scolnm xprcnt xyrpsng itispec itispec2 itiprcnt
  itiprcnt2 itiyrpsng itidgrtyp xllprcnt xllyrpsng xllspclztn dplmspec dplmspec2 dplmdgrtyp dplmdgrnm dplmprcnt
  dplmprcnt2 dplmyrpsng ugdgrtyp ugdgrtyp2 ugdgrnm ugdgrnm2 ugspclztn ugspclztn2 ugprcnt ugprcnt2 ugyrpsng pgdgrtyp
  pgdgrtyp2 pgdgrnm pgdgrnm2 pgspclztn pgspclztn2 pgprcnt pgyrpsng phddgrtyp phddgrtyp2 phddgrnm phdspclztn
  phdspclztn2 phdprcnt phdprcnt2 phdyrpsng hstryrrs crntlrrprsntdg ttlnmbrrs hstrybcklg plcmntfcr mblplcmntfcr
  mldplcmntfcr clgstt unvrstynm clgnm clgdstrct clgid clglt clglng dgrtyp dgrnm spclztn prcnt yrpsng dgr2 adddgr
  addspz location idcardimg regdt stdctg dffrntlyabld dldgrck
`;

/** The whole record before the student has told anything. */
export const noStudent: Omit<NewNumber, 'mgsphn' | 'stdctg'> = {
  ...Object.fromEntries(
    members
      .trim()
      .split(/\s+/)
      .map((name) => [name, '']),
  ),
  ...{ pg2: '0', phd2: '0', ug2: '0', dplm2: '0', iti2: '0', dplmdgrnm: 'Diploma' },
  ...noDetails,
  ...noBacklogs,
  hstrybcklg: '',
  ...noSchool,
  ...noDegree,
  ...{ adddgr: '', addspz: '', dldgrck: '' },
  ...{ mgsid: '', code: '', qualification: '' },
};
