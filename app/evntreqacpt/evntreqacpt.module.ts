/*
 * Shows EvntreqacptPage at the empty path below the route that loads this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EvntreqacptPage } from './evntreqacpt.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: EvntreqacptPage }])] })
export class EvntreqacptPageModule {}
