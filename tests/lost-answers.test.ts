/*
 * Sends a new degree again after the first attempt seemed to fail, and checks that it is stored
 * exactly once. The request may have arrived without an answer, may still be under way, or may
 * never have arrived. What counts is the student's degrees in the world, and in one case how often
 * the degree was sent.
 */
import type { Page } from '@playwright/test';
import { loseAnswer } from './calls';
import { addDiploma, fillDegree } from './college-registration';
import { button, expect, expectToast, outwaitLoader, signIn, test } from './fixture';
import { textField } from './forms';

/** Counts what is sent to an endpoint. */
function counted(page: Page, endpoint: string): { sent: number } {
  // An object, so that the caller sees requests that are counted after the function has returned.
  const count = { sent: 0 };
  page.on('request', (request) => (count.sent += Number(request.url().endsWith(`/${endpoint}`))));
  return count;
}

/** What is sent doesn't arrive before the test says so. */
async function hold(page: Page, endpoint: string): Promise<() => void> {
  // A promise runs its function at once, so go is already the real one when it is returned.
  let go: () => void = () => undefined;
  const told = new Promise<void>((resolve) => (go = resolve));
  await page.route(`**/${endpoint}`, (route) => told.then(() => route.continue()));
  return go;
}

test('a new degree is stored once, although no answer came or the student has gone back', async ({
  page,
  world,
}) => {
  const [student] = world.people.students;
  await page.clock.install();
  await signIn(page, world, 'student');
  await page.goto('/profile');
  await addDiploma(page, '72');
  // The degree arrives, and nobody can look whether it did.
  await loseAnswer(page, 'svqlfctn');
  // Only the first look fails. The one after the second Submit gets through and can find the
  // stored degree.
  await page.route('**/stntsdataqlfn', (route) => route.abort(), { times: 1 });
  await button(page, 'Submit').click();
  await expectToast(page, 'No answer came, so this may be done already. You can safely try again.');
  // The changed percentage shows that the second Submit updates the stored degree, as there are
  // still only two.
  await textField(page, 'Percentage').fill('75');
  await button(page, 'Submit').click();
  await expectToast(page, 'Record Saved Successfully');
  await expect(page.getByText('75.00 %')).toBeVisible();
  expect(student.degrees).toHaveLength(2);

  // Takes the new degree away again, so that the second case starts like the first.
  student.degrees.pop();
  await page.reload();
  await addDiploma(page, '64');
  const degrees = counted(page, 'svqlfctn');
  const go = await hold(page, 'svqlfctn');
  await button(page, 'Submit').click();
  await outwaitLoader(page);
  const looked = page.waitForResponse('**/stntsdataqlfn');
  await button(page, 'Submit').click();
  await looked;
  await page.goBack();
  await expect(page.getByRole('checkbox', { name: 'Add New Degree' })).toBeVisible();
  // The degree arrives only after the student has gone back, and must still appear. The count of 1
  // shows that the second Submit only looked and sent nothing.
  go();
  await expect(page.getByText('64.00 %')).toBeVisible();
  expect(degrees.sent).toBe(1);
});

test('a third degree of an ITI that is sent again takes the place of no other', async ({ page, world }) => {
  const [student] = world.people.students;
  const [degree] = student.degrees;
  const held = ['71', '72'].map((stdqlftndtlsid) => ({ ...degree, stdqlftndtlsid, dgrgrdt: 'ITI' }));
  // A new array, so that a degree added to the student's list doesn't get into the one it is
  // compared with.
  student.degrees = [...held];
  await signIn(page, world, 'student');
  await page.goto('/profile');
  await page.getByRole('checkbox', { name: 'Add Another ITI Degree' }).first().click();
  await button(page, 'Yes').click();
  await fillDegree(page, 'Government ITI');
  // This request never reaches the server, so the second Submit has to add the degree and leave
  // the two similar ones alone.
  await page.route('**/svqlfctn', (route) => route.abort(), { times: 1 });
  await button(page, 'Submit').click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  await button(page, 'Submit').click();
  await expectToast(page, 'Record Saved Successfully');
  expect(student.degrees).toEqual([...held, expect.objectContaining({ clgnm: 'Government ITI, Salem' })]);
});
