/*
 * Checks that `welcome` leaves a student with a new id at least one open request of each career
 * kind and one open invitation of each event kind, as seen through the handlers.
 */
import { expect, it } from 'vitest';
import { careerKinds, eventKinds } from '../app/rules/post-kinds';
import { welcome } from './data/college-records';
import { students } from './students';
import { World } from './world';

it('a new student gets requests and invitations of every kind', async () => {
  const world = new World();
  const stdphn = '9100000001';
  // The copied student must be verified, or both handlers return `Mail` in place of `requestData`.
  world.people.students.push({ ...world.people.students[0], mgsid: '77', mgsphn: stdphn });
  welcome(world, world.collegeRecords, '77');
  for (const ctg of careerKinds) {
    const { requestData } = await students.pstrreceived({ stdphn, ctg, date: '' }, world);
    expect(requestData?.length, ctg).toBeGreaterThan(0);
  }
  for (const ctg of eventKinds) {
    const { requestData } = await students.eventrequest({ stdphn, ctg, date: '' }, world);
    expect(requestData?.length, ctg).toBeGreaterThan(0);
  }
});
