/*
 * Shows the donors of one blood request as cards in groups, checks them in on the day of the
 * request and records who has donated. The parameters the page was opened with become the question
 * that loads the guest list, and the template draws from that list. Typed and scanned check-ins go
 * through one door object, and the Completed button posts through the guest list as well.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { Donor, DonorsQuestion } from '../../api/donors';
import { accountCodes, isOneOf, same } from '../rules/codes';
import { localDay } from '../rules/dates';
import { bloodRequestCodes, donationCodes } from '../rules/donation-states';
import { told } from '../rules/texts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import type { Door } from '../shared/check-in/check-in';
import { CheckInButtons } from '../shared/check-in/check-in-buttons';
import { GuestCard } from '../shared/check-in/guest-card';
import { type GuestGroup, GuestList } from '../shared/check-in/guest-list';
import { ListNote } from '../shared/lists/list-note';
import { Segments } from '../shared/lists/segments';
import { Header } from '../shared/page/header';
import { PageLifecycle } from '../shared/page/page-lifecycle';

type Group = 'allsts' | 'ttndsts' | 'dntd';

const groups: GuestGroup<Donor, Group>[] = [
  { value: 'allsts', label: 'All', holds: () => true, empty: 'Nobody has applied yet' },
  {
    value: 'ttndsts',
    label: 'Attended',
    // A donor who has donated has also attended, so he is in this group and in "Donated".
    holds: ({ status }) => isOneOf(status, [donationCodes.attended, donationCodes.donated]),
    empty: 'No People have Attended this Blood Request',
  },
  {
    value: 'dntd',
    label: 'Donated',
    holds: ({ status }) => same(status, donationCodes.donated),
    empty: 'No People have Given Blood this Blood Request',
  },
];

/**
 * Check-in and bldgiven share these texts, so a change of wording shows up in both.
 */
const refusals = {
  'already exists': 'Presence to this Request is captured already.',
  'No access': 'Sorry!!!. You would have Scanned Wrong Request. Please verify Once.',
};

/**
 * Reasons against a check-in, by status. Object keys are strings, so a status of 1 and a status of
 * '1' find the same entry; a status without an entry gives undefined.
 */
const bars: Record<string, string | undefined> = {
  [donationCodes.denied]: 'This Donor was denied.',
  [donationCodes.attended]: 'Your presence to this Request is captured already.',
  [donationCodes.donated]: 'This Donor has donated already.',
  [donationCodes.cancelled]: 'You Cancelled this Request.',
};

/** The donors of one of the user's blood requests: their check-in, and the confirmation that they have donated. */
@Component({
  selector: 'app-evnthstry-donors',
  template: `
    <app-header title="Status">
      @if (isRequestDay) {
        <app-check-in-buttons (otp)="otp()" (scan)="scan()" />
      }
      <app-segments
        below
        [segments]="guests.segments"
        [chosen]="guests.group"
        (choose)="bldonSegmentclick($event)"
      />
    </app-header>
    <ion-content class="paper">
      @for (donor of guests.drawn; track donor.bldpstrdataid) {
        <app-guest-card
          [name]="donor.pernm"
          [phone]="donor.bldcusphn"
          [mail]="donor.permail"
          [gone]="gone(donor)"
          (open)="bldhstrycus(donor)"
        >
          @if (guests.group === 'allsts' && state(donor)) {
            <p>
              Status: <strong>{{ state(donor) }}</strong>
            </p>
            @if (donor.reason && same(donor.status, codes.cancelled)) {
              <p>Reason : {{ donor.reason }}</p>
            }
          }
          @if (guests.group === 'ttndsts' && same(donor.status, codes.attended) && !gone(donor)) {
            <div class="card-buttons">
              <ion-button (click)="bldgiven(donor)">Completed</ion-button>
            </div>
          }
        </app-guest-card>
      }
      <app-list-note [list]="guests">{{ guests.emptyText }}</app-list-note>
    </ion-content>
  `,
  styleUrl: './guests.css',
  host: { class: 'view' },
  imports: [CheckInButtons, GuestCard, Header, IonButton, IonContent, ListNote, Segments],
})
export class Donors {
  private readonly authService = inject(AuthServiceProvider);
  private readonly pages = inject(Pages);

