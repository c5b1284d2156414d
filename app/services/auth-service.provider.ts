import { Injectable, inject } from '@angular/core';
import type { Bases } from '../../api/bases';
import { withoutGaps } from '../rules/listed';
import { settings } from '../settings';
import { Loader } from './loader';

const server = `${settings.serverScheme}//${settings.serverHost}/${settings.serverFolder}/`;

/** How long the server may take, in milliseconds: under the loader, which gives up before, and without it. */
const limits = { covered: 95_000, unseen: 40_000 };

/** No answer came: nobody knows whether the server has got what was sent. Every other failure is an answer. */
export class NoAnswer extends Error {}

/** The only way to the server. Replies go to the caller unjudged and are never logged: they carry personal data. */
@Injectable({ providedIn: 'root' })
export class AuthServiceProvider {
  private readonly loader = inject(Loader);

  readonly apiUrl = `${server}api/`;
  readonly mgsapiUrl = `${server}mgsapi/`;
  readonly vntapiUrl = `${server}vntapi/`;
  readonly bldapiUrl = `${server}bldapi/`;
  readonly srvcUrl = `${server}srvcapi/`;
  readonly apikeysUrl = `${server}apikeys/`;
  readonly production = settings.production;

  /** The page that confirms an e-mail address; the server completes the address. */
  readonly verificationPage =
    `https://${settings.serverHost}/${settings.production ? 'good_prod' : 'good'}` +
    '/emailverification_srvc.php?';

  postData<E extends keyof Bases['api']>(payload: Bases['api'][E]['sent'], endpoint: E) {
    return this.request<Bases['api'][E]['reply']>(this.apiUrl + endpoint, payload);
  }

  mgspostData<E extends keyof Bases['mgsapi']>(
    payload: Bases['mgsapi'][E]['sent'],
    endpoint: E,
    unneeded?: AbortSignal,
  ) {
    return this.request<Bases['mgsapi'][E]['reply']>(this.mgsapiUrl + endpoint, payload, unneeded);
  }

  vntpostData<E extends keyof Bases['vntapi']>(
    payload: Bases['vntapi'][E]['sent'],
    endpoint: E,
    unneeded?: AbortSignal,
  ) {
    return this.request<Bases['vntapi'][E]['reply']>(this.vntapiUrl + endpoint, payload, unneeded);
  }

  bldpostData<E extends keyof Bases['bldapi']>(
    payload: Bases['bldapi'][E]['sent'],
    endpoint: E,
    unneeded?: AbortSignal,
  ) {
    return this.request<Bases['bldapi'][E]['reply']>(this.bldapiUrl + endpoint, payload, unneeded);
  }

  srvcpostData<E extends keyof Bases['srvcapi']>(payload: Bases['srvcapi'][E]['sent'], endpoint: E) {
    return this.request<Bases['srvcapi'][E]['reply']>(this.srvcUrl + endpoint, payload);
  }

  keysgetData<K extends keyof Bases['apikeys']>(key: K) {
    return this.request<Bases['apikeys'][K]['reply']>(this.apikeysUrl + key);
  }

  /**
   * Every call ends: with an answer, after its time, when the user doesn't wait under the loader any more, or when it is
   * `unneeded`, as a list that is asked for again.
   */
  private async request<Reply>(address: string, payload?: unknown, unneeded?: AbortSignal): Promise<Reply> {
    const { signal } = this.loader;
    const end = new AbortController();
    const stop = () => end.abort();
    const timer = setTimeout(stop, signal ? limits.covered : limits.unseen);
    signal?.addEventListener('abort', stop);
    unneeded?.addEventListener('abort', stop);
    if (signal?.aborted) stop();
    try {
      return await answerOf(address, payload, end.signal);
    } finally {
      clearTimeout(timer);
      signal?.removeEventListener('abort', stop);
    }
  }
}

/** A payload travels as JSON text in a plain-text body, so that the browser asks no permission first. */
async function answerOf<Reply>(address: string, payload: unknown, signal: AbortSignal): Promise<Reply> {
  const message = payload === undefined ? {} : { method: 'POST', body: JSON.stringify(payload) };
  const unheard = () => {
    throw new NoAnswer('The server has not answered');
  };
  const response = await fetch(address, { ...message, signal, cache: 'no-store' }).catch(unheard);
  // A gateway speaks for a server that it hasn't heard of.
  if (response.status === 502 || response.status === 504) unheard();
  if (!response.ok) throw new Error(`The server answered ${response.status}`);
  const reply = JSON.parse(await response.text().catch(unheard)) ?? {};
  // A post comes with the user's application to it: each has its place, also without the other.
  return address.endsWith('datepply') ? reply : withoutGaps(reply);
}
