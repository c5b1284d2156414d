import type { OfficerRegistration } from '../../api/college-registration';
import type { Check } from '../rules/checks';
import { chainOf, isPlaced } from '../rules/college';
import { collegeMail, keeps, mobileNumber, personName } from '../rules/typed';

/** How a new officer names the predecessor: chosen from the list, or typed where there is none. */
export type Naming = 'list' | 'typed';

export function officerChecks(
  record: Omit<OfficerRegistration, 'regdt' | 'link'>,
  naming: Naming | undefined,
): Check[] {
  const { plcnm, plcemail, rplcmntnmothr, code } = record;
  const replaces = record.rplcmnt === 'yes';
  return [
    [!!plcnm && keeps(plcnm, personName), 'Please check Name ', 'plcnm'],
    [!!record.plcdbh, 'Please check Date Of Birth ', 'plcdbh'],
    [!!plcemail && keeps(plcemail, collegeMail), ' Please check E-Mail Id ', 'plcemail'],
    [!!record.plcdjng, 'Please check Year of Joining ', 'plcdjng'],
    [keeps(record.plcprnname, personName), 'Please check Principal Name ', 'plcprnname'],
    [keeps(record.plcprnmbl, mobileNumber), 'Please check Principal Mobile Number ', 'plcprnmbl'],
    [keeps(record.plcprnmld, collegeMail), 'Please check Principal Mail-Id ', 'plcprnmld'],
    [!!record.clgtyp, 'Please check College Type ', 'clgtyp'],
    [!!record.clgstt, 'Please check State Name ', 'clgstt'],
    [
      chainOf(record.clgtyp) !== 'general' || !!record.unvrstynm,
      'Please check University Name ',
      'unvrstynm',
    ],
    [!!record.clgdstrct, 'Please check District Name ', 'clgdstrct'],
    [!!record.clgnm, 'Please check College Name ', 'clgnm'],
    [
      !!record.rplcmnt,
      'Please Select Whether You Replaced Someone or Your Position Newly Created ',
      'rplcmnt',
    ],
    [!replaces || !!naming, 'Please Select Name of the Predecessor', 'predecessor'],
    [
      !replaces || naming !== 'typed' || (!!rplcmntnmothr && keeps(rplcmntnmothr, personName)),
      'Please Enter Name of the Predecessor',
      'rplcmntnmothr',
    ],
    [
      !replaces || naming !== 'list' || code.length === 6,
      'OTP Number should be 6 Digits',
      'predecessor-code',
    ],
    [isPlaced(record), 'Please Locate College!!', 'location'],
  ];
}
