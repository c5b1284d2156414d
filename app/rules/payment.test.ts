import { expect, test } from 'vitest';
import { offeredModes, preselectedMode } from './payment';

const bank = { vntaccno: '002301567890', vntifsc: 'SBIN0000945' };

test.each([
  { accounts: {}, offered: '', chosen: '' },
  { accounts: { vntphnpenmbr: '9876543210' }, offered: 'phnpe', chosen: 'phnpe' },
  { accounts: { vntgglpyupi: 'shop@okaxis', vntpytmupi: '' }, offered: 'gglpy', chosen: 'gglpy' },
  { accounts: { vntpytmnmbr: '9876543210', vntgglpyupi: '' }, offered: 'pytm', chosen: 'pytm' },
  { accounts: { vntpytmupi: 'a@paytm', vntgglpynmbr: '9876543210' }, offered: 'gglpy pytm', chosen: '' },
  { accounts: bank, offered: 'imps neft', chosen: '' },
  { accounts: { ...bank, vntphnpeupi: 'a@ybl' }, offered: 'phnpe imps neft', chosen: '' },
  { accounts: { vntaccno: bank.vntaccno, vntpytmupi: 'a@paytm' }, offered: 'pytm', chosen: 'pytm' },
  { accounts: { vntaccno: bank.vntaccno }, offered: '', chosen: '' },
])('$accounts offers "$offered" and chooses "$chosen"', ({ accounts, offered, chosen }) => {
  expect(offeredModes(accounts).join(' ')).toBe(offered);
  expect(preselectedMode(accounts)).toBe(chosen);
});
