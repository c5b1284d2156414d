/*
 * Checks how order codes become a stamp and an amount, and what replaces the name and number of a
 * deleted account. Each case overrides a few fields of one base row, so whatever a case leaves out
 * comes from that row.
 */
import { expect, test } from 'vitest';
import type { ShopOrderRow } from '../../api/orders';
import { serviceRow, shopRow } from './order-rows';

/**
 * The base has `shppd` '0', so cases 8 and 9 show that those codes count as paid by themselves.
 */
const row: ShopOrderRow = {
  trnsid: '7',
  active: '0',
  cusreqenddate: 100,
  amt: '250.00',
  shopname: 'Green Basket',
  usractive: '1',
  mapid: '102',
  shopid: '2',
  shopicon_dir: '',
  shppd: '0',
  selectrsn: null,
  deliverytype: '1',
};

// Codes occur as numbers and as strings, and both must give the same result. A `shppd` of 1 brings
// the paid stamp for 4 and 10, but not for 6 or 7.
test.each<[Partial<ShopOrderRow>, stamp: string | undefined, amount: string]>([
  [{ active: 1 }, undefined, ''],
  [{ active: 2 }, 'cancelled', ''],
  [{ active: 3 }, undefined, '₹250.00/-'],
  [{ active: 4, shppd: 2 }, undefined, '₹250.00/-'],
  [{ active: 4, shppd: 1 }, 'paid', '₹250.00/-'],
  [{ active: 10, shppd: 0 }, undefined, '₹250.00/-'],
  [{ active: '10', shppd: '1' }, 'paid', '₹250.00/-'],
  [{ active: 5 }, 'cancelled', '₹250.00/-'],
  [{ active: 6, shppd: 1 }, undefined, '₹250.00/-'],
  [{ active: 7, shppd: 1 }, 'cancelled', '₹250.00/-'],
  [{ active: 8 }, 'paid', '₹250.00/-'],
  [{ active: 9 }, 'paid', '₹250.00/-'],
])('an order with %o has the stamp %s', (state, stamp, amount) => {
  expect(shopRow({ ...row, ...state }, 0, '')).toMatchObject({ stamp, amount });
});

test('whoever has deleted the account is named by the number only', () => {
  expect(shopRow({ ...row, usractive: 3 }, 0, '')).toMatchObject({
    name: 'Shop Account seems to be Deleted.',
    badge: 'Shop ID: 102',
  });
  const visit = { ...row, srvcid: '501', srvctypeid: '1', srvcicon_dir: '1' };
  // Code 9 stamps a shop order as paid; a service order gets no such stamp.
  expect(serviceRow({ ...visit, usractive: '3', active: 9 }, 0, 'icons/')).toMatchObject({
    name: 'Service Provider Account seems to be Deleted.',
    badge: 'Service ID: 501',
    icon: 'icons/1.png',
    stamp: undefined,
  });
});
