import { read } from './phone/storage';

// Angular's zone would watch the `on…` properties of every kind of element, which takes as long as drawing the tabs.
// What sets them here settles a promise, and the zone follows those anyway.
Object.assign(globalThis, { __Zone_disable_on_property: true });

// The first slide of a first start follows the app's script closely. At its side it would only hold it up.
if (!read('introShown')) {
  new PerformanceObserver((arrived, observer) => {
    if (!arrived.getEntries().some(({ name }) => name.includes('/main-'))) return;
    observer.disconnect();
    new Image().src = 'assets/blood.png';
  }).observe({ type: 'resource', buffered: true });
}
