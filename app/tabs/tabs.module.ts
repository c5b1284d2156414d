/*
 * Puts the pages of the signed-in area beneath the tab bar, each under its own child path. The
 * page of tab1 comes from a static import, while the others wait for a dynamic import of one
 * shared index until their route is first opened. Both the bare parent path and `/tabs` lead to
 * tab1.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { MapPageModule } from '../map/map.module';
import { TabsPage } from './tabs.page';

/**
 * `pathMatch: 'full'` is needed on both redirects, because an empty path is a prefix of every URL
 * and would otherwise match too much. The targets begin with a slash, so they are resolved from
 * the root at either level.
 */
const routes: Routes = [
  {
    path: 'tabs',
    component: TabsPage,
    children: [
      { path: 'tab1', loadChildren: () => MapPageModule },
      { path: 'tab2', loadChildren: () => import('../pages').then((m) => m.OrderPageModule) },
      { path: 'tab3', loadChildren: () => import('../pages').then((m) => m.StatusPageModule) },
      { path: 'tab4', loadChildren: () => import('../pages').then((m) => m.ReqallPageModule) },
      {
        path: 'tab5',
        loadChildren: () => import('../pages').then((m) => m.ReqsentPageModule),
      },
      {
        path: 'tab6',
        loadChildren: () => import('../pages').then((m) => m.EvntsttsPageModule),
      },
      {
        path: 'tab7',
        loadChildren: () => import('../pages').then((m) => m.EvntreqacptPageModule),
      },
      { path: '', redirectTo: '/tabs/tab1', pathMatch: 'full' },
    ],
  },
  { path: '', redirectTo: '/tabs/tab1', pathMatch: 'full' },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TabsPageModule {}
