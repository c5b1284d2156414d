/*
 * Makes EvntsttsPage the component at the root path of this feature's routes.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EvntsttsPage } from './evntstts.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: EvntsttsPage }])] })
export class EvntsttsPageModule {}
