import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { TabsPage } from './tabs.page';

const routes: Routes = [
  {
    path: 'tabs',
    component: TabsPage,
    children: [
      { path: 'tab1', loadChildren: () => import('../map/map.module').then((m) => m.MapPageModule) },
      { path: 'tab2', loadChildren: () => import('../order/order.module').then((m) => m.OrderPageModule) },
      { path: 'tab3', loadChildren: () => import('../status/status.module').then((m) => m.StatusPageModule) },
      { path: 'tab4', loadChildren: () => import('../reqall/reqall.module').then((m) => m.ReqallPageModule) },
      {
        path: 'tab5',
        loadChildren: () => import('../reqsent/reqsent.module').then((m) => m.ReqsentPageModule),
      },
      {
        path: 'tab6',
        loadChildren: () => import('../evntstts/evntstts.module').then((m) => m.EvntsttsPageModule),
      },
      {
        path: 'tab7',
        loadChildren: () => import('../evntreqacpt/evntreqacpt.module').then((m) => m.EvntreqacptPageModule),
      },
      { path: '', redirectTo: '/tabs/tab1', pathMatch: 'full' },
    ],
  },
  { path: '', redirectTo: '/tabs/tab1', pathMatch: 'full' },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TabsPageModule {}
