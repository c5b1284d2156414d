/*
 * Drives the forms of the app as a user would, catches the request that a button sends, and
 * compares its payload with an expected record. Each row of the table tells how to open and fill
 * one form, which button and endpoint to watch, and what to expect; the loop at the end turns
 * every row into a test. The expected records are built from shared bases that are spread first
 * and then overridden. Overriding a member keeps its first position, so a base fixes the order of
 * the members as well as their defaults, and a member that the base lacks lands behind it. Moving
 * a spread can therefore break a test even if no value changes.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { nextSent } from './calls';
import { addDiploma, locate } from './college-registration';
import {
  type UserKind,
  button,
  chooseFrom,
  expect,
  expectToast,
  signIn,
  startInMorning,
  test,
} from './fixture';
import {
  add,
  answer,
  fillClass,
  openForm,
  pick,
  pinAddress,
  pinVenue,
  setWheels,
  textField,
  tick,
} from './forms';
import { card, chooseTile, findColleges, mapThere, tapMarker } from './on-the-map';
import { chooseClass } from './payment';

/**
 * A form, and the exact payload that it sends: untouched, with the required fields only, or filled in. Other apps and
 * the server rely on the members, on their order, and on the type of each value.
 */
interface Row {
  /**
   * Completes the title of the test, so it has to differ from row to row: Playwright refuses two
   * tests with the same title in one file.
   */
  form: string;
  /** The signed-in user; absent if the test registers or signs in a number itself. */
  who?: UserKind;
  /**
   * Runs after the sign-in. It may change records of the world, but has to do so before it loads
   * the page that shows them.
   */
  open: (page: Page, world: World) => Promise<unknown>;
  /**
   * Runs to its end before the test starts to wait for the request, so the request under test must
   * come from the click on `send` and not from a step in here.
   */
  fill?: (page: Page) => Promise<unknown>;
  /** The button that sends it. */
  send: string | RegExp;
  /**
   * Tells apart the requests that one click can cause: 'Save & Next' is watched for the new
   * student in one row and for the new college in another.
   */
  endpoint: string;
  /**
   * Called after the request was caught, with the world as it is by then. It is a function because
   * some members, such as world.day(0), are known only while the test runs.
   */
  record: (world: World) => object;
}

/** Members with the same value. */
const all = (value: unknown, names: string) =>
  Object.fromEntries(names.split(' ').map((name) => [name, value]));

/**
 * A full moment in UTC with milliseconds, as toISOString writes it. A bare date such as 2030-01-31
 * does not match; the pattern `day` is for those.
 */
const moment = expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/);

