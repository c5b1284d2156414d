import type { Settings } from './settings';

/** The settings of a release. */
export const values: Settings = {
  // These are examples. Replace each with the value of the real server:
  serverHost: 'server.example',
  linkHost: 'app.example',
  storePage: 'https://play.google.com/store/apps/details?id=example',
  contact: {
    address: ['1 Example Street', 'Chennai 600000'],
    phone: '+91 00 0000 0000',
    mail: 'help@app.example',
    site: 'https://app.example',
  },
  push: { application: '00000000-0000-0000-0000-000000000000', sender: '0' },
  messageTemplates: { applied: '0', toApprove: '0', paid: '0', cancelled: '0' },
  organiserTemplates: { paidApproval: '0', freeApproval: '0', denial: '0' },
  officerTemplates: { requestCancelled: '0', paid: '0', refunded: '0' },
  eventCancelledTemplate: '0',

  // These are the same for every release:
  serverScheme: 'https:',
  serverFolder: 'dezodivo',
  production: true,
  mapLibrary: 'https://maps.googleapis.com/maps/api/js',
  pushLibrary: 'https://cdn.onesignal.com/sdks/web/v16/OneSignalSDK.page.js',
  mapPlace: 'https://www.google.com/maps/place/',
  phoneChannel: '',
  samplePosition: null,
};
