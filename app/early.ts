import { read } from './phone/storage';

// Stops Zone.js from patching the `on…` properties of all elements, because that takes as long as drawing the tabs. The
// app doesn't need it: where it sets such a property, a promise follows, and Zone.js tracks promises.
Object.assign(globalThis, { __Zone_disable_on_property: true });

// On the very first start, loads the first slide's picture right after the main script: together they would take
// longer.
if (!read('introShown')) {
  new PerformanceObserver((arrived, observer) => {
    if (!arrived.getEntries().some(({ name }) => name.includes('/main-'))) return;
    observer.disconnect();
    new Image().src = 'assets/blood.png';
  }).observe({ type: 'resource', buffered: true });
}
