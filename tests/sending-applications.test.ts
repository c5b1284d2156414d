/*
 * Checks applications to a career, an event and a blood request, and what becomes of a payment
 * when the application gets lost. The ones without a payment go through `sendings` and
 * `testSending`. The two tests after them pay for a seat first: in one the server has the
 * application and the app doesn't know, in the other it never arrived. Whoever has paid must not
 * have to pay again, and the payment must not count for another class.
 */
import { loseAnswer, loseCall, neverAnswer } from './calls';
import { button, expect, expectToast, loader, signIn, test } from './fixture';
import { textField } from './forms';
import { agree, chooseClass, pay } from './payment';
import { type Sending, checkHere, testSending } from './sending';

const sendings: Sending[] = [
  {
    name: 'an application to a career',
    kind: 'student',
    endpoint: 'pplycrprequest',
    prepare: (page) => page.goto('/requ;ctg=ntrnshp;pstrid=3010'),
    send: async (page) => button(page, 'APPLY'),
    done: 'You have Applied successfully for this poster',
    refused: 'Something went wrong please try again',
    unknown: checkHere,
    kept: (page) => button(page, 'APPLY'),
    // Counts whatever is in `kept`, of any kind, so the test may store nothing else there.
    stored: ({ kept }) => kept.length,
  },
  {
    name: 'an application to an event',
    kind: 'eventUser',
    endpoint: 'pplycusvnt',
    prepare: async (page) => {
      await page.goto('/requ;vntid=2013');
      await textField(page, 'How did you hear of us?').fill('On the map');
    },
    send: async (page) => button(page, 'On spot'),
    done: 'You have Successfully Applied.',
    refused: 'Something went wrong please try again',
    unknown: checkHere,
    kept: (page) => button(page, 'On spot'),
    stored: ({ kept }) => kept.length,
  },
  {
    name: 'an offer to donate blood',
    kind: 'bloodUser',
    endpoint: 'pplycusbld',
    prepare: async (page, world) => {
      // Blood of the group O- can be given to patients of every group, so this donor suits the
      // request whichever group it names.
      world.people.bloodUsers[0].bldgrup = 'O-';
      await page.goto('/requ;bldid=5009');
      await textField(page, 'When did you last donate?').fill('Never');
      await textField(page, 'Do you take any medicine?').fill('No');
    },
    send: async (page) => button(page, 'Apply'),
    done: 'You have Successfully applied.',
    refused: 'Something went wrong please try again',
    unknown: checkHere,
    kept: (page) => button(page, 'Apply'),
    stored: ({ kept }) => kept.length,
  },
];

sendings.forEach(testSending);

test('a paid application whose answer got lost shows on the page', async ({ page, world }) => {
  await signIn(page, world, 'eventUser', '/requ;vntid=2013');
  await textField(page, 'How did you hear of us?').fill('On the map');
  await chooseClass(page, 'Balcony');
  // The application is stored and just the answer is lost. The page has to find that out and show
  // "Applied", or the user might pay twice.
  await loseAnswer(page, 'pplycusvnt');
  await button(page, 'Pay to Apply').click();
  await pay(page, '270', 'Google Pay');
  await expectToast(page, checkHere);
  await expect(button(page, 'Applied')).toBeDisabled();
  expect(world.kept).toHaveLength(1);
});

test('a payment proof that did not arrive is there for the next try, whatever the price is by then', async ({
  page,
  world,
}) => {
  await page.clock.install();
  await signIn(page, world, 'eventUser', '/requ;vntid=2013');
  await textField(page, 'How did you hear of us?').fill('On the map');
  await chooseClass(page, 'Balcony');
  // Here the request itself is lost: the user has paid 270, and the server knows nothing of it.
  await loseCall(page, 'pplycusvnt');
  await button(page, 'Pay to Apply').click();
  await pay(page, '270', 'Google Pay');
  await expectToast(page, checkHere);
  // The price goes up after the payment. The window must still say 270 later on, and so must the
  // application that is stored in the end.
  Object.assign(world.event('2013')!, { totalvalue2: '300', stamt2: '320' });
  const window = page.locator('app-payment');
  // The screenshot is found by its data URL. A count of 0 means that the window has opened without
  // one.
  const proof = window.locator('img[src^="data:image"]');
  // Another class needs a new payment, and gets nothing of the first one.
  await chooseClass(page, 'Front Rows');
  await button(page, 'Pay to Apply').click();
  await expect(page.getByRole('alertdialog')).toContainText("Your payment screenshot won't be sent.");
  await button(page, 'Yes').click();
  await expect(window).toBeVisible();
  await expect(proof).toHaveCount(0);
  // Leaving the window of the other class without paying must not cost the user the proof for
  // "Balcony".
  await page.goBack();
  await expect(window).toHaveCount(0);
  await chooseClass(page, 'Balcony');
  await button(page, 'Pay to Apply').click();
  await expect(window).toContainText('270');
  await expect(proof).toBeVisible();
  // A screenshot may take more than a minute on a slow line, so the second countdown is long.
  await neverAnswer(page, 'pplycusvnt');
  // This is `agree` and not `pay`, because the screenshot is there already and nothing is paid
  // anew.
  await agree(page);
  await expect(loader(page)).toBeVisible();
  await page.clock.runFor(30_000);
  // After 30 seconds the second countdown is running, with 50 to 60 seconds left. The next 65
  // seconds, 95 in all, take the clock past its end.
  await expect(loader(page)).toContainText(/(60|5\d)sec/);
  await page.clock.runFor(65_000);
  await expectToast(page, checkHere);
  await button(page, 'Pay to Apply').click();
  await agree(page);
  await expectToast(page, 'You have Successfully Applied.');
  // `toMatchObject` also compares the length of an array, so the three tries must have left
  // exactly one application.
  expect(world.kept).toMatchObject([{ sent: { pdprz: '270', paysts: '2' } }]);
});
