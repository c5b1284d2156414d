/*
 * Drives the request page of a shop in a browser: filling a basket, choosing pickup or delivery,
 * paying or sending a plain request, and recovering when calls fail or the shop changes its offer.
 * The tests prepare the simulated server through `world` or by altering single answers, then tap
 * through the page and read accepted orders from `world.kept`. Timing matters: a change made after
 * the basket is filled shows what the app checks again before payment, while one made earlier is
 * simply part of the page's first load. Several tests use quick double taps or small screens to
 * pin down where buttons lie and which taps count.
 */
import type { Page } from '@playwright/test';
import type { ShopItem, ShopProfile } from '../api/products';
import { changeAnswers, holdAnswer, loseCall, refuse } from './calls';
import {
  button,
  closeAlert,
  doubleTap,
  expect,
  expectToast,
  loader,
  signIn,
  tapTwice,
  test,
} from './fixture';
import { textField } from './forms';
import { card, chooseTile, markers } from './on-the-map';
import { agree, attach, fillBasket, pay } from './payment';

/**
 * The answer to `merimage` as the tests alter it: the shop comes first and its items second. The
 * functions given to `changeAnswers` must return the same pair in the same order.
 */
interface ShopAnswer {
  imageData: [ShopProfile, ShopItem[]];
}

const footer = (page: Page) => page.locator('app-requ ion-footer');
/**
 * Answers the question that stands between a pay button and what follows. It has to be called
 * after the tap on the button, and it fails if two such dialogs are open, because the locator
 * would then match more than one button.
 */
const confirm = (page: Page) => page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();

test('a customer who finds a shop on the map can order items to his door', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await chooseTile(page, 'Vegetables');
  // Dispatches the click, because the marker may lie at the edge of the screen, where a touch opens the menu.
  await button(page, 'Green Basket').dispatchEvent('click');
  await card(page).click();

  await expect(button(page, 'Checkout')).toBeDisabled();
  // Waits until the page has stopped moving.
  await footer(page).click({ trial: true });
  // Measured while the basket is empty, to be compared with the place after the first item is
  // added. The trial click before it waits for the animation to end; without that the measured
  // place could be one in passing.
  const place = await footer(page).boundingBox();
  const search = page.getByRole('searchbox', { name: 'search text' });
  // Capital letters from the middle of a name still find Tomato, so the search ignores case and
  // isn't bound to the start of a word.
  await search.fill('MATO');
  await expect(page.locator('app-item-card')).toHaveCount(1);
  await button(page, 'More Tomato').click();
  await expect(footer(page)).toContainText('₹ 32/-');
  // The footer hasn't moved, so a second tap on the item can't hit it.
  expect(await footer(page).boundingBox()).toEqual(place);
  await search.fill('');
  // Four taps and one back leave 3 bananas. With the discount they come to 54 each, so the sum is
  // 32 + 3 × 54 = 194.
  for (let count = 0; count < 4; count++) await button(page, 'More Banana').click();
  await button(page, 'Less Banana').click();
  await expect(footer(page)).toContainText('₹ 194/-');
  await button(page, 'More Drumstick').click();

  // Where "Checkout" was, "View List" lies then.
  await doubleTap(button(page, 'Checkout'));
  await expect(page.locator('app-item-card')).toHaveCount(3);
  // The next item moves up to where the last one was.
  await doubleTap(button(page, 'Less Drumstick'));
  await expect(page.locator('app-item-card')).toHaveCount(2);
  await expect(footer(page)).toContainText('₹ 194/-');
  // The buttons for paying later carry the place in their name, "On Delivery" or "At Shop", so
  // none can be shown before the delivery type is known.
  await expect(page.getByRole('button', { name: /^Pay \(/ })).toHaveCount(0);
  await button(page, 'Pay Now').click();
  await expect(page.getByText('Please select the delivery type')).toBeVisible();
  // The toast leaves the buttons free.
  await button(page, 'View List').click({ trial: true, timeout: 1000 });
  await expectToast(page, 'Please select the delivery type');
  await button(page, 'Door Delivery').click();
  // A locator is looked up anew at each use, so this one still works after the trip to the profile
  // page and back.
  const onDelivery = page.getByRole('button', { name: 'Pay (On Delivery)' });
  await onDelivery.click();
  await expectToast(page, 'Please select your Delivery address');
  // This user has no work address, so the tap leads to the profile. On the return the choice of
  // Work is still held, which is why the next toast asks for an update of the profile and not for
  // a selection.
  await button(page, 'Work').click();
  await expect(page.getByText('Please Fill Work address in your Profile')).toBeVisible();
  await expect(page).toHaveURL('/profile;address=Work');
  await page.goBack();
  await onDelivery.click();
  await expectToast(page, 'Please update your Delivery address in profile');
  await button(page, 'Home').click();
  await expect(page.getByText('12, Beach Road, Triplicane')).toBeVisible();
  await expect(footer(page)).toContainText('₹ 224/-');

  // Two quick taps must open one question only. After one "Yes" no dialog may be left, and the
  // comparison of `world.kept` below would fail on a second order.
  await tapTwice(onDelivery);
  await confirm(page);
  await expect(page.getByText('Are you Sure to Proceed...')).toHaveCount(0);
  await closeAlert(page, 'Your Request has been Sent Successfully');
  await expect(page).toHaveURL(/tab1$/);
  // Ids, counts and discounts are lists in the same order: 1 tomato without a discount, 3 bananas
  // with 18.00 off. 212.00 - 18.00 = 194 is the price of the goods, and the delivery adds 30,
  // which gives the 224 in `fllttl`.
  expect(world.kept).toMatchObject([
    {
      kind: 'nvntryrequest',
      sent: {
        userid: '1',
        mapid: '102',
        shopid: '2',
        nvntryid: '1021022,1023024',
        count: '1,3',
        itmdscnt: '0,18.00',
        orgprice: '212.00',
        itmdscttl1: '18.00',
        ovrllgst: '0.00',
        itmttl: '194',
        fllttl: '224',
        delivery: '1',
        add: 'home',
        cusaddress: '12, Beach Road, Triplicane, Chennai, Chennai, Tamil Nadu, 600005, India',
        paysts: '',
        pymntmd: '',
      },
    },
  ]);
});

