import { Injectable, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { BloodDetails } from '../../api/blood';
import type { Degree } from '../../api/college-basics';
import type { NewNumber, OfficerRegistration } from '../../api/college-registration';
import type { AddressParts } from '../../api/common';
import type { SpecialNeed } from '../../api/events';
import type { CustomerRegistration } from '../../api/products';
import type { ServiceRegistration } from '../../api/services';
import { type AddressKind, noAddresses, noParts } from '../rules/address';
import type { Opened } from '../services/pages';
import { type CtgryDetails, kindOf } from '../services/sign-in';
import type { Choice } from '../shared/fields/choice-field';
import { KeptForm } from '../shared/sending/kept-form';
import { noStudent } from './student-records';

/** The records that the parts of the sign-in page share. */
@Injectable()
export class OtpverifyRecords {
  private readonly parameters: Opened = inject(ActivatedRoute).snapshot.params;

  readonly phn = this.parameters.phone ?? '';
  /** Stored as it is once the user is signed in. */
  readonly ctgryDetails: CtgryDetails = {
    ctgrys: this.parameters.ctgrys ?? '',
    ppl: this.parameters.ppl ?? null,
    mgsphn: this.phn,
    stdctg: this.parameters.stdctg ?? null,
  };
  /** The kind of user that signs in. Undefined if the address names no category. */
  readonly user = kindOf(this.ctgryDetails);

  /** The registration of a shop customer or an event user. */
  readonly otpverifyData: CustomerRegistration = {
    ...noAddresses(),
    code: '',
    cusphone: this.phn,
    cusname: '',
    cusemail: '',
    cusregdt: '',
    split_cusaddress: '',
    prtcpntnm: '',
    prtcpntemail: '',
    prtcpntgndr: '',
    prtcpntdbh: '',
    prtcpntocptn: '',
    nmorg: '',
    edqlfctn: '',
    qulfctn: '',
    dffrntlyabld: '',
    lnkdyn: '',
    wbst: '',
    nwrgstrt: true,
    link: '',
  };

  readonly srvcrgstrData: ServiceRegistration = {
    ...noAddresses(),
    code: '',
    srvccusphn: this.phn,
    cusname: '',
    cusemail: '',
    cusregdt: '',
    split_cusaddress: '',
    link: '',
  };

  /** The registration of a blood user. The number, the code and the link are added when it is sent. */
  readonly bldrgstrData: BloodDetails = {
    cusregdt: '',
    cusphone: '',
    cusname: '',
    cusemail: '',
    cusgndr: '',
    cusocptn: '',
    cusdbh: '',
    lnkdyn: '',
    fb: '',
    instgrm: '',
    bldgrup: '',
    nmorg: '',
    ...noParts,
    cusaddress: '',
    cushlng: '',
    cushlat: '',
  };

  // The records with which students and officers are looked up and signed in. Their forms start with copies.
  readonly mgstrndsData: NewNumber = {
    ...noStudent,
    mgsphn: this.phn,
    stdctg: this.ctgryDetails.stdctg ?? '',
  };

  readonly plcmntData: OfficerRegistration = {
    regdt: '',
    code: '',
    plcphn: this.phn,
    plcnm: '',
    plcdbh: '',
    plcemail: '',
    plcdjng: '',
    plcprnname: '',
    plcprnmbl: '',
    plcprnmld: '',
    clgstt: '',
    unvrstynm: '',
    clgnm: '',
    clgid: '',
    clgdstrct: '',
    rplcmnt: '',
    plcrepid: '',
    rplcmntnm: '',
    clglt: '',
    clglng: '',
    clgtyp: '',
    rplcmntnmothr: '',
    location: '',
    link: '',
  };

  /** The addresses as the map gave them. */
  readonly pinned: Partial<Record<AddressKind, AddressParts>> = {};

  /** The blood groups to choose from. */
  readonly bldctglstDatas: Choice[] = [];

  /** The latest entries that the user added to the lists. The server hears of them at Submit. */
  qulfctnDataadd?: Degree;
  dffrntlyablddata?: SpecialNeed;

  constructor() {
    const before = inject(KeptForm).keepFilled('records', () => {
      const { otpverifyData, srvcrgstrData, bldrgstrData, pinned, qulfctnDataadd, dffrntlyablddata } = this;
      return { otpverifyData, srvcrgstrData, bldrgstrData, pinned, qulfctnDataadd, dffrntlyablddata };
    });
    Object.assign(this, before);
  }
}
