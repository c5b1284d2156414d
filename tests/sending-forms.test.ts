/*
 * Puts the longer forms through `testSending`: orders, requests, a broadcast, events and calls for
 * blood, both new and changed. Each entry types the same sentence into a text area. The check that
 * the form is still filled in and the count of stored records both search for it, so they work
 * alike for forms with different fields. Entries that create a record name a page in `list`, while
 * the two that change one have a message in `unknown` instead.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { button } from './fixture';
import { answer, pinVenue, setWheels, textField, tick } from './forms';
import { card, chooseTile, findColleges, mapThere } from './on-the-map';
import { type Sending, saveAgain, testSending } from './sending';

/**
 * Like each `send` in this table, this returns the button without clicking it. The caller can so
 * arrange what happens to the call before it goes out.
 */
const broadcast = async (page: Page) => button(page, 'Broadcast');
const request = async (page: Page) => button(page, 'Send Request');

/** The text that is typed into each form. The tests find the stored record by it. */
const words = 'Told by this test';
const written = (page: Page) => page.locator('ion-textarea textarea').first();
/**
 * Searches by the sentence and not by position, so a form that has been emptied gives no match.
 */
const kept = (page: Page) => page.locator('ion-textarea').filter({ hasText: words }).first();
/**
 * Searches the JSON text of the whole record, so it doesn't matter in which field the server puts
 * the sentence. A record that contains it twice still counts once.
 */
const countIn = (records: readonly object[]) =>
  records.filter((record) => JSON.stringify(record).includes(words)).length;
const stored = ({ kept }: World) => countIn(kept);

/**
 * `day` is the label of the date field, which differs between the forms: "Event Date" or "Blood
 * Required On (Date)". The labels of the two times are the same in all of them.
 */
async function pickDay(page: Page, day: string): Promise<void> {
  await setWheels(page, day);
  await setWheels(page, 'Start Time');
  await setWheels(page, 'End Time');
}

