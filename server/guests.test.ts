/*
 * Runs three scenarios against a fresh World each: approval and payment of guests, cancelling and
 * applying again, and the reach of a college's broadcast. Each test calls the handlers directly
 * with the world as second argument, then reads the world's own lists to see what changed. After
 * applications or an approval, world.settle() comes before the checks that depend on the outcome.
 */
import { expect, it } from 'vitest';
import type { NewBroadcast } from '../api/broadcasts';
import type { EventApplication } from '../api/events';
import type { NewEvent } from '../api/organisers';
import { college } from './college';
import { guests } from './data/guests';
import { events } from './events';
import { World } from './world';

const day = (world: World) => [{ vntdt: world.day(3), strtdt1: '10:00', enddt1: '12:00' }];

// With autoapprv at 0 the guests' applications stay open until vntaprdy approves one, so the test
// can compare an approved guest with waiting ones. Each class has one early-bird seat, which makes
// a single payment visible.
it('the guests of a new event are those whom it lets in, and pay once they are approved', async () => {
  const world = new World();
  const classes = {
    tcktnm: 'Hall',
    stamt: '100',
    erlybrdst: 1,
    tcktnm2: 'Stage',
    stamt2: '200',
    erlybrdst2: 1,
  };
  const terms = { pdvnt: 1, pymntmd: 1, autoapprv: 0, ffrtyp: 'seat', erlybrdffr: 1, vntgglpynmbr: '1' };
  const organiser = { vntcusid: '1', vntcusphn: '9000000003', reqdt: new Date() };
  const limits = { elgblgndr: 'Female', elgblagestrt: '18', elgblagend: '40' };
  const sent = { ...organiser, ...terms, ...classes, ...limits, rows: day(world) };
  const { success } = await events.vntpstr(sent as unknown as NewEvent, world);
  const event = world.event(String(success))!;
  world.settle();
  const applied = world.tickets.filter(({ vntid }) => vntid === success);
  const women = guests(world).filter(({ prtcpntgndr }) => prtcpntgndr === 'Female');
  // More than two applications are needed, because an empty list would satisfy the next check and
  // the later ones need guests who still wait.
  expect(applied.length).toBeGreaterThan(2);
  // Each applicant must be among the women, but not each woman has to apply.
  expect(women.map(({ id }) => id)).toEqual(expect.arrayContaining(applied.map(({ vntcusid }) => vntcusid)));
  // The amounts are sent as stamt and stamt2 but kept as stamt1 and stamt21.
  expect(event).toMatchObject({ stamt1: '100', stamt21: '200' });

  const [guest] = applied;
  const { vntpstrdataid: id, vntcusid: perid, vntcusphn: perphn } = guest;
  await events.vntaprdy({ id, perid, perphn, status: 1, text: '' }, world);
  world.settle();
  // The ticket was picked before the approval, so this holds only if approval and payment change
  // that same object in place.
  expect(guest).toMatchObject({ status: 1, vntpd: 2, pymtmd: 'gglpy', scrnsht: '1' });
  // Who has paid took an early-bird seat of that class; the others wait for their approval.
  const left = { tcktclss1: { stamt1: '', stamt21: '200' }, tcktclss2: { stamt1: '100', stamt21: '' } };
  // The guest may have chosen either class, so prcclss selects the expected amounts: for
  // tcktclss1, stamt1 is empty and stamt21 is still 200.
  expect(event).toMatchObject(left[guest.prcclss as keyof typeof left]);
});

it('whoever has cancelled can apply again', async () => {
  const world = new World();
  const event = world.town.events.find(
    ({ full, active, vntdt }) => !full && active === '1' && vntdt > world.day(1),
  )!;
  const sent = {
    vntid: event.vntid,
    vntcusid: '1',
    vntcusphn: '9000000003',
    prcclss: '',
    scrnsht: '',
    status: '1',
  };
  const application = sent as EventApplication;
  // The second entry of requestData is the user's own application: an empty string without one, an
  // object with its vntid otherwise.
  const own = async () => (await events.vntdatepply(application, world)).requestData![1];
  expect(await events.pplycusvnt(application, world)).toHaveProperty('success');
  expect(await events.pplycusvnt(application, world)).toEqual({ error: { text: 'applied' } });
  world.settle();
  // The refused second application must not have added a ticket, so the last one is still that of
  // the first application.
  const cancellation = {
    id: world.tickets.at(-1)!.vntpstrdataid,
    status: 5,
    reason: 'Rain',
    text: '',
    tempid1: '',
    cusorgid: '',
    cusorgphn: '',
  } as const;
  expect(await events.vntcuscnl(cancellation, world)).toHaveProperty('vntconfirm');
  expect(await own()).toBe('');
  expect(await events.pplycusvnt(application, world)).toHaveProperty('success');
  expect(await own()).toMatchObject({ vntid: event.vntid });
  // The new application takes the place of the cancelled, unpaid ticket instead of standing beside
  // it.
  expect(
    world.tickets.filter(({ vntid, vntcusid }) => vntid === event.vntid && vntcusid === '1'),
  ).toHaveLength(1);

  // A payment can be refunded even if its ticket was cancelled and the user has applied again.
  const paid = world.tickets.at(-1)!;
  paid.vntpd = 2;
  const { vntpstrdataid: id } = paid;
  // The spread repeats the first cancellation, but the id must be that of the newer ticket.
  expect(await events.vntcuscnl({ ...cancellation, id }, world)).toHaveProperty('vntconfirm');
  expect(await events.pplycusvnt(application, world)).toHaveProperty('success');
  expect(await own()).toMatchObject({ status: '1', vntpd: 0 });
  // The refund names the old ticket by its id, so a paid ticket must remain findable after the
  // user has applied again.
  expect(await events.pdvnt({ id, status: 3, vntcusphn: '', text: '' }, world)).toHaveProperty('vntconfirm');
  expect(paid).toMatchObject({ status: 5, vntpd: 3 });
});

it('a broadcast reaches the students of its colleges who fit, users of this server among them', async () => {
  const world = new World();
  // Sends one broadcast and returns the mgsid of each student invited by it. The criteria are
  // spread last, so they override defaults such as clgid. Calls must be awaited one by one, since
  // the newest post is taken as the one just sent.
  const invited = async (criteria: object) => {
    const sent = {
      plcphn: '9000000006',
      stdpcl: 'std',
      clgid: '6001',
      ctg: 'wrkshp',
      rows: day(world),
      ...criteria,
    };
    await college.vntrequest(sent as unknown as NewBroadcast, world);
    const { pstrid } = world.collegeRecords.posts.at(-1)!;
    return world.collegeRecords.events.filter(({ vntid }) => vntid === pstrid).map(({ mgsid }) => mgsid);
  };
  const men = await invited({ msgndr: ['Male'], dgr: [{ dgr: 'B.E.' }] });
  expect(men).toContain('1');
  const others = men.filter((id) => id !== '1');
  expect(others.every((id) => world.student(id)!.student.gender === 'Male')).toBe(true);
  // The lists sent are kept as plain text. This must run before the next call of invited, which
  // adds another last post.
  expect(world.collegeRecords.posts.at(-1)!.details).toMatchObject({ dgr: 'B.E.', msgndr: 'Male' });
  expect(await invited({ msgndr: ['Female'] })).not.toContain('1');
  expect(await invited({ clgid: '6006' })).not.toContain('1');
});
