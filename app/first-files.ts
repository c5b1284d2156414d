import { storedCategory } from './services/sign-in';

// A signed-in user starts on the tabs with the map. Their files are requested here at once, because the router would
// request them one after the other.
if (storedCategory()) {
  void import('./tabs/tabs.module');
  void import('./side-menu');
}