const sendings: Sending[] = [
  {
    name: 'an order',
    kind: 'shopper',
    prepare: async (page) => {
      await chooseTile(page, 'Vegetables');
      // `dispatchEvent` fires the click on the element directly. An ordinary click would first
      // wait until the button is visible, holds still and isn't covered by anything.
      await button(page, 'Green Basket').dispatchEvent('click');
      await card(page).click();
      await button(page, 'More Onion').click();
      await button(page, 'Checkout').click();
      await button(page, 'PickUp').click();
      await button(page, 'Add New Item (+)').click();
      await written(page).fill(words);
    },
    send: async (page) => {
      // This button only leads to a question. The order goes out with "Yes", so that is the button
      // to return.
      await button(page, 'Pay (At Shop)').click();
      return button(page, 'Yes');
    },
    endpoint: 'nvntryrequest',
    refused: 'Oh no! Your Request is failed Try again!!',
    done: 'Your Request has been Sent Successfully',
    list: '/status',
    kept,
    stored,
  },
  {
    name: 'a request to all shops',
    kind: 'shopper',
    prepare: async (page) => {
      await chooseTile(page, 'Vegetables');
      await mapThere(page);
      await button(page, 'Request All').click();
      await button(page, 'PickUp').click();
      // The sentence goes in last, when the choices that lead to the text area have been made.
      await written(page).fill(words);
    },
    send: request,
    endpoint: 'fullst',
    refused: 'Oh no! Your registration is failed',
    done: 'Your request has been sent',
    list: '/status',
    kept,
    stored,
  },
  {
    name: 'a request to a professional',
    kind: 'serviceCustomer',
    prepare: async (page) => {
      await chooseTile(page, 'Electrician');
      await button(page, 'Kumar Electricals').click();
      await card(page).click();
      await tick(page, 'Fan Installation');
      await button(page, 'Checkout').click();
      await button(page, "Visit to Professional's Place").click();
      await written(page).fill(words);
    },
    send: request,
    endpoint: 'srvcapi/request',
    refused: 'Oh no! Your Request is failed Try again!!',
    done: 'Your Request has been Sent Successfully',
    list: '/status',
    kept,
    stored,
  },
  {
    name: 'a request to companies',
    kind: 'officer',
    prepare: async (page) => {
      await chooseTile(page, 'Industrial Visit');
      await button(page, 'Request All').click();
      // Sets the wheels of the day, the start and the end. The steps after it don't touch them
      // again.
      await pickDay(page, 'Event Date');
      await textField(page, 'Total Number of Participants').fill('40');
      await written(page).fill(words);
    },
    send: request,
    endpoint: 'pclrqstall',
    refused: 'Oh no! Your Request is failed Try again!!',
    done: 'Your Request has been Sent Successfully',
    list: '/status;ctg=crpiv',
    kept,
    stored,
  },
  {
    name: 'a broadcast',
    kind: 'officer',
    prepare: async (page) => {
      await findColleges(page);
      await button(page, 'Broadcast All').click();
      await answer(page, 'Request Type', 'Sport');
      await textField(page, 'Event Id').fill('Chess');
      await pickDay(page, 'Event Date');
      await answer(page, 'Prior Registration Must', 'N/A');
      await textField(page, 'Total No. of Seats').fill('80');
      await tick(page, 'Not Applicable');
      await written(page).fill(words);
    },
    // Found by its place and not by its name: whichever button comes last among the actions is
    // taken, so one added after it would be clicked instead.
    send: async (page) => page.locator('app-actions').getByRole('button').last(),
    endpoint: 'vntrequest',
    refused: 'Oh no! Your Request is failed',
    done: 'Your request has been sent',
    list: '/evntstts;ctg=sprts',
    kept,
    // A broadcast is stored with the posts of the colleges, so the shared `stored`, which looks in
    // `kept`, would not find it.
    stored: ({ collegeRecords }) => countIn(collegeRecords.posts),
  },
  {
    name: 'an event',
    kind: 'eventUser',
    prepare: async (page) => {
      await mapThere(page);
      await button(page, 'Create Event').click();
      await answer(page, 'Event Type', 'Yoga and Wellness');
      await textField(page, 'Event Name').fill('Morning Yoga');
      await textField(page, 'Event Id').fill('Y1');
      await pickDay(page, 'Event Date');
      await pinVenue(page);
      await answer(page, 'Prior Registration Must', 'N/A');
      await textField(page, 'Total No. of Seats').fill('40');
      await tick(page, 'Breakfast');
      await written(page).fill(words);
    },
    send: broadcast,
    endpoint: 'vntpstr',
    refused: 'Oh no! Your request is failed',
    done: 'Your request has been sent',
    list: '/evntstts',
    kept,
    // Other events in the town don't disturb the count, because they lack the sentence.
    stored: ({ town }) => countIn(town.events),
  },
  {
    name: 'a blood request',
    kind: 'bloodUser',
    prepare: async (page) => {
      await mapThere(page);
      // The pattern accepts any name that begins with these words, whatever comes after them.
      await button(page, /^Need Blood/).click();
      await answer(page, 'Blood Group Required', 'A-');
      await textField(page, 'Patient Name/Id').fill('Ward 12');
      await textField(page, 'Total No. of Units').fill('2');
      await pickDay(page, 'Blood Required On (Date)');
      await pinVenue(page);
      await tick(page, 'Lunch');
      await written(page).fill(words);
    },
    send: broadcast,
    endpoint: 'bldpstr',
    refused: 'Oh no! Your request is failed',
    done: 'Your request has been sent',
    list: '/evntstts',
    kept,
    stored: ({ town }) => countIn(town.bloodRequests),
  },
  {
    name: 'a changed event',
    kind: 'eventUser',
    prepare: async (page) => {
      await page.goto('/evntstts');
      await button(page, 'Edit').first().click();
      // `fill` replaces the old text. The record on the server has the sentence only once the
      // change is stored, so the count goes from 0 to 1 even though no record is added.
      await written(page).fill(words);
    },
    send: async (page) => button(page, 'Update'),
    endpoint: 'vntdetailsupd',
    refused: 'Something Went Wrong!!! Please Try Again!!!',
    done: 'Updated Sucessfully',
    unknown: saveAgain,
    kept,
    // A second save writes to the same event again and the count stays 1. That is why `saveAgain`
    // fits here when the outcome is unknown, whereas sending a new record twice could create two.
    stored: ({ town }) => countIn(town.events),
  },
  {
    name: 'a changed blood request',
    kind: 'bloodUser',
    // The same page serves the test of the changed event. There an event user is signed in and
    // here a blood user, so the first "Edit" belongs to a record of another kind.
    prepare: async (page) => {
      await page.goto('/evntstts');
      await button(page, 'Edit').first().click();
      await written(page).fill(words);
    },
    send: async (page) => button(page, 'Update'),
    endpoint: 'bldPstrUpd',
    refused: 'Oh no! Updation is failed',
    done: 'Updated Sucessfully',
    unknown: saveAgain,
    kept,
    stored: ({ town }) => countIn(town.bloodRequests),
  },
];

sendings.forEach(testSending);
