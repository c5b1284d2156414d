import { Component } from '@angular/core';
import { Header } from '../shared/header';

@Component({
  selector: 'app-otpverify',
  template: '<app-header title="OTP Verify" />',
  imports: [Header],
})
export class OtpverifyPage {}
