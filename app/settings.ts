import { values } from './settings.local';

/**
 * Everything that differs between a release and the local server. `npm run build` replaces `settings.local.ts` with
 * `settings.release.ts`.
 */
export interface Settings {
  /** The server's address is `scheme//host/folder/`. */
  serverScheme: string;
  serverHost: string;
  serverFolder: string;
  /** True for a release: the app asks for updates, and its e-mails link to the verification page of the real server. */
  production: boolean;
  /** The host of the web page behind shared links. */
  linkHost: string;
  storePage: string;
  contact: { address: [string, string]; phone: string; mail: string; site: string };
  /** The push service's numbers for this app. Browsers don't need that of the sender. */
  push: { application: string; sender: string };
  /** The server's templates of the text messages that tell an organiser of an application. */
  messageTemplates: { applied: string; toApprove: string; paid: string; cancelled: string };
  /** The templates of the messages that organisers send to participants. */
  organiserTemplates: { paidApproval: string; freeApproval: string; denial: string };
  /** The templates of the messages that placement officers send. */
  officerTemplates: { requestCancelled: string; paid: string; refunded: string };
  /** The template of the message that an event is cancelled, whoever has organised it. */
  eventCancelledTemplate: string;
  /** Where the Google Maps JavaScript API is loaded from. */
  mapLibrary: string;
  /** Where the push service's library is loaded from. */
  pushLibrary: string;
  /** A web page that shows a place; latitude and longitude follow. */
  mapPlace: string;
  /** Where text messages for this phone arrive. Without it the user types each code. */
  phoneChannel: string;
  /** The position that is used if the browser gives none; null in a release. */
  samplePosition: { lat: number; lng: number } | null;
}

/**
 * The settings in use. Tests overwrite single values with `keluSettings`, a global that they set before the app starts.
 */
export const settings: Settings = {
  ...values,
  ...(globalThis as { keluSettings?: Partial<Settings> }).keluSettings,
};
