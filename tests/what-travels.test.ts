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
  ...{ bldlt: 13.0827, bldlng: 80.2707 },
  reqdt: moment,
  ...{
    bldsbthrghfr: '4',
    bldthrghfr: 'Silver Cross Street',
    bldsbLclty: 'Gandhi Nagar',
    bldlclty: 'Chennai',
  },
  ...{ bldsbAdmnstrtvr: 'Chennai', bldadmnstrtvr: 'Tamil Nadu', bldpstlCd: '600001', bldctryNm: 'India' },
  nounts: '2',
  lnch: 1,
  bldgrup: 'A-',
  elbldgrup: ['A-'],
  mgsphn: '',
  rows: [{ blddt: world.day(0), strtdt1: '09:15', enddt1: '10:15' }],
});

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
