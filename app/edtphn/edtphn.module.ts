/*
 * Makes `EdtphnPage` the default route of this lazily loadable module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { EdtphnPage } from './edtphn.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: EdtphnPage }])] })
export class EdtphnPageModule {}
