/*
 * Checks what a list shows when it is loaded again: after a change of tab, on coming back to the
 * app, after an answer or by a pull. The tests change the server's data in the world, or hold,
 * alter or drop answers, and then compare which rows are in view or how far the list has scrolled.
 * The order counts: the data changes before the step that loads the list, and an answer is held
 * before the request that it belongs to.
 */
import { changeAnswers, holdAnswer, neverAnswer } from './calls';
import { swipe } from './finger';
import { button, comeBack, expect, expectToast, loader, signIn, tab, test } from './fixture';

test('a list under another page is loaded anew, and stays where it was unless its first row is new', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'eventUser');
  await page.getByRole('tab', { name: 'Applied Events' }).click();
  const list = page.locator('app-status');
  const row = list.locator('app-stamped-card').filter({ hasText: 'ID : 8802' });
  await row.scrollIntoViewIfNeeded();
  // The element that scrolls is inside ion-content, which hands it out through a promise, so the
  // place has to be read in the page.
  const scrolled = () =>
    list.locator('ion-content').evaluate(async (content: HTMLIonContentElement) => {
      return (await content.getScrollElement()).scrollTop;
    });
  const place = await scrolled();
  // From a place of 0, the comparisons below would also hold for a list that had jumped to its
  // beginning.
  expect(place).toBeGreaterThan(0);
  await row.getByRole('button').click();
  await button(page, 'Cancel').click();
  await page.getByRole('alertdialog').getByRole('textbox').fill('My bus is late');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'You have Successfully Cancelled this Event Request');

  // While this answer is held, the list can show only what it knew before. So the row still says
  // "Approved" at first, and turns to "cancelled" once the answer is let go, both times at the
  // same place.
  const answer = await holdAnswer(page, 'vntstts');
  await button(page, 'Back').click();
  await expect(row).toBeVisible();
  await expect(row).toContainText('Organizer Approved your Request');
  expect(await scrolled()).toBe(place);
  await answer();
  await expect(row).toContainText('You cancelled this Event');
  expect(await scrolled()).toBe(place);

  await tab(page, 'Map').click();
  const applied = world.tickets.find(({ vntid }) => vntid === '8802')!;
  // The copy differs from ticket 8802 only in its ID, by which the test finds the row. It is added
  // while the map is open, so the list meets it on its next load.
  world.tickets.push({ ...applied, vntid: '2001' });
  await tab(page, 'Applied Events').click();
  await expect(list.getByText('ID : 2001')).toBeInViewport();
  // At the very beginning, so that the next pull refreshes the list.
  await expect.poll(scrolled).toBe(0);
});

test('a new reply stands in view, unless the user is asked about another one', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/tabs/tab2');
  const reply = (id: string) => page.locator('app-order article').filter({ hasText: `ID #${id}` });
  const proceed = reply('7003').getByRole('button', { name: 'PROCEED' });
  await proceed.scrollIntoViewIfNeeded();
  await tab(page, 'Status').click();
  const known = world.orders.find(({ id }) => id === '7003')!;
  // Copies the times, too, because setting the time on a shared object would also change order
  // 7003.
  const arrive = (id: string) => world.orders.push({ ...known, id, at: { ...known.at, sent: world.now() } });
  arrive('7998');
  await tab(page, 'Order').click();
  await expect(reply('7998')).toBeInViewport({ ratio: 0.5 });

  await proceed.scrollIntoViewIfNeeded();
  await tab(page, 'Status').click();
  arrive('7999');
  // Reply 7999 exists already, but the list can't know it until this answer is let go. That leaves
  // time to open the question about 7003 first.
  const answer = await holdAnswer(page, 'orderview');
  await tab(page, 'Order').click();
  // Dispatches the tap, because on a busy machine the loader may be there before it.
  await reply('7003').getByRole('button', { name: 'DENY' }).dispatchEvent('click');
  await answer();
  // Waits until the new reply is in the list. Before that, 7003 would be in view anyway, and the
  // next check would prove nothing.
  await expect(reply('7999')).toHaveCount(1);
  await expect(reply('7003').getByText('PROCEED')).toBeInViewport();
  await button(page, 'No').click();
  // The question is closed now, so the next visit brings 7999 into view, which it didn't do while
  // the question was open.
  await tab(page, 'Status').click();
  await tab(page, 'Order').click();
  await expect(reply('7999')).toBeInViewport({ ratio: 0.5 });

  // The user comes back to the app, and finds the same page open, at the very beginning of the list or
  // further down. Nothing moves under him.
  const top = async (id: string) => (await reply(id).boundingBox())!.y;
  // Each pair names the reply that is being read and the one that arrives meanwhile. 7999 was the
  // newest until then, and 7003 is older than the replies that were added.
  for (const [read, id] of [
    ['7999', '8000'],
    ['7003', '8001'],
  ]) {
    await reply(read).scrollIntoViewIfNeeded();
    const before = await top(read);
    arrive(id);
    await comeBack(page);
    await expectToast(page, 'There is something new in this list.');
    // With 0 digits, toBeCloseTo allows a difference of less than half a pixel.
    expect(await top(read)).toBeCloseTo(before, 0);
    await tab(page, 'Status').click();
    await tab(page, 'Order').click();
    await expect(reply(id)).toBeInViewport({ ratio: 0.5 });
  }
});

