/*
 * Gives the router `PinglocationPage` for the empty path below wherever this module is mounted.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PinglocationPage } from './pinglocation.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: PinglocationPage }])] })
export class PinglocationPageModule {}
