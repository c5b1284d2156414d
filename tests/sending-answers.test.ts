import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { button } from './fixture';
import { type Sending, checkHere, testSending } from './sending';

const order = (page: Page, id: string) =>
  page.locator('app-order article').filter({ hasText: id }).getByRole('button', { name: 'PROCEED' });
const wentWrong = 'Something Went Wrong!!! Please Try Again!!!';

const accepted = ({ collegeRecords }: World) =>
  collegeRecords.careers.filter(({ mgsid, status }) => mgsid === '1' && Number(status) > 0).length;
/** The student has accepted others, too. */
let before = 0;

const sendings: Sending[] = [
  {
    name: 'an order that is taken',
    kind: 'shopper',
    endpoint: 'acceptedorder',
    prepare: (page) => page.goto('/tabs/tab2'),
    send: async (page) => order(page, '#7003'),
    done: 'Your Order has been Sent Successfully',
    refused: wentWrong,
    unknown: 'No answer came. Please check under "Status" how it stands.',
    kept: (page) => order(page, '#7003'),
    stored: ({ orders }) => orders.filter(({ id, active }) => id === '7003' && active === 4).length,
  },
  {
    name: 'a ticket that is given back',
    kind: 'eventUser',
    endpoint: 'vntcuscnl',
    prepare: (page) => page.goto('/ordhistory;vntid=8803'),
    send: async (page) => {
      await button(page, 'Cancel').click();
      await page.getByRole('alertdialog').getByRole('textbox').fill('I am ill');
      return button(page, 'Yes');
    },
    done: 'You have Successfully Cancelled this Event Request',
    refused: wentWrong,
    unknown: checkHere,
    kept: (page) => button(page, 'Cancel'),
    stored: ({ tickets }) => tickets.filter(({ reason }) => reason === 'I am ill').length,
  },
  {
    name: 'an accepted career request',
    kind: 'student',
    endpoint: 'mgsaccepted',
    prepare: async (page, world) => {
      before = accepted(world);
      await page.goto('/tabs/tab2');
    },
    send: async (page) => {
      await button(page, 'ACCEPT').first().click();
      return button(page, 'Yes');
    },
    done: 'You have Applied successfully for this poster',
    refused: wentWrong,
    unknown: 'No answer came. Please check under "Status" how it stands.',
    kept: (page) => button(page, 'ACCEPT').first(),
    stored: (world) => accepted(world) - before,
  },
];

sendings.forEach(testSending);
