/*
 * Holds the side menu entries and the tab buttons as plain data, one list for each kind of user.
 * Both tables are records over UserKind, so a new kind doesn't compile until it has a menu and
 * tabs. The lists share entry objects: a change to one shows in every menu that uses it, and code
 * that reads them must not modify them.
 */
import type { UserKind } from './services/sign-in';

export interface MenuEntry {
  title: string;
  url: string;
  /** A picture of assets/imgs, or an icon of the icon set. */
  img?: string;
  /**
   * The type allows both pictures or neither, but each entry below sets exactly one of img and
   * icon.
   */
  icon?: string;
}

export interface MenuGroup {
  caption?: string;
  entries: MenuEntry[];
}

const switchTo: MenuEntry = { title: 'Switch To', url: '/swapp', img: 'status2' };
const createdEvents: MenuEntry = { title: 'Created Events', url: '/evntstts', img: 'status2' };
/**
 * Leads to the same page as createdEvents. Only the title differs, so a change of that address has
 * to be made in both, and in submenus too.
 */
const createdRequests: MenuEntry = { title: 'Created Blood Requests', url: '/evntstts', img: 'status2' };
const profile: MenuEntry = { title: 'Profile', url: '/profile', img: 'prof' };
const number: MenuEntry = { title: 'Update Mobile Number', url: '/edtphn', img: 'sim' };
const account: MenuEntry = { title: 'Account', url: '/status-two', img: 'status2' };
const terms: MenuEntry = { title: 'Terms & Conditions', url: '/terms', icon: 'information-circle-outline' };
const help: MenuEntry = { title: 'Need Help?', url: '/help', icon: 'help-buoy-outline' };

const pagescus = [switchTo, profile, number, account, terms, help];
const srvcpagescus = [switchTo, profile, number, terms, help];
/**
 * Has the same entries as srvcpagescus but is an array of its own, so an entry added here doesn't
 * appear for service customers.
 */
const pagesstd = [switchTo, profile, number, terms, help];
const pagesevents = [switchTo, createdEvents, number, profile, terms, help];
const pagesblood = [switchTo, createdRequests, number, profile, terms, help];
const submenus: MenuEntry[] = [
  { title: 'To Company', url: '/status', img: 'status2' },
  { title: 'To Colleges Students', url: '/evntstts', img: 'status2' },
];
const submenus1: MenuEntry[] = [
  { title: 'From Company', url: '/reqsent', img: 'status2' },
  { title: 'From Other College PO', url: '/status-two', img: 'status2' },
];
const pgs = [switchTo, number, profile, terms, help];

/**
 * Only the officer has captions: two groups of status pages, then the general entries in a group
 * without one.
 */
export const menus: Record<UserKind, MenuGroup[]> = {
  shopper: [{ entries: pagescus }],
  serviceCustomer: [{ entries: srvcpagescus }],
  student: [{ entries: pagesstd }],
  officer: [
    { caption: 'Sent Status', entries: submenus },
    { caption: 'Received Status', entries: submenus1 },
    { entries: pgs },
  ],
  eventUser: [{ entries: pagesevents }],
  bloodUser: [{ entries: pagesblood }],
};

export interface TabButton {
  label: string;
  /**
   * Unique within one kind of user but not across kinds: tab2 is "Order" for a shopper and
   * "Request" for a student.
   */
  tab: string;
  img: string;
}

const map: TabButton = { label: 'Map', tab: 'tab1', img: 'mapi' };
const requests: TabButton = { label: 'Request', tab: 'tab2', img: 'status' };
const eventRequests: TabButton = { label: 'Event Request', tab: 'tab7', img: 'status' };

export const tabs: Record<UserKind, TabButton[]> = {
  shopper: [
    map,
    { label: 'Order', tab: 'tab2', img: 'order' },
    { label: 'Status', tab: 'tab3', img: 'status' },
  ],
  serviceCustomer: [
    map,
    { label: 'Service Order', tab: 'tab2', img: 'order' },
    { label: 'Status', tab: 'tab3', img: 'status2' },
  ],
  student: [
    map,
    requests,
    eventRequests,
    { label: 'Status', tab: 'tab3', img: 'status2' },
    { label: 'Event Status', tab: 'tab6', img: 'status2' },
  ],
  officer: [map, requests, eventRequests],
  eventUser: [map, { label: 'Applied Events', tab: 'tab3', img: 'status2' }],
  bloodUser: [map, { label: "Applied Blood Request's", tab: 'tab3', img: 'status2' }],
};
