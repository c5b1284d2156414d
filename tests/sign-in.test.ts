import type { Page } from '@playwright/test';
import { expect, expectToast, test } from './fixture';

const failure = 'Something Went Wrong!!! Please Try Again!!!';
const offline = 'Please Check Your Internet Connection';

const code = (page: Page) => page.getByRole('textbox', { name: 'Enter The Verify OTP' });
const login = (page: Page) => page.getByRole('button', { name: 'Login' });
const confirm = (page: Page) => page.getByRole('button', { name: 'OTP Verify' });

/** From the login by mobile number to the one-time password. */
async function open(page: Page, address: string, phone: string): Promise<void> {
  await page.goto(`/welcome;${address}`);
  await page.getByRole('textbox', { name: 'Enter The Mobile Number' }).fill(phone);
  await page.getByRole('button', { name: 'Get OTP' }).click();
  await expectToast(page, 'OTP has been Sent to Your Mobile Number');
}

const users = [
  {
    who: 'a shop customer',
    address: 'ctgrys=1;ppl=',
    phone: '9000000001',
    key: 'userData',
    marker: ['1', '', null],
  },
  {
    who: 'a service customer',
    address: 'ctgrys=5',
    phone: '9000000005',
    key: 'serviceData',
    marker: ['5', null, null],
  },
  {
    who: 'an event user',
    address: 'ctgrys=3;ppl=',
    phone: '9000000003',
    key: 'vntuserData',
    marker: ['3', '', null],
  },
  {
    who: 'a blood user',
    address: 'ctgrys=4',
    phone: '9000000004',
    key: 'blduserData',
    marker: ['4', null, null],
  },
  {
    who: 'a student',
    address: 'ctgrys=2;ppl=1;stdctg=1',
    phone: '9000000002',
    key: 'mgsstdntsData',
    marker: ['2', '1', '1'],
  },
  {
    who: 'a placement officer',
    address: 'ctgrys=2;ppl=2;stdctg=',
    phone: '9000000006',
    key: 'plcmntoffcrsData',
    marker: ['2', '2', ''],
  },
];

for (const { who, address, phone, key, marker } of users) {
  test(`${who} signs in with the code, and only with the right one`, async ({ page, world }) => {
    world.sendCode(phone, '');
    await page.goto(`/otpverify;phone=${phone};${address}`);
    await code(page).fill(world.codeOf(phone) === '111111' ? '222222' : '111111');
    await login(page).click();
    // Service customers are reminded of their e-mail address at every sign-in.
    const reminder = page.getByRole('button', { name: 'Ok', exact: true });
    if (key === 'serviceData') await reminder.click();
    await expectToast(page, failure);
    expect(await page.evaluate(() => localStorage.getItem('ctgryDetails'))).toBeNull();

    await code(page).fill(world.codeOf(phone));
    await login(page).click();
    if (key === 'serviceData') await reminder.click();
    await expectToast(page, 'Logged in Successfully!!!');
    await expect(page).toHaveURL(/\/tabs\/tab1$/);
    const stored = await page.evaluate(
      (key) => ['ctgryDetails', key].map((name) => JSON.parse(localStorage.getItem(name) ?? 'null')),
      key,
    );
    const [ctgrys, ppl, stdctg] = marker;
    expect(stored).toEqual([{ ctgrys, ppl, mgsphn: phone, stdctg }, { userData: expect.anything() }]);
  });
}
