/*
 * Plays the part of an organiser who decides about participants, writes to them, and checks them
 * in at the door by phone number and code or by scan; donors of blood are handled likewise.
 * `world` holds the tickets as the server has them, and the tests change them behind the page's
 * back, as guests or other helpers would. Most of the effort goes into two calls: "evntcuslst"
 * loads the list, and "vntconfirm" checks a guest in. Either may be slow, lost or broken, and the
 * app may report a success only if an answer or a list that was requested late enough proves it.
 */
import type { Locator, Page } from '@playwright/test';
import type { Participant } from '../api/participants';
import type { Ticket } from '../server/data/tickets';
import type { World } from '../server/world';
import {
  answerWith,
  breakAnswer,
  changeAnswers,
  holdAnswer,
  loseAnswer,
  loseCall,
  neverAnswer,
  recordSent,
  refuse,
} from './calls';
import { showCode } from './camera';
import {
  button,
  chooseFrom,
  chooseSegment,
  expect,
  expectToast,
  loader,
  signIn,
  setPace,
  tapTwice,
  test,
} from './fixture';
import { startAtDawn } from './on-the-map';

/**
 * One name can have several cards, so callers take the first where it matters.
 */
const person = (page: Page, name: string) => page.locator('app-guest-card').filter({ hasText: name });
const alert = (page: Page) => page.getByRole('alertdialog');

/** The button that opens the participants of the sample organiser's concert. */
const seats = (page: Page) =>
  page
    .locator('article')
    .filter({ hasText: 'Veena Recital' })
    .getByRole('button', { name: /^No. of Seats Applied/ });

/** Opens the participants of the sample organiser's concert, which takes place today. */
async function openParticipants(page: Page, world: World, all = 'All - 18'): Promise<void> {
  // The event lasts all day, so that it is under way at whatever hour the tests run. This has to
  // be set before the sign-in, because the page loads the events then.
  Object.assign(world.event('9025')!, { vntdt: world.day(0), startdt: '00:00', enddt: '23:59' });
  await signIn(page, world, 'eventUser', '/evntstts');
  await seats(page).click();
  // The number in the label shows that the list has arrived, so the callers can work with the
  // cards at once.
  await expect(button(page, all)).toBeVisible();
}

/**
 * Gives the server's own object, not a copy. A test that assigns to it changes what the next list
 * says, and one that reads it sees what the app's calls have done.
 */
const ticket = (world: World, name: string) =>
  world.tickets.find(({ pernm, vntid }) => pernm === name && vntid === '9025')!;

