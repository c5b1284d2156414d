/*
 * Asks the server for the companies or colleges around the pin and turns the rows into markers.
 * The inherited search controls the order: it calls `ask`, then `mark` row by row, or reports
 * through `tellEmpty` and `tellFailed`. Both searches take the place and radius from the shared
 * `MapRecords`. The college search also keeps one record for its whole life, which the filter
 * edits and each search partly overwrites.
 */
import { Injectable } from '@angular/core';
import type { College, CollegeSearch, Company } from '../../api/college';
import { listed } from '../rules/listed';
import { type StudentSearch, passingYears, studentCriteria } from '../rules/student-search';
import { storedUser } from '../services/sign-in';
import type { Tile } from './strip';
import { TypeSearch } from './type-search';

/** What both searches of placement officers share. */
abstract class OfficerSearch<Row> extends TypeSearch<Row> {
  /** Read anew each time: the user may have changed the number since. */
  get plcDetails() {
    // The `!` checks nothing at run time, so an officer must be stored before anything here is
    // used.
    return storedUser('officer')!;
  }

  /**
   * `choose` checks the connection itself, but a moved map comes straight here. Offline, the old
   * markers and `turn` stay as they are.
   */
  override searchHere(): void {
    if (this.map.online()) super.searchHere();
  }

  protected icon(id: string | number): string {
    return `${this.scrpt.crprtctg_icons}${id}.png`;
  }
}

/** Companies that take the chosen kind of request. */
@Injectable()
export class Companies extends OfficerSearch<Company> {
  /**
   * The key is the value that `ask` later sends as `ctgtxt`, while the id only names the picture.
   */
  protected async askTypes(): Promise<Tile[]> {
    const { shopyData } = await this.authSevice.mgspostData({ ctg: 'plsoff' }, 'crplist');
    return listed(shopyData).map(({ ctgvlu, crprtctgtxt, crprtctgid }) => ({
      key: ctgvlu!,
      label: crprtctgtxt,
      image: this.icon(crprtctgid),
    }));
  }

  /**
   * Besides the toast, a tap opens the map again if a restart has been set.
   */
  protected override tellNoMap(): void {
    this.scrpt.presentToast('Please Wait Until Map Loads!!!');
    this.map.startAgain?.();
  }

  /**
   * A reply without a list counts as an empty one here, so the officer reads that no company was
   * found. Only a failed request leads to `tellFailed`.
   */
  protected async ask(): Promise<Company[]> {
    const search = { ...this.map.circle, ctgtxt: this.chosen ?? '', plcphn: this.plcDetails.plcphn };
    return (await this.authSevice.mgspostData(search, 'plcview')).locations ?? [];
  }

  /**
   * The index must stay the position in `rows`, because `picked` uses the index of the tapped
   * marker to find its row.
   */
  protected mark({ crplat, crplng, crpnm }: Company, index: number): void {
    this.maps.plcaddMarker(index, crplat, crplng, crpnm);
  }

  protected tellEmpty(): void {
    this.map.tellNone(
      'Company yet to Register for the Selected below Category Type within this Radius. ' +
        'You can Try either by Increasing the Radius or Changing the below Category Type',
    );
  }
}

/** Colleges of the chosen type, with the number of their students who fit the officer's criteria. */
@Injectable()
export class Colleges extends OfficerSearch<College> {
  protected override readonly loading = 'Loading please wait...';
  /**
   * Dragging the map searches again without covering it. A tap still shows the loader, and so does
   * the first search while the map is opening.
   */
  protected override readonly quiet = true;

