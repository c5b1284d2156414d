/*
 * Walks as each kind of user through the tabs, the menu entries and the further pages, and gathers
 * the texts that stand there once a page is at rest. The first walk is the baseline: a second one,
 * with values sent in another form, must give equal texts, and a third one, with gaps in the data,
 * must show no trace of a missing value. Separate tests check the contact details of tickets,
 * events and blood requests, and measure where a line of Urdu starts.
 */
import { menus, tabs } from '../app/menus';
import { follow } from './at-rest';
import { sendGaps, sendOtherwise } from './calls';
import { type UserKind, expect, goWithin, signIn, test } from './fixture';
import { placeOutside } from './on-the-map';

/** Further pages, which the first rows of the lists open. */
const details: Record<UserKind, string[]> = {
  shopper: ['/requ;id=101;shopid=1', '/ordhistory;id=7009'],
  serviceCustomer: ['/type/?srvcid=501&srvctypeid=1&type=srvc_prf', '/ordhistory;id=8003'],
  student: [
    '/requ;pstrid=3010;ctg=ntrnshp',
    '/requ;pstrid=3002;ctg=cltrls',
    '/ordhistory;pstrid=3584;phone=9000000002;ctg=ntrnshp',
    '/ordhistory;cltrlid=3598;phone=9000000002;ctgtbl=wrkshp',
  ],
  officer: [
    '/ordhistory;plcrecid=3617;phone=9000000006',
    '/ordhistory;vntid=3697;ctgtbl=wrkshp',
    '/ordhistory;pstrid=3664;pdvnt=1;pymntmd=1;stctg=1;ctgpstr=stdwrkshp;stdplc=std',
    '/evnthstry;mgsphn=9846001001;stdplc=std',
    '/edit;vntid=3664;reqctg=2',
    '/edit;vntid=5005;reqctg=1',
  ],
  eventUser: [
    '/requ;vntid=2013',
    '/ordhistory;vntid=8803',
    '/order;vntid=9029;edtvnt=1',
    '/evnthstry;vntid=9025;active=1;pdvnt=1;pymntmd=3;stctg=eventcus',
    '/evntreqacpt;vntphn=9840050001;vntid=9025',
  ],
  bloodUser: [
    '/requ;bldid=5001',
    '/ordhistory;bldid=8902',
    '/evnthstry;bldid=9102;pdbld=0;pymntmd=0;stctg=bldcus',
    '/evntreqacpt;bldphn=9840050001;bldid=9102',
    '/edit;bldid=9102;reqctg=4',
  ],
};

/** Traces of a missing value: its name in the code, punctuation around nothing, or a page without its record. */
const remains =
  /null|undefined|NaN|Invalid|^This could not be|^There is no such|^[-:@/₹\s]+$|₹(?!\))\W*$|\d [-@/]$|^[-/] \d/;

for (const kind of Object.keys(details) as UserKind[]) {
  test(`the ${kind} reads the same whether digits come as texts or as numbers, and nothing of what is missing`, async ({
    page,
    world,
  }) => {
    test.slow();
    const addresses = [
      ...tabs[kind].map(({ tab }) => `/tabs/${tab}`),
      ...menus[kind].flatMap(({ entries }) => entries.map(({ url }) => url)),
      ...details[kind],
    ];
    const atRest = follow(page);
    const read = async () => {
      const pages: Record<string, string[]> = {};
      await page.goto('/');
      await atRest();
      for (const address of addresses) {
        if (address.startsWith('/type/')) await page.goto(address);
        else await goWithin(page, address);
        pages[address] = await atRest();
      }
      return pages;
    };
    const expectWhole = (pages: Record<string, string[]>) => {
      // A page without texts is reported as 'empty'; filtering no texts would find no fault, and a
      // blank page would pass. The faults are pairs of address and text, so that a failure tells
      // where, for example, a lone ₹ was found.
      const faults = Object.entries(pages).flatMap(([address, texts]) =>
        (texts.length ? texts.filter((text) => remains.test(text)) : ['empty']).map((text) => [
          address,
          text,
        ]),
      );
      expect(faults).toEqual([]);
    };
    await signIn(page, world, kind);
    const usual = await read();
    expectWhole(usual);
    await sendOtherwise(page);
    expect(await read()).toEqual(usual);
    // The routes set up so far are dropped before sendGaps adds its own, so that the last walk is
    // not mixed with the changes of the second one.
    await page.unrouteAll();
    await sendGaps(page);
    expectWhole(await read());
  });
}

for (const [what, kind, address, id] of [
  ['a ticket', 'eventUser', '/ordhistory;vntid=', '8803'],
  ['an event', 'eventUser', '/requ;vntid=', '2013'],
  ['a donation', 'bloodUser', '/ordhistory;bldid=', '8902'],
  ['a blood request', 'bloodUser', '/requ;bldid=', '5009'],
] as const) {
  test(`${what} says whom to call, and leads to a place that was pinned without an address`, async ({
    page,
    world,
  }) => {
    // The addresses are emptied before signIn, because signIn itself opens the page under test.
    for (const event of world.town.events) event.vntmplctn = '';
    for (const request of world.town.bloodRequests) request.bldmplctn = '';
    await signIn(page, world, kind, address + id);
    const contact = page.locator('app-contact');
    await expect(contact.getByText(/N\/A$/)).toBeVisible();
    // An id belongs to one of the two kinds, so the other lookup may find nothing. The empty
    // object keeps the destructuring from throwing, and ?? below takes the member that exists: for
    // 2013 that is vntcusphn.
    const { vntcusphn, vntlt, vntlng } = world.event(id) ?? {};
    const { bldcusphn, bldlt, bldlng } = world.bloodRequest(id) ?? {};
    await expect(contact.getByRole('link').first()).toHaveAttribute('href', `tel:${vntcusphn ?? bldcusphn}`);
    expect(await placeOutside(contact)).toBe(`${vntlt ?? bldlt},${vntlng ?? bldlng}`);
  });
}

test('Urdu that begins with a number runs from the right, and stands where English does', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper', '/tabs/tab2');
  // Returns the left edges of the first character and of the whole text, measured in a line that
  // the page really shows. Setting textContent leaves a single text node, on which both ranges
  // depend.
  const edges = (text: string) =>
    page
      .locator('app-order-request > p')
      .first()
      .evaluate((line, text) => {
        line.textContent = text;
        const range = document.createRange();
        const leftOf = (from: number, to: number) => {
          range.setStart(line.firstChild!, from);
          range.setEnd(line.firstChild!, to);
          return range.getBoundingClientRect().left;
        };
        return { number: leftOf(0, 1), all: leftOf(0, text.length) };
      }, text);
  const english = await edges('2 kg tomatoes, 3 kg onions');
  const urdu = await edges('2 کلو ٹماٹر، 3 کلو پیاز');
  expect(urdu.all).toBeCloseTo(english.all, 0);
  // In a line that runs from the right, the leading digit stands at the right end, far from the
  // left edge of the text. In a line that runs from the left, both edges would be the same.
  expect(urdu.number).toBeGreaterThan(urdu.all + 50);
});
