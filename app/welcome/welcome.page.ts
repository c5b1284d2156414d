/*
 * Takes a mobile number, has a one-time password sent to it and moves on to the page that verifies
 * the password. The route parameters give the category, which picks the variant and with it the
 * server call, the checks and the members handed on. A request runs through the checks, then the
 * completed category, then the variant's `send`; the number in the reply, not the one typed, goes
 * to the next page.
 */
import { Component, inject, viewChild } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { addIcons } from 'ionicons';
import { personOutline } from 'ionicons/icons';
import { Screen } from '../phone/screen';
import { type Check, passes } from '../rules/checks';
import { same } from '../rules/codes';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { type Opened, Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { mgstrnds, pplplcmnt, pplstdnts } from '../services/sign-in';
import { PhoneEntry } from '../shared/fields/phone-entry';
import { Header } from '../shared/page/header';
import { RedirectHome } from '../shared/page/redirect-home';
import { Sender } from '../shared/sending/sender';
import { type LoginCategory, type Variant, variants } from './variants';

/** The login by mobile number. The tile that led here decided the user category, and with it the variant. */
@Component({
  selector: 'app-welcome',
  templateUrl: './welcome.page.html',
  styleUrl: './welcome.page.css',
  imports: [RedirectHome, Header, IonButton, IonContent, IonIcon, IonSelect, IonSelectOption, PhoneEntry],
})
export class WelcomePage {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly screen = inject(Screen);
  private readonly pages = inject(Pages);
  private readonly sender = new Sender();
  /**
   * Undefined as long as the view has no phone field, so the checks read it with optional
   * chaining.
   */
  private readonly entry = viewChild(PhoneEntry);

  /**
   * Kept as strings because `completeCategory` compares them with `ppl` by `===`, which a number
   * would never equal.
   */
  protected readonly roles = { student: String(pplstdnts), officer: String(pplplcmnt) };
  /**
   * Must stand above `variant` and `college`: field initialisers run from top to bottom, and those
   * two build on it.
   */
  protected readonly ctgryDetails = categoryOf(inject(ActivatedRoute).snapshot.params);
  /**
   * Undefined if no variant has this category. The parameter is a string and the variants hold
   * numbers, hence `same` in place of `===`.
   */
  protected readonly variant = variants.find(({ ctgrys }) => same(this.ctgryDetails.ctgrys, ctgrys));
  protected readonly college = this.variant?.ctgrys === mgstrnds;
  protected phone = '';
  private hashcode = '';

  constructor() {
    addIcons({ personOutline });
    // The hash arrives after construction. `post` reads the field at the moment it is called, so
    // it uses whatever has arrived by then.
    void this.scrpt.getHashCode().then((hash) => (this.hashcode = hash));
  }

  ionViewWillEnter(): void {
    // Set on each entry and not in the constructor, because Ionic can show a page again without
    // creating it anew.
    this.screen.setStatusBar('#2193A2');
  }

  protected getOtp(variant: Variant): void {
    void this.sender.send(() => {
      if (!passes(this.scrpt, () => this.checks())) return undefined;
      // Fixed before sending, so that the request and the next page get the same category even if
      // the selection changes meanwhile.
      const category = this.completeCategory();
      return {
        post: () => variant.send(this.authSevice, this.phone, this.hashcode, category),
        // The number in the reply is the sign of success; a refusal comes without one.
        isDone: ({ phone }) => phone,
        done: ({ phone = '' }) => {
          // Picks the members that the variant names: `['ppl', 'stdctg']` gives an object with
          // both, and an empty list gives `{}`, so that just `phone` and `ctgrys` are passed.
          const passed = Object.fromEntries(variant.passes.map((member) => [member, category[member]]));
          this.pages.open('/otpverify', { phone, ctgrys: category.ctgrys, ...passed });
          this.phone = '';
        },
        thanks: 'OTP has been Sent to Your Mobile Number',
        // The default covers a reply with neither number nor reason, such as the `{}` that the
        // college variant returns for an unknown user.
        refused: ({ refusal = 'NOT Registered' }) => refusal,
        failure: 'Please Check Your Internet Connection',
      };
    });
  }

  /** The checks before a code is requested. */
  private checks(): Check[] {
    const entry = this.entry();
    const empty: Check = [!!this.phone, 'Mobile Number Should NOT be Empty', 'phone'];
    // Symbols count against the entry only after the field was touched; without a field the check
    // passes.
    const symbols: Check = [
      !entry?.touched() || !entry.hasSymbols(),
      'Special Symbols are NOT Allowed',
      'phone',
    ];
    const length: Check = [this.phone.length === 10, 'Mobile Number Should be 10-Digit', 'phone'];
    // Colleges must choose a role first, and their length check precedes the one for symbols;
    // elsewhere symbols come before length.
    const checks: Check[] = this.college
      ? [[!!this.ctgryDetails.ppl, 'Please Select Login Category!!', 'role'], empty, length, symbols]
      : [empty, symbols, length];
    return [...checks, this.networkonline.onlineCheck];
  }

  /**
   * Adds the kind of student. A user who came from the tile for officers, but signs in as a student, is of the general
   * kind.
   */
  private completeCategory(): LoginCategory {
    const { ctgrys, ppl, stdctg } = this.ctgryDetails;
    // A student without a kind gets '1' and one with a kind keeps it. For an officer the value
    // stays as it came, even if empty.
    return { ctgrys, ppl, stdctg: ppl === this.roles.student ? stdctg || '1' : stdctg };
  }
}

/**
 * The role starts empty whatever the route says, so at a college login the role check fails until
 * one is chosen.
 */
function categoryOf({ ctgrys = '', stdctg = '' }: Opened): LoginCategory {
  return { ctgrys, ppl: '', stdctg };
}
