/*
 * Checks the filter window over the map: which answers it takes, what it sends to the server, and
 * when it keeps or forgets a choice. One table drives the same course for five kinds of users, and
 * the tests after it cover what is special to one kind. Requests are recorded in arrays from the
 * moment `recordSent` is called, so many checks depend on the exact number and order of searches
 * before them. The window closes on a successful OK, stays open on a refusal, and drops new
 * answers when it is left by Back or Escape.
 */
import type { Page } from '@playwright/test';
import type { Circle } from '../api/common';
import { answerWith, holdAnswer, loseCall, recordSent } from './calls';
import { type UserKind, expect, expectToast, signIn, test } from './fixture';
import { answer, choiceField, pick, pickField, textField } from './forms';
import { chooseTile, markers, startAtDawn } from './on-the-map';

const filter = (page: Page) => page.locator('app-filter');
/**
 * Looks inside the filter only, because toasts have an OK button as well.
 */
const tap = (page: Page, button: string) =>
  filter(page).getByRole('button', { name: button, exact: true }).click();

/**
 * Returns only when the window shows its first question, so callers can answer at once.
 */
async function openFilter(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Filter', exact: true }).click();
  await expect(filter(page).getByText('Search Radius')).toBeVisible();
}

type Answers = [question: string, ...options: string[]][];

/** Answers questions of the filter, some of which have a long list of answers. */
async function answerAll(page: Page, answers: Answers): Promise<void> {
  // Keeps the given order, which matters where one answer brings up the next question, as
  // Customize does for the types of events.
  for (const [question, ...options] of answers) {
    const choice = choiceField(page, question);
    // `isVisible` below doesn't wait. Without this line, a field that is still being drawn would
    // be taken for one with a long list.
    await expect(choice.or(pickField(page, question))).toBeVisible();
    await ((await choice.isVisible()) ? answer : pick)(page, question, ...options);
  }
}

/**
 * One row for each kind of user. `search` is the end of the address that the map asks, and `tile`
 * is what the user taps to start a search. Options are listed as they are tapped, while the
 * expected values are as they are sent: Workshop and Conference come out sorted, Student becomes
 * `std`, and the age 25 becomes a number.
 */
const roads: {
  kind: UserKind;
  search: string;
  tile: string | RegExp;
  /** Answers that leave less on the map, and what is sent with them. */
  first: [Answers, Record<string, unknown>];
  /** The answers of a later search, and what is sent with them. */
  later: [Answers, Record<string, unknown>];
  /** The message if nothing fits. It names the filter, because there may be more without it. */
  none: string;
  /**
   * What the search after Reset must send: a cleared answer goes out as an empty text, not as a
   * missing field.
   */
  reset: object;
}[] = [
  {
    kind: 'shopper',
    search: 'mapview',
    tile: 'Grocery',
    first: [[['Delivery Type', 'Door Delivery']], { dly: '1' }],
    later: [[['Delivery Type', 'Pickup']], { dly: '0' }],
    none: 'for the Selected below Merchant Type and Filter within this Radius.',
    reset: { dly: '' },
  },
  {
    kind: 'serviceCustomer',
    search: 'srvcview',
    tile: 'Plumber',
    first: [[['Service Type', 'I want Service Professional to visit my Premise']], { dly: '1' }],
    later: [[], {}],
    none: 'for the Selected below Service Type and Filter within this Radius.',
    reset: { dly: '' },
  },
  {
    kind: 'student',
    search: 'itvwdate',
    tile: /\d/,
    first: [[['Post Type', 'Careers Only']], { filterctg: '3' }],
    later: [[], {}],
    none: 'No Interview Schedule Posted for the selected Date and Radius',
    reset: { filterctg: '' },
  },
  {
    kind: 'eventUser',
    search: 'vntview',
    tile: /\d/,
    first: [
      [
        ['Post Type', 'Customize'],
        ['Event Mode', 'Paid'],
      ],
      { dly: '1' },
    ],
    later: [
      [
        ['Post Type', 'Customize'],
        ['Event Mode', 'Paid'],
        ['Event Type', 'Workshop', 'Conference'],
        ['Gender', 'Male', 'Female'],
        ['Occupation', 'Student'],
        ['Differently Abled', 'Low Vision'],
        ['Age', '25'],
      ],
      {
        dly: '1',
        stdntgrdt: ['Conference', 'Workshop'],
        gndr: ['Female', 'Male'],
        ccptn: ['std'],
        phychl: ['Low Vision'],
        agelmt1: 25,
      },
    ],
    none: 'No  Events Schedule Posted for the selected Date, Radius and Filter',
    reset: { dly: '', stdntgrdt: '', gndr: '', ccptn: '', phychl: '', agelmt1: '' },
  },
  {
    kind: 'bloodUser',
    search: 'bldview',
    tile: /\d/,
    first: [
      [
        ['Posts I should View', 'Customize'],
        ['Blood Request Type', 'Paid'],
      ],
      { dly: ['1'] },
    ],
    later: [
      [
        ['Blood Request Type', 'Free'],
        ['Blood Group Type', 'O-', 'A+'],
      ],
      { dly: ['0', '1'], bldgrup: ['A+', 'O-'] },
    ],
    none: 'For Selected Date and Filter, No Blood Request is Posted within selected Radius.',
    reset: { dly: '', bldgrup: '' },
  },
];

