import { storedCategory } from './services/sign-in';

// A signed-in user's start shows the tabs and the map. Asked for one after the other, on the way to each page, their
// files would take several trips.
if (storedCategory()) {
  void import('./tabs/tabs.module');
  void import('./side-menu');
}
