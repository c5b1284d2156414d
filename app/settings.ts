/** Everything that differs between a release and the local server. The values here serve the local server. */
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

const local: Settings = {
  serverScheme: location.protocol,
  serverHost: location.host,
  serverFolder: 'dezodivo',
  production: true,
  linkHost: location.host,
  storePage: 'https://play.google.com/store/apps/details?id=app.kelu.customer',
  contact: {
    address: ['14 Gandhi Street, Anna Nagar', 'Chennai 600040'],
    phone: '+91 44 4000 1234',
    mail: 'help@keluapp.example',
    site: 'https://keluapp.example',
  },
  push: { application: '5b0f7d7e-3f0c-4a52-9a43-0d6f2c1e8b11', sender: '10000000001' },
  messageTemplates: {
    applied: '1107160000000000001',
    toApprove: '1107160000000000002',
    paid: '1107160000000000003',
    cancelled: '1107160000000000004',
  },
  organiserTemplates: {
    paidApproval: '1107160000000000021',
    freeApproval: '1107160000000000022',
    denial: '1107160000000000023',
  },
  officerTemplates: {
    requestCancelled: '1107160000000000011',
    paid: '1107160000000000013',
    refunded: '1107160000000000014',
  },
  eventCancelledTemplate: '1107160000000000012',
  mapLibrary: '/maps/api/js',
  pushLibrary: '/push/library.js',
  mapPlace: 'https://www.google.com/maps/place/',
  phoneChannel: '/phone/messages',
  samplePosition: { lat: 13.0827, lng: 80.2707 },
};

/**
 * The settings in use. Tests overwrite single values with `keluSettings`, a global that they set before the app starts.
 */
export const settings: Settings = {
  ...local,
  ...(globalThis as { keluSettings?: Partial<Settings> }).keluSettings,
};
