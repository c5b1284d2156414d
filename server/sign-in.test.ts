import { expect, test } from 'vitest';
import { changeNumber, enter } from './sign-in';
import { World } from './world';

test('what a user has sent stays with the account when its number changes', () => {
  const world = new World();
  const { students } = world.people;
  const [{ mgsid, mgsphn }] = students;
  world.keep('application', { pstrid: '1', mgsid, mgsphn });
  world.keep('application', { pstrid: '1', mgsid: 'another', mgsphn });

  const next = '9876543210';
  world.sendCode(next, '');
  const sent = { mgsid, mgsphn: next, code: world.codeOf(next) };
  expect(changeNumber(world, sent, students, 'mgsphn', 'mgsid').userData).toBe(students[0]);
  expect(world.kept.map(({ sent }) => sent['mgsphn'])).toEqual([next, mgsphn]);
});

test('only somebody with an e-mail address has one to confirm', () => {
  const world = new World();
  const register = (cusphone: string, cusemail: string) => {
    world.sendCode(cusphone, '');
    const sent = { cusphone, cusemail, code: world.codeOf(cusphone) };
    return enter(world, sent, world.people.shoppers, 'cusphone', 'userid').userData?.verified;
  };
  expect([register('9100000001', ''), register('9100000002', 'asha@example.com')]).toEqual([true, false]);
});
