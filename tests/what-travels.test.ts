import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { type UserKind, button, expect, signIn, test } from './fixture';
import { answer, pick, pinVenue } from './forms';
import { mapThere } from './on-the-map';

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
  ...all(null, `${classes('stamt')} ${classes('tcktnm')} ${classes('nosts')} ${classes('erlybrdst')}`),
  ...all(null, 'vntphnpeupi vntphnpenmbr ffrtyp erlybrddt dscnttyp dscntprcntg dscntprz'),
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
