/*
 * Checks what happens to an account, and to the records tied to it, when its number or e-mail
 * address changes. Each test creates its own world and calls the functions directly, without a
 * server. A number is proved by a code, so the tests first have one sent and then read it from the
 * world.
 */
import { expect, test } from 'vitest';
import { changeMail } from './profiles';
import { changeNumber, enter } from './sign-in';
import { World } from './world';

test('what a user has sent stays with the account when its number changes', () => {
  const world = new World();
  const { students } = world.people;
  const [{ mgsid, mgsphn }] = students;
  world.keep('application', { pstrid: '1', mgsid, mgsphn });
  // Has the same number but another id, so it must keep the old number below: records are matched
  // by id as well.
  world.keep('application', { pstrid: '1', mgsid: 'another', mgsphn });

  const next = '9876543210';
  world.sendCode(next, '');
  const sent = { mgsid, mgsphn: next, code: world.codeOf(next) };
  expect(changeNumber(world, sent, students, 'mgsphn', 'mgsid').userData).toBe(students[0]);
  expect(world.kept.map(({ sent }) => sent['mgsphn'])).toEqual([next, mgsphn]);
});

test('an organiser with a new number keeps all events, and gets payments where they went before', () => {
  const world = new World();
  const { eventUsers } = world.people;
  const [{ vntcusid, cusphone }] = eventUsers;
  // Reads the number anew at each call, so it finds the organiser's events both before and after
  // the change.
  const own = () => world.town.events.filter(({ vntcusphn }) => vntcusphn === eventUsers[0].cusphone);
  const before = own();
  const next = '9876543210';
  world.sendCode(next, '');
  const sent = { vntcusid, cusphone: next, code: world.codeOf(next) };
  expect(changeNumber(world, sent, eventUsers, 'cusphone', 'vntcusid').userData?.cusphone).toBe(next);
  expect(own()).toEqual(before);
  // The number for payments is separate from the contact number and must still be the old one.
  expect(own().map(({ vntgglpynmbr }) => vntgglpynmbr)).toContain(cusphone);
});

test('only somebody with an e-mail address has one to confirm', () => {
  const world = new World();
  const register = (cusphone: string, cusemail: string) => {
    world.sendCode(cusphone, '');
    const sent = { cusphone, cusemail, code: world.codeOf(cusphone) };
    return enter(world, sent, world.people.shoppers, 'cusphone', 'userid').userData?.verified;
  };
  // Without an address there is nothing to confirm, so the account counts as verified at once.
  expect([register('9100000001', ''), register('9100000002', 'asha@example.com')]).toEqual([true, false]);
});

test('an e-mail address that is saved unchanged stays confirmed', () => {
  const world = new World();
  const { shoppers } = world.people;
  const save = (mail: string | null) => {
    changeMail(world, shoppers, shoppers[0], mail, 'cusemail');
    return shoppers[0].verified;
  };
  // The order matters: the unchanged address is saved first, while the account is still confirmed.
  // The new one then ends that.
  expect([save(shoppers[0].cusemail), save('priya.raman@example.com')]).toEqual([true, false]);
});
