/*
 * Checks the ways into a post: links, reloads, shared texts and posts that are closing. Several
 * tests are generated from tables, where a row holds the address, the user and the expected words,
 * so a new case is a new row. The first half is about arriving, also on a slow line and over an
 * app that is already open. The last two tables are about time: the post still opens, but applying
 * is refused and the server's world must have kept nothing.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { changeAnswers } from './calls';
import { type UserKind, button, closeAlert, expect, expectToast, loader, signIn, test } from './fixture';
import { card, chooseTile, mapThere, tapMarker } from './on-the-map';

/** Holds back the file with the pages behind the first one. Gives a function that lets it through. */
async function holdPages(page: Page): Promise<() => void> {
  // The function given to a promise runs at once, so letGo is set before it is returned; the
  // exclamation mark tells the compiler so.
  let letGo!: () => void;
  const held = new Promise<void>((resolve) => (letGo = resolve));
  await page.route('/chunk-*.js', async (route) => {
    const response = await route.fetch();
    // The names of these files don't tell what is in them, so each is fetched and searched for the
    // page's tag. Those without it pass at once, and the one with it waits until letGo is called.
    if ((await response.text()).includes('app-requ')) await held;
    await route.fulfill({ response });
  });
  return letGo;
}

/**
 * A row without an action stands for a page on which a visitor gets no button at all. With an
 * action, the button is there but disabled.
 */
const links: [link: string, shows: string, hint: string, action?: string][] = [
  ['mapid=102&shopid=2&type=mer_prf', 'Green Basket', 'Login to Shop to Send the Request'],
  ['srvcid=501&srvctypeid=1&type=srvc_prf', 'Kumar Electricals', 'Login to Services to Send the Request'],
  [
    'pstrid=3010&ctg=ntrnshp&type=std_post',
    'Tamarind Media',
    'Login to Student to Apply the Career Opportunity.',
    'APPLY',
  ],
  [
    'vntid=3006&type=po_sympsm',
    'Kaveri Institute of Technology',
    'Login to Student to apply for this Event Request.',
    'Apply',
  ],
  [
    'vntpstid=2013&type=vnt_post',
    'Run for Clean Water',
    'Login to Events to apply for this Request',
    'Pay to Apply',
  ],
  ['bldpstid=5009&type=bld_post', 'ID # 5009', 'Login to Blood to apply for this Request', 'Apply'],
];

for (const [link, shows, hint, action] of links) {
  test(`a link shows a visitor what it leads to: ${link}`, async ({ page }) => {
    await page.goto(`/type/?${link}`);
    await expect(page.getByText(shows, { exact: true })).toBeVisible();
    await expect(page.getByText(hint)).toBeVisible();
    if (action) await expect(button(page, action)).toBeDisabled();
    else await expect(page.getByRole('button', { name: /^More|Send Request|Checkout/ })).toHaveCount(0);
  });
}

for (const [kind, link, told] of [
  ['shopper', 'mapid=999&shopid=1&type=mer_prf', 'Sorry, This Shop or Category May be Deleted'],
  [
    'serviceCustomer',
    'srvcid=999&srvctypeid=1&type=srvc_prf',
    'Sorry, This Service or Category May be Deleted',
  ],
] as const) {
  test(`a link to what is gone says so, also over the open app: ${link}`, async ({ page, world }) => {
    // Signs in on a certain tab first, because the app must be back on that very tab after the
    // message is closed.
    await signIn(page, world, kind, '/tabs/tab3');
    await page.goto(`/type/?${link}`);
    await closeAlert(page, told);
    await expect(page).toHaveURL('/tabs/tab3');
  });
}