test('an organiser decides about participants and their payments, and writes to them', async ({
  page,
  world,
}) => {
  await openParticipants(page, world);
  await person(page, 'Lavanya Subramani').first().getByRole('button', { name: 'Approve' }).click();
  await button(page, 'Yes').click();
  await expect(person(page, 'Lavanya Subramani').first()).toContainText('Status: Approved');
  expect(world.messages.at(-1)?.text).toContain('Please Pay the Amount mentioned');
  await person(page, 'Harish Kumar').first().getByRole('button', { name: 'Deny' }).click();
  await button(page, 'Yes').click();
  await expect(person(page, 'Harish Kumar').first()).toContainText('Status: You Denied');
  expect(ticket(world, 'Harish Kumar').status).toBe(2);

  await chooseSegment(page, /^Approved - /);
  const paying = person(page, 'Yusuf Ali').first();
  // The first try fails on the server. The button has to stay, so that the second try can succeed.
  await refuse(page, 'pdvnt');
  await paying.getByRole('button', { name: 'Paid' }).click();
  await button(page, 'Yes').click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  await paying.getByRole('button', { name: 'Paid' }).click();
  await button(page, 'Yes').click();
  await expect(paying).toContainText('Status: Paid');
  await expect.poll(() => ticket(world, 'Yusuf Ali').vntpd).toBe(1);

  // A guest who has paid cancels while the organiser is asked. Now he can only get his money back.
  const leaving = Object.assign(ticket(world, 'Geetha Ramesh'), { vntpd: 2 });
  // Choosing a segment loads the list again, even if it is the current one. This brings the
  // changed ticket to the page.
  await chooseSegment(page, /^Approved - /);
  const card = person(page, 'Geetha Ramesh').first();
  await card.getByRole('button', { name: 'Paid' }).click();
  // The question is open at this moment, so the app still believes that the guest takes part. The
  // server has to refuse the payment, and the new list then leaves only the refund.
  leaving.status = 5;
  await button(page, 'Yes').click();
  await expectToast(page, 'This is not open any more.');
  expect(leaving.vntpd).toBe(2);
  await expect(card.getByRole('button', { name: 'Paid' })).toHaveCount(0);
  await card.getByRole('button', { name: 'Refund' }).click();
  const listComes = await holdAnswer(page, 'evntcuslst');
  // Listens before the click. Once the request is seen, the decision is under way while its list
  // is held back, and this is the moment for the early taps.
  const asked = page.waitForRequest('**/evntcuslst');
  await button(page, 'Yes').click();
  await asked;
  // Taps on the next list or guest come too early, and must not end the decision. The loader may cover them already.
  await page.locator('app-segments button').filter({ hasText: 'Paid' }).dispatchEvent('click');
  // A dispatched event reaches the button even if the loader covers it, whereas a normal click
  // would wait until the loader is gone.
  await paying.locator('button').first().dispatchEvent('click');
  await expect(page.getByText('Participant Details')).toBeVisible();
  await listComes();
  // The payment gets state 3, refunded, only if neither of the early taps has stopped the
  // decision.
  await expect.poll(() => leaving.vntpd).toBe(3);
  await page.goBack();
  // Scrolls far down first. After the change of segment, the card has to be in view without any
  // scrolling.
  await page.getByText('Balaji Natarajan').last().scrollIntoViewIfNeeded();
  await chooseSegment(page, /^Paid - /);
  await expect(paying.getByText('Yusuf Ali')).toBeInViewport();

  // Only messages from here on belong to the composer, as the decisions above have sent some, too.
  const before = world.messages.length;
  await button(page, 'Send SMS').click();
  const composer = page.locator('app-composer');
  await chooseFrom(composer.locator('ion-select'), 'Paid');
  await composer.getByRole('textbox').fill('Please come by eight.');
  await loseCall(page, 'smssnd');
  await composer.getByRole('button', { name: 'Send SMS' }).click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  // What was written is still there.
  await page.goBack();
  await button(page, 'Stay').click();
  await button(page, 'Send SMS').click();
  await composer.getByRole('button', { name: 'Send SMS' }).click();
  await expectToast(page, 'SMS Sent');
  // Works out from the tickets who should get the message. The plus signs turn the states into
  // numbers, whichever way they are stored. The comparison below also fails if somebody gets it
  // twice.
  const paid = world.tickets.filter((one) => one.vntid === '9025' && +one.status === 1 && +one.vntpd === 1);
  expect(world.messages.slice(before).map(({ phone }) => phone)).toEqual(paid.map((one) => one.vntcusphn));
});

test('new participants push none out about whom the organiser decides', async ({ page, world }) => {
  // The changed answer reads this array each time the list is requested, so adding to it later
  // changes the next list.
  const ids = Array.from({ length: 60 }, (_, index) => String(index + 1));
  await changeAnswers(page, 'evntcuslst', ({ vntphn: people }: { vntphn: Participant[] }) => ({
    vntphn: ids.map((id) => ({
      ...people.find(({ status }) => +status === 0),
      vntpstrdataid: id,
      pernm: `Guest ${id}.`,
    })),
  }));
  await openParticipants(page, world, 'All - 60');
  // The dot ends the name. Without it, "Guest 10" would also match "Guest 100" to "Guest 109", who
  // come later.
  const guest = person(page, 'Guest 10.');
  await guest.getByRole('button', { name: 'Approve' }).click();
  // The newcomers stand at the top and push this guest from the 10th place to the 30th. He must
  // still be in view after the decision.
  ids.unshift(...Array.from({ length: 20 }, (_, index) => String(100 + index)));
  await button(page, 'Yes').click();
  await expect(button(page, 'All - 80')).toBeVisible();
  await expect(guest).toBeInViewport();
});

