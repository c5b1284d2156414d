/*
 * Runs the local server on a real port and checks it through HTTP: what it refuses, and how
 * events, posts and blood requests behave for those who search and apply. These tests share one
 * server and its world, so what one of them creates is still there for the next. They also reach
 * into that world directly, to prepare records or to see what a request has changed. The last
 * three tests need no HTTP and create a world of their own.
 */
import { request } from 'node:http';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type RunningServer, startServer } from './server';
import { World } from './world';

const png = 'data:image/png;base64,iVBORw0KGgo=';
/**
 * An SVG can carry a script. The test of payments below expects that such an upload is not kept as
 * a proof.
 */
const drawing = `data:image/svg+xml;base64,${Buffer.from('<svg onload="alert(1)"/>').toString('base64')}`;

let server: RunningServer;

beforeAll(async () => {
  // Port 0 lets the system choose a free port; the server's address then contains the real one.
  server = await startServer(0);
  server.world.pause = Infinity;
});
afterAll(() => server.close());

/**
 * Doesn't look at the status. A refusal has an empty body, so json() rejects and the test fails
 * there.
 */
async function ask(address: string, sent: object): Promise<Record<string, unknown>> {
  const options = { method: 'POST', body: JSON.stringify(sent) };
  return (await fetch(`${server.address}/dezodivo/${address}`, options)).json();
}

// The first two paths name members that every object inherits, which must not pass for handlers.
// The next is broken JSON. An empty body arrives as undefined, and like null or a number in place
// of a phone it makes the handler throw, which becomes 400. The last path has an incomplete escape
// sequence that can't be decoded.
it.each([
  ['/dezodivo/constructor/assign', '{}', 404],
  ['/dezodivo/api/toString', '{}', 404],
  ['/dezodivo/api/user', '{"cusphone":', 400],
  ['/dezodivo/api/user', '', 400],
  ['/dezodivo/api/user', 'null', 400],
  ['/dezodivo/vntapi/smssnd', '{"vntcusphn":1}', 400],
  ['/%E0%A4%A', '', 400],
])('%s with %j gets %i', async (path, body, status) => {
  const options = { method: 'POST', body };
  expect((await fetch(`${server.address}${path}`, options)).status).toBe(status);
});

it('refuses a body that is too long before it arrives', async () => {
  // Far above the server's limit of 50,000,000 bytes, so the header alone is enough for the
  // refusal.
  const headers = { 'Content-Length': 1e10 };
  const status = await new Promise((resolve) => {
    const upload = request(`${server.address}/dezodivo/api/user`, { method: 'POST', headers });
    upload.once('response', (response) => resolve(response.statusCode));
    // The connection may break after the answer, as the upload never ends. Without a listener,
    // that error would be thrown and fail the run.
    upload.once('error', () => undefined);
    // Sends the headers with a single byte and never calls end(), so a server that waited for the
    // whole body would not answer.
    upload.write('{');
  });
  expect(status).toBe(413);
});

it('takes a body that comes in parts', async () => {
  // A stream has no Content-Length, so the check of the header lets it pass and the server counts
  // the bytes as they come. Neither part is valid JSON alone. Node's fetch demands duplex for a
  // stream.
  const body = new Blob(['{"cusphone":', '"9000000001"}']).stream();
  const sent = { method: 'POST', body, duplex: 'half' } as RequestInit;
  const reply = await (await fetch(`${server.address}/dezodivo/api/user`, sent)).json();
  expect(reply.userData).toMatchObject({ cusphone: '9000000001' });
});