for (const [who, kind, elsewhere] of [
  ['a newcomer', undefined, 'Skip'],
  ['an event user', 'eventUser', 'Applied Events'],
] as const) {
  test(`while the post of a link is loading, no tap of ${who} loses it, nor does a slow line, and "back" cancels it`, async ({
    page,
    world,
  }) => {
    const link = '/type/?vntpstid=2001&type=vnt_post';
    // Opens the same link for both rows, through the sign-in for a user and directly for a
    // newcomer, who has no kind.
    const open = () => (kind ? signIn(page, world, kind, link) : page.goto(link));
    // The clock has to be replaced before the page loads, or the timers of the app would run in
    // real time and the 95 seconds below would have to be waited for.
    await page.clock.install();
    const letGo = await holdPages(page);
    await open();
    await expect(loader(page)).toBeVisible();
    // Clicks at the position of a control that lies under the loader. A click through the locator
    // would wait until nothing covers the control, and so would never test the tap.
    const { x, y, width, height } = (await page.getByText(elsewhere).first().boundingBox())!;
    await page.mouse.click(x + width / 2, y + height / 2);
    await page.clock.runFor(95_000);
    await expectToast(page, 'We are still trying');
    await expect(loader(page)).toHaveCount(0);
    // The message and the vanished loader didn't end the attempt: once the file comes through, the
    // post opens by itself.
    letGo();
    await expect(page.getByText('2001 / E2001')).toBeVisible();

    // Holds the file a second time and never lets it go, so nothing but going back can end the
    // loading. The user must then land on the start page without a message.
    await holdPages(page);
    await open();
    await expect(loader(page)).toBeVisible();
    await page.goBack();
    await expect(loader(page)).toHaveCount(0);
    if (kind) await mapThere(page);
    else await expect(button(page, /SHOPS/)).toBeVisible();
    await expect(page.locator('ion-toast')).toHaveCount(0);
  });
}

test('the map still opens shops after a link to a blood request', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await chooseTile(page, 'Vegetables');
  const link = new URL('/type/?bldpstid=5009&type=bld_post', page.url()).href;
  // Dispatches the link as an event inside the running page. Opening the address would load the
  // app anew, and what the map had before would be lost.
  await page.evaluate((detail) => dispatchEvent(new CustomEvent('deeplink', { detail })), link);
  await expect(page.getByText('ID # 5009')).toBeVisible();
  await page.goBack();
  // Dispatches the click, because the marker may lie at the edge of the screen, where a touch opens the menu.
  await button(page, 'Green Basket').dispatchEvent('click');
  await card(page).click();
  await expect(page.getByText('Merchant Details')).toBeVisible();
});