  /** The record of the search. The filter changes its criteria, and the request-all page gets it, too. */
  readonly mgsLocation: StudentSearch & CollegeSearch = {
    ...{ ctg: '', ctgry: '', latt: '', lngg: '', crprtctgtxt: '', plcphn: '', srchkms: '10', events: 'std' },
    ...{ dgrgrdt: '', stdntyop: '', dgr: '', dgrspz: '', dgr1: '', dgr2: '', dgrspz1: '', dgrspz2: '' },
    ...{ xprcnt: '', xllprcnt: '', dplmprcnt: '', ugprcnt: '', pgprcnt: '', phdprcnt: '', msgndr: '' },
    ...{ hstryrrs: '', crntlrrprsntdg: '', dgrtyp: '', srchaddtyp: 'CA', skllst: '', yrpsng: '' },
    ...{ itiyrpsng: '', dplmyrpsng: '', ugyrpsng: '', pgyrpsng: '', phdyrpsng: '', prcnttill: '' },
    ...{
      stdntper: '',
      stdntpernm: '',
      stdctg: '1',
      mgsdsblts: '',
      hgstdgr: '',
      seldgr: '',
      ddgr1: '',
      ddgr2: '',
    },
  };

  /** `criteria` before the officer has chosen any. */
  private untouched = '';

  /**
   * `untouched` is taken after the years are set, so that the default years don't count as a
   * filter.
   */
  getyear(): void {
    this.mgsLocation.yrpsng = passingYears(this.scrpt.newdate());
    this.untouched = this.criteria;
  }

  /**
   * Compares with the starting text, so criteria that are set and then taken back count as no
   * filter again.
   */
  protected override isFiltered(): boolean {
    return this.criteria !== this.untouched;
  }

  /** The criteria of the filter, joined to one text. Empty ones add nothing to it. */
  private get criteria(): string {
    // Works on a copy of the record, so that assignments to its fields there can't alter the
    // search.
    return Object.values(studentCriteria({ ...this.mgsLocation })).join('');
  }

  async crplist(): Promise<void> {
    if (!this.map.online()) return;
    await this.scrpt.loading(this.loading, () => this.loadTypes());
  }

  /**
   * The key is the full text, because `ask` sends it as `crprtctgtxt`; the strip shows the short
   * name.
   */
  protected async askTypes(): Promise<Tile[]> {
    const { shopyData } = await this.authSevice.mgspostData({ ctg: 'crp' }, 'crplist');
    return listed(shopyData).map(({ crprtctgtxt, crpshrt, crprtctgid }) => ({
      key: crprtctgtxt,
      label: crpshrt!,
      image: this.icon(crprtctgid),
    }));
  }

  protected override tellNoMap(): void {
    this.scrpt.presentToast('Please wait until Map Pointer loads!!');
  }

  /**
   * Writes into the shared record, so the request-all page gets the circle and type of the latest
   * search, too. The later fields win: after the filter sets 20 kilometres, the circle holds the
   * number 20, and `srchkms` replaces it with '20'. A reply without a list stays undefined and is
   * reported as a failure, unlike for companies.
   */
  protected async ask(): Promise<College[] | undefined> {
    Object.assign(this.mgsLocation, this.map.circle, {
      srchkms: String(this.map.srchkm),
      crprtctgtxt: this.chosen ?? '',
      plcphn: this.plcDetails.plcphn,
    });
    return (await this.authSevice.mgspostData(this.mgsLocation, 'vntstdview')).locations;
  }

  protected mark({ clglt, clglng, clgnm, COUNT }: College, index: number): void {
    this.maps.evntstd(index, clglt, clglng, clgnm, COUNT);
  }

  protected tellEmpty(): void {
    this.map.tellNone(
      `Within this Radius The Students are yet to Register for the Selected College Type${this.andFilter}. ` +
        'For better Results, You can try either by Increasing the Radius or Changing College Type',
    );
  }

  /**
   * Shows a toast even when the phone is offline, whereas the inherited version checks the
   * connection first.
   */
  protected override tellFailed(replied: boolean): void {
    this.scrpt.presentToast(
      replied
        ? 'Map not loaded completely, Please Try Again!!'
        : 'Map not loaded completely, please try Again!!',
    );
  }
}