it('a new event takes whoever applies, and its organiser gets the proof of the payment', async () => {
  const { people } = server.world;
  const [{ vntcusid, cusphone }] = people.eventUsers;
  const sent = { vntcusid, vntcusphn: cusphone, ctg: 'Workshop', reqdt: new Date() };
  const day = { vntdt: server.world.day(3), strtdt1: '10:00', enddt1: '12:00' };
  // Creates thirteen events, because every thirteenth sample event is full: a new event must have free seats, whatever
  // its id.
  for (const scrnsht of [png, drawing, ...Array.from({ length: 11 }, () => '')]) {
    const { success: vntid } = await ask('vntapi/vntpstr', { ...sent, rows: [day] });
    const application = { vntid, vntcusid: '77', vntcusphn: '9100000077', vntcusnm: 'Asha', scrnsht };
    expect(await ask('vntapi/pplycusvnt', application)).toHaveProperty('success');
    // The newest ticket belongs to the application just made, because the requests are awaited one
    // after the other.
    const ticket = server.world.tickets.at(-1)!;
    const path = `vnt_accets/vntpstr_imgs/${vntid}/${ticket.vntpstrdataid}/scrnsht.png`;
    const proof = await fetch(`${server.address}/dezodivo/vntapi/${path}`);
    // Only the PNG is noted on the ticket and served as such. For the drawing and for no upload at
    // all, the ticket stays empty and the path gives no PNG.
    expect([ticket.scrnsht, proof.headers.get('content-type')]).toEqual(
      scrnsht === png ? ['1', 'image/png'] : ['', expect.not.stringContaining('png')],
    );
  }
});

it('an event of an organiser or a college keeps to its seats, also to those for early birds', async () => {
  const { world } = server;
  const day = { vntdt: world.day(3), strtdt1: '10:00', enddt1: '12:00' };
  // Two seats, of which one has the price for early birds.
  const early = { ffrtyp: 'seat', erlybrdffr: '1', stamt: '100', erlybrdst: 1, totalvalue: 80, nosts: 2 };
  const [{ vntcusid, cusphone }] = world.people.eventUsers;
  const event = { vntcusid, vntcusphn: cusphone, ctg: 'Workshop', reqdt: new Date() };
  const { success: organised } = await ask('vntapi/vntpstr', { ...event, ...early, rows: [day] });
  const [{ plcphn }] = world.people.officers;
  await ask('mgsapi/vntrequest', {
    plcphn,
    stdpcl: 'std',
    clgid: ['1'],
    ctg: 'wrkshp',
    ...early,
    rows: [day],
  });
  // The post is taken from the world, as the last one added.
  const announced = world.collegeRecords.posts.at(-1)!.pstrid;

  // The id completes the phone number: 81 gives '9100000081'.
  const guest = (id: number) => ({ vntid: organised, vntcusid: id, vntcusphn: `91000000${id}`, prcclss: '' });
  const student = (mgsid: number) => ({ pstrid: announced, mgsid, prcclss: '' });
  // Runs the same steps for both kinds of offer. Each offer is fetched once and is the world's own
  // object, so it shows every change that an application makes.
  for (const [apply, offer] of [
    [(id: number) => ask('vntapi/pplycusvnt', guest(id)), world.event(String(organised))!],
    [(id: number) => ask('mgsapi/pplycrprequest', student(id)), world.post(announced)!.details],
  ] as const) {
    // stamt1 holds the early price while that seat is free. 81 takes it, which empties stamt1, and
    // 82 takes the second and last seat, so 83 is turned away. When 82 asks again, the answer is
    // 'applied' although the seats are filled, so the check for a repeated application has to come
    // first.
    expect(offer).toMatchObject({ stamt1: '100' });
    expect(await apply(81)).toHaveProperty('success');
    expect(offer).toMatchObject({ stamt1: '' });
    expect(await apply(82)).toHaveProperty('success');
    expect(await apply(83)).toEqual({ error: { text: 'seats filled' } });
    expect(await apply(82)).toEqual({ error: { text: 'applied' } });
  }
});