test('the second tap of a double tap does nothing on what the first has opened or uncovered', async ({
  page,
  world,
}) => {
  // Taps a point of the screen, whatever lies there, as a finger does. The tap of a locator would
  // wait until the button can receive it, and so would miss the case that is tested.
  const secondTap = async (target: Locator) => {
    const { x, y, width, height } = (await target.boundingBox())!;
    await page.touchscreen.tap(x + width / 2, y + height / 2);
  };
  /** Ends all animations, or all but the pause in which taps are ignored. */
  const end = (isPauseOver: boolean) =>
    page.evaluate((isPauseOver) => {
      for (const animation of document.getAnimations()) {
        // The pause runs as an animation of a pseudo-element, which sets it apart from the others.
        const isPause = !!(animation.effect as KeyframeEffect).pseudoElement;
        if (isPauseOver || !isPause) animation.finish();
      }
    }, isPauseOver);
  const deny = page.getByRole('button', { name: 'Deny' }).nth(2);

  // Records from the start, so that the empty list at the end proves that no tap has decided about
  // anybody.
  const sent = recordSent(page, 'vntaprdy');
  await signIn(page, world, 'eventUser', '/evntstts');
  await expect(seats(page)).toBeVisible();
  // Slows the animations down so far that the test itself decides, with end(), when each is over.
  await page.evaluate(setPace, 1000);
  await seats(page).tap();
  await expect(deny).toBeVisible();
  // The page has arrived, but the pause goes on. The next tap hits "Deny" exactly where it would
  // do harm.
  await end(false);
  await secondTap(deny);
  await end(true);
  // In the middle of the screen, "Approve" lies below the "No" of the question.
  await deny.evaluate((button) => button.scrollIntoView({ block: 'center' }));
  await deny.tap();
  // "Yes" belongs to the question that the first tap has opened. If this tap counted, the guest
  // would be denied.
  await secondTap(button(page, 'Yes'));
  await end(true);
  await button(page, 'No').tap();
  // The question is still closing. Another one would take a moment to open.
  await secondTap(button(page, 'No'));
  await page.waitForTimeout(200);
  // Elsewhere, a tap counts at once.
  await button(page, /^Approved/).tap();
  await expect(button(page, /^Approved/)).toHaveAttribute('aria-pressed', 'true');
  // Back to a fast pace, so that the question can finish closing before the last checks.
  await page.evaluate(setPace, 0.1);
  await end(true);
  await expect(alert(page)).toHaveCount(0);
  expect(sent).toEqual([]);
});

test('participants are taken in by code and by scan, and pay at the door', async ({ page, world }) => {
  startAtDawn(world);
  await openParticipants(page, world);
  const guest = ticket(world, 'Geetha Ramesh');
  await button(page, 'OTP').click();
  // Keys go to the element that has the focus, so the typing below must wait for this.
  await expect(alert(page).getByPlaceholder('Phone Number')).toBeFocused();
  await page.keyboard.type('9840050099');
  await alert(page).getByPlaceholder('OTP').fill('123456');
  await alert(page).getByRole('button', { name: 'OK' }).click();
  await expectToast(page, 'Entered Phone Number is NOT a part of this Event');
  // The country code and the space must not matter. The wrong code is still in its field, so the
  // message now changes from the number to the code.
  await alert(page).getByPlaceholder('Phone Number').fill(`+91 ${guest.vntcusphn}`);
  await alert(page).getByRole('button', { name: 'OK' }).click();
  await expectToast(page, 'Please Enter the Valid OTP');
  await alert(page).getByPlaceholder('OTP').fill(guest.otp);
  await alert(page).getByRole('button', { name: 'OK' }).click();
  await alert(page).getByRole('radio', { name: 'CASH' }).click();
  await button(page, 'PAID').click();
  await expectToast(page, "Participant's presence to the Event is captured");
  expect(guest).toMatchObject({ status: 3, vntpd: 1, pymtmd: 'cash' });

  // A guest who has paid isn't asked how, and nothing of the last guest is sent with him.
  const next = ticket(world, 'Charles Dsouza');
  // A ticket's QR code holds the guest's code, followed at once by his customer number.
  await showCode(page, next.otp + next.vntcusid);
  // Part of the scanner's code is loaded at the tap. A failed load must not be final: the second
  // tap has to fetch it again.
  await page.route('/chunk-*.js', (route) => route.abort());
  await button(page, 'Scan').click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await page.unroute('/chunk-*.js');
  await button(page, 'Scan').click();
  await expect(alert(page)).toContainText('Name : Charles Dsouza');
  await expect(alert(page).getByRole('radio')).toHaveCount(0);
  await button(page, 'PAID').click();
  await expectToast(page, "Participant's presence to the Event is captured");
  // The payment mode is the one that the ticket had before. The "cash" of the last guest must not
  // replace it.
  expect(next).toMatchObject({ status: 3, pymtmd: 'phnpe' });
  await chooseSegment(page, 'Attended - 2');
  await expect(page.locator('app-guest-card')).toHaveCount(2);
  // A tap just below the name opens the details, and doesn't call the phone number.
  await person(page, 'Charles Dsouza')
    .getByRole('button')
    .first()
    .click({ position: { x: 20, y: 28 } });
  await expect(page.getByText('Participant Details')).toBeVisible();
});

