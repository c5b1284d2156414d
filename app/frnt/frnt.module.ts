/*
 * Shows FrntPage at the empty path of whichever route loads this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { FrntPage } from './frnt.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: FrntPage }])] })
export class FrntPageModule {}
