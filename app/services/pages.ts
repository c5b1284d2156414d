import { Injectable, inject } from '@angular/core';
import type { NavigationExtras } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import type { College, Company } from '../../api/college';
import type { Digit } from '../../api/common';
import type { Shop } from '../../api/products';
import type { Professional } from '../../api/services';
import type { StudentSearch } from '../rules/student-search';
import { ConnectivityProvider } from './connectivity.provider';
import type { UserKind } from './sign-in';

/** What each page is opened with, for each kind of user. It stands in the page's address. */
export interface PageParameters {
  /** The category, and the kind of student. */
  '/welcome': { ctgrys: Digit; stdctg?: Digit };
  /** The number that the code went to; the role within the college category. */
  '/otpverify': { phone: string; ctgrys: Digit; ppl?: string; stdctg?: string };
  '/requ':
    | { id: Digit; shopid: Digit } // a shop, by its place on the map and its trade
    | { vntid: Digit; ctg?: Digit }
    | { bldid: Digit; ctg?: Digit }
    | { pstrid: Digit; ctg: string } // a career, or an event of a college
    | { kind: UserKind; link: number }; // the kind of user that a link is for; the number differs for each link
  '/ordhistory':
    | { id: Digit } // a shop customer's order, or a professional's visit
    | { vntid: Digit } // an event user's ticket
    | { bldid: Digit } // a donor's promise
    | { pstrid: Digit; phone: string; ctg: string } // a student's application to a career
    | { cltrlid: Digit; phone: string; ctgtbl: string; plcactive: Digit } // a student's application to a college event
    | { plcrecid: Digit; phone: string } // a poster that a company has sent to an officer
    | { vntid: Digit; ctgtbl: string } // an event that another college has shared with an officer
    | (HeldEvent & { pstrid: Digit } & Applicants); // an officer's own event
  '/evnthstry':
    | (HeldEvent & { vntid: Digit; active: Digit; stctg: 'eventcus' })
    | {
        bldid: Digit;
        bldnm: string;
        blddt: string;
        pdbld: Digit;
        pymntmd: Digit;
        active: Digit;
        stctg: 'bldcus';
      }
    | { mgsphn: string; stdplc: string }; // a student who applied to an officer's event
  /** One participant, or one donor. */
  '/evntreqacpt': { vntphn: string; vntid: Digit } | { bldphn: string; bldid: Digit };
  /** An officer's request to a company (1) or event (2); a blood request (4). */
  '/edit': { vntid: Digit; reqctg: '1' | '2' } | { bldid: Digit; reqctg: '4' };
  /** What an officer has sent to companies, and to students: the kind that is listed first. */
  '/status': { ctg: string };
  '/evntstts': { ctg: string };
  /** An organiser's own event. */
  '/order': { vntid: Digit; edtvnt: '1' };
  '/prfdt': Degree;
  /** The kind of address that a customer has to add. */
  '/profile': { address: string };
}

/** An event, when it is, and whether (`pdvnt`) and how (`pymntmd`) its guests pay. */
interface HeldEvent {
  vntnm: string;
  vntdt: string;
  pdvnt: Digit;
  pymntmd: Digit;
}

interface Applicants {
  /** "1" lists who has applied, "0" who has yet to respond. */
  stctg: '0' | '1';
  /** The endpoint that lists them. */
  ctgpstr: string;
  stdplc: 'std';
}

interface Degree {
  /** The degree to change, or the one from which the student came to add another, in a list as JSON. */
  stdvluqlfndt: string;
  adddgrflg: 'adddgrflg' | 'edtdgrflg';
  /** The level of a new degree. */
  dgrgrdt: string;
  /** The levels that the student has degrees of. */
  stddgr?: string;
}

/** What the map or a link leaves for the page that it opens, when it is too much for the address. */
export interface HandedOver {
  /** For the details page. */
  professional?: { id: Digit; srvctypeid: Digit };
  companies?: AskedCompanies;
  /** For the request-all page: everybody whom the map has found. */
  shops?: readonly Shop[];
  professionals?: readonly Professional[];
  colleges?: FoundColleges;
}

/** One company, or all that the map lists, and what they are asked for. */
export type AskedCompanies = { ctgtxt: string } & (
  | { reqctg: '1'; crpData: Pick<Company, 'crpdtlid' | 'crpnm' | 'crpphone'> & { crpaddress: string } }
  | { reqctg: '2'; crpData: readonly Company[] }
);

/** The colleges whose students an event is for, with the criteria of the search. */
export interface FoundColleges {
  /** "1" one college, "2" several. */
  reqctg: Digit;
  stdpcl: 'std' | 'plc';
  addrdif?: string;
  filter?: StudentSearch;
  COUNT?: Digit;
  mapdata: Pick<College, 'clgid' | 'clgnm'> | readonly College[];
}

type NamesOf<Parameters> = Parameters extends unknown ? keyof Parameters : never;

/** The parameters as the opened page reads them. Any of them may be missing from the address. */
export type Opened = Readonly<Partial<Record<NamesOf<PageParameters[keyof PageParameters]>, string>>>;

@Injectable({ providedIn: 'root' })
export class Pages {
  private readonly nav = inject(NavController);
  private readonly networkonline = inject(ConnectivityProvider);

  /** Returns whether the page has opened. */
  open<Page extends keyof PageParameters>(
    page: Page,
    parameters: PageParameters[Page],
    options?: NavigationExtras,
  ): Promise<boolean> {
    return this.nav.navigateForward([page, parameters], options);
  }

  /** For a page that shows nothing without a connection. */
  openOnline<Page extends keyof PageParameters>(page: Page, parameters: PageParameters[Page]): void {
    if (this.networkonline.requireOnline()) void this.open(page, parameters);
  }
}