test('an order can be paid at once, or be sent without a payment after a paid one was refused', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper');
  // Fills the basket from the start, so it can be called again after an order has ended on another
  // page. It stops after the confirmation; what comes next depends on the chosen way to pay.
  const order = async (action: string | RegExp) => {
    await fillBasket(page);
    await page.getByRole('button', { name: action }).click();
    await confirm(page);
  };

  await order('Pay Now');
  await pay(page, '38', 'Google Pay');
  await closeAlert(page, 'Your Request has been Sent Successfully');
  // The page was opened by its address, so the app has no earlier page to return to, and opens the tabs.
  await expect(page).toHaveURL(/tab1$/);
  expect(world.kept[0].sent).toMatchObject({ paysts: '2', pymntmd: 'gglpy', fllttl: '38' });
  expect(world.kept[0].sent['scrnsht']).toMatch(/^data:image/);

  // Set before the second order is sent, so it meets the request that follows the payment and not
  // the one already accepted.
  await refuse(page, 'nvntryrequest');
  await order('Pay Now');
  await pay(page, '38', 'Google Pay');
  await closeAlert(page, 'Oh no! Your Request is failed Try again!!');
  await expect(button(page, 'Pay Now')).toBeVisible();
  // The basket isn't filled again here: after a refusal the page must still hold the order and
  // offer the other way to pay.
  await page.getByRole('button', { name: 'Pay (At Shop)' }).click();
  await confirm(page);
  await closeAlert(page, 'Your Request has been Sent Successfully');
  // Index 1 is the second accepted order, as the refused one isn't kept. The method and the
  // screenshot of the refused attempt must not slip into an order that is paid at the shop.
  expect(world.kept[1].sent).toMatchObject({ paysts: '', pymntmd: '', scrnsht: '' });
});

