/*
 * Maps the empty child path to the status page within its parent route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { StatusPage } from './status.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: StatusPage }])] })
export class StatusPageModule {}
