import { Injectable } from '@angular/core';
import type { Bases } from '../../api/bases';
import { withoutGaps } from '../rules/listed';
import { settings } from '../settings';

const server = `${settings.serverScheme}//${settings.serverHost}/${settings.serverFolder}/`;

/** The only way to the server. Replies go to the caller unjudged and are never logged: they carry personal data. */
@Injectable({ providedIn: 'root' })
export class AuthServiceProvider {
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
    return request<Bases['api'][E]['reply']>(this.apiUrl + endpoint, payload);
  }

  mgspostData<E extends keyof Bases['mgsapi']>(payload: Bases['mgsapi'][E]['sent'], endpoint: E) {
    return request<Bases['mgsapi'][E]['reply']>(this.mgsapiUrl + endpoint, payload);
  }

  vntpostData<E extends keyof Bases['vntapi']>(payload: Bases['vntapi'][E]['sent'], endpoint: E) {
    return request<Bases['vntapi'][E]['reply']>(this.vntapiUrl + endpoint, payload);
  }

  bldpostData<E extends keyof Bases['bldapi']>(payload: Bases['bldapi'][E]['sent'], endpoint: E) {
    return request<Bases['bldapi'][E]['reply']>(this.bldapiUrl + endpoint, payload);
  }

  srvcpostData<E extends keyof Bases['srvcapi']>(payload: Bases['srvcapi'][E]['sent'], endpoint: E) {
    return request<Bases['srvcapi'][E]['reply']>(this.srvcUrl + endpoint, payload);
  }

  keysgetData<K extends keyof Bases['apikeys']>(key: K) {
    return request<Bases['apikeys'][K]['reply']>(this.apikeysUrl + key);
  }
}

/** A payload travels as JSON text in a plain-text body, so that the browser asks no permission first. */
async function request<Reply>(address: string, payload?: unknown): Promise<Reply> {
  const response = await fetch(
    address,
    payload === undefined ? undefined : { method: 'POST', body: JSON.stringify(payload) },
  );
  if (!response.ok) throw new Error(`The server answered ${response.status}`);
  const reply = (await response.json()) ?? {};
  // A post comes with the user's application to it: each has its place, also without the other.
  return address.endsWith('datepply') ? reply : withoutGaps(reply);
}
