import { read } from './phone/storage';

// Angular's zone would watch the `on…` properties of every kind of element, which takes as long as drawing the tabs.
// What sets them here settles a promise, and the zone follows those anyway.
Object.assign(globalThis, { __Zone_disable_on_property: true });

// The first slide of a first start is on its way while the app itself is.
if (!read('introShown')) new Image().src = 'assets/blood.png';
