/*
 * Feeds two messages of a signed-in officer, the change and the cancellation of a request to a
 * company, to `testSending`, which makes two tests of each. Those tests compare `stored` with 0
 * and 1, so both entries reduce what they find in the world to a number.
 */
import type { World } from '../server/world';
import { button } from './fixture';
import { textField } from './forms';
import { type Sending, checkHere, saveAgain, testSending } from './sending';

const companyRequest = (world: World) => world.companyRequests.findLast(({ ctgtxt }) => ctgtxt === 'crpiv')!;

const sendings: Sending[] = [
  {
    name: 'a changed request to a company',
    kind: 'officer',
    endpoint: 'pclvntupd',
    prepare: async (page, world) => {
      await page.goto(`/edit;vntid=${companyRequest(world).pclrqstid};reqctg=1`);
      await textField(page, 'Total Number of participants').fill('45');
    },
    send: async (page) => button(page, 'Update'),
    done: 'Updated Sucessfully',
    refused: 'Oh no! Updation is failed',
    unknown: saveAgain,
    kept: (page) => button(page, 'Update'),
    // An update adds no record that could be counted, so the comparison with the 45 filled in
    // above becomes 1 or 0.
    stored: (world) => Number(String(companyRequest(world).nosts) === '45'),
  },
  {
    name: 'the cancellation of a request to a company',
    kind: 'officer',
    endpoint: 'crpvntdel',
    prepare: async (page) => page.goto('/status'),
    send: async (page) => {
      await button(page, 'Cancel').first().click();
      await page.getByRole('alertdialog').getByRole('textbox').fill('Exams');
      return button(page, 'Yes');
    },
    done: 'Event Deleted!',
    refused: 'Something Went Wrong!!! Please Try Again!!!',
    unknown: checkHere,
    kept: (page) => button(page, 'Cancel').first(),
    stored: ({ messages }) => messages.filter(({ text }) => text.endsWith('Reason: Exams')).length,
  },
];

sendings.forEach(testSending);
