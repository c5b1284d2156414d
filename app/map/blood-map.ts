/*
 * Searches for blood requests within the map's circle and puts a marker on each that suits the
 * filter. ask sends the day and the filter, mark drops the requests of other blood groups, and
 * tellEmpty words the message for a search without results. All three read fltr, which only filter
 * replaces. The remaining methods lead from the map to the pages for answering or creating a
 * request, after a check of the user's email or profile.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { BloodRequest } from '../../api/blood';
import type { Digit } from '../../api/common';
import { same } from '../rules/codes';
import { storedUser } from '../services/sign-in';
import { spacedList } from '../shared/events/eligibility';
import { CompleteProfile } from '../shared/sending/complete-profile';
import { DaySearch } from './day-search';
import { daytime } from './days';
import { MapCard } from './map-card';
import { Strip } from './strip';
import { MapView } from './strip-search';

/** Blood requests around the pin, for donors and those in need. */
@Component({
  selector: 'app-blood-map',
  templateUrl: './blood-map.html',
  styleUrl: './view.css',
  imports: [IonButton, MapCard, Strip],
  providers: [{ provide: MapView, useExisting: BloodMap }],
})
export class BloodMap extends DaySearch<BloodRequest> implements MapView {
  private readonly completeProfile = inject(CompleteProfile);

  /**
   * What day gives while no day is chosen: empty until a filter is applied, then undefined for as
   * long as this view lives.
   */
  private unchosen: '' | undefined = '';
  private fltr: { vntsrctyp: Digit; dly: readonly string[] | ''; stdntgrdt: readonly string[] | '' } = {
    vntsrctyp: '0',
    dly: '',
    stdntgrdt: '',
  };

  /** Read anew each time: the user may have changed the number since. */
  private get userDetails() {
    // The `!` presumes that a blood user is stored whenever this view is in use.
    return storedUser('bloodUser')!;
  }

  private get bldData() {
    const { bldcusid, cusphone } = this.userDetails;
    return { bldcusid, cusphone };
  }

  /** "All" is sent as an empty text. If the user has applied the filter before choosing a day, no day is sent. */
  private get day(): string | undefined {
    return this.chosen ?? this.unchosen;
  }

  /**
   * Blood groups don't count here, because tellEmpty tests them in a branch of its own.
   */
  protected override isFiltered(): boolean {
    return same(this.fltr.vntsrctyp, 1) || !!this.fltr.dly.length;
  }

  protected async ask(): Promise<BloodRequest[]> {
    // One instant serves both curday and daytime, so they can't fall on different sides of
    // midnight.
    const now = this.scrpt.newdate();
    const search = {
      ...this.map.circle,
      curday: now.toISOString(),
      day: this.day,
      daytime: daytime(this.chosen, now),
      dly: this.fltr.dly,
      bldgrup: this.fltr.stdntgrdt,
    };
    // Search type 1 goes to another endpoint, which also gets the user's id and phone number.
    const reply = same(this.fltr.vntsrctyp, 1)
      ? this.authSevice.bldpostData({ ...search, ...this.bldData }, 'bldviewelg')
      : this.authSevice.bldpostData(search, 'bldview');
    return (await reply).locations ?? [];
  }

  /**
   * Without chosen groups every request gets a marker. With ['A+'] chosen, 'A+,O+' is marked and
   * 'B+' is skipped. A skipped request leaves a gap in the indexes, so each marker keeps the index
   * of its own row.
   */
  protected mark(request: BloodRequest, index: number): void {
    const { bldlt, bldlng, bldgrup, blddt: date, startdt: start, enddt: end } = request;
    const elbldgrup = request.elbldgrup ?? '';
    const eligible = elbldgrup.split(',');
    // Spreading turns both the empty text and an empty list into an empty array.
    const wanted = [...this.fltr.stdntgrdt];
    if (wanted.length && !wanted.some((group) => eligible.includes(group))) return;
    this.maps.bldview(index, bldlt, bldlng, spacedList(elbldgrup), bldgrup, { date, start, end });
  }

  protected tellEmpty(): void {
    if (this.fltr.stdntgrdt.length) {
      this.map.tellNone(
        'For Selected Date And customized blood group, No Blood Request is Posted within selected Radius.' +
          'To get better result, either modify the Radius or Click on Some Other Date.',
      );
    } else if (this.day === '') {
      this.scrpt.presentToast('Select Any One Date');
    } else {
      this.map.tellNone(
        `For Selected Date${this.andFilter}, No Blood Request is Posted within selected Radius.` +
          'To get better result, either modify the Radius or Click on Some Other Date.',
      );
    }
  }

  protected sendreqbld(): void {
    // Read before the check, so a marker tapped while the check runs doesn't change which request
    // opens.
    const { ctg, bldid } = this.picked;
    const check = () => this.authSevice.bldpostData(this.userDetails, 'emailvalidatecus');
    void this.map.gate(check, 'Please Verify your Email', () => {
      this.pages.open('/requ', { ctg, bldid });
    });
  }

  async filter(): Promise<void> {
    if (!this.map.online()) return;
    const fltr = { ...this.fltr, srchkms: String(this.map.srchkm) };
    const reply = await this.map.askFilter({ cusphone: this.userDetails.cusphone, fltr });
    // Without a reply the earlier filter and radius stay in force.
    if (!reply) return;
    const { vntsrctyp, dly, stdntgrdt, srchkms } = reply.fltr;
    this.fltr = { vntsrctyp, dly: dly as readonly string[], stdntgrdt };
    // From now on a search with no chosen day gets the message about the radius instead of the
    // toast that asks for a date.
    this.unchosen = undefined;
    // The filter and radius are set before choose, so that whatever it starts uses the new values.
    this.map.takeRadius(srchkms);
    this.choose(this.chosen);
  }

  /** Opens the form for a blood request, if the user's profile is complete. */
  protected async createBlood(): Promise<void> {
    if (!this.map.online()) return;
    const reply = await this.map.answer(() => this.authSevice.bldpostData(this.bldData, 'bldmlnmdtls'));
    if (!reply) return;
    if (!reply.cusData1) return this.map.tellFailure();
    const { cusname, cusemail, emailvalidator, cusdbh } = reply.cusData1;
    // A missing email passes; only a given one whose emailvalidator is 0 holds the user back.
    const mail = !cusemail || !same(emailvalidator, 0);
    if (cusname && cusdbh && mail) void this.nav.navigateForward('/reqall');
    else {
      this.completeProfile.tell({ subHeader: 'To create Blood Request Please Update Your Profile!!' }, [
        ['Name', cusname],
        ['Email Verification', mail],
        ['Date of Birth', cusdbh],
      ]);
    }
  }
}
