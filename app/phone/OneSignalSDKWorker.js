// The service worker of the push service's library, which names this file. Two things in the library would lose
// notifications, so they are changed here.

// Before the library shows a notification, it asks the page in front whether that handles it, and waits for ever if no
// page answers, for example while the app starts. It stores the question in this variable. After 3 seconds, the answer
// is no, and the notification shows.
let question;
Object.defineProperty(self, 'notificationDisplayStatus', {
  get: () => question,
  set(latest) {
    question = latest;
    setTimeout(() => latest?.resolve(false), 3000);
  },
});

// The library gives all notifications the same tag, so each would replace the one before.
const { showNotification } = ServiceWorkerRegistration.prototype;
ServiceWorkerRegistration.prototype.showNotification = function (title, options) {
  return showNotification.call(this, title, { ...options, tag: crypto.randomUUID() });
};

// Comes last, so that the changes hold from the library's start.
importScripts('https://cdn.onesignal.com/sdks/web/v16/OneSignalSDK.sw.js');
