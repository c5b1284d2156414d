/*
 * Binds the empty path below its parent route to StatusTwoPage, through forChild.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { StatusTwoPage } from './status-two.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: StatusTwoPage }])] })
export class StatusTwoPageModule {}