test('digits stay in the field where they are typed, even while the check-in alert is opening', async ({
  page,
  world,
}) => {
  await openParticipants(page, world);
  // A slower pace leaves time to type while the alert is still opening.
  await page.evaluate(setPace, 5);
  await page.evaluate(() => {
    // The event comes once, so the listener is set before the click. The promise is kept on the
    // global object, where the test can wait for it later.
    const opened = new Promise<void>((resolve) => addEventListener('ionAlertDidPresent', () => resolve()));
    Object.assign(globalThis, { opened });
  });
  await button(page, 'OTP').click();
  const code = alert(page).getByPlaceholder('OTP');
  // The alert focuses the phone number when it opens. If it did so after the user had moved on,
  // the digits "4567" would end up in the wrong field.
  await code.focus();
  await page.keyboard.type('123');
  await page.evaluate('opened');
  await page.keyboard.type('4567');
  await expect(code).toHaveValue('1234567');
  await expect(alert(page).getByPlaceholder('Phone Number')).toHaveValue('');
});

test('a check-in whose answer got lost is found on the list, and the form is empty for the next guest', async ({
  page,
  world,
}) => {
  await openParticipants(page, world);
  const guest = ticket(world, 'Geetha Ramesh');
  await button(page, 'OTP').click();
  await alert(page).getByPlaceholder('Phone Number').fill(guest.vntcusphn);
  await alert(page).getByPlaceholder('OTP').fill(guest.otp);
  await alert(page).getByRole('button', { name: 'OK' }).click();
  // The server checks the guest in, but the app doesn't hear of it. It has to load the list, where
  // the guest is shown as attending.
  await loseAnswer(page, 'vntconfirm');
  // The payment mode is optional.
  await button(page, 'PAID').click();
  await expectToast(page, "Participant's presence to the Event is captured");
  expect(guest).toMatchObject({ status: 3, vntpd: 1, pymtmd: '' });

  await button(page, 'OTP').click();
  // Otherwise the next guest could be checked in with the number of the last one.
  await expect(alert(page).getByPlaceholder('Phone Number')).toHaveValue('');
  await alert(page).getByPlaceholder('Phone Number').fill(guest.vntcusphn);
  await alert(page).getByPlaceholder('OTP').fill(guest.otp);
  await alert(page).getByRole('button', { name: 'OK' }).click();
  await expectToast(page, 'Your presence to the Event is captured already.');
});

interface Coming {
  name: string;
  /** What differs in the guest's ticket when the list loads. Without this, he is approved and has yet to pay. */
  known?: Partial<Ticket>;
  /** What changes in the ticket after the list has loaded. */
  since?: Partial<Ticket>;
  /** True if the list can be loaded again. */
  listComes?: boolean;
  /** The phone number and the code that are typed, unless they are the guest's own. */
  typed?: { number?: string; code?: string };
  /** What happens to the call that checks the guest in; absent if the app refuses him before. */
  call?: (page: Page) => Promise<unknown>;
  /** True if the guest has paid, so that the user isn't asked how he pays. */
  hasPaid?: boolean;
  /** True if the user presses "back" before the answer comes. */
  goesBack?: boolean;
  /**
   * The message that has to appear at the end.
   */
  says: string;
  /**
   * Whether the ticket is used on the server at the end, no matter by whom. It can be true
   * although the app can't know: if another helper has used the ticket and the call is lost, the
   * message must not claim a success.
   */
  isIn: boolean;
  /** How many seconds the user waits for the question, and for the final message. */
  seconds: [question: number, words: number];
}

const captured = "Participant's presence to the Event is captured";
const inAlready = 'Your presence to the Event is captured already.';
/**
 * For the case that neither the answer nor a later list tells whether the guest is in.
 */
const noAnswer = 'No answer came. Please check here how it stands.';
/**
 * For calls that go through undisturbed. It changes nothing, but its presence makes the test go on
 * to the "PAID" button.
 */
const arrives = () => Promise.resolve();

/**
 * The cases run one after the other in the same page. A case without `call` ends at "OK", because
 * the app refuses the guest by itself. Where the list can't be loaded, the app waits three seconds
 * for it and then goes by the one it has; if that one lacks the guest, it gives up after ten.
 */
