/*
 * Checks the payment text that `serviceReply` gives for three payment codes: none for paying
 * before, since `paysThere` gates the text, and one each for the others.
 */
import { expect, test } from 'vitest';
import type { ServiceReply } from '../../api/orders';
import { serviceReply } from './reply';

test.each([
  ['before', 1, ''],
  ['at the visit', '2', 'You Should Pay At Shop (or) On Delivery.'],
  ['either way', 3, 'You can Pay Now (or) At Shop.'],
])('a professional who is paid %s (code %s) has the text "%s"', (_, pymntmd, policy) => {
  const order = { usractive: '1', pymntvlblty: 1, shpgglpyupi: 'asha@upi', pymntmd };
  const reply = serviceReply(order as ServiceReply, { pictures: '', icons: '' });
  expect(reply.policy).toBe(policy);
});