test('a reload keeps what the page was opened with', async ({ page, world }) => {
  const title = page.locator('ion-title').last();
  await page.goto('/type/?srvcid=501&srvctypeid=1&type=srvc_prf');
  await expect(page.getByText('Kumar Electricals')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Kumar Electricals')).toBeVisible();
  await expect(page.getByText('Login to Services to Send the Request')).toBeVisible();

  await signIn(page, world, 'officer');
  await chooseTile(page, 'Placement');
  await tapMarker(page);
  await card(page).click();
  await expect(title).toHaveText('Request');
  // Notes the company before the reload, since the tapped marker may belong to any of several.
  // Both texts are compared as they are rendered, because the raw text can differ in its white
  // space.
  const company = await page.locator('app-company-request app-contact').innerText();
  await page.reload();
  await expect(page.locator('app-company-request app-contact')).toHaveText(company, { useInnerText: true });

  // A visitor must not find the officer's request in the history.
  await page.evaluate(() => localStorage.removeItem('ctgryDetails'));
  await page.reload();
  await expect(page).toHaveURL(/\/frnt$/);
});

test('a shared event opens again from its text', async ({ page, world }) => {
  // Runs before the scripts of each page that is loaded, so the app finds this function in place
  // of the browser's own sharing dialog. It keeps what was shared where the test can read it.
  await page.addInitScript(() => {
    navigator.share = async (shared) => void Object.assign(globalThis, { shared });
  });
  await signIn(page, world, 'eventUser', '/requ;vntid=2013');
  await expect(page.getByText('Run for Clean Water', { exact: true })).toBeVisible();
  await button(page, 'Share').click();
  const { text } = await page.evaluate(() => (globalThis as unknown as { shared: { text: string } }).shared);
  // The second line is skipped, and the fifth must be the bare address, as it is opened just as it
  // stands.
  const [name, , timing, more, address] = text.split('\n');
  expect([name, timing, more]).toEqual([
    'Event Name : Run for Clean Water,',
    'Timing 05:30 to 09:00,',
    'For more details please login to KeluApp,',
  ]);
  await page.goto(address);
  await expect(page.getByText('Run for Clean Water', { exact: true })).toBeVisible();
});

/**
 * Posts that end within the next minute. They still show, but take no applications, not even from a page that is open
 * already.
 */
const late: [kind: UserKind, page: string, end: (world: World) => object, action: string, told: string][] = [
  [
    'eventUser',
    '/requ;vntid=2002',
    (world) => Object.assign(world.event('2002')!, { vntdt: world.day(0), enddt: '10:02' }),
    'Apply',
    'Event time has Elapsed',
  ],
  [
    'student',
    '/requ;ctg=ntrnshp;pstrid=3010',
    (world) => Object.assign(world.post('3010')!.details, { intrvwdt: world.day(0), enddt: '10:02' }),
    'APPLY',
    'Interview time has Elapsed',
  ],
  [
    'bloodUser',
    '/requ;bldid=5009',
    (world) => Object.assign(world.bloodRequest('5009')!, { blddt: world.day(0), enddt: '10:02' }),
    'Apply',
    'Request time has Elapsed',
  ],
];

for (const [kind, address, end, action, told] of late) {
  test(`nobody can apply once the time has passed: ${address}`, async ({ page, world }) => {
    const now = new Date();
    // Gives the distance in milliseconds from now to 10:00:15 today, which is negative later in
    // the day. At 09:00:00 it is 3,615,000. The copy is needed because setHours changes its date,
    // and the difference would otherwise be 0.
    world.ahead = new Date(now).setHours(10, 0, 15, 0) - now.getTime();
    world.centre = { lat: 13.0827, lng: 80.2707 };
    end(world);
    await page.clock.install();
    await signIn(page, world, kind, address);
    // The post must be open with its button before the time moves on; otherwise the test would
    // show a post that was closed from the start.
    await button(page, action).waitFor();
    await page.clock.fastForward('01:00');
    await button(page, action).click();
    await expectToast(page, told);
    expect(world.kept).toEqual([]);
  });
}

// Two days ago a last day is over in every time zone.
const registered = (world: World) => ({ prrgs: 'Yes', prrdt: world.day(-2) });
/**
 * An event that costs 450 and whose last day for paying was two days ago. It has no condition on
 * registering, so the refusal has to come from the payment.
 */
const paid = (world: World) => ({ pdvnt: 1, autoapprv: 0, pymntmd: 1, stamt: '450', pydt: world.day(-2) });
const tooLate = 'Payment Date is Closed for this Event!!';

/**
 * The fourth entry names the call that loads the post, which differs between events and the posts
 * for students. The terms are functions, because the days are known only once a test has its
 * world.
 */
const lastDays: [
  last: string,
  kind: UserKind,
  page: string,
  load: string,
  terms: (world: World) => object,
  told: string,
][] = [
  [
    'registration',
    'eventUser',
    '/requ;vntid=2002',
    'vntdatepply',
    registered,
    'Prior Registration Closed for this Event!!',
  ],
  [
    'registration',
    'student',
    '/requ;ctg=sympsm;pstrid=3006',
    'itvwdatepply',
    registered,
    'Please Check Prior Registration Date !!',
  ],
  ['payment', 'eventUser', '/requ;vntid=2002', 'vntdatepply', paid, tooLate],
  ['payment', 'student', '/requ;ctg=sympsm;pstrid=3006', 'itvwdatepply', paid, tooLate],
];

for (const [last, kind, address, load, terms, told] of lastDays) {
  test(`nobody can apply after the last day of ${last}: ${address}`, async ({ page, world }) => {
    // Changes the answer on its way to the page and leaves the stored post as it is. The terms
    // come after the post and so win over its own values, and the first question is emptied,
    // because an unanswered one could be complained about before the date. This must be in place
    // before the sign-in, which already opens the post.
    await changeAnswers(page, load, ({ requestData: [post, application] }: { requestData: object[] }) => ({
      requestData: [{ ...post, ...terms(world), qust1: '' }, application],
    }));
    await signIn(page, world, kind, address);
    await button(page, 'Apply').click();
    await expectToast(page, told);
    expect(world.kept).toEqual([]);
  });
}