test('nobody pays for what the shop has taken off its list, or brings no more', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  await button(page, 'More Onion').click();
  await button(page, 'More Tomato').click();
  await button(page, 'Checkout').click();
  await button(page, 'Door Delivery').click();
  await button(page, 'Home').click();
  const payNow = async () => {
    await button(page, 'Pay Now').click();
    await confirm(page);
  };
  // Changed only now, with the basket full and the delivery chosen, so the page still shows the
  // old offer. The app can notice the difference only by loading the shop again when the user
  // wants to pay.
  await changeAnswers(page, 'merimage', ({ imageData: [shop, items] }: ShopAnswer) => ({
    imageData: [
      { ...shop, frdlvry: '1' },
      items.map((item) => ({ ...item, flag: item.items === 'Tomato' ? 2 : item.flag })),
    ],
  }));
  // The first attempt must end at the alert instead of the payment. Tomato, whose `flag` became 2,
  // leaves the basket, and its 32 and the delivery fee leave the sum, so that Onion's 38 remains.
  await payNow();
  await closeAlert(page, 'The shop has changed its offer. Please look at your order again.');
  await expect(page.locator('app-item-card')).toHaveCount(1);
  // The delivery has become free.
  await expect(footer(page)).toContainText('₹ 38/-');
  // Here the server's own data change, and the shop stops delivering. The chosen door delivery is
  // no longer possible, so the next attempt is halted as well and the choice moves to PickUp.
  world.town.shops.find(({ mapid }) => mapid === '102')!.chkdl = '0';
  await payNow();
  await closeAlert(page, 'The shop has changed its offer. Please look at your order again.');
  await expect(button(page, 'PickUp')).toHaveAttribute('aria-pressed', 'true');
  // Nothing has changed since the last alert, so this attempt gets through to the payment. The
  // user has then seen the final sum before he pays it.
  await payNow();
  await pay(page, '38', 'Google Pay');
  await closeAlert(page, 'Your Request has been Sent Successfully');
  expect(world.kept).toMatchObject([{ sent: { nvntryid: '1022021', delivery: '0', fllttl: '38' } }]);
});

test('nobody pays a shop that has closed since', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await fillBasket(page);
  // Must come after `fillBasket`, which needs an open shop. The page has no news of the closing
  // until the confirmed payment makes it ask again.
  world.town.shops.find(({ mapid }) => mapid === '102')!.active = 0;
  await button(page, 'Pay Now').click();
  await confirm(page);
  await expectToast(page, 'This shop is closed.');
  await expect(button(page, 'Pay Now')).toHaveCount(0);
  // The payment must not open at all: a toast shown on top of it would still let the user send
  // money.
  await expect(page.locator('app-payment')).toHaveCount(0);
});

test('whoever has paid a shop that says no hears whom to ask, and pays the same the next time', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper');
  await fillBasket(page);
  await button(page, 'Pay Now').click();
  await confirm(page);
  // Placed between the confirmation and the payment, so that the request sent with the proof of
  // payment is the one refused.
  await refuse(page, 'nvntryrequest');
  await pay(page, '38', 'Google Pay');
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Request Failed' });
  await expect(alert).toContainText('contact the shop');
  await closeAlert(page, 'Request Failed');
  // The shop is now closed and its items cost 45.00. For someone who hasn't paid, either change
  // would stop the order, but here the money has already been sent, so the second attempt must go
  // on with the old sum.
  await changeAnswers(page, 'merimage', ({ imageData: [shop, items] }: ShopAnswer) => ({
    imageData: [{ ...shop, active: 0 }, items.map((item) => ({ ...item, amt: '45.00' }))],
  }));
  await button(page, 'Pay Now').click();
  await confirm(page);
  await expect(page.locator('app-payment .amount')).toContainText('38');
  // `agree` is enough here, without another `pay`: the proof and the method from the first attempt
  // are still held, and the order is kept with 'gglpy' and 38.
  await agree(page);
  await closeAlert(page, 'Your Request has been Sent Successfully');
  expect(world.kept).toMatchObject([{ sent: { fllttl: '38', paysts: '2', pymntmd: 'gglpy' } }]);
});

test('an address that failed to load comes with the next tap', async ({ page, world }) => {
  // Set before the sign-in, which opens the shop directly, so that calls made while the page loads
  // are lost too. The loss still covers the first tap on Home.
  await loseCall(page, 'api/cusdetails', 3);
  await signIn(page, world, 'shopper', '/requ;id=101;shopid=1');
  await button(page, 'Door Delivery').click();
  await expect(button(page, 'Home')).toBeInViewport({ ratio: 1 });
  await button(page, 'Home').click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');

  // The same button serves as the retry. A failed call must therefore not be remembered as an
  // answer, and the address that arrives has to be scrolled fully into view.
  await button(page, 'Home').click();
  await expect(page.getByText('12, Beach Road, Triplicane')).toBeInViewport({ ratio: 1 });
});