const comings: Coming[] = [
  {
    name: 'a code that is too short',
    typed: { code: '12345' },
    says: 'OTP Number should be 6 Digits',
    isIn: false,
    seconds: [0, 0],
  },
  {
    name: 'a ticket that is shown twice',
    known: { status: 3 },
    says: inAlready,
    isIn: true,
    seconds: [0, 0],
  },
  {
    name: 'somebody who was denied',
    known: { status: 2 },
    listComes: true,
    says: 'You denied this Participant.',
    isIn: false,
    seconds: [0, 0],
  },
  {
    name: 'a mistyped code',
    typed: { code: '000000' },
    says: 'Please Enter the Valid OTP',
    isIn: false,
    seconds: [0, 3],
  },
  {
    name: 'somebody whom the list in hand lacks',
    typed: { number: '9840050099', code: '12345' },
    says: 'This could not be loaded.',
    isIn: false,
    seconds: [0, 10],
  },
  {
    name: 'a guest who has paid while he queued',
    since: { vntpd: 1 },
    listComes: true,
    hasPaid: true,
    call: arrives,
    says: captured,
    isIn: true,
    seconds: [0, 0],
  },
  { name: 'a list that hangs', call: arrives, says: captured, isIn: true, seconds: [3, 0] },
  {
    name: 'a ticket on which another helper has let somebody in, and a lost call',
    since: { status: 3 },
    // The ticket is used on the server, but this app's call never got there. With no new list
    // either, "captured" would let two people in on one ticket.
    call: (page) => loseCall(page, 'vntconfirm'),
    says: noAnswer,
    isIn: true,
    seconds: [3, 0],
  },
  {
    name: 'a lost answer',
    listComes: true,
    // Here the server has done its work, and the list can be loaded and proves it. So the lost
    // answer doesn't matter.
    call: (page) => loseAnswer(page, 'vntconfirm'),
    says: captured,
    isIn: true,
    seconds: [0, 0],
  },
  {
    name: 'an answer for which the user does not wait',
    listComes: true,
    // The answer is never released. Going back ends the waiting, and the list then shows that the
    // guest is in.
    call: (page) => holdAnswer(page, 'vntconfirm'),
    goesBack: true,
    says: captured,
    isIn: true,
    seconds: [0, 0],
  },
  {
    name: 'neither an answer nor the list',
    listComes: true,
    // The list is blocked only now, when the question is open already. The guest is in, but
    // nothing can prove it within three seconds, so the message has to leave it open.
    call: async (page) => {
      await neverAnswer(page, 'evntcuslst');
      await holdAnswer(page, 'vntconfirm');
    },
    goesBack: true,
    says: noAnswer,
    isIn: true,
    seconds: [0, 3],
  },
  {
    name: 'a call that is never answered',
    listComes: true,
    // The guest isn't in on the server, and the app can't know why no answer comes. It gives up
    // after 40 seconds.
    call: (page) => neverAnswer(page, 'vntconfirm'),
    says: noAnswer,
    isIn: false,
    seconds: [0, 40],
  },
  {
    name: 'a server that breaks down afterwards',
    listComes: true,
    // The status 500 comes after the server has checked the guest in. The list proves it, so the
    // error isn't shown.
    call: (page) => breakAnswer(page, 'vntconfirm', { status: 500 }),
    says: captured,
    isIn: true,
    seconds: [0, 0],
  },
  {
    name: 'a server that breaks down before',
    listComes: true,
    // The same status, but the server has done nothing. The list shows the guest as not yet in, so
    // the user is asked to try again.
    call: (page) => answerWith(page, 'vntconfirm', 500),
    says: 'Something Went Wrong!!! Please Try Again!!!',
    isIn: false,
    seconds: [0, 0],
  },
];

/**
 * Moves a paused clock on by this time, and then in small steps until the element shows, because rendering needs the
 * clock, too.
 */
async function pass(page: Page, seconds: number, shown: Locator): Promise<void> {
  // The small steps below add little to this time, so something that takes whole seconds longer
  // than stated makes the test fail.
  await page.clock.runFor(seconds * 1000);
  await expect(async () => {
    await page.clock.runFor(20);
    await expect(shown).toBeVisible({ timeout: 100 });
  }).toPass({ timeout: 9000 });
}

