/*
 * Maps the empty child path to the page for switching accounts.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SwappPage } from './swapp.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: SwappPage }])] })
export class SwappPageModule {}
