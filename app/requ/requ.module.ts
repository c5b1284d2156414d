/*
 * Routes the empty path of this module to `RequPage`.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { RequPage } from './requ.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: RequPage }])] })
export class RequPageModule {}