test('what a search finds stands above the keyboard', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  // The lower window stands for the room that an open keyboard leaves. A ratio of 1 below means
  // that the whole button has to be visible, not just an edge of it.
  await page.setViewportSize({ width: 390, height: 440 });
  const search = page.getByRole('searchbox', { name: 'search text' });
  await search.fill('mato');
  await expect(button(page, 'More Tomato')).toBeInViewport({ ratio: 1 });
  // The hidden title takes the focus, as when a page is entered, and doesn't scroll the header.
  await page.getByRole('heading', { name: 'View List' }).focus();
  await expect(button(page, 'Back')).toBeInViewport({ ratio: 1 });

  // The bar with the sums stays in its place: the second of two quick taps counts, and doesn't press "Checkout".
  await search.fill('a');
  // Both clicks land on the same spot. The sum of 20 shows that two pieces at 10 each were added,
  // and the missing "View List" that neither click reached the checkout.
  await button(page, 'More Coriander Leaves').dblclick();
  await expect(footer(page)).toContainText('₹ 20/-');
  await expect(button(page, 'View List')).toHaveCount(0);
});

test('items can be found and chosen on a phone that shows everything twice as large', async ({
  page,
  world,
}) => {
  // Showing everything twice as large halves the width that the page has to work with: 195 is half
  // of the 390 used in the test above.
  await page.setViewportSize({ width: 195, height: 422 });
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  const search = page.getByRole('searchbox', { name: 'search text' });
  await search.fill('drum');
  // The field must keep more than 150 of the 195 pixels to be usable, and the right edge of the
  // plus button, `x + width`, must lie within the screen.
  expect((await search.boundingBox())!.width).toBeGreaterThan(150);
  const { x, width } = (await button(page, 'More Drumstick').boundingBox())!;
  expect(x + width).toBeLessThan(195);
});

test("a shop's new menu card shows when the shop is opened again", async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await chooseTile(page, 'Vegetables');
  await button(page, 'Green Basket').dispatchEvent('click');
  // Looked up within `app-requ`, so that a picture on the map page can't be taken for it. The
  // locator is reused after the return and then finds the new element.
  const menuCard = page.locator('app-requ').getByRole('button', { name: 'Picture 2' }).locator('img');
  await card(page).click();
  const before = (await menuCard.getAttribute('src'))!;
  await page.goBack();
  // Waits until the old page is gone. Otherwise the last check could read the picture of the page
  // that is just leaving.
  await expect(menuCard).toHaveCount(0);
  await card(page).click();
  // The test changes no picture on the server, so it is the address itself that must differ at
  // each opening. A browser may otherwise show the copy it has stored under the old address.
  await expect(menuCard).not.toHaveAttribute('src', before);
});

test('a shop that could not be loaded can be tried again', async ({ page, world }) => {
  // Has to precede the sign-in, because that call already opens the shop and loads it.
  await loseCall(page, 'merimage');
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  const again = button(page, 'Try Again');
  await expect(again).toBeVisible();
  await again.click();
  await expect(button(page, 'More Onion')).toBeVisible();
});

test('a shop that opens on a very slow line takes an order, too', async ({ page, world }) => {
  // Installed before the app starts, so that the app's timers run on the simulated clock. The 80
  // seconds then pass without a real wait.
  await page.clock.install();
  await signIn(page, world, 'shopper');
  /** The shop is loaded for as long as the loader allows at first. */
  const waitForShop = async (tap: () => Promise<unknown>) => {
    // The order counts: the answer is held before the tap that asks for it, the loader must be up
    // before the clock moves, and only then is the answer let through.
    const answer = await holdAnswer(page, 'merimage');
    await tap();
    await expect(loader(page)).toBeVisible();
    await page.clock.runFor(80_000);
    await answer();
  };
  await waitForShop(() => page.goto('/requ;id=102;shopid=2'));
  await button(page, 'More Onion').click();
  await button(page, 'Checkout').click();
  await button(page, 'PickUp').click();
  await button(page, 'Pay (At Shop)').click();
  // The shop is loaded a second time when the order is confirmed, even for a payment at the shop.
  // That load has to be as patient as the first.
  await waitForShop(() => confirm(page));
  await closeAlert(page, 'Your Request has been Sent Successfully');
});

