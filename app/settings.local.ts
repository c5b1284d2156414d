import type { Settings } from './settings';

/** The settings for the local server. */
export const values: Settings = {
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
