/*
 * Routes the module's empty path to `ReqsentPage`, which is a standalone component.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ReqsentPage } from './reqsent.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ReqsentPage }])] })
export class ReqsentPageModule {}
