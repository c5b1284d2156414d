// The service worker of the push service's library, which names this file.
importScripts('https://cdn.onesignal.com/sdks/web/v16/OneSignalSDK.sw.js');