for (const { kind, search, tile, first, later, none, reset } of roads) {
  test(`the filter of the ${kind} leaves less on the map until it is reset, and searches nothing when it is closed`, async ({
    page,
    world,
  }) => {
    startAtDawn(world);
    // Must start before the sign-in, because the checks below count from the first search: 0 is
    // the one at the start, 1 the tile, 2 the first filter, 3 the tile with the empty answer, 4
    // the later filter and 5 the reset.
    const asked = recordSent<Circle>(page, search);
    await signIn(page, world, kind);
    // Lets the search of the start finish. Otherwise `found` could take its answer for that of the
    // tile.
    await expect(markers(page)).not.toHaveCount(0);
    /** Taps, waits for the answer to the search, and gives the number of results on the map. */
    const found = async (tapping: () => Promise<void>): Promise<number> => {
      // Starts to wait before it taps, since a quick answer could otherwise be missed.
      const [reply] = await Promise.all([
        page.waitForResponse((response) => response.url().endsWith(`/${search}`)),
        tapping(),
      ]);
      // The rows are the first array in the answer, whatever its key. An answer without one counts
      // as no results.
      const rows = Object.values<unknown>(await reply.json()).find(Array.isArray) ?? [];
      await expect(markers(page)).toHaveCount(rows.length);
      return rows.length;
    };
    const all = await found(() => chooseTile(page, tile));

    await openFilter(page);
    await answerAll(page, first[0]);
    const left = await found(() => tap(page, 'OK'));
    await expect(filter(page)).toHaveCount(0);
    // Something must be left, but less than before. An empty map would also be "less", and would
    // prove nothing about the filter.
    expect(left).toBeGreaterThan(0);
    expect(left).toBeLessThan(all);
    // No radius was chosen, so the last one stays.
    expect(Number(asked[2].srchkms)).toBe(10);
    expect(asked[2]).toMatchObject(first[1]);

    // Only the next search gets this empty answer. The later ones reach the server again, or the
    // reset could not bring back all results.
    await answerWith(page, search, { locations: [] });
    await chooseTile(page, tile);
    await expectToast(page, none);

    await openFilter(page);
    await answerAll(page, [['Search Radius', '50 KM']]);
    await page.keyboard.press('Escape');
    await expect(filter(page)).toHaveCount(0);
    // Still the four searches up to the empty one: the 50 KM that Escape threw away caused none.
    expect(asked).toHaveLength(4);

    await openFilter(page);
    // Earlier answers are still in the window, and these are added to them. The blood user had
    // Paid from the first round, so tapping Free now sends both, as `['0', '1']`.
    await answerAll(page, [['Search Radius', '30 KM'], ...later[0]]);
    await found(() => tap(page, 'OK'));
    expect(asked[4]).toMatchObject({ srchkms: 30, ...later[1] });

    await openFilter(page);
    // The same number as before any filter. The radius returns to 10 as well, although 30 was used
    // last.
    expect(await found(() => tap(page, 'Reset'))).toBe(all);
    expect(asked[5]).toMatchObject({ srchkms: 10, ...reset });
    expect(asked).toHaveLength(6);
  });
}

