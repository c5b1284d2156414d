/*
 * Gives the empty child path to `OrdhistoryPage`; the parent route adds the rest.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { OrdhistoryPage } from './ordhistory.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: OrdhistoryPage }])] })
export class OrdhistoryPageModule {}
