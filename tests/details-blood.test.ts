/*
 * Follows a blood donor from a request on the map to a stored application. The tests change the
 * donor or the request in the server's world while the page stays open, and the next tap on Apply
 * has to go by the changed record. The first test removes one obstacle after another until the
 * application is accepted; the second ends the request under an open page.
 */
import { answerWith, loseCall, refuse } from './calls';
import { button, expect, expectToast, signIn, tapTwice, test } from './fixture';
import { textField } from './forms';
import { card, tapMarker } from './on-the-map';

test('a donor answers a request from the map', async ({ page, world }) => {
  world.centre = { lat: 13.0827, lng: 80.2707 };
  const request = world.bloodRequest('5009')!;
  const { lat, lng } = world.place(2, 2);
  // Replaces the content of the array but not the array itself, so whatever else refers to it sees
  // the change. With a single request left, the marker that is tapped can't belong to another one.
  world.town.bloodRequests.splice(0, Infinity, { ...request, bldlt: lat, bldlng: lng });
  const [donor] = world.people.bloodUsers;
  donor.cusdbh = '';
  await signIn(page, world, 'bloodUser');
  await tapMarker(page);
  await card(page).click();

  await button(page, 'Apply').click();
  await expectToast(page, 'Please Fill Your Details in Profile Page First!!');
  // The list ticks what the profile already has, and here that is the name alone.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['Name']);
  await button(page, 'Ok').click();
  const rule = 'Eligible blood group are O+,O-and Donor age must be between 18 and 65 yrs old';
  donor.cusdbh = '2015-01-01';
  await button(page, 'Apply').click();
  await expectToast(page, rule);
  // The age now fits, so the same message must come from the group: the request needs O+, which B+
  // can't give to. With O- the next tap gets as far as the questions.
  Object.assign(donor, { cusdbh: '2000-01-01', bldgrup: 'B+' });
  await button(page, 'Apply').click();
  await expectToast(page, rule);
  donor.bldgrup = 'O-';
  await button(page, 'Apply').click();
  await expectToast(page, 'Please Fill all the Answer for the Organization questions');
  await textField(page, 'When did you last donate?').fill('Never');
  await textField(page, 'Do you take any medicine?').fill('No');

  await refuse(page, 'pplycusbld');
  await button(page, 'Apply').click();
  await expectToast(page, 'Something went wrong please try again');
  // This time the profile comes back empty, which must count as a failure and not as a donor
  // without details.
  await answerWith(page, 'bldmlnmdtls', {});
  await button(page, 'Apply').click();
  await expectToast(page, 'Something went wrong please try again');
  // Whoever has applied sees so, even if the request can't be loaded again.
  await loseCall(page, 'blddatepply');
  await tapTwice(button(page, 'Apply'));
  await expectToast(page, 'You have Successfully applied.');
  await expect(button(page, 'Applied')).toBeDisabled();
  // Two taps must leave one application, as the lengths of the lists are compared too. The second
  // answer is empty because the request has no second question, and the third keeps its own place.
  expect(world.kept).toMatchObject([
    {
      kind: 'pplycusbld',
      sent: {
        bldid: '5009',
        bldcusphn: '9000000004',
        // The group that is needed, not the donor's
        bldgrup: 'O+',
        dob: new Date().getFullYear() - 2000,
        text: 'Imran Khan Applied  for this Blood Request.',
        ansr1: 'Never',
        ansr2: '',
        ansr3: 'No',
      },
    },
  ]);
});

test('nobody applies for a request that has ended, also not from a page that was open before', async ({
  page,
  world,
}) => {
  const request = world.bloodRequest('5009')!;
  await signIn(page, world, 'bloodUser', '/requ;bldid=5009');
  await expect(button(page, 'Apply')).toBeVisible();
  // The state is text here and a number further down, and the page has to understand both.
  request.active = '2';
  await button(page, 'Apply').click();
  await expectToast(page, 'This request is cancelled.');
  await expect(button(page, 'Apply')).toHaveCount(0);
  // The questions can still be read, but not answered.
  await expect(page.locator('app-answer-fields')).toContainText('When did you last donate?');
  await expect(page.locator('app-answer-fields ion-input')).toHaveCount(0);
  request.active = 4;
  await page.reload();
  await expect(page.getByText('This request is completed.')).toBeVisible();
  expect(world.kept).toEqual([]);
});
