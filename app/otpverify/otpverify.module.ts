/*
 * Shows `OtpverifyPage` at the empty path below the route that loads this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { OtpverifyPage } from './otpverify.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: OtpverifyPage }])] })
export class OtpverifyPageModule {}