test('no reply takes the place of one that has ended while the user was away', async ({ page, world }) => {
  await signIn(page, world, 'serviceCustomer', '/tabs/tab2');
  const reply = (id: string) => page.locator('app-order article').filter({ hasText: `ID #${id}` });
  const proceed = (id: string) => reply(id).getByRole('button', { name: 'PROCEED' });
  const end = (id: string) => (world.orders.find((order) => order.id === id)!.active = 2);

  // The next reply is in the middle of the screen, so it stays there, and the one before moves below the thumb.
  await proceed('8003').evaluate((button) => button.scrollIntoView());
  end('8003');
  // Runs as one piece in the page, so that the point is examined in the very frame in which the
  // button is found gone. The place is read first, because a removed button no longer has one.
  const hit = await proceed('8003').evaluate(async (button) => {
    const { x, y } = button.getBoundingClientRect();
    document.dispatchEvent(new Event('visibilitychange'));
    // Ends the loop after ten seconds if the button never goes.
    const late = performance.now() + 10_000;
    while (button.isConnected && performance.now() < late) await new Promise(requestAnimationFrame);
    return document.elementFromPoint(x + 20, y + 20)!.tagName;
  });
  // A thumb that was about to tap PROCEED of 8003 must not hit the button of another reply. The
  // point lies 20 pixels inside the old button's corner, and nothing but the body may be found
  // there.
  expect(hit).toBe('BODY');
  await expect(proceed('8002')).toBeInViewport();

  // This time the button is at the lower edge, with the rest of its reply above. When 8002 has
  // gone, 8004 must show its whole heading, not just its lower part.
  await proceed('8002').evaluate((button) => button.scrollIntoView({ block: 'end' }));
  end('8002');
  await comeBack(page);
  await expect(reply('8002')).toHaveCount(0);
  await expect(reply('8004').getByRole('heading').first()).toBeInViewport({ ratio: 1 });
});

test('a new row is shown unless it stands far down the list, and pushes none out that the user reads', async ({
  page,
  world,
}) => {
  // The altered answer is built from this array on each load, so a later splice, push or unshift
  // shows up in the next answer. The rows are copies of one ticket and differ only in their ID.
  const ids = Array.from({ length: 100 }, (_, index) => String(index + 1));
  await changeAnswers(page, 'vntstts', ({ vntstts: [ticket] }: { vntstts: object[] }) => ({
    vntstts: ids.map((vntid) => ({ ...ticket, vntid })),
  }));
  await signIn(page, world, 'eventUser', '/tabs/tab3');
  const row = (id: string) => page.locator('app-status app-stamped-card').filter({ hasText: `ID : ${id}` });
  // The filter looks for a part of the text, so "ID : 1" also matches 10 to 19 and 100. Hence the
  // first match.
  await expect(row('1').first()).toBeVisible();
  await tab(page, 'Map').click();
  // Puts the new row at index 30, right after ID 30. That is near enough for the list to move to
  // it.
  ids.splice(30, 0, '2001');
  await tab(page, 'Applied Events').click();
  await expect(row('2001')).toBeInViewport();
  await tab(page, 'Map').click();
  // This row is number 102, after the 100 first ones and 2001. The list only tells of it and stays
  // at 2001.
  ids.push('4000');
  await tab(page, 'Applied Events').click();
  await expectToast(page, 'There is something new in this list.');
  await expect(row('2001')).toBeInViewport();

  // Thirty rows in front move 2001 from index 30 to index 60. It must stay in view all the same,
  // although the list has grown above it.
  ids.unshift(...Array.from({ length: 30 }, (_, index) => String(3000 + index)));
  await comeBack(page);
  await expectToast(page, 'There is something new in this list.');
  await expect(row('2001')).toBeInViewport();
});

