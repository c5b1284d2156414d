/*
 * Lets a placement officer switch one map between two searches: companies to ask for something,
 * and colleges whose students an event is for. `ctg` tells which search is active, and only the
 * reply of the filter changes it. New centres of the map, the filter and the request to everyone
 * go to the active search, while the two requests for a single marker each read their own search.
 * Each request passes the e-mail check first, and its data is put into `senddata` before the next
 * page is opened.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { NavController } from '@ionic/angular/nav-controller';
import type { Digit } from '../../api/common';
import type { FilterReply } from '../filter/filter.records';
import { same } from '../rules/codes';
import { takeCriteria } from '../rules/student-search';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { GoogleMapsProvider } from '../services/google-maps.provider';
import type { AskedCompanies, FoundColleges } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { MapCard } from './map-card';
import { MapRecords } from './map.records';
import { Colleges, Companies } from './officer-searches';
import { Strip } from './strip';
import { MapView } from './strip-search';

/** For placement officers: companies to ask for something, or colleges whose students an event is for. */
@Component({
  selector: 'app-officer-map',
  templateUrl: './officer-map.html',
  styleUrl: './view.css',
  imports: [IonButton, MapCard, Strip],
  providers: [Companies, Colleges, { provide: MapView, useExisting: OfficerMap }],
})
export class OfficerMap implements MapView {
  protected readonly companies = inject(Companies);
  protected readonly colleges = inject(Colleges);
  protected readonly maps = inject(GoogleMapsProvider);
  private readonly map = inject(MapRecords);
  private readonly scrpt = inject(ScriptProvider);
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly nav = inject(NavController);

  /** 1 requests to companies, 2 events for students. */
  private ctg: Digit = '1';

  /**
   * `ctg` starts as text and is compared with a number here. `===` would treat '2' and 2 as
   * different, so `same` does the comparison.
   */
  protected get toStudents(): boolean {
    return same(this.ctg, 2);
  }

  /**
   * The years go into the record first, because a college search sends them and `untouched` must
   * already include them. The two lists of types then load side by side, and nobody waits for them
   * here.
   */
  load(): void {
    this.colleges.getyear();
    void this.companies.loadTypes();
    void this.colleges.crplist();
  }

  searchHere(): void {
    if (this.toStudents) this.colleges.searchHere();
    else this.companies.searchHere();
  }

  async filter(): Promise<void> {
    if (!this.map.online()) return;
    const { mgsLocation } = this.colleges;
    // The filter gets the record itself, so the current kind has to be in it before the filter
    // opens.
    mgsLocation.ctg = this.ctg;
    const reply = await this.map.askFilter({ fltr: mgsLocation, reqfrm: 'mappage_both' });
    if (reply) this.narrow(reply);
  }

  /**
   * The order matters: `toStudents` reads `ctg`, so that is set first, and the radius must be in
   * place before `choose` starts a search with it.
   */
  private narrow({ ctg, fltr }: FilterReply): void {
    const { mgsLocation } = this.colleges;
    this.ctg = fltr.ctg;
    mgsLocation.ctg = fltr.ctg;
    // A reset has no `ctg`. It switches to companies, but also resets the criteria for students.
    if (this.toStudents || !ctg) takeCriteria(mgsLocation, fltr);
    this.map.takeRadius(fltr.srchkms);
    // Read back from the map, not from the reply, because `takeRadius` ignores a radius it has no
    // zoom for. With '30' both become 30; with '35' both keep the former radius.
    mgsLocation.srchkms = String(this.map.srchkm);
    const search = this.toStudents ? this.colleges : this.companies;
    // The empty key of "All" counts as no choice here. The markers are removed then, because they
    // belong to the former kind or radius, and the officer is asked to choose.
    if (search.chosen) search.choose(search.chosen);
    else {
      this.map.clear();
      this.scrpt.presentToast(
        this.toStudents ? 'Select Any One College Type' : 'Please Select Any One Category',
      );
    }
  }