/** A member of each ticket class: `nosts`, `nosts2` to `nosts10`. */
const classes = (name: string) =>
  [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((number) => name + (number > 1 ? number : '')).join(' ');

/** The place that `pinVenue` pins, as the forms send it. */
const place = { lt: 13.0827, lng: 80.2707 };
/**
 * The parts of the pinned address, under the names of either a blood request or an event: 'bld'
 * gives bldthrghfr, 'vnt' gives vntthrghfr. The records that spread it already hold these names,
 * so the order written here has no effect on theirs.
 */
const venue = (prefix: 'bld' | 'vnt') => ({
  [`${prefix}sbthrghfr`]: '4',
  [`${prefix}thrghfr`]: 'Silver Cross Street',
  [`${prefix}sbLclty`]: 'Gandhi Nagar',
  [`${prefix}lclty`]: 'Chennai',
  [`${prefix}sbAdmnstrtvr`]: 'Chennai',
  [`${prefix}admnstrtvr`]: 'Tamil Nadu',
  [`${prefix}pstlCd`]: '600001',
  [`${prefix}ctryNm`]: 'India',
});

/**
 * The payload of an untouched blood request, and the base of the filled ones. Untouched flags are
 * the text '0' and other members mostly the empty text; a tick turns its flag into a number, so
 * '0' and 0 must not be swapped here.
 */
const bloodRequest = {
  bldcusid: '1',
  ...all(
    '',
    'bldprsnnm bldprsnml ctg vntname bldpnm vntcusphn avatar avatar1 avatar2 reqcontent vntdt startdt',
  ),
  ...all('', 'enddt bldmplctn bldlt bldlng reqdt bldthrghfr bldsbthrghfr bldadmnstrtvr bldctryNm bldlclty'),
  ...all('', 'bldsbAdmnstrtvr bldsbLclty bldpstlCd addrdif stamt'),
  ...all('0', 'pdvnt autoapprv'),
  nounts: '',
  ...all('0', 'lnch dnnr cffsncks ntapplcbl brkfst erlybrdffr'),
  ...all('', 'ffrtyp erlybrdst erlybrddt dscnttyp dscntprcntg dscntprz totalvalue payment_id'),
  ...all('', 'vntphtlnk vntphtlnk1 vntvdlnk vntvdlnk1 vntwbstlnk vntwbstlnk1'),
  ...all('', 'bldgrup elgblagestrt elgblagend elgblgndr elgblccptn elgblspclnds'),
  ...all('0', 'pymntmdnw pymntmdnwaap pymntmdvnt pymntmd'),
  ...all('', 'prrgs prrdt qust1 qust2 qust3 qust4 qust5'),
  ...all('', 'vntgglpyupi vntgglpynmbr vntpytmupi vntpytmnmbr vntphnpeupi vntphnpenmbr pydt elbldgrup'),
  wllpay: '0',
  bldperunt: '',
  srchkms: '10',
  bldcusphn: '9000000004',
};

/**
 * What askForBlood leads to. The overrides keep the places that they have in bloodRequest, while
 * mgsphn and rows are new and therefore come last. The group that is asked for also appears as the
 * single entry of elbldgrup.
 */
const sentBloodRequest = (world: World) => ({
  ...bloodRequest,
  bldprsnnm: 'Imran Khan',
  bldprsnml: 'imran@example.com',
  bldpnm: 'Ward 12',
  bldmplctn: '4, Silver Cross Street, Gandhi Nagar, Chennai, Chennai, Tamil Nadu, 600001, India',
  ...{ bldlt: place.lt, bldlng: place.lng },
  ...venue('bld'),
  reqdt: moment,
  nounts: '2',
  lnch: 1,
  bldgrup: 'A-',
  elbldgrup: ['A-'],
  mgsphn: '',
  rows: [{ blddt: world.day(0), strtdt1: '09:15', enddt1: '10:15' }],
});

/**
 * The payload of an untouched event. The ticket classes are written out through `classes`, so that
 * stamt, stamt2 and so on up to stamt10 stand together before the next name begins. Only the id
 * and the number of the user are filled.
 */
const event = {
  vntcusid: '1',
  ...all('', 'vntprsnnm vntprsnml ctg vntname vntsid'),
  vntcusphn: '9000000003',
  ...all('', 'avatar avatar1 avatar2 reqcontent prcclss vntdt startdt enddt vntmplctn vntlt vntlng reqdt'),
  ...all('', 'vntthrghfr vntsbthrghfr vntadmnstrtvr vntctryNm vntlclty vntsbAdmnstrtvr vntsbLclty vntpstlCd'),
  ...all('', `addrdif ${classes('stamt')} ${classes('tcktnm')} ${classes('nosts')} ovrllnosts ovralladded`),
  ...all('', classes('totalvalue')),
  ...all('0', 'pdvnt autoapprv lnch dnnr cffsncks ntapplcbl brkfst erlybrdffr'),
  ...all('', 'ffrtyp erlybrdst erlybrddt dscnttyp dscntprcntg dscntprz payment_id'),
  ...all('', 'vntphtlnk vntphtlnk1 vntvdlnk vntvdlnk1 vntwbstlnk vntwbstlnk1 vnttyp'),
  ...all('', 'elgblagestrt elgblagend elgblgndr elgblccptn elgblspclnds'),
  ...all('0', 'pymntmdnw pymntmdnwaap pymntmdvnt pymntmd'),
  ...all('', 'prrgs prrdt qust1 qust2 qust3 qust4 qust5'),
  ...all('', 'vntgglpyupi vntgglpynmbr vntpytmupi vntpytmnmbr vntphnpeupi vntphnpenmbr pydt'),
};

/**
 * What describeEvent leads to, with the terms of the event added by the row. The terms are spread
 * after the defaults, so they can replace the null ages; names that the base lacks, such as
 * erlybrdst2, land between the base and the closing mgsphn and rows. The full stop after the
 * address belongs to the payload, unlike in a blood request.
 */
const sentEvent = (world: World, terms: object) => ({
  ...event,
  ...{ vntprsnnm: 'Anita Desai', vntprsnml: 'anita@example.com' },
  ...{ ctg: 'Workshop', vnttyp: 'Workshop', vntname: 'Kolam', vntsid: 'VC7', reqcontent: 'Bring chalk.' },
  vntmplctn: '4, Silver Cross Street, Gandhi Nagar, Chennai, Chennai, Tamil Nadu, 600001, India.',
  ...{ vntlt: place.lt, vntlng: place.lng },
  ...venue('vnt'),
  reqdt: moment,
  ...all(null, 'elgblagestrt elgblagend'),
  brkfst: 1,
  ...terms,
  mgsphn: '',
  rows: [{ vntdt: world.day(0), strtdt1: '09:15', enddt1: '10:15' }],
});

/** The members that a free event clears. */
const freeEvent = {
  ...all(null, 'vntaccno vntcnfrmaccno vntifsc vntgglpyupi vntgglpynmbr vntpytmupi vntpytmnmbr'),
  ...all(null, 'vntphnpeupi vntphnpenmbr'),
  ...all(null, `${classes('stamt')} ${classes('tcktnm')} ${classes('nosts')} ${classes('erlybrdst')}`),
  ...all(null, 'ffrtyp erlybrddt dscnttyp dscntprcntg dscntprz'),
  ...all(0, 'ovrllnosts erlybrdffr pymntmdnw pymntmdnwaap pymntmdvnt'),
};

/**
 * The click belongs to opening here, because the rows that use this helper watch for the later
 * broadcast. The row that checks the request caused by this very click opens with mapThere alone.
 */
async function beginEvent(page: Page): Promise<void> {
  await mapThere(page);
  await button(page, 'Create Event').click();
}

/**
 * Fills what the free and the paid event have in common. The wheels get no value, so the payload
 * holds what they offer: sentEvent expects world.day(0), from 09:15 to 10:15. Breakfast is ticked
 * so that one meal turns from '0' into 1.
 */
async function describeEvent(page: Page): Promise<void> {
  await answer(page, 'Event Type', 'Workshop');
  await textField(page, 'Event Name').fill('Kolam');
  await textField(page, 'Event Id').fill('VC7');
  await setWheels(page, 'Event Date');
  await setWheels(page, 'Start Time');
  await setWheels(page, 'End Time');
  await pinVenue(page);
  await textField(page, 'Enter your Event Details').fill('Bring chalk.');
  await tick(page, 'Breakfast');
}

/**
 * Fills the required fields and one meal. The wheels are left at what they offer, as in
 * describeEvent. The longer row calls this first and goes on from here, so a change in these steps
 * touches both expected records.
 */
async function askForBlood(page: Page): Promise<void> {
  await answer(page, 'Blood Group Required', 'A-');
  await textField(page, 'Patient Name/Id').fill('Ward 12');
  await textField(page, 'Total No. of Units').fill('2');
  await setWheels(page, /^Blood Required On/);
  await setWheels(page, 'Start Time');
  await setWheels(page, 'End Time');
  await pinVenue(page);
  await tick(page, 'Lunch');
}

/**
 * The part of a broadcast that stands before the members added by its row. The ids of the colleges
 * travel as one text with commas, whereas clgnm and similar members stay empty lists. Coordinates
 * and yrpsng are checked by type alone, so their values may vary without breaking the test.
 */
const broadcast = {
  ...{ mgsid: '', stdpcl: 'std', ctg: 'wrkshp', clgnm: [], clgid: '6001,6006,6011,6016,6021' },
  ...{ unvtyp: [], unvrstynm: [], clgstt: [], clgdstrct: '', jbid: 'W1' },
  ...all('', 'mgsphn avatar avatar1 avatar2'),
  reqcontent: 'Two teams.',
  ...all('', 'vntdt startdt enddt'),
  ...{ clgmplctn: 'Chennai,Tamil Nadu', clglt: expect.any(Number), clglng: expect.any(Number) },
  ...{ autoapprv: '0', plcphn: '9000000006', plcmntfcrid: '1' },
  ...{ plcclgid: '6001', plcclgname: 'Marina Engineering College', reqdt: '' },
  dgrgrdt: '',
  yrpsng: expect.any(Array),
  dgr: [],
  ...all(
    '',
    'dgrspz xprcnt xllprcnt dplmprcnt ugprcnt pgprcnt phdprcnt itiyrpsng dplmyrpsng ugyrpsng pgyrpsng',
  ),
  ...all('', 'phdyrpsng msgndr hstryrrs crntlrrprsntdg dgrtyp admnstrtvr ctryNm lclty sbAdmnstrtvr sbLclty'),
  addrdif: 'ca',
  ...all('', 'vntphtlnk vntphtlnk1 vntvdlnk vntvdlnk1 vntwbstlnk vntwbstlnk1'),
  ...all(
    '0',
    'pymntmdnw pymntmdnwaap pymntmdvnt pymntmd pdvnt lnch dnnr cffsncks ntapplcbl brkfst erlybrdffr',
  ),
  ...all('', 'ffrtyp erlybrdst erlybrddt dscnttyp dscntprcntg dscntprz payment_id mgsdsblts'),
  ...{ stdctg: '1', sntplc: '0', prcclss: '' },
  ...all('', `${classes('nosts')} ovrllnosts ovralladded ${classes('stamt')} ${classes('tcktnm')}`),
  ...all('', `${classes('totalvalue')} hgstdgr seldgr`),
  ...all('', 'vntthrghfr vntsbthrghfr vntadmnstrtvr vntctryNm vntlclty vntsbAdmnstrtvr vntsbLclty vntpstlCd'),
};

/**
 * A request that goes to several shops at once. The moment of sending is a text, while the three
 * dates beside it are numbers. The entries of rows are not compared, only that it is a list.
 */
const requestToShops = {
  ...{ userid: '1', avatar: '', avatar1: '', avatar2: '', cusname: 'Priya Raman', cusphone: '9000000001' },
  ...{ cusemail: 'priya@example.com', cusaddress: '', cusaddsid: '', lat: 0, lng: 0, delivery: '0' },
  cusreqsentdate: moment,
  ...all(expect.any(Number), 'cusreqallenddate cusreqchkdate cusreqenddate'),
  ...{ add: '', reqcontent: 'Okra', rows: expect.any(Array) },
};

/**
 * The record as it goes out before the customer's data have arrived: the id and the number are
 * known, the rest is empty. The row that completes the request spreads it again and fills in the
 * name, the mail address and the dates.
 */
const requestToProfessionals = {
  srvccusid: '1',
  ...all('', 'avatar cusaddsid avatar1 avatar2 cusname'),
  srvccusphn: '9000000005',
  ...all('', 'cusmail cusaddress hmvst cusreqsentdate cusreqallenddate cusreqchkdate cusreqenddate'),
  ...all('', 'add reqcontent'),
};

/** An event with two classes, and seats of a third one that never had a name. */
const changedEvent = {
  ...{ vntname: 'Kolam Drawing Workshop', vntsid: 'AD3' },
  ...{ avatar: 'avatar', avatar1: 'avatar1', avatar2: 'avatar2' },
  reqcontent: 'Kolam Drawing Workshop. Bring your friends and come a little early.',
  ...{ vntphtlnk: '', vntphtlnk1: '', vntvdlnk: 'http://videos.example.com/trailer', vntvdlnk1: '' },
  ...{ vntwbstlnk: '', vntwbstlnk1: '', qust1: 'How did you hear of us?' },
  ...all('', 'qust2 qust3 qust4 qust5'),
  ...{ autoapprv: '0', prcclss: 2 },
  ...all('', `${classes('tcktnm')} ${classes('nosts')} ${classes('stamt')} ${classes('totalvalue')}`),
  ...{ ovrllnosts: '49', ovralladded: '49', pdvnt: '1', erlybrdffr: '1', ffrtyp: 'seat' },
  ...all('', `${classes('erlybrdst')} erlybrddt`),
  ...{ dscnttyp: 'prcntg', dscntprcntg: '20', dscntprz: '' },
  ...{ vntgglpyupi: 'anita@kelupay', vntgglpynmbr: '9000000003' },
  ...all('', 'vntpytmupi vntpytmnmbr vntphnpeupi vntphnpenmbr vntaccno vntifsc vntcnfrmaccno'),
  ...{ pymntmd: '1', vntid: '9029', cusphone: '9000000003' },
  ...{ tcktnm: 'Beginners', nosts: 30, stamt: '300', erlybrdst: 10, totalvalue: 240 },
  ...{ tcktnm2: 'Advanced', nosts2: 15, stamt2: '500', erlybrdst2: 5, totalvalue2: 400 },
  ...{ tcktnm3: null, nosts3: 4, stamt3: '80' },
};

/**
 * Prepares stored values that the form has to carry along unchanged. The seats add up to the
 * stored total, 30 + 15 + 4 = 49, although the third class has no name. The assignment has to come
 * before the page is loaded; it throws if event 9029 does not exist.
 */
async function openEvent(page: Page, world: World): Promise<void> {
  await mapThere(page);
  Object.assign(world.event('9029')!, {
    erlybrdst: '10',
    tcktnm3: null,
    nosts3: '4',
    stamt3: '80',
    ovrllnosts: '49',
  });
  await page.goto('/order;vntid=9029;edtvnt=1');
}

/**
 * A stored broadcast as the edit page sends it back. Both spellings of zero occur, the number for
 * lnch and the text for erlybrdffr, and the test tells them apart. The total is the sum of the two
 * classes, 200 + 40 = 240. The row for a company request builds on this record too.
 */
const changedBroadcast = {
  ...{ jbid: 'J3664', reqcontent: 'Students of all colleges meet at Marina Engineering College.' },
  ...all('', 'vntphtlnk vntphtlnk1 vntvdlnk vntvdlnk1 vntwbstlnk vntwbstlnk1 avatar avatar1 avatar2'),
  ...{ avatarc: '1', avatar1c: '1', avatar2c: '', lnch: 0, dnnr: 0, cffsncks: 0, ntapplcbl: '1', brkfst: 0 },
  ...{ autoapprv: '0', prcclss: 2 },
  ...all('', `${classes('tcktnm')} ${classes('nosts')} ${classes('stamt')} ${classes('totalvalue')}`),
  ...{ ovrllnosts: 240, ovralladded: 240, pdvnt: '1', erlybrdffr: '0', ffrtyp: '' },
  ...all('', `${classes('erlybrdst')} erlybrddt dscnttyp dscntprcntg dscntprz`),
  ...all('', 'vntgglpyupi vntgglpynmbr vntpytmupi vntpytmnmbr vntphnpeupi vntphnpenmbr'),
  ...{ vntaccno: '501009840060064', vntifsc: 'KELU0000412', vntcnfrmaccno: '501009840060064' },
  pymntmd: '3',
  ...all('', 'qust1 qust2 qust3 qust4 qust5'),
  ...all('0', 'sntplc pymntmdnw pymntmdnwaap pymntmdvnt'),
  ...{ reqctg: '2', vntid: '3664', mgsid: '', stdpcl: '', ctg: '', mgsphn: '', plcphn: '9000000006' },
  ...all('', 'plcmntfcrid plcclgid plcclgname reqdt payment_id mgsdsblts stdctg hgstdgr'),
  ...{ tcktnm: 'Visitor', nosts: 200, stamt: '50' },
  ...{ tcktnm2: 'Participant', nosts2: 40, stamt2: '350' },
};

/**
 * A code of exactly six digits. Its value is not compared, only that it is a text and not a
 * number, which could lose leading zeros.
 */
const otp = expect.stringMatching(/^\d{6}$/);
const day = expect.stringMatching(/^\d{4}-\d\d-\d\d$/);
/**
 * The address has to end right at the question mark, so a payload in which parameters were already
 * appended would fail.
 */
const link = expect.stringMatching(/^https:.*\/emailverification_srvc\.php\?$/);

/**
 * The names of the address parts in the order that the registration forms use. The profile pages
 * use another order, so this list and profileParts cannot be merged.
 */
const parts = 'sbthrghfr thrghfr sbLclty lclty sbAdmnstrtvr admnstrtvr pstlCd ctryNm';

/**
 * The home address has bare names, and the other two get a prefix: $& stands for the matched word,
 * so sbthrghfr becomes wrksbthrghfr and othrsbthrghfr. The full addresses and coordinates follow
 * after the three groups of parts.
 */
const threeAddresses = {
  ...all('', parts),
  ...all('', parts.replace(/\w+/g, 'wrk$&')),
  ...all('', parts.replace(/\w+/g, 'othr$&')),
  ...all('', 'cusaddress cushlat cushlng cuswaddress cuswlat cuswlng cusoaddress cusolat cusolng'),
};

/**
 * The base for the new shop customer and the new event user. For the latter, five of the empty
 * texts become null in the row. Note that nwrgstrt is a real boolean, while flags elsewhere are
 * mostly texts or numbers.
 */
const newCustomer = {
  ...threeAddresses,
  code: otp,
  cusphone: '9100000001',
  ...all('', 'cusname cusemail'),
  cusregdt: moment,
  ...all('', 'split_cusaddress prtcpntnm prtcpntemail prtcpntgndr prtcpntdbh prtcpntocptn nmorg edqlfctn'),
  ...all('', 'qulfctn dffrntlyabld lnkdyn wbst'),
  nwrgstrt: true,
  link,
};

/**
 * Personal details that were left out are null, while the links and nmorg are empty texts. The
 * middle of the address is left open by the pattern, since its parts are already compared one by
 * one. The longitude stands before the latitude.
 */
const newBloodUser = {
  cusregdt: moment,
  cusphone: '9100000001',
  ...all(null, 'cusname cusemail cusgndr cusocptn cusdbh'),
  ...all('', 'lnkdyn fb instgrm'),
  bldgrup: 'O-',
  nmorg: '',
  ...{ sbthrghfr: '4', thrghfr: 'Silver Cross Street', sbLclty: 'Gandhi Nagar', lclty: 'Chennai' },
  ...{ sbAdmnstrtvr: 'Chennai', admnstrtvr: 'Tamil Nadu', pstlCd: '600001', ctryNm: 'India' },
  cusaddress: expect.stringMatching(/^4, Silver Cross Street, .*India$/),
  ...{ cushlng: 80.2707, cushlat: 13.0827 },
  code: otp,
  link,
};

/** A student of whom nothing is known but the number. */
const student = {
  ...all('', 'rgstnmbr mgsname mgsdbh mgsemail msgndr acronym mgsid'),
  mgsphn: '9100000001',
  ...all('', 'code praddrs hmaddrs hmlat hmlng prlat prlng hmctryNm hmadmnstrtvr hmsbAdmnstrtvr hmlclty'),
  ...all('', 'hmsbLclty hmthrghfr hmsbthrghfr hmpstlCd prctryNm pradmnstrtvr prsbAdmnstrtvr prlclty'),
  ...all('', 'prsbLclty prthrghfr prsbthrghfr prpstlCd skillset language course decimal percent itidecimal'),
  ...all('', 'itidecimal2 itipercent itipercent2 xlldecimal xllpercent dplmdecimal dplmdecimal2'),
  ...all('', 'dplmpercent dplmpercent2 ugdecimal ugdecimal2 ugpercent ugpercent2 pgdecimal pgdecimal2'),
  ...all('', 'pgpercent pgpercent2 phddecimal phdpercent phdpercent2 phddecimal2 prcnttill'),
  prcntntrcv: 0,
  ...all('0', 'pg2 phd2 ug2 dplm2 iti2'),
  ...all('', 'qualification scolnm xprcnt xyrpsng itispec itispec2 itiprcnt itiprcnt2 itiyrpsng itidgrtyp'),
  ...all('', 'xllprcnt xllyrpsng xllspclztn dplmspec dplmspec2 dplmdgrtyp'),
  dplmdgrnm: 'Diploma',
  ...all('', 'dplmprcnt dplmprcnt2 dplmyrpsng ugdgrtyp ugdgrtyp2 ugdgrnm ugdgrnm2 ugspclztn ugspclztn2'),
  ...all('', 'ugprcnt ugprcnt2 ugyrpsng pgdgrtyp pgdgrtyp2 pgdgrnm pgdgrnm2 pgspclztn pgspclztn2 pgprcnt'),
  ...all('', 'pgyrpsng phddgrtyp phddgrtyp2 phddgrnm phdspclztn phdspclztn2 phdprcnt phdprcnt2 phdyrpsng'),
  ...all('', 'hstryrrs crntlrrprsntdg ttlnmbrrs hstrybcklg plcmntfcr mblplcmntfcr mldplcmntfcr clgstt'),
  ...all('', 'unvrstynm clgnm clgdstrct clgid clglt clglng dgrtyp dgrnm spclztn prcnt yrpsng'),
  dgr2: 0,
  ...all('', 'adddgr addspz location idcardimg regdt'),
  stdctg: '1',
  ...all('', 'dffrntlyabld dldgrck'),
};

/** A student with a first degree, at a college that the lists lack. */
const newStudent = {
  ...student,
  ...{ mgsname: 'Asha Devi', mgsdbh: day, mgsemail: 'asha@example.com', msgndr: 'Female' },
  code: otp,
  ...{ decimal: '00', percent: '72', prcnttill: '2nd', qualification: 'UG', hstryrrs: 'yes' },
  ...{ clgstt: 'Tamil Nadu', unvrstynm: 'Anna University', clgdstrct: 'Salem', clgnm: 'Coral College' },
  ...{ clglt: 13.0827, clglng: 80.2707, location: expect.stringContaining('Chennai') },
  ...{ dgrtyp: 'Engineering', dgrnm: 'B.E.', spclztn: 'Civil Engineering' },
  ...{ prcnt: '72.00', yrpsng: expect.stringMatching(/^\d{4}$/) },
  link,
};

/**
 * Fills both pages of the registration. The personal details have to be confirmed by 'Verify &
 * Next' and 'Ok' before the fields of the degree are used. The college is added by name and then
 * located, which gives the coordinates that newStudent expects. The typed 72 is expected three
 * times: as percent '72', decimal '00' and prcnt '72.00'.
 */
async function fillFirstDegree(page: Page): Promise<void> {
  await textField(page, 'Full Name').fill('Asha Devi');
  await textField(page, 'Email ID').fill('asha@example.com');
  await setWheels(page, 'Date of Birth');
  await answer(page, 'Gender', 'Female');
  await answer(page, 'Current Qualification', 'UG');
  await answer(page, 'Cleared all Semester', 'Yes');
  await button(page, 'Verify & Next').click();
  await button(page, 'Ok').click();
  await pick(page, 'State', 'Tamil Nadu');
  await pick(page, 'University/INIs', 'Anna University');
  await pick(page, 'College Type', 'Engineering');
  await pick(page, 'District', 'Salem');
  await add(page, 'College', 'Coral College');
  await locate(page);
  await pick(page, 'Degree Name', 'B.E.');
  await pick(page, 'Specialization', 'Civil Engineering');
  await textField(page, 'Percentage').fill('72');
  await answer(page, 'Till Semester', '2nd');
  await setWheels(page, 'Year of Passing');
}

/** An officer of whom nothing is known but the number. */
const officer = {
  ...all('', 'regdt code'),
  plcphn: '9100000001',
  ...all('', 'plcnm plcdbh plcemail plcdjng plcprnname plcprnmbl plcprnmld clgstt unvrstynm clgnm clgid'),
  ...all('', 'clgdstrct rplcmnt plcrepid rplcmntnm clglt clglng clgtyp rplcmntnmothr location link'),
};

/** Opens the login, and types a new number. */
async function logIn(page: Page, category: string): Promise<void> {
  // The category is put into the address as it stands, so it may hold several parameters parted by
  // semicolons, such as 'ctgrys=2;stdctg=1'.
  await page.goto(`/welcome;${category}`);
  await textField(page, 'Enter The Mobile Number').fill('9100000001');
}

/**
 * One item that the customer fetches. The payload carries the delivery charge of 30 in dlvrymnt,
 * yet it is not part of the sum: itmttl and fllttl are both 38. The address stays empty for the
 * same reason. Amounts are texts, partly with decimals ('38.00') and partly without.
 */
const shopOrder = {
  ...{
    userid: '1',
    avatar: '',
    avatar1: '',
    avatar2: '',
    mapid: '102',
    shopname: 'Green Basket',
    shopid: '2',
  },
  ...{ shopphone: '9840010002', shopemail: 'shop102@example.com', meraddsid: '1021' },
  shopaddress: '38, Station Road, Gandhi Nagar',
  ...{ cusname: 'Priya Raman', cusphone: '9000000001', cusemail: 'priya@example.com' },
  ...{ cusaddsid: '', cusaddress: '', delivery: '0' },
  ...{ cusreqenddate: expect.any(Number), cusreqsentdate: moment },
  ...{ add: '', reqcontent: '', chkdl: '1', pstlCd: '', nvntryid: '1022021', count: '1', fllttl: '38' },
  ...{ scrnsht: '', paysts: '', pymntmd: '', pymntvlblty: '1', dlvrymnt: '30', frdlvry: '0', itmttl: '38' },
  ...{ addreqflg: 0, addreqavatar: '', addreqavatar1: '', addreqavatar2: '', addreqreqcontent: '' },
  ...{
    shopactive: '1',
    itmdscnt: '0',
    itmdscttl1: '',
    orgprice: '38.00',
    ovrllgst: '0.00',
    lat: '',
    lng: '',
  },
};

/**
 * One service at the professional's place. The sum of 295 is itmorgttl1 plus itmorggst1, 250 + 45;
 * the 150 in vstmnt is sent but not added, as hmvst is '0'.
 */
const serviceRequest = {
  ...{ srvccusid: '1', avatar: '', avatar1: '', avatar2: '', srvcid: '501', srvcname: 'Kumar' },
  ...{ srvctypeid: '1', srvcphone: '9840050001', srvcemail: 'professional501@example.com' },
  ...{ srvcaddress: '112, Nehru Road, Kalyan Nagar', srvcaddsid: '5011', cusname: 'Joseph Mathew' },
  ...{ srvccusphn: '9000000005', cusemail: 'joseph@example.com', shopname: 'Kumar Electricals' },
  ...{ cusaddsid: '', cusaddress: '', sbLclty: 'Nehru Road', lclty: 'Kalyan Nagar' },
  ...{ sbAdmnstrtvr: 'Kalyan Nagar', admnstrtvr: 'Tamil Nadu', ctryNm: 'India', delivery: '' },
  ...{ cusreqenddate: expect.any(Number), cusreqsentdate: moment, add: '', reqcontent: 'Any evening' },
  ...{ chkdl: '1', pstlCd: '600004', rtcrdid: '5011011', count: '', fllttl: '295', scrnsht: '', paysts: '' },
  ...{ pymntmd: '2', pymntvlblty: '0', dlvrymnt: '', hmvst: '0', itmttl: '295', vstmnt: '150', frvst: '0' },
  ...{ addreqflg: 0, addreqavatar: '', addreqavatar1: '', addreqavatar2: '', addreqreqcontent: '' },
  ...{ itmdscttl1: '0', itmorggst1: '45', itmorgttl1: '250', shopactive: '1' },
};

/**
 * Opens whatever company the tapped marker stands for. For this reason companyRequest compares the
 * id and the phone number of the company with patterns and not with fixed values.
 */
async function openCompany(page: Page, wish: string): Promise<void> {
  await chooseTile(page, wish);
  await tapMarker(page);
  await card(page).click();
}

/**
 * Fills the fields that both requests to a company need. The wheels keep what they offer, which
 * companyRequest expects to be world.day(1) from 09:00 to 10:00, unlike the times in the other
 * forms.
 */
async function inviteCompany(page: Page): Promise<void> {
  await setWheels(page, 'Event Date');
  await setWheels(page, 'Start Time');
  await setWheels(page, 'End Time');
  await textField(page, 'Enter your Request Details').fill('Two classes');
  await textField(page, 'Total Number of Participants').fill('60');
}

/**
 * The expected request without a venue: the address and its coordinates are empty texts. The row
 * with a venue replaces them in place, so the order stays as it is here. The typed number of
 * participants remains the text '60'.
 */
const companyRequest = (world: World) => ({
  ...{ pclimg: '', pclimg1: '', pclimg2: '', reqcntnt: 'Two classes', stdfile: '', pclreqsentdate: moment },
  ...{ plcmntfcrid: '1', plcphn: '9000000006', crpdtlid: expect.stringMatching(/^40\d\d$/), ctgtxt: 'crpiv' },
  ...{ crpphone: expect.stringMatching(/^98400700\d\d$/), plcnm: 'Lakshmi Iyer' },
  ...{ clgnm: 'Marina Engineering College', pclreqenddate: expect.any(Number), nosts: '60' },
  ...{ vntdt: world.day(1), starttm: '09:00', endtm: '10:00', clgmplctn: '', clglt: '', clglng: '' },
  ...all('', 'vntthrghfr vntsbthrghfr vntadmnstrtvr vntctryNm vntlclty vntsbAdmnstrtvr vntsbLclty vntpstlCd'),
});

/**
 * The date is read from the stored event, so the record stays right when that date moves. The text
 * has to match to the letter, spaces included. The single answer goes into ansr1, and the unused
 * answers are sent as empty texts.
 */
const eventApplication = (world: World) => ({
  ...{ vntid: '2013', ctg: null, vntcusid: '1', vntcusphn: '9000000003', reqdt: moment },
  ...{ vntcusmail: 'anita@example.com', vntcusnm: 'Anita Desai', status: '1', dob: expect.any(Number) },
  ...{ nosts: '60', nosts2: '40', nosts3: '10' },
  ...all('', 'nosts4 nosts5 nosts6 nosts7 nosts8 nosts9 nosts10'),
  ...{ vntname: 'Run for Clean Water', vntdt: world.event('2013')!.vntdt, startdt: '05:30', enddt: '09:00' },
  ...{ cusorgid: '92013', cusorgphn: '9840090013' },
  text: 'Anita Desai Applied for this Event Run for Clean Water- KeluApp.',
  ...{ ansr1: 'On the map', ansr2: '', ansr3: '', ansr4: '', ansr5: '' },
  ...{ scrnsht: '', paysts: '', pymtmd: '', pdprz: null, prcclss: '' },
  ...{ tempid1: expect.stringMatching(/^\d+$/), tempid2: '', tempid3: '' },
});

/**
 * The names of the ticket prices with a further 1 at the end: stamt becomes stamt1, and stamt10
 * becomes stamt101. `classes` cannot make them, as it adds nothing behind the number.
 */
const secondPrices = 'stamt1 stamt21 stamt31 stamt41 stamt51 stamt61 stamt71 stamt81 stamt91 stamt101';

/**
 * An application to a company, and the base for the application to a college's event. The answers
 * stand in falling order, from ansr5 to ansr1, and must stay so. An inner spread keeps the empty
 * members between dgr and ugprcnt in their places.
 */
const careerApplication = {
  ...{ stdctg: '1', mgsphn: '9000000002', ctgry: '', crpid: '73010', ctg: 'ntrnshp', pstrid: '3010' },
  ...{ mgsid: '1', clgid: '1', latt: '', lngg: '', crprtctgtxt: '', crpphone: '9840060010', srchkms: '' },
  ...{ dgrgrdt: 'UG', yrpsng: '2027', dgr: 'B.E.', ...all('', 'dgrspz xprcnt xllprcnt dplmprcnt') },
  ...{ ugprcnt: '60', autoapprv: '0', pgprcnt: '', phdprcnt: '', msgndr: '', hstryrrs: 'current' },
  ...{ crntlrrprsntdg: '2', dgrtyp: '', srchaddtyp: 'CA' },
  ...all('', 'vntid plcclgname plcmntfcrid plcphn itiyrpsng'),
  reqdt: moment,
  ...all('', 'dplmyrpsng ugyrpsng pgyrpsng phdyrpsng stdntper stdntpernm ansr5 ansr4 ansr3 ansr2 ansr1'),
  ...{ paysts: '0', scrnsht: '', pymtmd: '', pdprz: '' },
  ...all('', 'prrgs prrdt erlybrdffr erlybrddt ffrtyp'),
  ...all('', `${classes('totalvalue')} ${classes('stamt')} ${secondPrices} ${classes('tcktnm')} prcclss`),
  ...all('', 'hgstdgr skllst course language seldgr ddgr2 ddgr1 dgrspz1 dgrspz2'),
  ...all('', 'vntphtlnk vntphtlnk1 vntvdlnk vntvdlnk1 vntwbstlnk vntwbstlnk1'),
  pstrpublic: '1',
};

/**
 * The birth date is sent as a number, whatever its value, while the times are texts. The two
 * spaces in the text belong to what is sent, so an editor that joins them breaks the test.
 */
const bloodApplication = {
  ...{ bldid: '5009', ctg: '', bldcusid: '1', bldcusphn: '9000000004', reqdt: moment },
  ...{ bldcusmail: 'imran@example.com', bldcusnm: 'Imran Khan', nounts: '2', status: '' },
  ...{ dob: expect.any(Number), bldgrup: 'O+', blddt: '', startdt: '14:00', enddt: '19:30' },
  ...{ cusorgid: '85009', cusorgphn: '9840080009', text: 'Imran Khan Applied  for this Blood Request.' },
  ...{ ansr1: 'Never', ansr2: '', ansr3: 'No', ansr4: '', ansr5: '' },
  ...all('', 'scrnsht paysts pymtmd pdprz'),
};

const profileParts = 'sbthrghfr thrghfr sbLclty sbAdmnstrtvr lclty admnstrtvr pstlCd ctryNm';
/**
 * Puts the prefix before each name. The expression matches the empty spot where a word begins, so
 * nothing is replaced: with 'wrk' the first name becomes wrksbthrghfr. The end of a word does not
 * match, since no word character follows there.
 */
const named = (prefix: string) => profileParts.replace(/\b(?=\w)/g, prefix);

/** The payload for a changed row in the profile of a customer whose home address has no area. */
const customer = (change: object, flat: string) => ({
  ...change,
  ...{ sbthrghfr: flat, thrghfr: 'Beach Road', sbLclty: '', sbAdmnstrtvr: 'Chennai', lclty: 'Chennai' },
  ...{ admnstrtvr: 'Tamil Nadu', pstlCd: '600005', ctryNm: 'India', cushlng: 80.2757, cushlat: 13.0587 },
  ...all('', `${named('wrk')} cuswlng cuswlat`),
  ...all('', `${named('othr')} cusolng cusolat`),
});

/**
 * Types a flat and an area but does not save them. One row then saves the name instead, to see
 * what of the unsaved address travels with it; another saves the address itself.
 */
async function typeAddress(page: Page): Promise<void> {
  await button(page, 'Edit Address').click();
  await textField(page, 'Flat/Door No.').fill('14');
  await textField(page, 'Area/Blocks').fill('Marina');
}

async function openProfile(page: Page): Promise<void> {
  await page.goto('/profile');
}

/**
 * What accompanies a changed field in the profile of a student. The row puts the changed field in
 * front, so that its members come first in the payload. The home and present addresses are sent
 * with all parts empty.
 */
const studentChange = {
  ...{ crntlrrprsntdg: 'yes', hstrybcklg: 'UG', ttlnmbrrs: '1', mgsid: '1', mgsphn: '9000000002' },
  ...all('', `hmaddrs hmlat hmlng ${named('hm')} praddrs prlat prlng ${named('pr')}`),
  ...{ idcardimg: '1', acronym: 'K.Sel', prcnttill: '5th', prcntntrcv: '0', hgstdgrprcnt: '' },
  dffrntlyabld: '',
};

/**
 * The stored degree as the form returns it. The percentage travels whole and in two pieces:
 * '81.25', then '81' and '25'. The row for a new degree spreads this record for the order, and
 * clears or replaces what differs.
 */
const degree = {
  ...{ stdqlftndtlsid: '1', mgsid: '1', dgrgrdt: 'UG', dgrtyp: 'Engineering', dgrnm: 'B.E.' },
  ...{ spclztn: 'Computer Science', prcnt: '81.25', yrpsng: '2027', hstryrrs: 'no', hstrybcklg: 'UG' },
  ...{ prcnttill: '5th', prcntntrcv: '0', crntlrrprsntdg: 'yes', ttlnmbrrs: '1', plcmntfcr: 'Lakshmi Iyer' },
  ...{ mblplcmntfcr: '9000000006', mldplcmntfcr: 'lakshmi@example.com', clgid: '6001', active: '1' },
  ...{ percent: '81', decimal: '25', unvtyp: '', unvrstynm: 'Anna University', clgsrtnm: '' },
  ...{ clgnm: 'Marina Engineering College', clgstt: 'Tamil Nadu', clgdstrct: 'Chennai' },
  clgmplctn: '14, Beach Road, Triplicane, Chennai, Tamil Nadu, 600005, India',
  ...{ clglt: 13.0569, clglng: 80.2787, location: '', dldgrck: '0', curt_dgrgrdt: 1 },
};

/**
 * A row that saves one field expects the name of that field and its new value beside the rest of
 * the record. The members for this pair differ by user: varnm and varb for both kinds of
 * customers, vntvar and vntvarc for event users, bldvar and bldvarc for blood users, varnm and
 * varc for students, vara and varb for officers.
 */
const profiles: Row[] = [
  {
    form: "a customer's name, while parts of an address are typed",
    who: 'shopper',
    // The area is emptied in the stored record before the profile is loaded, so that an area in
    // the payload could come from the typed text alone.
    open: async (page, { people }) => {
      people.shoppers[0].sbLclty = '';
      await openProfile(page);
    },
    // The address is still being edited when the name is changed, which is the case that this row
    // is about.
    fill: async (page) => {
      await typeAddress(page);
      await button(page, 'Edit Name').click();
      await textField(page, 'Name').fill('Priya Kumar');
    },
    send: 'Save Name',
    endpoint: 'cusproupdu',
    // The typed flat 14 travels with the name, but the typed area does not: sbLclty stays empty.
    // It is sent once the address itself is saved, as the next row expects.
    record: () => {
      const change = { usrprfdt: moment, varnm: 'cusname', varb: 'Priya Kumar' };
      return customer({ ...change, userid: '1', cusphone: '9000000001' }, '14');
    },
  },
  {
    form: "a customer's address, completed by hand",
    who: 'shopper',
    open: async (page, { people }) => {
      people.shoppers[0].sbLclty = '';
      await openProfile(page);
    },
    fill: typeAddress,
    send: 'Save Address',
    endpoint: 'cusproupdu',
    // The full address is joined from the flat, the road, the area and the larger places, so the
    // typed area appears in the middle. The later sbLclty replaces the empty one of `customer`
    // without moving it.
    record: () => {
      const varb = '14, Beach Road, Marina, Chennai, Chennai, Tamil Nadu, 600005, India';
      const change = { usrprfdt: moment, varnm: 'cusaddress', varb, userid: '1', cusphone: '9000000001' };
      return { ...customer(change, '14'), sbLclty: 'Marina' };
    },
  },
  {
    form: "a service customer's e-mail address",
    who: 'serviceCustomer',
    // The stored address is given the same road and the same missing area as the shopper's, so
    // that `customer` can describe this record too. The flat is not typed here, hence the stored
    // 7.
    open: async (page, { people }) => {
      Object.assign(people.serviceCustomers[0], { thrghfr: 'Beach Road', sbLclty: '' });
      await openProfile(page);
    },
    // The address is saved without a change, and saving asks for a confirmation. The request is
    // expected only from the 'Ok' that follows, and it carries a link at its end.
    fill: async (page) => {
      await button(page, 'Edit Mail ID').click();
      await button(page, 'Save Mail ID').click();
    },
    send: 'Ok',
    endpoint: 'srvccusproupd',
    record: () => {
      const change = { usrprfdt: moment, varnm: 'cusmail', varb: 'joseph@example.com' };
      return { ...customer({ ...change, srvccusid: '1', srvccusphn: '9000000005' }, '7'), link };
    },
  },
  {
    form: "an event user's gender",
    who: 'eventUser',
    open: openProfile,
    fill: (page) => button(page, 'Edit Gender').click(),
    send: 'Save Gender',
    endpoint: 'vntprof',
    // Details that the user has not given are null here, not empty texts. The gender is sent
    // twice, as the changed value and as a member of the whole record.
    record: () => ({
      ...{ prtcpntnm: 'Anita Desai', vntvarc: 'Female', vntvar: 'prtcpntgndr' },
      ...{ prtcpntemail: 'anita@example.com', vntprfdt: moment, prtcpntgndr: 'Female' },
      ...{ prtcpntdbh: '1994-08-12', vntcusid: '1', cusphone: '9000000003', prtcpntocptn: 'emp' },
      ...{ nmorg: null, wbst: null, qulfctn: 'B.Com.', dffrntlyabld: null, lnkdyn: null },
    }),
  },
  {
    form: 'the profile of a blood user that asks for the groups',
    who: 'bloodUser',
    open: (page) => page.goto('/tabs/tab3'),
    fill: (page) => page.locator('app-status ion-menu-button').click(),
    send: 'Profile',
    endpoint: 'bldctglst',
    // The click on 'Profile' itself sends this request, with a record that is still blank: even
    // the id of the signed-in user is missing. The one member that is not an empty text is
    // emailvalidator, the number 0.
    record: () => ({
      ...{ bldcusid: '', cusname: '', cusemail: '', emailvalidator: 0 },
      ...all('', 'cusdbh cusgndr cusocptn fb instgrm lnkdyn profiledited bldgrup nmorg cusaddress'),
      ...all('', 'sbthrghfr thrghfr sbLclty sbAdmnstrtvr lclty admnstrtvr pstlCd ctryNm cushlng cushlat'),
    }),
  },
  {
    form: "a blood user's name",
    who: 'bloodUser',
    open: openProfile,
    fill: (page) => button(page, 'Edit Name').click(),
    send: 'Save Name',
    endpoint: 'bldprof',
    // The missing address is null as a whole, and so are its coordinates, while its parts are
    // empty texts.
    record: () => ({
      ...{ cusname: 'Imran Khan', bldgrup: 'O+', cusemail: 'imran@example.com', profiledited: moment },
      ...{ cusgndr: null, cusdbh: '1990-02-20', cusocptn: null, nmorg: null, instgrm: null, lnkdyn: null },
      ...{ fb: null, bldcusid: '1', cusphone: '9000000004', bldvarc: 'Imran Khan', bldvar: 'cusname' },
      ...{ cusaddress: null, sbthrghfr: '', cushlat: null, cushlng: null },
      ...all('', 'thrghfr sbLclty sbAdmnstrtvr lclty admnstrtvr pstlCd ctryNm'),
    }),
  },
  {
    form: "a student's name",
    who: 'student',
    open: openProfile,
    fill: async (page) => {
      await button(page, 'Edit Name').click();
      await textField(page, 'Name').fill('K.Selvam');
    },
    send: 'Save Name',
    endpoint: 'fysprof',
    record: () => ({ mgsprfdt: moment, varnm: 'mgsname', varc: 'K.Selvam', ...studentChange }),
  },
  {
    form: "an officer's name, after another college was chosen and dropped",
    who: 'officer',
    open: openProfile,
    // Another college is begun and cancelled before the name is saved. Without the 'Cancel', the
    // row would not show whether dropped choices are left behind.
    fill: async (page) => {
      await button(page, 'Edit Name of the College').click();
      await button(page, 'OK').click();
      await pick(page, 'College Type', 'Engineering');
      await pick(page, 'State', 'Kerala');
      await button(page, 'Cancel').click();
      await button(page, 'Edit Name').click();
    },
    send: 'Save Name',
    endpoint: 'plcprof',
    // The type and the state that were picked before must not appear: clgtyp and the members for
    // the college are expected to be empty.
    record: () => ({
      ...{ plcprfdt: moment, vara: 'plcnm', varb: 'Lakshmi Iyer' },
      ...all('', 'clgstt unvrstynm clgnm clgid clgdstrct'),
      ...{ id: '1', phn: '9000000006', clgtyp: '' },
    }),
  },
  {
    form: 'a degree that is left as it was',
    who: 'student',
    open: openProfile,
    fill: (page) => button(page, 'Edit UG (Current Degree) Details').click(),
    send: 'Submit',
    endpoint: 'stdvludt',
    record: () => degree,
  },
  {
    form: 'a new degree',
    who: 'student',
    open: openProfile,
    fill: (page) => addDiploma(page),
    send: 'Submit',
    endpoint: 'svqlfctn',
    // The stored degree is spread first for the order of the members. What belongs to a current
    // degree is then cleared, and 72 percent appears as '72.00', '72' and '00'.
    record: () => ({
      ...degree,
      ...all('', 'dgrtyp dgrnm hstryrrs hstrybcklg prcnttill crntlrrprsntdg ttlnmbrrs'),
      ...all('', 'plcmntfcr mblplcmntfcr mldplcmntfcr curt_dgrgrdt'),
      ...{ dgrgrdt: 'Diploma', prcnt: '72.00', percent: '72', decimal: '00' },
      ...{ unvrstynm: 'DoTE-TN', clgnm: 'Central Polytechnic, Salem', clgdstrct: 'Salem' },
      // Whatever the lists and the wheels offer first
      ...all(expect.stringMatching(/./), 'spclztn yrpsng clgid clgmplctn'),
      ...all(expect.any(Number), 'clglt clglng'),
    }),
  },
];

/** The template of the message that an event is cancelled. */
const eventCancelled = '1107160000000000012';

/**
 * Stops before the last confirmation, because the 'Yes' is the click that sends. The first event
 * that can be cancelled is taken, so the result depends on the order of the list: the organiser's
 * row expects 9029, while the officer's row accepts whichever id comes.
 */
async function cancelEvent(page: Page): Promise<void> {
  await page.goto('/evntstts');
  await page.getByRole('button', { name: 'Cancel' }).first().click();
  await page.getByRole('alertdialog').getByRole('textbox').fill('Rain');
}

const rows: Row[] = [
  ...profiles,
  {
    form: 'a blood request that asks for the groups',
    who: 'bloodUser',
    open: mapThere,
    send: /^Need Blood/,
    endpoint: 'bldctglst',
    // The groups are asked for by the click that opens the form, so nothing is filled yet, and the
    // untouched record goes out as it is.
    record: () => bloodRequest,
  },
  {
    form: 'a blood request',
    who: 'bloodUser',
    open: async (page) => {
      await mapThere(page);
      await button(page, /^Need Blood/).click();
    },
    fill: askForBlood,
    send: 'Broadcast',
    endpoint: 'bldpstr',
    record: sentBloodRequest,
  },
  {
    form: 'a blood request that is filled in',
    who: 'bloodUser',
    open: async (page) => {
      await mapThere(page);
      await button(page, /^Need Blood/).click();
    },
    // Starts from askForBlood, which has ticked Lunch. 'Not Applicable' has to come last, so that
    // there is a tick for it to remove.
    fill: async (page) => {
      await askForBlood(page);
      await answer(page, 'Eligible Blood Group', 'O-');
      await answer(page, 'Search Radius', '20 KM');
      await textField(page, 'Enter your Blood Request').fill('Please call first.');
      await tick(page, /Willing to Pay/);
      await textField(page, '₹ Price Per Unit').fill('300');
      // The price stays when its tick is removed and set again.
      await tick(page, /Willing to Pay/);
      await tick(page, /Willing to Pay/);
      await textField(page, 'Write your Question 1 Here?').fill('Are you well?');
      // This removes the ticks of all meals.
      await tick(page, 'Not Applicable');
    },
    send: 'Broadcast',
    endpoint: 'bldpstr',
    // The four meals are expected as the number 0, where an untouched one would be the text '0'.
    // The extra group joins the required one in elbldgrup, and '20 KM' is reduced to '20'.
    record: (world) => ({
      ...sentBloodRequest(world),
      reqcontent: 'Please call first.',
      ...all(0, 'lnch dnnr cffsncks brkfst'),
      ntapplcbl: 1,
      qust1: 'Are you well?',
      elbldgrup: ['A-', 'O-'],
      wllpay: 1,
      bldperunt: '300',
      srchkms: '20',
    }),
  },
  {
    form: 'a new event that asks for the types',
    who: 'eventUser',
    open: mapThere,
    send: 'Create Event',
    endpoint: 'vntctglst',
    record: () => event,
  },
  {
    form: 'a new event',
    who: 'eventUser',
    open: beginEvent,
    fill: async (page) => {
      await describeEvent(page);
      await answer(page, 'Prior Registration Must', 'N/A');
      await textField(page, 'Total No. of Seats').fill('40');
    },
    send: 'Broadcast',
    endpoint: 'vntpstr',
    // freeEvent comes first and sets nosts to null; the 40 seats are put in after it. Swapped, the
    // seats would be lost from the expected record. The same number is expected in ovralladded,
    // while ovrllnosts stays 0.
    record: (world) =>
      sentEvent(world, { ...freeEvent, prrgs: 'No', prrdt: null, nosts: 40, ovralladded: 40 }),
  },
  {
    form: 'a new event with classes and an offer',
    who: 'eventUser',
    open: beginEvent,
    // The number of classes goes from 3 down to 2 after the third one was filled. Nothing of it
    // may remain: the members with a 3 keep the empty texts of the base.
    fill: async (page) => {
      await describeEvent(page);
      await answer(page, 'From', '18');
      await answer(page, 'To', '40');
      await answer(page, 'Eligible Gender', 'Transgender', 'Female');
      await answer(page, 'Eligible Occupation', 'Student', 'Employed');
      await tick(page, 'Paid Event');
      await tick(page, /^Pay Before Event/);
      await setWheels(page, 'Pay on or before');
      await setWheels(page, 'Register on or before');
      // The third class is removed again.
      await answer(page, 'Price Class', '3');
      await fillClass(page, 3, 'Sofa', '5', '900');
      await answer(page, 'Price Class', '2');
      await fillClass(page, 1, 'Hall', '10', '333');
      await fillClass(page, 2, 'Front', '20', '500');
      await textField(page, 'Total Number of Tickets').fill('30');
      await textField(page, 'Google Pay UPI ID').fill('anita@kelupay');
      await tick(page, 'Early Bird Offer');
      await answer(page, 'Offer Type', 'Offer By Seat');
      await textField(page, 'Offer valid Till Ticket Class(1)').fill('4');
      await textField(page, 'Offer valid Till Ticket Class(2)').fill('5');
      await answer(page, 'Discount Type', 'Discount By Percent(%)');
      await textField(page, 'Discount Percentage').fill('10');
      await textField(page, 'Write your Question 1 Here?').fill('Your T-shirt size?');
    },
    send: 'Broadcast',
    endpoint: 'vntpstr',
    // The totals are the prices less 10 percent: 333 gives 299.7 and 500 gives 450. The seats of
    // both classes make up the 30 tickets. The chosen genders and occupations are expected in
    // another order than they were picked, 'Female,Transgender' and 'emp,std'.
    record: (world) =>
      sentEvent(world, {
        ...{ elgblagestrt: 18, elgblagend: 40, elgblgndr: 'Female,Transgender', elgblccptn: 'emp,std' },
        ...{ pdvnt: 1, pymntmdnwaap: 1, pymntmd: 1, prrgs: 'Yes', prrdt: world.day(0), pydt: world.day(0) },
        ...{ prcclss: '2', ovrllnosts: 30, ovralladded: 30 },
        ...{ tcktnm: 'Hall', nosts: 10, stamt: '333', erlybrdst: 4, totalvalue: 299.7 },
        ...{ tcktnm2: 'Front', nosts2: 20, stamt2: '500', erlybrdst2: 5, totalvalue2: 450 },
        ...{ erlybrdffr: 1, ffrtyp: 'seat', erlybrddt: null },
        ...{ dscnttyp: 'prcntg', dscntprcntg: '10', dscntprz: null },
        vntgglpyupi: 'anita@kelupay',
        qust1: 'Your T-shirt size?',
      }),
  },
  {
    form: 'a broadcast',
    who: 'officer',
    // The click on 'Broadcast All' also sends a request of its own, for the own college, which a
    // later row checks. Here it merely opens the form.
    open: async (page) => {
      await findColleges(page);
      await button(page, 'Broadcast All').click();
    },
    fill: async (page) => {
      await answer(page, 'Request Type', 'Workshop');
      await textField(page, 'Event Id').fill('W1');
      await textField(page, 'Enter your Event Details').fill('Two teams.');
      await setWheels(page, 'Event Date');
      // The start time may be in the past.
      await setWheels(page, 'Start Time', '07');
      await setWheels(page, 'End Time');
      await answer(page, 'Prior Registration Must', 'N/A');
      await textField(page, 'Total No. of Seats').fill('80');
      await tick(page, 'Lunch');
    },
    send: 'Broadcast',
    endpoint: 'vntrequest',
    // The members that a free event clears follow those of the broadcast, and the 80 seats have to
    // come after them, or null would win. The chosen hour 07 gives 07:00, and the end is expected
    // an hour later. Here reqdt is a bare date, not a moment.
    record: (world) => ({
      ...broadcast,
      ...{ prrgs: 'No', events: 'std', srchaddtyp: 'CA' },
      ...all('', 'stdntyop dgr1 dgr2 dgrspz1 dgrspz2 skllst lngs crs ctgry stdntper stdntpernm prcnttill'),
      prrdt: null,
      ...freeEvent,
      ...{ nosts: 80, ovralladded: 80, lnch: 1, reqdt: world.day(0) },
      rows: [{ vntdt: world.day(0), strtdt1: '07:00', enddt1: '08:00' }],
    }),
  },
  {
    form: 'a broadcast that asks for the own college',
    who: 'officer',
    open: findColleges,
    send: 'Broadcast All',
    endpoint: 'clgdetails',
    // Sent as soon as 'Broadcast All' is clicked, when just the officer's own details and the name
    // of the college are known. The remaining members are empty texts.
    record: () => ({
      ...all('', 'pclimg pclimg1 pclimg2 reqcntnt stdfile pclreqsentdate'),
      ...{ plcmntfcrid: '1', plcphn: '9000000006', crpdtlid: '', ctgtxt: '', crpphone: '' },
      ...{ plcnm: 'Lakshmi Iyer', clgnm: 'Marina Engineering College', pclreqenddate: '' },
    }),
  },
  {
    form: 'a request to all shops',
    who: 'shopper',
    open: async (page) => {
      await chooseTile(page, 'Vegetables');
      await mapThere(page);
      await button(page, 'Request All').click();
    },
    // 'PickUp' decides that no address is needed, so the expected record has delivery '0', empty
    // addresses and the number 0 for both coordinates.
    fill: async (page) => {
      await button(page, 'PickUp').click();
      await textField(page, 'Enter your Request Details').fill('Okra');
    },
    send: 'Send Request',
    endpoint: 'api/fullst',
    record: () => requestToShops,
  },
  {
    form: 'a request to all professionals that asks for the customer',
    who: 'serviceCustomer',
    // Stops before 'Request All', since that click sends the request which this row checks. The
    // next row clicks it while opening, and watches for the request of the form itself.
    open: async (page) => {
      await chooseTile(page, 'Electrician');
      await mapThere(page);
    },
    send: 'Request All',
    endpoint: 'srvcuser',
    record: () => requestToProfessionals,
  },
  {
    form: 'a request to all professionals',
    who: 'serviceCustomer',
    open: async (page) => {
      await chooseTile(page, 'Electrician');
      await mapThere(page);
      await button(page, 'Request All').click();
    },
    fill: async (page) => {
      await button(page, "Visit to Professional's Place").click();
      await textField(page, 'Enter your Request Details').fill('Two fans');
    },
    send: 'Send Request',
    endpoint: 'srvcapi/fullst',
    // The base has the name, the mail address and the dates as empty texts, and here they are
    // filled in place. The list of rows is new, so it comes at the end. The visit to the
    // professional's place is hmvst '0'.
    record: () => ({
      ...requestToProfessionals,
      ...{ cusname: 'Joseph Mathew', cusmail: 'joseph@example.com', hmvst: '0', cusreqsentdate: moment },
      ...all(expect.any(Number), 'cusreqallenddate cusreqchkdate cusreqenddate'),
      ...{ reqcontent: 'Two fans', rows: expect.any(Array) },
    }),
  },
  {
    form: 'an event in which nothing is changed',
    who: 'eventUser',
    open: openEvent,
    send: 'Update',
    endpoint: 'vntdetailsupd',
    // The form sends seats and totals as numbers but keeps the prices as texts. The totals are the
    // prices less the discount of 20 percent: 300 gives 240 and 500 gives 400.
    record: () => changedEvent,
  },
  {
    form: 'an event with more seats and without its offer',
    who: 'eventUser',
    open: openEvent,
    // The classes have fields with the same names, so the field is looked up within the group of
    // the second class. The new total has to include the four seats of the unnamed class: 30 + 20
    // + 4 = 54.
    fill: async (page) => {
      const fields = page.getByRole('group', { name: 'Ticket Class (2)' });
      await fields.getByRole('textbox', { name: 'Number of Tickets' }).fill('20');
      await textField(page, 'Total Number of Tickets').fill('54');
      // The offer is stored as active, so this tick removes it.
      await tick(page, 'Early Bird Offer');
      await tick(page, 'Auto-Approve');
    },
    send: 'Update',
    endpoint: 'vntdetailsupd',
    record: () => ({
      ...changedEvent,
      ...{ nosts2: 20, ovrllnosts: 54, ovralladded: 54, autoapprv: 1 },
      ...{ erlybrdffr: 0, ffrtyp: '', erlybrdst: '', dscnttyp: '', dscntprcntg: '' },
    }),
  },
  {
    form: 'the created events that ask who the organiser is',
    who: 'eventUser',
    open: async (page) => {
      await mapThere(page);
      await button(page, 'menu').click();
    },
    send: 'Created Events',
    endpoint: 'vntmlnmdtls',
    // Only the id and the number identify the organiser. The date, the mail address and the name
    // are sent as empty texts.
    record: () => ({ vntcusid: '1', vntcusphn: '9000000003', ...all('', 'reqdt vntcusmail vntcusnm') }),
  },
  {
    form: 'an event that its organiser cancels',
    who: 'eventUser',
    open: cancelEvent,
    send: 'Yes',
    endpoint: 'vntdel',
    // The organiser's request names its template tempid1, whereas the officer's, in the next row,
    // names it tempid. The typed reason is looked for inside the text, so the words around it are
    // free to vary.
    record: () => ({
      vntcusid: '1',
      tempid1: eventCancelled,
      vntid: '9029',
      text: expect.stringContaining('Event is Cancelled. Reason: Rain'),
    }),
  },
  {
    form: 'an event that its officer cancels',
    who: 'officer',
    open: cancelEvent,
    send: 'Yes',
    endpoint: 'vntdel',
    record: () => ({
      plcmntfcrid: '1',
      vntid: expect.anything(),
      text: expect.stringContaining('Event is Cancelled. Reason: Rain'),
      tempid: eventCancelled,
    }),
  },
  {
    form: 'a broadcast in which nothing is changed',
    who: 'officer',
    open: (page) => page.goto('/edit;vntid=3664;reqctg=2'),
    send: 'Update',
    endpoint: 'plcPosterUpd',
    record: () => changedBroadcast,
  },
  {
    form: 'a request to a company in which nothing is changed',
    who: 'officer',
    open: (page) => page.goto('/edit;vntid=5005;reqctg=1'),
    send: 'Update',
    endpoint: 'pclvntupd',
    // Takes the values to compare from the stored request, so the record follows the test data. It
    // is found by its id; without it the row would throw. Members that belong to a broadcast alone
    // are cleared in place, and plcid and the two dates are added at the end.
    record: (world) => {
      const stored = world.companyRequests.find(({ pclrqstid }) => pclrqstid === '5005')!;
      return {
        ...changedBroadcast,
        ...{ jbid: '', reqcontent: stored.reqcntnt, nosts: stored.nosts },
        ...{ avatarc: stored.pclimg, avatar1c: stored.pclimg1, avatar2c: stored.pclimg2 },
        ...all('0', 'lnch dnnr cffsncks ntapplcbl brkfst pdvnt pymntmd'),
        ...all('', 'prcclss ovrllnosts ovralladded vntaccno vntifsc vntcnfrmaccno'),
        ...all('', 'tcktnm stamt tcktnm2 nosts2 stamt2'),
        ...{ reqctg: '1', vntid: '5005' },
        ...{ plcid: '31', pclreqsentdate: moment, pclreqenddate: moment },
      };
    },
  },
  {
    form: 'a blood request in which nothing is changed',
    who: 'bloodUser',
    open: (page) => page.goto('/edit;bldid=9102;reqctg=4'),
    send: 'Update',
    endpoint: 'bldPstrUpd',
    // Ticks come back as they are stored: '1' where set and an empty text otherwise, with no '0'
    // among the meals. Both dates at the end are full moments, while requests to shops have
    // numbers for their later dates.
    record: () => ({
      ...{ bldcusid: '1', bldprsnnm: 'Imran Khan', bldprsnml: 'imran@example.com' },
      ...all('', 'ctg vntname vntcusphn reqdt payment_id pydt'),
      ...all('0', 'pdvnt autoapprv erlybrdffr'),
      ...all('', 'ffrtyp erlybrdst erlybrddt dscnttyp dscntprcntg dscntprz totalvalue'),
      ...{ bldpnm: 'Ward 4, Bed 7', bldgrup: 'B+', elbldgrup: ['B+', 'B-', 'O+', 'O-'], nounts: '3' },
      ...{ srchkms: '10', reqcontent: 'Surgery on that day. Please eat before you come.' },
      ...{ ntapplcbl: '', brkfst: '', lnch: '1', dnnr: '', cffsncks: '1', wllpay: '1', bldperunt: '500' },
      ...all('', 'qust1 qust2 qust3 qust4 qust5'),
      ...{ bldcusphn: '9000000004', bldid: '9102', bldreqsentdate: moment, pclreqenddate: moment },
    }),
  },
  {
    form: 'a new shop customer',
    // The row names no user, because this number is not registered yet; openForm leads it to the
    // form. The form is sent without any entry, so the record shows the mere defaults.
    open: (page, world) => openForm(page, world, 'ctgrys=1;ppl=', '9100000001'),
    send: 'Submit',
    endpoint: 'api/otpverify',
    record: () => newCustomer,
  },
  {
    form: 'a new event user',
    open: (page, world) => openForm(page, world, 'ctgrys=3;ppl=', '9100000001'),
    send: 'Submit',
    endpoint: 'vntapi/otpverify',
    record: () => ({
      ...newCustomer,
      ...all(null, 'cusname cusemail prtcpntgndr prtcpntdbh prtcpntocptn'),
    }),
  },
  {
    form: 'a new service customer',
    open: (page, world) => openForm(page, world, 'ctgrys=5', '9100000001'),
    send: 'Submit',
    endpoint: 'userReg',
    // The addresses stand in front as for a new shop customer, but the number is called
    // srvccusphn, and the further personal members are absent.
    record: () => ({
      ...threeAddresses,
      code: otp,
      srvccusphn: '9100000001',
      ...all('', 'cusname cusemail'),
      cusregdt: moment,
      split_cusaddress: '',
      link,
    }),
  },
  {
    form: 'a number that asks for the blood groups',
    open: (page) => logIn(page, 'ctgrys=4'),
    send: 'Get OTP',
    endpoint: 'bldctglst',
    // The typed number is not in this request: cusphone is empty like the other members. The parts
    // of the address are put in through `parts`, which gives them their order.
    record: () =>
      all(
        '',
        `cusregdt cusphone cusname cusemail cusgndr cusocptn cusdbh lnkdyn fb instgrm bldgrup nmorg ${parts} cusaddress cushlng cushlat`,
      ),
  },
  {
    form: 'a new blood user',
    open: (page, world) => openForm(page, world, 'ctgrys=4', '9100000001'),
    fill: async (page) => {
      await answer(page, 'Blood Group', 'O-');
      await pinAddress(page, 'YOUR ADDRESS');
    },
    send: 'Submit',
    endpoint: 'bldapi/otpverify',
    record: () => newBloodUser,
  },
  {
    form: "a number that may be a student's",
    open: async (page) => {
      await logIn(page, 'ctgrys=2;stdctg=1');
      await chooseFrom(page.locator('ion-select'), 'Student');
    },
    send: 'Get OTP',
    endpoint: 'stdnt',
    record: () => student,
  },
  {
    form: 'a new student',
    open: (page, world) => openForm(page, world, 'ctgrys=2;ppl=1;stdctg=1', '9100000001'),
    fill: fillFirstDegree,
    send: 'Save & Next',
    endpoint: 'newmgstdntsrgs',
    record: () => newStudent,
  },
  {
    form: 'the new college of a student',
    // The same steps and the same button as in the row above, since one click sends both the
    // student and the unknown college. Each row waits for one of the two.
    open: (page, world) => openForm(page, world, 'ctgrys=2;ppl=1;stdctg=1', '9100000001'),
    fill: fillFirstDegree,
    send: 'Save & Next',
    endpoint: 'addunv',
    // Beside the new college, the payload carries entries for the kinds of degrees from ITI to
    // Fellowship, with their own numbered names. What the student chose appears in the state, the
    // university, the type, the district and the coordinates.
    record: () => ({
      dgrspclztn4: '',
      ...all('ITI', 'dgrgrdt4 dgrtyp4 dgr4'),
      dgrspclztn: '',
      ...all('Diploma', 'dgrgrdt dgrtyp dgr'),
      ...{
        dgrspclztn1: '',
        dgrgrdt1: 'UG',
        dgrgrdtfll1: 'Under Graduate',
        dgrtyp1: '',
        dgrfll1: '',
        dgr1: '',
      },
      ...{
        dgrspclztn2: '',
        dgrgrdt2: 'PG',
        dgrgrdtfll2: 'Post Graduate',
        dgrtyp2: '',
        dgrfll2: '',
        dgr2: '',
      },
      ...{ dgrspclztn3: '', dgrgrdt3: 'Fellowship', dgrtyp3: 'Fellowship', dgr3: 'Ph.D' },
      ...all('', 'dgrpg dgrspclztnpg dgrug'),
      ...{
        unvrstynm: 'Anna University',
        clgstt: 'Tamil Nadu',
        clgnm: 'Coral College',
        clgtyp: 'Engineering',
      },
      ...all('', 'pgdgrtyp2 ugdgrtyp2 dgrspclztnug'),
      ...{ clgdstrct: 'Salem', clglct: '', clglt: 13.0827, clglng: 80.2707 },
      ...all('', 'dgrspclztnphd dgrspclztndplm dgrspclztniti'),
    }),
  },
  {
    form: "a number that may be an officer's",
    open: async (page) => {
      await logIn(page, 'ctgrys=2;stdctg=');
      await chooseFrom(page.locator('ion-select'), /^Placement/);
    },
    send: 'Get OTP',
    endpoint: 'plcmntffcr',
    record: () => officer,
  },
  {
    form: 'a new officer',
    open: (page, world) => openForm(page, world, 'ctgrys=2;ppl=2;stdctg=', '9100000001'),
    // The last step clicks 'Submit', which asks for a confirmation; the request comes from the
    // 'Ok' after it. The message is awaited before the answer is changed, so that the predecessor
    // has really been chosen by then.
    fill: async (page) => {
      await textField(page, 'Full Name').fill('Meera Nair');
      await setWheels(page, 'Date of Birth');
      await textField(page, 'Email ID').fill('meera@example.com');
      await setWheels(page, 'Select Month & Year of Joining');
      await pick(page, 'College Type', 'Engineering');
      await pick(page, 'State', 'Tamil Nadu');
      await pick(page, 'University/INIs', 'Anna University');
      await pick(page, 'District', 'Chennai');
      await pick(page, 'College', 'Marina Engineering College');
      // A predecessor who was chosen by mistake leaves nothing in the record.
      await answer(page, 'Are you replaced by someone?', 'Replaced Someone');
      await answer(page, 'Predecessor', 'Lakshmi Iyer');
      await expectToast(page, 'OTP has been Sent to Your Mobile Number');
      await answer(page, 'Are you replaced by someone?', 'Newly Created');
      await button(page, 'Submit').click();
    },
    send: 'Ok',
    endpoint: 'plcmntffcrrgs',
    // The members for a predecessor stay empty as in `officer`, and rplcmnt is 'no'. The date of
    // joining has a month but no day. The coordinates may be of any type but must not be null or
    // undefined.
    record: () => ({
      ...officer,
      regdt: moment,
      code: otp,
      ...{ plcnm: 'Meera Nair', plcdbh: day, plcemail: 'meera@example.com' },
      plcdjng: expect.stringMatching(/^\d{4}-\d\d$/),
      ...{ clgstt: 'Tamil Nadu', unvrstynm: 'Anna University', clgdstrct: 'Chennai', clgtyp: 'Engineering' },
      ...{ clgnm: 'Marina Engineering College', clgid: '6001', rplcmnt: 'no' },
      ...{
        clglt: expect.anything(),
        clglng: expect.anything(),
        location: expect.stringContaining('Chennai'),
      },
      link,
    }),
  },
  {
    form: 'an order of one item',
    who: 'shopper',
    open: (page) => page.goto('/requ;id=102;shopid=2'),
    fill: async (page) => {
      await button(page, 'More Onion').click();
      await button(page, 'Checkout').click();
      await button(page, 'PickUp').click();
      await button(page, 'Pay (At Shop)').click();
    },
    send: 'Yes',
    endpoint: 'nvntryrequest',
    record: () => shopOrder,
  },
  {
    form: 'an order that is brought to the third address, with a wish for what is missing',
    who: 'shopper',
    // Both further addresses are stored before the shop is loaded. They have no spaces after their
    // commas, whereas the payload is expected to have them.
    open: (page, world) => {
      Object.assign(world.people.shoppers[0], {
        ...{ cuswaddress: '1,Mount Road,Chennai', cuswlat: 13.06, cuswlng: 80.26 },
        ...{ cusoaddress: '3,Lake Road,Chennai', cusolat: 13.07, cusolng: 80.27 },
      });
      return page.goto('/requ;id=102;shopid=2');
    },
    fill: async (page) => {
      await button(page, 'More Onion').click();
      await button(page, 'More Banana').click();
      await button(page, 'More Banana').click();
      await button(page, 'Add New Item (+)').click();
      await textField(page, 'Enter your Request Details').fill('Curry leaves');
      await button(page, 'Checkout').click();
      await button(page, 'Door Delivery').click();
      await button(page, 'Other').click();
      await button(page, 'Pay (On Delivery)').click();
    },
    send: 'Yes',
    endpoint: 'nvntryrequest',
    // The items cost 158.00 before the discount of 12.00, which gives 146; the delivery charge of
    // 30 makes it 176. The ids, counts and discounts are lists in one text and share their order:
    // one onion without a discount, then two bananas with 12.00.
    record: () => ({
      ...shopOrder,
      ...{ cusaddsid: '13', delivery: '1', add: 'other', lat: 13.07, lng: 80.27 },
      cusaddress: '3, Lake Road, Chennai',
      ...{ nvntryid: '1022021,1023024', count: '1,2', fllttl: '176', itmttl: '146' },
      ...{ addreqflg: 1, addreqreqcontent: 'Curry leaves' },
      ...{ itmdscnt: '0,12.00', itmdscttl1: '12.00', orgprice: '158.00' },
    }),
  },
  {
    form: 'a request to a shop without a list',
    who: 'shopper',
    open: (page) => page.goto('/requ;id=101;shopid=1'),
    fill: async (page) => {
      await button(page, 'PickUp').click();
      await textField(page, 'Enter your Request Details').fill('Rice');
    },
    send: 'Send Request',
    endpoint: 'request',
    // Without a list there is nothing to add up, so the sums, the ids and the counts are empty
    // texts and not zeros. The wish of the customer goes into reqcontent.
    record: () => ({
      ...shopOrder,
      ...{ mapid: '101', shopname: 'Sri Murugan Stores', shopid: '1', shopphone: '9840010001' },
      ...{ shopemail: 'shop101@example.com', meraddsid: '1011', shopaddress: '1, Gandhi Street, Anna Nagar' },
      ...{ reqcontent: 'Rice', pymntmd: '1' },
      ...all('', 'nvntryid count fllttl itmttl itmdscnt orgprice ovrllgst'),
    }),
  },
  {
    form: 'a request to a professional',
    who: 'serviceCustomer',
    // This address has a query after a question mark, unlike the other addresses in the table,
    // which use semicolons.
    open: (page) => page.goto('/type/?srvcid=501&srvctypeid=1&type=srvc_prf'),
    fill: async (page) => {
      await tick(page, 'Fan Installation');
      await textField(page, 'Enter your Request Details').fill('Any evening');
      await button(page, 'Checkout').click();
      await button(page, "Visit to Professional's Place").click();
    },
    send: 'Send Request',
    endpoint: 'request',
    record: () => serviceRequest,
  },
  {
    form: 'a request to a company',
    who: 'officer',
    open: (page) => openCompany(page, 'Industrial Visit'),
    fill: inviteCompany,
    send: 'Send Request',
    endpoint: 'pclrqst',
    record: companyRequest,
  },
  {
    form: 'a request to a company for which there is a venue',
    who: 'officer',
    open: (page) => openCompany(page, 'Placement'),
    fill: async (page) => {
      await inviteCompany(page);
      await pinVenue(page);
    },
    send: 'Send Request',
    endpoint: 'pclrqst',
    // The tile 'Placement' gives the category 'crpplc', where 'Industrial Visit' gives 'crpiv'.
    // The pinned venue replaces the empty address in place; its coordinates go into clglt and
    // clglng, though the parts have names with vnt.
    record: (world) => ({
      ...companyRequest(world),
      ctgtxt: 'crpplc',
      clgmplctn: '4, Silver Cross Street, Gandhi Nagar, Chennai, Chennai, Tamil Nadu, 600001, India',
      ...{ clglt: place.lt, clglng: place.lng },
      ...venue('vnt'),
    }),
  },
  {
    form: 'an application to an event',
    who: 'eventUser',
    open: (page) => page.goto('/requ;vntid=2013'),
    fill: (page) => textField(page, 'How did you hear of us?').fill('On the map'),
    send: 'On spot',
    endpoint: 'pplycusvnt',
    record: eventApplication,
  },
  {
    form: 'an application to a company',
    who: 'student',
    open: (page) => page.goto('/requ;ctg=ntrnshp;pstrid=3010'),
    send: 'APPLY',
    endpoint: 'pplycrprequest',
    record: () => careerApplication,
  },
  {
    form: 'an application to the event of a college',
    who: 'student',
    open: (page) => page.goto('/requ;ctg=cltrls;pstrid=3002'),
    fill: async (page) => {
      await textField(page, 'Do you need parking?').fill('No');
      await textField(page, 'Your T-shirt size?').fill('M');
      await chooseClass(page, 'Front Rows');
    },
    send: 'Pay (On Spot)',
    endpoint: 'pplycrprequest',
    // The fields for the first and the third question were filled, so ansr2 stays empty. The
    // totals are the prices less 10 percent: 300 gives 270, 500 gives 450 and 1200 gives 1080, and
    // here they are texts. The chosen class is sent as 'tcktclss2', not by its name.
    record: () => ({
      ...careerApplication,
      ...{ ctg: 'cltrls', pstrid: '3002', vntid: '3002', crpid: '73002', crpphone: '9840060002' },
      ...{ plcclgname: 'Marina Engineering College', plcmntfcrid: '63002', plcphn: '9840060002' },
      ...{ dgr: '', ugprcnt: '', autoapprv: '1', hstryrrs: '', crntlrrprsntdg: '', pstrpublic: '' },
      ...{ ansr1: 'No', ansr3: 'M', prcclss: 'tcktclss2' },
      ...{ prrgs: 'Yes', prrdt: day, erlybrdffr: '1', erlybrddt: day, ffrtyp: 'date' },
      ...{ stamt: '300', stamt2: '500', stamt3: '1200' },
      ...{ totalvalue: '270', totalvalue2: '450', totalvalue3: '1080' },
    }),
  },
  {
    form: 'an application to donate blood',
    who: 'bloodUser',
    // The birth date and the group are stored before the page is loaded. The user has O- but
    // bloodApplication expects O+, so the payload does not carry the user's own group.
    open: (page, world) => {
      Object.assign(world.people.bloodUsers[0], { cusdbh: '2000-01-01', bldgrup: 'O-' });
      return page.goto('/requ;bldid=5009');
    },
    fill: async (page) => {
      await textField(page, 'When did you last donate?').fill('Never');
      await textField(page, 'Do you take any medicine?').fill('No');
    },
    send: 'Apply',
    endpoint: 'pplycusbld',
    record: () => bloodApplication,
  },
];

for (const { form, who, open, fill, send, endpoint, record } of rows) {
  test(`the server gets exactly the expected payload from ${form}`, async ({ page, world }) => {
    // Comes before the sign-in, so that the pages start from the prepared time. The times that the
    // expected records take from untouched wheels, such as 09:15, depend on it.
    startInMorning(world);
    if (who) await signIn(page, world, who);
    await open(page, world);
    await fill?.(page);
    // The wait starts before the click and is not awaited yet. Started afterwards, it could miss a
    // request that goes out at once; started earlier, it could catch one that opening or filling
    // the form has caused.
    const request = nextSent(page, endpoint);
    await button(page, send).click();
    const sent = await request;
    const expected = record(world);
    // Compares values and their types, so '0' does not equal 0. It does not look at the order of
    // members, and it treats an undefined member like an absent one.
    expect(sent).toEqual(expected);
    // Closes both of those gaps for the outer members: their names have to be the same and in the
    // same order. The order of members inside nested objects, such as the entries of rows, is not
    // compared.
    expect(Object.keys(sent)).toEqual(Object.keys(expected));
  });
}