test('a shop is searched by its phone number, unless that number is wrong', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await openFilter(page);
  // `signIn` takes the first user of the kind, so this is the number of the signed-in shopper
  // himself, which the last refusal needs.
  const { cusphone } = world.people.shoppers[0];
  // Each entry fails for another reason: nothing typed, a letter among the digits, nine digits
  // instead of ten, and the user's own number.
  const refusals = [
    ['', 'Search Box should NOT be Empty'],
    ['98765x4321', 'Please Check  Mobile Number'],
    ['987654321', 'Mobile Number Should be in 10-Digit'],
    [cusphone, "You Don't have Option to Request to Yourself"],
  ];
  for (const [number, refusal] of refusals) {
    await textField(page, 'Search with Phone No').fill(number);
    await tap(page, 'SEARCH');
    await expectToast(page, refusal);
  }
  const found = recordSent(page, 'srchmrchnt');
  await textField(page, 'Search with Phone No').fill('9876543210');
  await tap(page, 'SEARCH');
  await expect(filter(page)).toHaveCount(0);
  // The array must match in length too, so exactly one search was sent. It is polled because the
  // window may close before the request is recorded.
  await expect.poll(() => found).toMatchObject([{ shopphone: '9876543210', cusphone }]);
});

test('at most five types of events, unless the user asks for what he is eligible for', async ({
  page,
  world,
}) => {
  const eligible = recordSent(page, 'vntviewelg');
  await signIn(page, world, 'eventUser');
  await chooseTile(page, /\d/);
  await openFilter(page);
  // One more than the window accepts. The names come from the server's list, so the test doesn't
  // depend on particular types.
  const six = world.lists.eventTypes.slice(0, 6);
  await answerAll(page, [
    ['Search Radius', '20 KM'],
    ['Post Type', 'Customize'],
    ['Gender', 'Male'],
    ['Event Type', ...six],
  ]);
  await expectToast(page, 'MAximum 5 Event Type can select');
  // The sixth type brings a message when it is chosen, and OK refuses as well. The window stays
  // open, so the next answer can be given in it.
  await tap(page, 'OK');
  await expectToast(page, "You can't select More then 5 Event Type");
  await answerAll(page, [['Post Type', 'Am I Eligible']]);
  await tap(page, 'OK');
  // Asking for eligible events uses another address. The gender and types chosen before are sent
  // as empty texts, but the radius of 20 still counts.
  await expect.poll(() => eligible).toMatchObject([{ srchkms: 20, stdntgrdt: '', gndr: '' }]);
});

test('a list that could not be loaded says so, and can be tried again', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  await chooseTile(page, /\d/);
  // Opening the field is the second try.
  await loseCall(page, 'vntctg', 2);
  await openFilter(page);
  await answerAll(page, [['Post Type', 'Customize']]);
  await tap(page, 'Event Type');
  // The third try, and the first that is not lost.
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(page.getByRole('button', { name: 'Workshop' })).toBeVisible();
});

test('the choices of a blood user wait for the next time, unless they were left by back', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'bloodUser');
  const groups = filter(page).getByRole('button', { name: 'Blood Group Type' });
  await openFilter(page);
  // OK stores these two groups for the next opening.
  await answerAll(page, [['Blood Group Type', 'B+', 'AB-']]);
  await tap(page, 'OK');
  await openFilter(page);
  await answerAll(page, [['Blood Group Type', 'O+']]);
  // The two stored groups are preselected, and O+ joins them. The field lists them sorted, not in
  // the order of the taps: B+ was chosen before AB-.
  await expect(groups).toHaveText('AB-, B+, O+');
  await tap(page, 'Back');
  await openFilter(page);
  await expect(groups).toHaveText('AB-, B+');
});

test('offline the filter stays as it is', async ({ page, world, context }) => {
  await signIn(page, world, 'student');
  await chooseTile(page, /\d/);
  await openFilter(page);
  await answerAll(page, [['Post Type', 'Events Only']]);
  // Goes offline only once the question is answered, so that OK is the first thing to fail. The
  // second OK needs no new answer, which shows that the window kept it.
  await context.setOffline(true);
  await tap(page, 'OK');
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);
  await tap(page, 'OK');
  await expect(filter(page)).toHaveCount(0);
});

