/*
 * Routes the module's empty path to `ReqallPage`, which is a standalone component.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ReqallPage } from './reqall.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ReqallPage }])] })
export class ReqallPageModule {}
