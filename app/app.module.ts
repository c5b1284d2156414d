import { LocationStrategy } from '@angular/common';
import {
  type ApplicationRef,
  type DoBootstrap,
  ErrorHandler,
  NgModule,
  provideEnvironmentInitializer,
  provideZoneChangeDetection,
} from '@angular/core';
import { BrowserModule } from '@angular/platform-browser';
import { RouteReuseStrategy, RouterModule, type Routes } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { mdTransitionAnimation } from '@ionic/core/components';
import { AppComponent } from './app.component';
import { IntroPageModule } from './intro/intro.module';
import { Back } from './phone/back';
import { keepTranslationsTrue } from './phone/translation';
import { PreloadPages } from './preload-pages';
import { provideIonic } from './provide-ionic';
import { MissingParts } from './services/missing-parts';
import { SignInGuard } from './sign-in.guard';

const routes: Routes = [
  { path: 'frnt', loadChildren: () => import('./frnt/frnt.module').then((m) => m.FrntPageModule) },
  // The first page that anybody sees comes with the app itself: on a slow connection each file more costs time.
  { path: 'intro', loadChildren: () => IntroPageModule },
  {
    path: 'welcome',
    loadChildren: () => import('./welcome/welcome.module').then((m) => m.WelcomePageModule),
  },
  {
    path: 'otpverify',
    loadChildren: () => import('./otpverify/otpverify.module').then((m) => m.OtpverifyPageModule),
  },
  { path: 'swapp', loadChildren: () => import('./pages').then((m) => m.SwappPageModule) },
  { path: 'edtphn', loadChildren: () => import('./pages').then((m) => m.EdtphnPageModule) },
  {
    path: 'profile',
    loadChildren: () => import('./pages').then((m) => m.ProfilePageModule),
  },
  { path: 'prfdt', loadChildren: () => import('./pages').then((m) => m.PrfdtPageModule) },
  { path: 'status', loadChildren: () => import('./pages').then((m) => m.StatusPageModule) },
  {
    path: 'reqsent',
    loadChildren: () => import('./pages').then((m) => m.ReqsentPageModule),
  },
  {
    path: 'status-two',
    loadChildren: () => import('./pages').then((m) => m.StatusTwoPageModule),
  },
  {
    path: 'evntstts',
    loadChildren: () => import('./pages').then((m) => m.EvntsttsPageModule),
  },
  {
    path: 'evnthstry',
    loadChildren: () => import('./pages').then((m) => m.EvnthstryPageModule),
  },
  { path: 'edit', loadChildren: () => import('./pages').then((m) => m.EditPageModule) },
  {
    path: 'evntreqacpt',
    loadChildren: () => import('./pages').then((m) => m.EvntreqacptPageModule),
  },
  { path: 'order', loadChildren: () => import('./pages').then((m) => m.OrderPageModule) },
  {
    path: 'ordhistory',
    loadChildren: () => import('./pages').then((m) => m.OrdhistoryPageModule),
  },
  { path: 'reqall', loadChildren: () => import('./pages').then((m) => m.ReqallPageModule) },
  { path: 'requ', loadChildren: () => import('./pages').then((m) => m.RequPageModule) },
  {
    path: 'pinglocation',
    loadChildren: () => import('./pages').then((m) => m.PinglocationPageModule),
  },
  { path: 'terms', loadChildren: () => import('./pages').then((m) => m.TermsPageModule) },
  { path: 'help', loadChildren: () => import('./pages').then((m) => m.HelpPageModule) },
  // The empty path fits every address, so it stands below the others: the tabs are loaded for signed-in users only.
  {
    path: '',
    canMatch: [SignInGuard],
    loadChildren: () => import('./tabs/tabs.module').then((m) => m.TabsPageModule),
  },
  { path: '**', redirectTo: '' },
];

@NgModule({
  imports: [BrowserModule, RouterModule.forRoot(routes, { preloadingStrategy: PreloadPages })],
  providers: [
    provideZoneChangeDetection({ eventCoalescing: true }),
    provideEnvironmentInitializer(keepTranslationsTrue),
    provideIonic({
      mode: 'md',
      // Left to itself, Ionic loads it at the first change of page, which may come without a connection.
      navAnimation: mdTransitionAnimation,
      hardwareBackButton: true,
      // Gives the app the phone's back gesture in browsers that offer it; the Escape key does the same on a desk.
      experimentalCloseWatcher: true,
      // What an opener hands to a modal or popover reaches that page's inputs.
      useSetInputAPI: true,
    }),
    { provide: ErrorHandler, useClass: MissingParts },
    { provide: LocationStrategy, useExisting: Back },
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
  ],
})
export class AppModule implements DoBootstrap {
  ngDoBootstrap(app: ApplicationRef): void {
    app.bootstrap(AppComponent);
  }
}