  protected sendplctocrp(): void {
    const { chosen: ctgtxt, picked } = this.companies;
    if (!ctgtxt) {
      this.scrpt.presentToast('Select Any One Category!');
      return;
    }
    // Read before the e-mail check, so that a search which begins meanwhile can't change which
    // company is asked. `picked` finds a row only while the latest search has been answered.
    const { crpdtlid, crpnm, address: crpaddress, crpphone } = picked;
    this.gate('Please Verify your Email', () =>
      this.openRequest({ crpData: { crpdtlid, crpnm, crpaddress, crpphone }, ctgtxt, reqctg: '1' }),
    );
  }

  protected sendreqclg(): void {
    const { clgid, clgnm, COUNT } = this.colleges.picked;
    this.gate('Please Verify your Email', () =>
      this.openBroadcast({ ...this.audience(), COUNT, mapdata: { clgid, clgnm }, reqctg: '1' }),
    );
  }

  /**
   * Sends to all rows of the active search, or repeats that search if it has no answer yet. `turn`
   * is remembered at the tap: if it was 4 and a new search made it 5 during the check, the rows
   * are no longer those the officer saw, and nothing is sent.
   */
  protected plcreqall(): void {
    if (!this.map.online()) return;
    const { turn } = this.map;
    this.gate('Please verify your Email', () => {
      const search = this.toStudents ? this.colleges : this.companies;
      // The map has moved on, and searched again.
      if (search.chosen && turn !== this.map.turn) return;
      // Without an answer `rows` is empty, which would look like a search that found nothing. So
      // the search runs again, and the officer has to tap once more to send.
      if (search.chosen && !search.answered) search.choose(search.chosen);
      else if (this.toStudents) this.broadcast();
      else this.request();
    });
  }

  private broadcast(): void {
    const { chosen, rows: mapdata } = this.colleges;
    if (!chosen) this.scrpt.presentToast('Select Any One College Type');
    else if (mapdata.length) this.openBroadcast({ ...this.audience(), mapdata, reqctg: '2' });
    else {
      this.map.tellNone(
        `Students yet to Register for the Selected College Type${this.colleges.andFilter} within this Radius. ` +
          'You can Try either by Increasing the Radius or Changing College Type',
      );
    }
  }

  /**
   * An empty list really means that nothing was found here, because `plcreqall` has already dealt
   * with a search that has no answer.
   */
  private request(): void {
    const { chosen: ctgtxt, rows: crpData } = this.companies;
    if (!ctgtxt) this.scrpt.presentToast('Please Select Any One Category');
    else if (crpData.length) this.openRequest({ crpData, ctgtxt, reqctg: '2' });
    else this.scrpt.presentToast("Selected Category type doesn't have Company Registered Nearby");
  }

  /** What the request-all page needs to know about the students, for one college and for several. */
  private audience() {
    // `filter` is the live record, not a copy, so later changes to the criteria show in what was
    // handed over.
    return {
      stdpcl: 'std' as const,
      filter: this.colleges.mgsLocation,
      addrdif: 'ca',
    };
  }

  /**
   * `goOn` runs only after a reply with `Mail`. After a failure or a cancelled check neither
   * `goOn` nor the refusal follows.
   */
  private gate(refusal: string, goOn: () => void): void {
    const check = () => this.authSevice.mgspostData(this.companies.plcDetails, 'emailvalidateplc');
    void this.map.gate(check, refusal, goOn);
  }

  private openRequest(companies: AskedCompanies): void {
    this.scrpt.senddata = { companies };
    void this.nav.navigateForward('/requ');
  }

  /**
   * `senddata` holds one value at a time, so this replaces whatever an earlier request left there.
   */
  private openBroadcast(colleges: FoundColleges): void {
    this.scrpt.senddata = { colleges };
    void this.nav.navigateForward('/reqall');
  }
}
