import { Injectable } from '@angular/core';
import type { BloodApi } from '../../api/blood';
import type { CollegeApi } from '../../api/college';
import type { EventsApi } from '../../api/events';
import type { KeysApi } from '../../api/keys';
import type { ProductsApi } from '../../api/products';
import type { ServicesApi } from '../../api/services';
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

  postData<E extends keyof ProductsApi>(payload: ProductsApi[E]['sent'], endpoint: E) {
    return request<ProductsApi[E]['reply']>(this.apiUrl + endpoint, payload);
  }

  mgspostData<E extends keyof CollegeApi>(payload: CollegeApi[E]['sent'], endpoint: E) {
    return request<CollegeApi[E]['reply']>(this.mgsapiUrl + endpoint, payload);
  }

  vntpostData<E extends keyof EventsApi>(payload: EventsApi[E]['sent'], endpoint: E) {
    return request<EventsApi[E]['reply']>(this.vntapiUrl + endpoint, payload);
  }

  bldpostData<E extends keyof BloodApi>(payload: BloodApi[E]['sent'], endpoint: E) {
    return request<BloodApi[E]['reply']>(this.bldapiUrl + endpoint, payload);
  }

  srvcpostData<E extends keyof ServicesApi>(payload: ServicesApi[E]['sent'], endpoint: E) {
    return request<ServicesApi[E]['reply']>(this.srvcUrl + endpoint, payload);
  }

  keysgetData<K extends keyof KeysApi>(key: K) {
    return request<KeysApi[K]['reply']>(this.apikeysUrl + key);
  }
}

/** A payload travels as JSON text in a plain-text body, so that the browser asks no permission first. */
async function request<Reply>(address: string, payload?: unknown): Promise<Reply> {
  const response = await fetch(
    address,
    payload === undefined ? undefined : { method: 'POST', body: JSON.stringify(payload) },
  );
  if (!response.ok) throw new Error(`The server answered ${response.status}`);
  return (await response.json()) ?? {};
}
