/*
 * Makes `EditPage` the default route of this lazily loadable module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EditPage } from './edit.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: EditPage }])] })
export class EditPageModule {}