test('nobody waits long at the door, and no ticket lets two people in', async ({ page, world }) => {
  // Must come before the app loads, or its timers would run on the real clock and couldn't be
  // paused.
  await page.clock.install();
  await openParticipants(page, world);
  const guest = ticket(world, 'Geetha Ramesh');
  for (const coming of comings) {
    await test.step(coming.name, async () => {
      const { typed, call, says, seconds } = coming;
      // Every case begins with an approved guest who has yet to pay, whatever the last one left
      // behind. If `known` is absent, Object.assign ignores it.
      Object.assign(guest, { status: 1, vntpd: 0 }, coming.known);
      // Choosing the segment loads the list with the state that is `known`. Only after that answer
      // may `since` change the ticket, so that the page has an outdated list.
      const asked = page.waitForRequest('**/evntcuslst');
      await chooseSegment(page, /^All/);
      await (await asked).response();
      Object.assign(guest, coming.since);
      await button(page, 'OTP').click();
      // The phone number of the last guest may still be there. The focus selects it, so that typing replaces it.
      await expect(alert(page).getByPlaceholder('Phone Number')).toBeFocused();
      await page.keyboard.type(typed?.number ?? guest.vntcusphn);
      const code = alert(page).getByPlaceholder('OTP');
      await code.fill(typed?.code ?? guest.otp);
      // Set after the first list has come, so that only the requests from here on hang.
      if (!coming.listComes) await neverAnswer(page, 'evntcuslst');
      // A clock can only be paused at a time to come, so this takes one second from now.
      // Afterwards time stands still, except when pass() moves it on.
      await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
      await alert(page).getByRole('button', { name: 'OK' }).click();
      if (call) {
        await pass(page, seconds[0], button(page, 'PAID'));
        // A guest who has paid already isn't offered the six ways to pay.
        await expect(alert(page).getByRole('radio')).toHaveCount(coming.hasPaid ? 0 : 6);
        // The fault is set up while the question is open, just before the call that it is meant
        // for.
        await call(page);
        await button(page, 'PAID').click();
        // The loader counts down from the moment when it shows.
        if (seconds[1] > 3) await pass(page, 0, loader(page));
      }
      if (coming.goesBack) {
        // Going back any earlier could come before the server has checked the guest in, which
        // would be another case.
        await expect.poll(() => guest.status).toBe(3);
        await page.goBack();
      }
      await pass(page, seconds[1], page.locator('ion-toast').filter({ hasText: says }));
      // Compares with the server at the moment when the message shows, before the clock runs
      // freely again.
      expect(guest.status === 3).toBe(coming.isIn);
      await page.clock.resume();
      await expectToast(page, says);
      // The question stays open for another try.
      if (typed) await page.goBack();
      await expect(alert(page)).toHaveCount(0);
      // Removes the faults of this case. Otherwise the next one would wait in vain for its first
      // list.
      await page.unrouteAll();
    });
  }
});

test('a guest approved since the list came gets in, however slowly the new one comes', async ({
  page,
  world,
}) => {
  await page.clock.install();
  const guest = ticket(world, 'Geetha Ramesh');
  // The name tries to pass for a line of the question that says he has paid. His status is 0 when
  // the list loads, so he isn't approved there.
  Object.assign(guest, { status: 0, pernm: 'Geetha\nPayment : PAID' });
  await openParticipants(page, world);
  // From now on the list in hand is outdated, and only a new one can let him in.
  guest.status = 1;
  await button(page, 'OTP').click();
  await alert(page).getByPlaceholder('Phone Number').fill(guest.vntcusphn);
  // Some people type a code in groups, as it is read aloud to them.
  await alert(page)
    .getByPlaceholder('OTP')
    .fill(`${guest.otp.slice(0, 3)} ${guest.otp.slice(3)}`);
  const ok = alert(page).getByRole('button', { name: 'OK' });
  // A pending request for the list is used for the next tap as well, but only for 30 seconds.
  await neverAnswer(page, 'evntcuslst');
  const hanging = page.waitForRequest('**/evntcuslst');
  await ok.click();
  await hanging;
  await page.clock.runFor(10_000);
  await expectToast(page, 'This could not be loaded.');
  // With the ten seconds before, 30 have passed since the first request. So the next tap has to
  // send a new one instead of waiting for the old.
  await page.clock.runFor(20_000);
  const asked = recordSent(page, 'evntcuslst');
  const listComes = await holdAnswer(page, 'evntcuslst');
  await ok.click();
  // The new request is out. Its 30 seconds begin here, and the clock moves only by the steps
  // below.
  await expect.poll(() => asked.length).toBe(1);
  await page.clock.runFor(6000);
  await expect(loader(page)).toBeVisible();
  // Six and four seconds make ten, when the app stops waiting. The request itself stays pending.
  await page.clock.runFor(4000);
  await expectToast(page, 'This could not be loaded.');
  // Comes ten seconds after the second request, so that one is used again. Its list arrives two
  // seconds later and lets the guest in.
  await ok.click();
  await page.clock.runFor(2000);
  await listComes();
  await expect(button(page, 'PAID')).toBeVisible();
  // A line break in a name must not add a line to the question.
  await expect(page.getByRole('alertdialog', { name: 'Verified' })).toContainText(
    /Name : Geetha Payment : PAID\nEmail/,
  );
  // Still one request since the recording began, which proves that the last tap sent none of its
  // own.
  expect(asked).toHaveLength(1);
});

test('a check-in without an answer does not count as done because of a list that was loaded for an earlier guest', async ({
  page,
  world,
}) => {
  await openParticipants(page, world);
  const guest = ticket(world, 'Geetha Ramesh');
  await button(page, 'OTP').click();
  const number = alert(page).getByPlaceholder('Phone Number');
  const ok = alert(page).getByRole('button', { name: 'OK' });
  // Nobody in the list has this number, so the app loads a new list before it says so. That list
  // is there when the next guest comes.
  await number.fill('9111111111');
  await alert(page).getByPlaceholder('OTP').fill(guest.otp);
  await ok.click();
  await expectToast(page, 'Entered Phone Number is NOT a part of this Event');
  // Another helper lets somebody in on the next guest's ticket.
  guest.status = 3;
  // From here on no list arrives, and the check-in is lost, too. What was loaded for the first
  // guest says nothing about this one, so the message must leave it open.
  await neverAnswer(page, 'evntcuslst');
  await number.fill(guest.vntcusphn);
  await ok.click();
  await loseCall(page, 'vntconfirm');
  await button(page, 'PAID').click();
  await expectToast(page, noAnswer);
});