it('what is cancelled leaves the map, and takes nobody', async () => {
  const { town } = server.world;
  const search = { latt: 13.0827, lngg: 80.2707, srchkms: 20, dly: '', bldgrup: '', stdntgrdt: '' };
  const day = { vntdt: server.world.day(3), blddt: server.world.day(3), startdt: '09:00', enddt: '12:00' };
  // Object.assign returns its target, so this is the world's own record, and the server sees what
  // the test changes in it.
  const event = Object.assign(town.events[0], day);
  const request = Object.assign(town.bloodRequests[0], day);
  const post = town.posts.find(({ details }) => 'active' in details)!;
  Object.assign(post.details, day);
  // Has the id and phone under the names that each of the three services uses, so one object fits
  // all.
  const user = {
    vntcusid: '91',
    vntcusphn: '9100000091',
    bldcusid: '91',
    bldcusphn: '9100000091',
    mgsid: 91,
  };
  for (const [base, map, apply, ids, record] of [
    ['vntapi', 'vntview', 'pplycusvnt', { vntid: event.vntid }, event],
    ['bldapi', 'bldview', 'pplycusbld', { bldid: request.bldid }, request],
    ['mgsapi', 'itvwdate', 'pplycrprequest', { pstrid: post.pstrid }, post.details],
  ] as const) {
    const found = async () =>
      (await ask(`${base}/${map}`, { ...search, gndr: '', ccptn: '', phychl: '' })).locations;
    // First shows that the search does find the record. Otherwise its absence after the change to
    // '2' would prove nothing.
    Object.assign(record, { active: '1' });
    expect(await found()).toContainEqual(expect.objectContaining(ids));
    Object.assign(record, { active: '2' });
    expect(await found()).not.toContainEqual(expect.objectContaining(ids));
    expect(await ask(`${base}/${apply}`, { ...user, ...ids })).not.toHaveProperty('success');
  }
});

it('the samples lie where the app searches, with all that has changed; what users pin stays', () => {
  const world = new World();
  const [changed] = world.town.events;
  changed.vntname = 'Moved to Saturday';
  // A copy of the sample with its own id, about half a kilometre from the first place searched
  // below.
  const pinned = { ...changed, vntid: 'new', vntlt: 9.9252, vntlng: 78.1198 };
  world.town.events.push(pinned);
  const found = (latt: number | string, lngg: number) => {
    // The search must come before the events are read, because it brings the samples to the place
    // that is searched.
    const near = world.search({ latt, lngg, srchkms: 10 });
    return world.town.events.filter(({ vntlt, vntlng }) => near(vntlt, vntlng));
  };
  expect(found('unknown', 78.12)).toEqual([]);
  expect(found(9.93, 78.12)).toEqual(expect.arrayContaining([changed, pinned]));
  const elsewhere = found(28.61, 77.21);
  expect(elsewhere).toContain(changed);
  expect(elsewhere).not.toContain(pinned);
  // Back at the first place, both are found again: the sample has come along, and the pinned event
  // never left.
  expect(found(9.93, 78.12)).toEqual(expect.arrayContaining([changed, pinned]));
});

it('somebody can apply to posts of every kind on the map', () => {
  const { posts } = new World().town;
  const kinds = (some: typeof posts) => new Set(some.map(({ details }) => details.ctg));
  // Each kind needs at least one post that isn't closed, or the two sets differ.
  expect(kinds(posts.filter(({ closed }) => !closed))).toEqual(kinds(posts));
});

it('a phone with two windows hears of everything once, whichever of them closes', () => {
  const world = new World();
  const heard: string[] = [];
  world.wait('phone', (text) => heard.push(`first: ${text}`));
  const close = world.wait('phone', (text) => heard.push(`second: ${text}`));
  // Ends only the second window's wait, although both use the same id.
  close();
  world.deliver('phone', 'Your order is ready');
  expect(heard).toEqual(['first: Your order is ready']);
  // A wait is good for one message, since it answers one request, so both windows wait again.
  world.wait('phone', (text) => heard.push(`first: ${text}`));
  world.wait('phone', (text) => heard.push(`second: ${text}`));
  world.deliver('phone', 'Your order has arrived');
  // Leaves out the first message. With both windows waiting, only the one that came last hears the
  // second.
  expect(heard.slice(1)).toEqual(['second: Your order has arrived']);
});
