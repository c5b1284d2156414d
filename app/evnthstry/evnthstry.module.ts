/*
 * Routes the empty path, relative to where the module is mounted, to EvnthstryPage.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EvnthstryPage } from './evnthstry.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: EvnthstryPage }])] })
export class EvnthstryPageModule {}