// In both cases the list was requested before the guest's check-in. They differ only in whether it
// arrives before or after "OK".
for (const [when, isLate] of [
  ['while his number is typed', false],
  ['after the tap on OK', true],
] as const) {
  test(`a list that was requested before a guest came does not prove his check-in, even if it arrives ${when}`, async ({
    page,
    world,
  }) => {
    await openParticipants(page, world);
    // The approval below makes the app request the list, and its answer is held until listComes()
    // is called. The card shows the new status without waiting for it.
    const listComes = await holdAnswer(page, 'evntcuslst');
    await person(page, 'Harish Kumar').first().getByRole('button', { name: 'Approve' }).click();
    await button(page, 'Yes').click();
    await expect(person(page, 'Harish Kumar').first()).toContainText('Status: Approved');
    const guest = ticket(world, 'Geetha Ramesh');
    await button(page, 'OTP').click();
    await alert(page).getByPlaceholder('Phone Number').fill(guest.vntcusphn);
    await alert(page).getByPlaceholder('OTP').fill(guest.otp);
    // Another helper lets somebody in on the same ticket.
    guest.status = 3;
    if (!isLate) {
      await listComes();
      // The list that was held is in, and a newer one must not come, or it could tell more than
      // the test allows.
      await neverAnswer(page, 'evntcuslst');
    }
    await alert(page).getByRole('button', { name: 'OK' }).click();
    if (isLate) await listComes();
    // This check-in never reaches the server, so the used ticket is the other helper's doing. The
    // app must not take it for its own success.
    await loseCall(page, 'vntconfirm');
    await button(page, 'PAID').click();
    await expectToast(page, noAnswer);
  });
}

test('a new request for the list aborts the pending one, to spare a slow connection', async ({
  page,
  world,
}) => {
  await openParticipants(page, world);
  await neverAnswer(page, 'evntcuslst');
  // Listens before the taps. Each tap requests the list, and the first request has to fail because
  // the second one aborts it.
  const givenUp = page.waitForEvent('requestfailed');
  await tapTwice(button(page, /^Approved - /));
  expect((await givenUp).url()).toContain('evntcuslst');
});

test('a ticket that was refunded is paid anew at the door', async ({ page, world }) => {
  await openParticipants(page, world);
  const guest = ticket(world, 'Geetha Ramesh');
  // State 3 means that the money was given back. Unlike a guest who has paid, he has to be asked
  // how he pays, and the ticket goes back to state 1.
  Object.assign(guest, { vntpd: 3 });
  await showCode(page, guest.otp + guest.vntcusid);
  await button(page, 'Scan').click();
  await alert(page).getByRole('radio', { name: 'CASH' }).click();
  await button(page, 'PAID').click();
  await expectToast(page, "Participant's presence to the Event is captured");
  expect(guest).toMatchObject({ status: 3, vntpd: 1, pymtmd: 'cash' });
});

test('an organiser cancels an event, and the participants hear why', async ({ page, world }) => {
  await signIn(page, world, 'eventUser', '/evntstts');
  const concert = page.locator('article').filter({ hasText: 'Veena Recital' });
  const poster = concert.locator('app-pictures img').first();
  // Kept to show later that the picture is still the same one after the list has been loaded
  // again.
  const shown = (await poster.getAttribute('src'))!;
  await concert.getByRole('button', { name: 'Cancel' }).click();
  await alert(page).getByRole('textbox').fill('The hall is closed');
  // A tap beside the question closes it, but what was typed is still there.
  await expect(async () => {
    // Tries again, because a tap does nothing while the alert is still opening.
    await page.mouse.click(5, 5);
    await expect(alert(page)).toHaveCount(0, { timeout: 1000 });
  }).toPass();
  await concert.getByRole('button', { name: 'Cancel' }).click();
  await expect(alert(page).getByRole('textbox')).toHaveValue('The hall is closed');
  await button(page, 'Yes').click();
  await expectToast(page, 'Event Deleted!');
  await expect(concert.getByRole('img', { name: 'Cancelled' })).toBeVisible();
  await expect(concert.getByRole('button', { name: 'Edit' })).toHaveCount(0);
  // The list was loaded again, but its pictures weren't.
  await expect(poster).toHaveAttribute('src', shown);
  expect(world.messages.at(-1)?.text).toBe(
    'KeluApp - Veena Recital Event is Cancelled. Reason: The hall is closed',
  );

  // Nobody can be approved any more, and payments can be refunded.
  await concert.getByRole('button', { name: /^No. of Seats Applied/ }).click();
  await expect(person(page, 'Lavanya Subramani').first()).toBeVisible();
  // Waiting for a card first makes sure that the list is there. Before that, the button would be
  // missing anyway.
  await expect(button(page, 'Approve')).toHaveCount(0);
  await chooseSegment(page, /^Approved - /);
  const paying = person(page, 'Yusuf Ali').first();
  await expect(paying.getByRole('button', { name: 'Paid' })).toHaveCount(0);
  await paying.getByRole('button', { name: 'Refund' }).click();
  await button(page, 'Yes').click();
  await expect(paying).toContainText('Status: Refund');
  await chooseSegment(page, /^Paid - /);
  await expect(person(page, 'Charles Dsouza')).toBeVisible();
  await expect(button(page, 'Refund')).toHaveCount(0);
});

