/*
 * Takes one shop order with an extra wish from the request to the hand-over, calling `settle` to
 * let the shop act.
 */
import { expect, it } from 'vitest';
import type { ShopAnswer } from '../api/orders';
import type { ShopRequest } from '../api/products';
import { products } from './products';
import { World } from './world';

it('an order and the request that follows it have one delivery fee, and the order is paid at the door', async () => {
  const world = new World();
  const request = { userid: '1', mapid: '102', delivery: '1', cusreqenddate: Date.now() + 86_400_000 };
  const items = { nvntryid: '1023024', count: '1', addreqflg: 1, addreqreqcontent: 'Two lemons' };
  await products.nvntryrequest({ ...request, ...items } as ShopRequest, world);
  const [order, more] = world.orders.slice(-2);
  world.settle();
  const { orderedData } = await products.orderview({ userid: '1' } as ShopAnswer, world);
  const [reply] = orderedData![0];
  expect(reply).toMatchObject({ trnsid: more.id, fllw_trnsid: order.id, dlvrymnt: null, addreqflg: 1 });
  expect(more.price!.total).toBe(Math.round(more.price!.list - more.price!.discount + more.price!.tax));
  // The order passes `checkPayment`, `dispatch` and `handOver`, one for each `settle`. No payment
  // was sent, so the first changes nothing, and `shppd` becomes 1 only with the last.
  world.settle();
  expect(order).toMatchObject({ active: 6, shppd: 0 });
  world.settle();
  expect(order).toMatchObject({ active: 9, shppd: 1 });
});
