import type { Page, Route } from '@playwright/test';
import { isDeepStrictEqual } from 'node:util';

/*
 * What becomes of the app's calls to its server. These helpers meet the next call of an endpoint, or the next few; those
 * after them go on as ever.
 */

/** It doesn't arrive, which the phone learns at once. */
export function loseCall(page: Page, endpoint: string, times = 1): Promise<void> {
  return meet(page, endpoint, (route) => route.abort(), { times });
}

/** It arrives, but the phone never hears of it. */
export function loseAnswer(page: Page, endpoint: string): Promise<void> {
  return meet(page, endpoint, async (route) => {
    await route.fetch();
    await route.abort();
  });
}

/** It arrives, but the answer tells nothing: the server breaks down, or sends no record. */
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

/** It doesn't arrive, and no answer comes however long somebody waits. */
export function neverAnswer(page: Page, endpoint: string, times = 1): Promise<void> {
  return meet(page, endpoint, () => undefined, { times });
}

/** The server says no, and why where it has a word for that. */
export function refuse(page: Page, endpoint: string, reason?: string): Promise<void> {
  return answerWith(page, endpoint, reason ? { error: { text: reason } } : {});
}

/** The server answers with these members, or with a status alone. */
export function answerWith(page: Page, endpoint: string, answer: object | number, times = 1): Promise<void> {
  const response = typeof answer === 'number' ? { status: answer } : { json: answer };
  return meet(page, endpoint, (route) => route.fulfill(response), { times });
}

/**
 * It waits on its way until the test says so. What this gives lets it go on, and ends when the page has had time to act on
 * the answer. Where several calls of the endpoint may come, a part of what is sent tells which is meant.
 */
export function holdCall(page: Page, endpoint: string, like = {}): Promise<() => Promise<void>> {
  return hold(page, endpoint, like, async (route) => () => route.continue());
}

/** The same for the answer: what is sent arrives at once. */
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
    // The app may have given it up.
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

/** From now on the server sends digits as numbers and numbers as digits, and nothing for a flag that isn't set. */
export async function sendOtherwise(page: Page): Promise<void> {
  await changeAll(page, () => otherwise);
}

/**
 * From now on the server has null in place of every third value. Only the ids stay, by which pages find their records, and
 * the time, for which the app waits.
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
  // Of these an empty one says something else than 0.
  const isFlag = !['nvntryflg', 'rtcrdflg', 'pstrpublic'].includes(name);
  if (isFlag && (value === 0 || value === '0')) return '';
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' && String(Number(value)) === value ? Number(value) : value;
}

/** What is sent to an endpoint next. */
export async function nextSent(page: Page, endpoint: string) {
  const request = await page.waitForRequest(`**/${endpoint}`);
  return request.postDataJSON();
}

/** All that is sent to an endpoint from now on, one after the other. */
export function recordSent<Sent = Record<string, unknown>>(page: Page, endpoint: string): Sent[] {
  const sent: Sent[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith(`/${endpoint}`)) sent.push(request.postDataJSON());
  });
  return sent;
}