test('a donor is checked in by a scanned code, and then marked as having donated', async ({
  page,
  world,
}) => {
  startAtDawn(world);
  await signIn(page, world, 'bloodUser', '/evntstts');
  const request = page.locator('.card').filter({ hasText: '9101/' });
  // A donor can be scanned even if the list failed to load.
  await loseCall(page, 'bldcuslst');
  await request.getByRole('button', { name: /^No. of Donors Applied/ }).click();
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  // The same name may occur with other requests, so the number of the request is compared as well.
  const donor = world.donations.find(({ pernm, bldid }) => pernm === 'Yusuf Ali' && bldid === '9101')!;
  // Made up like the code of an event ticket: the donor's code, then his customer number.
  await showCode(page, donor.otp + donor.bldcusid);
  await button(page, 'Scan').click();
  await button(page, 'Ok').click();
  await expectToast(page, "Donor's presence to the Request is captured");
  // The first list failed to load. Choosing a segment requests it again, so the donor's card can
  // show now.
  await chooseSegment(page, /^Attended - /);
  await person(page, 'Yusuf Ali').getByRole('button', { name: 'Completed' }).click();
  await expect(page.getByRole('button', { name: 'Donated - 1' })).toBeVisible();
  // A donor goes one state further than a guest: he is marked as attending first, and gets state 4
  // when he has donated.
  expect(donor.status).toBe(4);
  await person(page, 'Yusuf Ali').getByRole('button').first().click();
  const details = page.locator('app-evntreqacpt');
  await expect(details).toContainText(
    /Donor Details.*Yusuf Ali.*Blood Group.*O\+.*Linkedin Profile Link.*N\/A/,
  );
  await expect(details).toContainText('Q1. When did you last donate?Ans1. Last year');
});

test('the details of a participant include the answers to the questions', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  // The second question is empty and must be left out. The third keeps its number and shows even
  // though its answer is empty.
  Object.assign(world.event('9025')!, { qust1: 'How do you come?', qust2: '', qust3: 'With whom?' });
  const guest = Object.assign(ticket(world, 'Lavanya Subramani'), {
    ansr1: 'By bus',
    ansr3: '',
    permail: '',
  });
  const shown = page.locator('app-evntreqacpt');
  // The page finds the participant by the phone number and the event in its address, without the
  // list being opened before.
  await page.goto(`/evntreqacpt;vntphn=${guest.vntcusphn};vntid=9025`);
  await expect(shown).toContainText('Name : Lavanya Subramani');
  await expect(shown.getByRole('link', { name: guest.vntcusphn })).toHaveAttribute('href', /^tel:/);
  await expect(shown).toContainText(/E-Mail ID.:\s*N\/A\s*DOB.:\s*11-Apr-1981\s*Occupation.:\s*Employed/);
  await expect(shown).toContainText('Q1. How do you come?Ans1. By busQ3. With whom?Ans3.');
  // Without any question, the heading of the questionnaire has to go as well.
  Object.assign(world.event('9025')!, { qust1: '', qust3: '' });
  await page.reload();
  await expect(shown).toContainText('Participant Details');
  await expect(shown).not.toContainText('Questionnaire');
  await page.goto('/evntreqacpt;vntphn=1;vntid=9025');
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  // Only blood users can open the page of a donor.
  await page.goto(`/evntreqacpt;bldphn=${guest.vntcusphn};bldid=9101`);
  // This user organises events, so he is sent to the first tab instead.
  await expect(page).toHaveURL(/tabs\/tab1/);
});