// Each line gives the kind of user, the tab, the kind of request that the list begins with,
// another kind to change to, and the endpoint that loads the list.
for (const [kind, name, first, other, endpoint] of [
  ['student', 'Request', 'Internship', 'Project', 'pstrreceived'],
  ['student', 'Event Request', 'Culturals', 'Sports', 'eventrequest'],
  ['officer', 'Request', 'Internship', 'Project', 'plcreqpstr'],
  ['officer', 'Event Request', 'Culturals', 'Sports', 'plcevntreq'],
] as const) {
  test(`the ${kind}'s list "${name}" begins with its first kind, and is renewed for whoever comes back`, async ({
    page,
    world,
  }) => {
    // An address that isn't verified brings up the reminder. This is set before the user signs in,
    // and `${kind}s` leads to the students or the officers of the world.
    world.people[`${kind}s`][0].verified = false;
    await signIn(page, world, kind);
    /** Runs something that loads the list, and gives the kind that was loaded. */
    const loads = async (act: () => Promise<unknown>) => {
      // Starts waiting before the act, or a quick answer could be missed. The kind is read from
      // what the app sent, not from what the page shows.
      const answer = page.waitForResponse(`**/${endpoint}`);
      await act();
      return (await answer).request().postDataJSON().ctg;
    };
    const reminder = page.getByRole('alertdialog', { name: 'Email Verification' });
    const closeReminder = async () => {
      await reminder.getByRole('button', { name: 'Ok' }).click();
      await expect(reminder).toHaveCount(0);
    };
    await loads(() => tab(page, name).click());
    // The reminder comes with each load that a tab or a button starts, and has to be closed before
    // the test can go on tapping.
    await closeReminder();
    const kindOfOther = await loads(() => button(page, other).click());
    await closeReminder();
    // Whoever comes back isn't reminded of his e-mail address again.
    expect(await loads(() => comeBack(page))).toBe(kindOfOther);
    // A count of 0 would be true at once, so a reminder that comes a little late gets time to
    // appear.
    await page.waitForTimeout(300);
    await expect(reminder).toHaveCount(0);

    await tab(page, 'Map').click();
    await tab(page, name).click();
    await closeReminder();
    // The other kind was chosen before the user left the tab, so this shows that a new visit
    // starts with the first kind again.
    await expect(button(page, first)).toHaveAttribute('aria-pressed', 'true');
  });
}

// Each line gives what is cancelled, who cancels it, the page, the endpoint that loads the page,
// and the text that stands there afterwards.
for (const [what, kind, address, endpoint, cancelled] of [
  ['a ticket', 'eventUser', '/ordhistory;vntid=8802', 'vntdetails', 'You cancelled this Event'],
  ['a donation', 'bloodUser', '/ordhistory;bldid=8901', 'blddetails', 'Cancelled By You'],
  ["an organiser's event", 'eventUser', '/evntstts', 'vntsttus', 'Cancelled'],
  ["an officer's event", 'officer', '/evntstts', 'vntstatus', 'Organizer cancelled this Event'],
  ['a request to a company', 'officer', '/status', 'plcreqstt', 'Cancelled'],
] as const) {
  test(`${what} shows at once that it is cancelled, even if the page was loading again meanwhile`, async ({
    page,
    world,
  }) => {
    await signIn(page, world, kind, address);
    const cancel = button(page, 'Cancel').first();
    await cancel.waitFor();
    const answer = await holdAnswer(page, endpoint);
    // The page doesn't load again while a question is open.
    const renewal = page.waitForRequest(`**/${endpoint}`);
    await comeBack(page);
    await renewal;
    await cancel.click();
    await page.getByRole('alertdialog').getByRole('textbox').fill('I am ill');
    // The held answer comes while the question is open, so it still knows nothing of the
    // cancelling. Loads after it get no answer at all. The text below can therefore come only from
    // what the page does itself after "Yes".
    await answer();
    await neverAnswer(page, endpoint);
    await button(page, 'Yes').click();
    await expect(page.getByText(cancelled)).toBeVisible();
  });
}

