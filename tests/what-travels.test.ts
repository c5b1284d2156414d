import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { type UserKind, button, expect, signIn, test } from './fixture';
import { answer, pick, pinVenue } from './forms';
import { choose, mapThere, settled } from './on-the-map';

/**
 * What each form sends: untouched, with only what it insists on, and filled in. Other apps and the server count on the
 * members, on their order, and on the type of each value.
 */
interface Row {
  form: string;
  /** Nobody, where somebody new signs in. */
  who?: UserKind;
  open: (page: Page, world: World) => Promise<unknown>;
  fill?: (page: Page) => Promise<unknown>;
  /** The button that sends it. */
  send: string | RegExp;
  endpoint: string;
  record: (world: World) => object;
}

const text = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const tick = (page: Page, name: string | RegExp) => page.getByRole('checkbox', { name }).click();

/** Members with the same value. */
const all = (value: unknown, names: string) =>
  Object.fromEntries(names.split(' ').map((name) => [name, value]));

const moment = expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/);

/** A member of each ticket class: `nosts`, `nosts2` to `nosts10`. */
const classes = (name: string) =>
  [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((number) => name + (number > 1 ? number : '')).join(' ');

/** What the forms have of the place that `pinVenue` pins. */
const place = { lt: 13.0827, lng: 80.2707 };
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

/** What being free rules out. */
const freeEvent = {
  ...all(null, 'vntaccno vntcnfrmaccno vntifsc vntgglpyupi vntgglpynmbr vntpytmupi vntpytmnmbr'),
  ...all(null, 'vntphnpeupi vntphnpenmbr'),
  ...all(null, `${classes('stamt')} ${classes('tcktnm')} ${classes('nosts')} ${classes('erlybrdst')}`),
  ...all(null, 'ffrtyp erlybrddt dscnttyp dscntprcntg dscntprz'),
  ...all(0, 'ovrllnosts erlybrdffr pymntmdnw pymntmdnwaap pymntmdvnt'),
};

async function beginEvent(page: Page): Promise<void> {
  await mapThere(page);
  await button(page, 'Create Event').click();
}

async function describeEvent(page: Page): Promise<void> {
  await answer(page, 'Event Type', 'Workshop');
  await text(page, 'Event Name').fill('Kolam');
  await text(page, 'Event Id').fill('VC7');
  await pick(page, 'Event Date');
  await pick(page, 'Start Time');
  await pick(page, 'End Time');
  await pinVenue(page);
  await text(page, 'Enter your Event Details').fill('Bring chalk.');
  await tick(page, 'Breakfast');
}

async function fillClass(page: Page, number: number, name: string, seats: string, price: string) {
  const fields = page.getByRole('group', { name: `Ticket Class (${number})` });
  await fields.getByRole('textbox', { name: 'Name of the Ticket' }).fill(name);
  await fields.getByRole('textbox', { name: 'Number of Tickets' }).fill(seats);
  await fields.getByRole('textbox', { name: 'Price Per Seat' }).fill(price);
}

async function askForBlood(page: Page): Promise<void> {
  await answer(page, 'Blood Group Required', 'A-');
  await text(page, 'Patient Name/Id').fill('Ward 12');
  await text(page, 'Total No. of Units').fill('2');
  await pick(page, /^Blood Required On/);
  await pick(page, 'Start Time');
  await pick(page, 'End Time');
  await pinVenue(page);
  await tick(page, 'Lunch');
}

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

async function findColleges(page: Page): Promise<void> {
  await settled(page);
  await button(page, 'Filter').click();
  await answer(page, 'Do you Want to send ?', 'Event request to College Students');
  await page.locator('app-filter').getByRole('button', { name: 'OK' }).click();
  await expect(page.locator('app-filter')).toHaveCount(0);
  await choose(page, 'Engineering');
  await mapThere(page);
}

const requestToShops = {
  ...{ userid: '1', avatar: '', avatar1: '', avatar2: '', cusname: 'Priya Raman', cusphone: '9000000001' },
  ...{ cusemail: 'priya@example.com', cusaddress: '', cusaddsid: '', lat: 0, lng: 0, delivery: '0' },
  cusreqsentdate: moment,
  ...all(expect.any(Number), 'cusreqallenddate cusreqchkdate cusreqenddate'),
  ...{ add: '', reqcontent: 'Okra', rows: expect.any(Array) },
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

async function openEvent(page: Page, world: World): Promise<void> {
  await mapThere(page);
  Object.assign(world.event('9029')!, { tcktnm3: null, nosts3: '4', stamt3: '80', ovrllnosts: '49' });
  await page.goto('/order;vntid=9029;edtvnt=1');
}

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

const rows: Row[] = [
  {
    form: 'a blood request that asks for the groups',
    who: 'bloodUser',
    open: mapThere,
    send: /^Need Blood/,
    endpoint: 'bldctglst',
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
    fill: async (page) => {
      await askForBlood(page);
      await answer(page, 'Eligible Blood Group', 'O-');
      await answer(page, 'Search Radius', '20 KM');
      await text(page, 'Enter your Blood Request').fill('Please call first.');
      await tick(page, /Willing to Pay/);
      await text(page, '₹ Price Per Unit').fill('300');
      await text(page, 'Write your Question 1 Here?').fill('Are you well?');
      // The meal that was ticked goes.
      await tick(page, 'Not Applicable');
    },
    send: 'Broadcast',
    endpoint: 'bldpstr',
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
      await text(page, 'Total No. of Seats').fill('40');
    },
    send: 'Broadcast',
    endpoint: 'vntpstr',
    record: (world) =>
      sentEvent(world, { ...freeEvent, prrgs: 'No', prrdt: null, nosts: 40, ovralladded: 40 }),
  },
  {
    form: 'a new event with classes and an offer',
    who: 'eventUser',
    open: beginEvent,
    fill: async (page) => {
      await describeEvent(page);
      await answer(page, 'From', '18');
      await answer(page, 'To', '40');
      await answer(page, 'Eligible Gender', 'Transgender', 'Female');
      await answer(page, 'Eligible Occupation', 'Student', 'Employed');
      await tick(page, 'Paid Event');
      await tick(page, /^Pay Before Event/);
      await pick(page, 'Pay on or before');
      await pick(page, 'Register on or before');
      // The third class is given up again.
      await answer(page, 'Price Class', '3');
      await fillClass(page, 3, 'Sofa', '5', '900');
      await answer(page, 'Price Class', '2');
      await fillClass(page, 1, 'Hall', '10', '333');
      await fillClass(page, 2, 'Front', '20', '500');
      await text(page, 'Total Number of Tickets').fill('30');
      await text(page, 'Google Pay UPI ID').fill('anita@kelupay');
      await tick(page, 'Early Bird Offer');
      await answer(page, 'Offer Type', 'Offer By Seat');
      await text(page, 'Offer valid Till Ticket Class(1)').fill('4');
      await text(page, 'Offer valid Till Ticket Class(2)').fill('5');
      await answer(page, 'Discount Type', 'Discount By Percent(%)');
      await text(page, 'Discount Percentage').fill('10');
      await text(page, 'Write your Question 1 Here?').fill('Your T-shirt size?');
    },
    send: 'Broadcast',
    endpoint: 'vntpstr',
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
    open: async (page) => {
      await findColleges(page);
      await button(page, 'Broadcast All').click();
    },
    fill: async (page) => {
      await answer(page, 'Request Type', 'Workshop');
      await text(page, 'Event Id').fill('W1');
      await text(page, 'Enter your Event Details').fill('Two teams.');
      await pick(page, 'Event Date');
      // It may have begun already.
      await pick(page, 'Start Time');
      await pick(page, 'End Time');
      await answer(page, 'Prior Registration Must', 'N/A');
      await text(page, 'Total No. of Seats').fill('80');
      await tick(page, 'Lunch');
    },
    send: 'Broadcast',
    endpoint: 'vntrequest',
    record: (world) => ({
      ...broadcast,
      ...{ prrgs: 'No', events: 'std', srchaddtyp: 'CA' },
      ...all('', 'stdntyop dgr1 dgr2 dgrspz1 dgrspz2 skllst lngs crs ctgry stdntper stdntpernm prcnttill'),
      prrdt: null,
      ...freeEvent,
      ...{ nosts: 80, ovralladded: 80, lnch: 1, reqdt: world.day(0) },
      rows: [{ vntdt: world.day(0), strtdt1: '09:00', enddt1: '10:00' }],
    }),
  },
  {
    form: 'a broadcast that asks for the own college',
    who: 'officer',
    open: findColleges,
    send: 'Broadcast All',
    endpoint: 'clgdetails',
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
      await choose(page, 'Vegetables');
      await button(page, 'Request All').click();
    },
    fill: async (page) => {
      await button(page, 'PickUp').click();
      await text(page, 'Enter your Request Details').fill('Okra');
    },
    send: 'Send Request',
    endpoint: 'api/fullst',
    record: () => requestToShops,
  },
  {
    form: 'a request to all professionals that asks for the customer',
    who: 'serviceCustomer',
    open: (page) => choose(page, 'Electrician'),
    send: 'Request All',
    endpoint: 'srvcuser',
    record: () => ({
      srvccusid: '1',
      ...all('', 'avatar cusaddsid avatar1 avatar2 cusname'),
      srvccusphn: '9000000005',
      ...all('', 'cusmail cusaddress hmvst cusreqsentdate cusreqallenddate cusreqchkdate cusreqenddate'),
      ...all('', 'add reqcontent'),
    }),
  },
  {
    form: 'an event in which nothing is changed',
    who: 'eventUser',
    open: openEvent,
    send: 'Update',
    endpoint: 'vntdetailsupd',
    record: () => changedEvent,
  },
  {
    form: 'an event with more seats and without its offer',
    who: 'eventUser',
    open: openEvent,
    fill: async (page) => {
      const fields = page.getByRole('group', { name: 'Ticket Class (2)' });
      await fields.getByRole('textbox', { name: 'Number of Tickets' }).fill('20');
      await text(page, 'Total Number of Tickets').fill('50');
      await tick(page, 'Early Bird Offer');
      await tick(page, 'Auto-Approve');
    },
    send: 'Update',
    endpoint: 'vntdetailsupd',
    record: () => ({
      ...changedEvent,
      ...{ nosts2: 20, ovrllnosts: 50, ovralladded: 50, autoapprv: 1 },
      ...{ erlybrdffr: 0, ffrtyp: '', erlybrdst: '', dscnttyp: '', dscntprcntg: '' },
    }),
  },
  {
    form: 'a broadcast in which nothing is changed',
    who: 'officer',
    open: async (page) => {
      await settled(page);
      await page.goto('/edit;vntid=3664;reqctg=2');
    },
    send: 'Update',
    endpoint: 'plcPosterUpd',
    record: () => changedBroadcast,
  },
];

for (const { form, who, open, fill, send, endpoint, record } of rows) {
  test(form, async ({ page, world }) => {
    // In the morning there is still something to choose today.
    const now = world.now();
    world.ahead = new Date(now).setHours(24 + 9, 5, 0, 0) - now.getTime();
    if (who) await signIn(page, world, who);
    await open(page, world);
    await fill?.(page);
    const request = page.waitForRequest(`**/${endpoint}`);
    await button(page, send).click();
    const sent = (await request).postDataJSON();
    const expected = record(world);
    expect(sent).toEqual(expected);
    expect(Object.keys(sent)).toEqual(Object.keys(expected));
  });
}