test('a shop without a list takes a request with pictures only', async ({ page, world, context }) => {
  await signIn(page, world, 'shopper', '/requ;id=101;shopid=1');
  await button(page, 'PickUp').click();
  const text = textField(page, 'Enter your Request Details');
  // Spaces alone don't count as details, so the toast still asks for a picture or a text.
  await text.fill('   ');
  await button(page, 'Send Request').click();
  await expectToast(page, 'Please Upload atleast one image or Enter the request Details');

  await attach(page, button(page, 'Image 1'), 'kg');
  await attach(page, button(page, 'Image 2'), 'bank');
  await expect(button(page, 'Image 3')).toBeVisible();
  // Remembered to recognise the picture later. When the first one is removed, the second must move
  // up into its place, and the request below carries it in `avatar`, with the places after it
  // empty.
  const second = await button(page, 'Image 2').locator('img').getAttribute('src');
  await button(page, 'Image 1').click();
  await button(page, 'Remove this Image').click();
  // A free place is offered only after the ones before it are filled: with two pictures there is a
  // third button, with one left there isn't.
  await expect(button(page, 'Image 3')).toHaveCount(0);

  // Without a connection the tap ends in a toast and the picture stays. Once online again, two
  // quick taps must send a single request, as the length of `world.kept` shows.
  await context.setOffline(true);
  await button(page, 'Send Request').click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);
  await tapTwice(button(page, 'Send Request'));
  await closeAlert(page, 'Your Request has been Sent Successfully');
  expect(world.kept).toMatchObject([
    { kind: 'request', sent: { avatar: second, avatar1: '', avatar2: '', reqcontent: '', delivery: '0' } },
  ]);
});

test('something that the list lacks can be asked for alone', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  await page.getByText('Add New Item (+)').click();
  const wish = textField(page, 'Enter your Request Details');
  await expect(wish).toBeInViewport({ ratio: 1 });
  // The spaces around the text are there to be removed: the request is expected to hold 'Curry
  // leaves' without them.
  await wish.fill(' Curry leaves ');
  await button(page, 'Checkout').click();
  await button(page, 'PickUp').click();
  // With only a wish in the basket there is no price to pay, so the page offers "Send Request" in
  // place of the pay buttons, and the order is kept as a 'newrequest'.
  await button(page, 'Send Request').click();
  await closeAlert(page, 'Your Request has been Sent Successfully');
  expect(world.kept).toMatchObject([
    { kind: 'newrequest', sent: { addreqflg: 1, addreqreqcontent: 'Curry leaves', nvntryid: '' } },
  ]);
});

test('a shop that does not deliver asks for no delivery type, not even after a return to the list', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper');
  // Waits for the map, so that the start page has loaded its data before the shop is changed.
  await expect(markers(page)).not.toHaveCount(0);
  world.town.shops.find(({ mapid }) => mapid === '102')!.chkdl = '0';
  await page.goto('/requ;id=102;shopid=2');
  await button(page, 'More Tomato').click();
  const atShop = page.getByRole('button', { name: 'Pay (At Shop)' });
  await button(page, 'Checkout').click();
  await expect(atShop).toBeVisible();
  // The trip to the list and back is the point of the test: PickUp was set by the app and not by
  // the user, so it has to be set, or kept, at the second checkout too.
  await button(page, 'View List').click();
  await button(page, 'Checkout').click();
  await expect(button(page, 'PickUp')).toHaveAttribute('aria-pressed', 'true');
  await expect(button(page, 'PickUp')).toBeInViewport();
  // When the last item is removed, the user can still go back to the list.
  await button(page, 'Less Tomato').click();
  await button(page, 'View List').click();
  await button(page, 'More Tomato').click();
  await button(page, 'Checkout').click();
  await atShop.click();
  await confirm(page);
  await closeAlert(page, 'Your Request has been Sent Successfully');
  // `fllttl` equals the price of one tomato, so pickup adds no fee.
  expect(world.kept).toMatchObject([{ sent: { delivery: '0', fllttl: '32' } }]);
});
