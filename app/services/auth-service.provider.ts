import { Injectable, inject } from '@angular/core';
import type { Bases } from '../../api/bases';
import { withoutGaps } from '../rules/listed';
import { settings } from '../settings';
import { Loader } from './loader';

const server = `${settings.serverScheme}//${settings.serverHost}/${settings.serverFolder}/`;

/** The timeouts of requests, in milliseconds: under the loader, which gives up earlier, and without it. */
const limits = { covered: 95_000, unseen: 40_000 };

/** The error if no answer came: nobody knows whether the server has got the request. Any other error is an answer. */
export class NoAnswer extends Error {}

/** The error if the answer has no content. Like any answer that isn't JSON, it is a `SyntaxError`. */
export class EmptyAnswer extends SyntaxError {}

/** Sends all requests to the server. Replies are passed on as they are, and never logged: they have personal data. */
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
   * Sends a request. It is aborted after a timeout, when the user stops waiting under the loader, and when it is
   * `unneeded`, because a list is requested again.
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

/** The payload is JSON, but is sent as plain text, so that the browser sends no CORS preflight request. */
async function answerOf<Reply>(address: string, payload: unknown, signal: AbortSignal): Promise<Reply> {
  const message = payload === undefined ? {} : { method: 'POST', body: JSON.stringify(payload) };
  const unheard = () => {
    throw new NoAnswer('The server has not answered');
  };
  const response = await fetch(address, { ...message, signal, cache: 'no-store' }).catch(unheard);
  // These codes come from a gateway that has got no answer from the server.
  if (response.status === 502 || response.status === 504) unheard();
  if (!response.ok) throw new Error(`The server answered ${response.status}`);
  const text = await response.text().catch(unheard);
  if (!text.trim()) throw new EmptyAnswer('The server has answered with nothing');
  const reply = JSON.parse(text) ?? {};
  // The reply is a list of a post and the user's application. If one is missing, its gap keeps the other in its place.
  return address.endsWith('datepply') ? reply : withoutGaps(reply);
}
