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
  // The slides of the first start are part of the main file, because each further file costs time on a slow connection.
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
  // The empty path matches every address, so it stands last. `canMatch` loads the tabs for signed-in users only.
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
      // Otherwise Ionic would load its page animation at the first navigation, which may happen offline.
      navAnimation: mdTransitionAnimation,
      hardwareBackButton: true,
      // Handles the phone's back gesture where the browser supports it, and the Escape key on a computer.
      experimentalCloseWatcher: true,
      // Passes the properties of a modal or popover to the Angular inputs of its component.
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
