import type { Page, Route } from '@playwright/test';
import { isDeepStrictEqual } from 'node:util';

/*
 * These helpers change what happens to the next call of an endpoint, or to the next few. Later calls go through as
 * usual.
 */

/** The call fails at once, and the server never gets it. */
export function loseCall(page: Page, endpoint: string, times = 1): Promise<void> {
  return meet(page, endpoint, (route) => route.abort(), { times });
}

/** The server handles the call, but the answer gets lost. */
export function loseAnswer(page: Page, endpoint: string): Promise<void> {
  return meet(page, endpoint, async (route) => {
    await route.fetch();
    await route.abort();
  });
}

/** The server handles the call, but the answer says nothing: it has an error status, or no record. */
export function breakAnswer(
  page: Page,
  endpoint: string,
  answer: { status?: number; body?: string },
): Promise<void> {
  return meet(page, endpoint, async (route) => {
    await route.fetch();
    await route.fulfill(answer);
  });
}

/** The call stays pending until the app aborts it, and the server never gets it. */
export function neverAnswer(page: Page, endpoint: string, times = 1): Promise<void> {
  return meet(page, endpoint, () => undefined, { times });
}

/** The server refuses the call, with a reason if one is given. */
export function refuse(page: Page, endpoint: string, reason?: string): Promise<void> {
  return answerWith(page, endpoint, reason ? { error: { text: reason } } : {});
}

/** The call gets this answer, or only a status, and never reaches the server. */
export function answerWith(page: Page, endpoint: string, answer: object | number, times = 1): Promise<void> {
  const response = typeof answer === 'number' ? { status: answer } : { json: answer };
  return meet(page, endpoint, (route) => route.fulfill(response), { times });
}

/**
 * Holds the call back until the test runs the returned function, which ends once the page has had time to handle the
 * answer. If several calls of the endpoint may come, `like` has members of the payload that is meant.
 */
export function holdCall(page: Page, endpoint: string, like = {}): Promise<() => Promise<void>> {
  return hold(page, endpoint, like, async (route) => () => route.continue());
}

/** Like `holdCall`, but the server handles the call at once, and only the answer is held back. */
export function holdAnswer(page: Page, endpoint: string, like = {}): Promise<() => Promise<void>> {
  return hold(page, endpoint, like, async (route) => {
    const response = await route.fetch();
    return () => route.fulfill({ response });
  });
}

async function hold(
  page: Page,
  endpoint: string,
  like: object,
  prepare: (route: Route) => Promise<() => Promise<void>>,
): Promise<() => Promise<void>> {
  let keep!: (held: { route: Route; letGo: () => Promise<void> }) => void;
  const held = new Promise<Parameters<typeof keep>[0]>((resolve) => (keep = resolve));
  await meet(page, endpoint, async (route) => keep({ route, letGo: await prepare(route) }), { like });
  return async () => {
    const { route, letGo } = await held;
    // The app may have aborted the call.
    await letGo().catch(() => undefined);
    await (await route.request().response())?.finished();
    await page.waitForTimeout(300);
  };
}

async function meet(
  page: Page,
  endpoint: string,
  meeting: (route: Route) => unknown,
  { times = 1, like = {} } = {},
): Promise<void> {
  let left = times;
  await page.route(`**/${endpoint}`, (route) => {
    const sent = Object(route.request().postDataJSON());
    const isMeant = Object.entries(like).every(([name, value]) => isDeepStrictEqual(sent[name], value));
    if (!left || !isMeant) return route.fallback();
    left--;
    return meeting(route);
  });
}

/** From now on the answers of an endpoint come with these changes. */
export async function changeAnswers<Answer>(
  page: Page,
  endpoint: string,
  change: (answer: Answer) => object,
): Promise<void> {
  await page.route(`**/${endpoint}`, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: change(await response.json()) });
  });
}

/** From now on the server sends digits as numbers, numbers as digits, and an empty text for a flag that isn't set. */
export async function sendOtherwise(page: Page): Promise<void> {
  await changeAll(page, () => otherwise);
}

/**
 * From now on the server sends null in place of every third value. The ids stay, because pages find their records by
 * them, and so do the version and the time, because the app waits for them.
 */
export async function sendGaps(page: Page): Promise<void> {
  await changeAll(page, () => {
    let values = 0;
    return (name, value) => {
      const isGap = typeof value !== 'object' && !/id$|^ver_/.test(name) && ++values % 3 === 0;
      return isGap ? null : value;
    };
  });
}

type Change = (name: string, value: unknown) => unknown;

async function changeAll(page: Page, change: () => Change): Promise<void> {
  await page.route('**/dezodivo/*/*', async (route) => {
    const response = await route.fetch();
    const body = JSON.stringify(await response.json(), change());
    await route.fulfill({ response, body });
  });
}

function otherwise(name: string, value: unknown): unknown {
  // For these flags an empty text means something else than 0.
  const isFlag = !['nvntryflg', 'rtcrdflg', 'pstrpublic'].includes(name);
  if (isFlag && (value === 0 || value === '0')) return '';
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' && String(Number(value)) === value ? Number(value) : value;
}

/** The payload of the next call to an endpoint. */
export async function nextSent(page: Page, endpoint: string) {
  const request = await page.waitForRequest(`**/${endpoint}`);
  return request.postDataJSON();
}

/** An array that collects the payloads of all calls to an endpoint from now on. */
export function recordSent<Sent = Record<string, unknown>>(page: Page, endpoint: string): Sent[] {
  const sent: Sent[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith(`/${endpoint}`)) sent.push(request.postDataJSON());
  });
  return sent;
}
