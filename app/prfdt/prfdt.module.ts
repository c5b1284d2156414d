/*
 * Shows `PrfdtPage` at the empty path of this module's routes.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PrfdtPage } from './prfdt.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: PrfdtPage }])] })
export class PrfdtPageModule {}