test('a loader closes with its page, and back closes it without a question', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  // Without an answer the loader would stay, so the test sees whether the change of page closes
  // it.
  await neverAnswer(page, 'requestsent');
  await page.getByRole('tab', { name: 'Status' }).click();
  await expect(loader(page)).toBeVisible();
  // The user taps the next tab before the loader covers it.
  await page.locator('ion-tab-button', { hasText: 'Order' }).evaluate((tab: HTMLElement) => tab.click());
  const order = page.locator('app-order article').filter({ hasText: '#7003' });
  await expect(order).toBeVisible();
  await expect(loader(page)).toHaveCount(0);

  await neverAnswer(page, 'acceptedorder');
  await order.getByRole('button', { name: 'PROCEED' }).click();
  await expect(loader(page)).toBeVisible();
  // The first step back closes only the loader. The address stays the same, and no question about
  // leaving comes up.
  await page.goBack();
  await expect(loader(page)).toHaveCount(0);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(page).toHaveURL('/tabs/tab2');

  await neverAnswer(page, 'nvntrylst');
  await page.goto('/ordhistory;id=7009');
  await page.getByRole('button', { name: 'View Ordered Items' }).click();
  await expect(loader(page)).toBeVisible();
  // Here the loader belongs to the page of ordered items, and back takes both away.
  await page.goBack();
  await expect(page.locator('app-nvntrylst')).toHaveCount(0);
  await expect(loader(page)).toHaveCount(0);
});

test('a list with an empty row still shows, and an answer that is no list leaves the earlier one', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper');
  const rows = page.locator('app-status app-stamped-card');
  // Each load takes the next of these: the real rows after an empty one, a text instead of a list,
  // and null. The text leaves the earlier rows with a message, while null counts as a list without
  // rows. The page has to load exactly three times, since a fourth load would find no answer here.
  const answers = [(rows: unknown[]) => [null, ...rows], () => 'none', () => null];
  await changeAnswers(page, 'requestsent', ({ reqsentData }: { reqsentData: unknown[] }) => ({
    reqsentData: answers.shift()!(reqsentData),
  }));
  const open = async () => {
    await page.getByRole('tab', { name: 'Status' }).click();
    await expect(loader(page)).toHaveCount(0);
  };
  await open();
  await expect(rows.first()).toBeVisible();
  await page.getByRole('tab', { name: 'Order' }).click();
  await open();
  await expect(page.getByText('This could not be refreshed.')).toBeVisible();
  await expect(rows.first()).toBeVisible();
  await button(page, 'Try Again').click();
  await expect(page.getByText('Latest Status of each Request/Order')).toBeVisible();
  await expect(rows).toHaveCount(0);
});

test('after an answer the next request stands there from its beginning', async ({ page, world }) => {
  await signIn(page, world, 'officer');
  await page.getByRole('tab', { name: 'Request', exact: true }).click();
  const requests = page.locator('app-order article');
  // Reads the ID of the second request before the first one is shared, because afterwards it
  // should stand in first place.
  const id = (await requests.nth(1).getByText('ID :').locator('..').textContent())!;
  await requests.first().getByRole('button', { name: 'SHARE' }).click();
  await button(page, 'Yes').click();
  await expectToast(page, 'Shared this Request to your College Students');
  await expect(requests.first()).toContainText(id);
  await expect(requests.first().getByRole('heading').first()).toBeInViewport({ ratio: 1 });
});

test('a picture that did not come is asked for again', async ({ page, world, context }) => {
  await signIn(page, world, 'shopper');
  const picture = page.locator('app-order').getByRole('button', { name: 'Picture 1' }).first().locator('img');
  // The names say when the picture is asked for again, and are also the message of the check that
  // fails.
  const again: Record<string, () => Promise<unknown>> = {
    'the connection is back': async () => {
      await context.setOffline(true);
      await context.setOffline(false);
    },
    'its page comes into view': async () => {
      await tab(page, 'Status').click();
      await tab(page, 'Order').click();
    },
    'the list is pulled': () =>
      // Tries again, because the page ignores touches for a moment when it comes.
      expect(async () => {
        await swipe(page, [195, 300], 0, 200);
        await expect(picture).toHaveAttribute('src', /trnsctn_imgs/, { timeout: 2000 });
      }).toPass(),
  };
  for (const [when, act] of Object.entries(again)) {
    // The pictures are blocked before the page loads, so the substitute shows. They are let
    // through again before the act, which is then the only thing that can bring the real picture.
    await page.route('**/trnsctn_imgs/**', (route) => route.abort());
    await page.goto('/tabs/tab2');
    await expect(picture).toHaveAttribute('src', /img_na/);
    await page.unroute('**/trnsctn_imgs/**');
    await act();
    await expect(picture, when).toHaveAttribute('src', /trnsctn_imgs/);
  }
  // The spinner of the pulled list is centred.
  expect(await page.locator('app-order ion-refresher').boundingBox()).toMatchObject({ x: 0, width: 390 });
});