test('an officer can search students by their degree, backlogs and percentage', async ({ page, world }) => {
  const asked = recordSent(page, 'vntstdview');
  await signIn(page, world, 'officer');
  await openFilter(page);
  await answerAll(page, [['Do you Want to send ?', 'Event request to College Students']]);
  // Sets `hgstdgr` to 1, which makes a qualification compulsory. OK is tapped without one to see
  // the refusal.
  await filter(page).getByText('should be the Highest Degree of them.').click();
  await tap(page, 'OK');
  await expectToast(page, 'Please Select Any One Qualification');

  await answerAll(page, [
    ['Events For', 'Differently-able Students'],
    ['Differently Abled as', 'Low Vision'],
    ['Qualification', 'UG', 'Diploma'],
    ['Degree', 'B.E.'],
    ['Backlogs', 'Number of Backlogs Accepted'],
    ['Percentage', 'Current Degree'],
  ]);
  // Gets the focus without a tap, which could move the slider itself. Three key presses then give
  // the 3 expected in `ugprcnt`.
  await filter(page).getByRole('slider').focus();
  for (let step = 0; step < 3; step++) await page.keyboard.press('ArrowRight');
  await tap(page, 'OK');
  await expectToast(page, 'Please Select Any One Number of Backlogs');
  await answerAll(page, [['Number of Backlogs', '>5']]);
  await tap(page, 'OK');
  // The window closes without a search, because no tile has been chosen yet. The answers wait for
  // the tile below.
  await expect(filter(page)).toHaveCount(0);

  await chooseTile(page, 'Engineering');
  const criteria = {
    stdctg: '2',
    mgsdsblts: [{ dsblts: 'Low Vision' }],
    hgstdgr: 1,
    dgrgrdt: ['UG', 'Diploma'],
    dgr: [{ dgr: 'B.E.' }],
    hstryrrs: 'current',
    crntlrrprsntdg: '>5',
    ugprcnt: 3,
  };
  expect(asked.at(-1)).toMatchObject(criteria);

  await answerWith(page, 'vntstdview', { locations: [] });
  await chooseTile(page, 'Engineering');
  await expectToast(page, 'for the Selected College Type and Filter. For better Results');

  await openFilter(page);
  // Back has to drop PG, so the field still shows UG+1, which stands for UG and one more, Diploma.
  await answerAll(page, [['Qualification', 'PG']]);
  await tap(page, 'Back');
  await openFilter(page);
  await expect(filter(page).getByRole('button', { name: 'Qualification' })).toHaveText('UG+1');
  await tap(page, 'OK');
  // The two taps on the tile and this OK make three searches. The first OK, before any tile, sent
  // none.
  await expect.poll(() => asked.length).toBe(3);
  expect(asked.at(-1)).toMatchObject(criteria);

  await openFilter(page);
  await tap(page, 'Reset');
  // Reset also clears what the officer wants to send, and without that there is no search. So the
  // count only reaches 4 with the OK further down.
  await expectToast(page, 'Please Select Any One Category');
  await openFilter(page);
  await answerAll(page, [['Do you Want to send ?', 'Event request to College Students']]);
  await expect(filter(page).getByRole('button', { name: 'Qualification' })).toHaveText('Select');
  await answerWith(page, 'vntstdview', { locations: [] });
  await tap(page, 'OK');
  // Unlike the message above, this one doesn't mention a filter, because none is left after the
  // reset.
  await expectToast(page, 'for the Selected College Type. For better Results');
  await expect.poll(() => asked.length).toBe(4);
  const emptied = { mgsdsblts: '', hgstdgr: '', dgrgrdt: '', dgr: [], hstryrrs: '', ugprcnt: '' };
  expect(asked.at(-1)).toMatchObject({ stdctg: 1, srchaddtyp: 'CA', events: 'std', ...emptied });
});

test('specializations are those of the latest degrees for which the server has any', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'officer');
  await openFilter(page);
  await answerAll(page, [['Do you Want to send ?', 'Event request to College Students']]);
  // Holds back the answer to the first request until all degrees are chosen. It then arrives last,
  // and must not replace the list for the later choice.
  const answerForFirst = await holdAnswer(page, 'dgrspclztnData');
  await answerAll(page, [['Degree', 'MBA', 'BCA']]);
  await answerForFirst();
  // From here on the server has nothing for any choice of degrees. The list must keep the
  // specializations it had, and a toast tells the user.
  await answerWith(page, 'dgrspclztnData', {}, Infinity);
  await answerAll(page, [['Degree', 'B.E.']]);
  await expectToast(page, 'NOT Registered');
  await tap(page, 'Specialization');
  await expect(page.getByText('Computer Applications')).toBeVisible();
});