  private readonly opened = inject(PageLifecycle).parameters;
  /**
   * Loads the list as it stands, with otp and bldcusid empty because no single donor is meant. The
   * payment mode from the parameters goes into bldpymntmd, while pymntmd stays empty. It reads
   * opened, so it has to be declared after it.
   */
  private readonly request: DonorsQuestion = {
    bldid: this.opened.bldid ?? '',
    stctg: this.opened.stctg ?? '',
    otp: '',
    bldcusid: '',
    blddt: this.opened.blddt ?? '',
    pdbld: this.opened.pdbld ?? '',
    pymntmd: '',
    bldpymntmd: this.opened.pymntmd ?? '',
    bldnm: this.opened.bldnm ?? '',
    nount: '',
  };

  protected readonly guests = new GuestList<Donor, Group>(
    async (unneeded) => (await this.authService.bldpostData(this.request, 'bldcuslst', unneeded)).bldphn,
    groups,
  );

  private readonly door: Door<Donor> = {
    phone: ({ bldcusphn }) => bldcusphn,
    id: ({ bldcusid }) => bldcusid,
    // The code must match the one on this donor's own record; a code that belongs to another donor
    // is refused.
    refuses: (donor, otp) => !same(donor.otp, otp),
    isIn: ({ status }) => isOneOf(status, [donationCodes.attended, donationCodes.donated]),
    bars: ({ status }) => bars[status],
    question: ({ pernm, bldcusphn }) => ({
      lines: [told`Name : ${pernm}`, told`Phone Number : ${bldcusphn}`],
      button: 'Ok',
    }),
    // Fills in the code and the donor on a copy, so the shared request keeps its empty fields for
    // the next load of the list.
    admit: ({ person, otp }) =>
      this.authService.bldpostData({ ...this.request, otp, bldcusid: person.bldcusid }, 'bldconfirm'),
    words: {
      typed: 'Please Enter the Donor Phone Number and  OTP.',
      unknownNumber: 'Entered Phone Number is NOT a part of this Blood Request',
      unknownCode:
        'Sorry you are NOT part of this Request. You would have visited Wrong Request. Please verify Once.',
      admitted: "Donor's presence to the Request is captured",
      refusals,
    },
  };

  /**
   * A template can reach only members of its class, so the imported function and codes are exposed
   * as fields.
   */
  protected readonly same = same;
  protected readonly codes = donationCodes;

  constructor() {
    this.guests.loadOnEntry();
  }

  /** True on the day of a request that isn't cancelled: the page shows the buttons for check-in. */
  protected get isRequestDay(): boolean {
    const isOpen = !same(this.opened.active, bloodRequestCodes.cancelled);
    // Compares days as text: a blddt of '2030-05-04 18:00' is cut to '2030-05-04'. The date
    // therefore has to begin with the day in the form that localDay returns.
    return isOpen && localDay(this.guests.moment) === this.request.blddt.slice(0, 10);
  }

  protected bldonSegmentclick(group: Group): void {
    this.guests.choose(group);
  }

  /**
   * Gives the id line and the notice for a deleted account, otherwise undefined. The template also
   * hides the Completed button when there is a result.
   */
  protected gone({ usractive, bldcusid }: Donor): readonly [string, string] | undefined {
    const notice = 'Donor Account seems to be Deleted.';
    return same(usractive, accountCodes.deleted) ? [`Guest ID : ${bldcusid}`, notice] : undefined;
  }

  protected state({ status }: Donor): string {
    const texts: Record<string, string | undefined> = {
      [donationCodes.attended]: 'Attended',
      [donationCodes.donated]: 'Completed',
      [donationCodes.cancelled]: 'Donor cancelled this Request',
    };
    // A status without a text, such as denied, gives an empty one, and the template then leaves
    // out the status line.
    return texts[status] ?? '';
  }

  protected bldhstrycus({ bldcusphn: bldphn }: Donor): void {
    this.pages.openOnline('/evntreqacpt', { bldphn, bldid: this.request.bldid });
  }

  protected bldgiven({ bldpstrdataid, bldcusid, bldcusphn }: Donor): void {
    const donation = { bldpstrdataid, bldcusid, bldcusphn };
    // There is no question to confirm here. The test finds the donor by bldpstrdataid and wants
    // him to be attended still, so one who is already marked as donated doesn't qualify.
    this.guests.act(
      undefined,
      { post: () => this.authService.bldpostData(donation, 'bldgiven'), refusals },
      (one) => one.bldpstrdataid === bldpstrdataid && same(one.status, donationCodes.attended),
      { status: donationCodes.donated },
    );
  }

  protected otp(): void {
    this.guests.receive('typed', this.door);
  }

  protected scan(): void {
    this.guests.receive('scanned', this.door);
  }
}
