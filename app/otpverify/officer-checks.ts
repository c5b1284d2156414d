/*
 * Builds the list of conditions that an officer's registration has to meet before it is sent. Each
 * entry holds a condition that is true when the answer will do, the message for when it isn't, and
 * the name of the field concerned.
 */
import type { OfficerRegistration } from '../../api/college-registration';
import type { Check } from '../rules/checks';
import { collegeKindOfType, hasCollegePosition } from '../rules/college';
import { fieldChecks } from '../shared/fields/form-field';
import { officerPerson, predecessor, principal, replacement } from './college-fields';

/** How a new officer names the predecessor: chosen from the list, or typed where there is none. */
export type Naming = 'list' | 'typed';

/**
 * `record.code` has to be the code that is registered with, so the form puts it in before the
 * call. `naming` is undefined while no predecessor is chosen.
 */
export function officerChecks(record: OfficerRegistration, naming: Naming | undefined): Check[] {
  // With "yes" and no `naming`, the entry for the predecessor fails, while the one for the code
  // passes, because its length counts only for "list".
  const replaces = record.rplcmnt === 'yes';
  return [
    ...fieldChecks([...officerPerson, ...principal], record),
    [!!record.clgtyp, 'Please check College Type ', 'clgtyp'],
    [!!record.clgstt, 'Please check State Name ', 'clgstt'],
    [
      collegeKindOfType(record.clgtyp) !== 'general' || !!record.unvrstynm,
      'Please check University Name ',
      'unvrstynm',
    ],
    [!!record.clgdstrct, 'Please check District Name ', 'clgdstrct'],
    [!!record.clgnm, 'Please check College Name ', 'clgnm'],
    ...fieldChecks(replacement, record),
    [!replaces || !!naming, 'Please Select Name of the Predecessor', 'predecessor'],
    ...(replaces && naming === 'typed' ? fieldChecks(predecessor, record) : []),
    [
      !replaces || naming !== 'list' || record.code.length === 6,
      'OTP Number should be 6 Digits',
      'predecessor-code',
    ],
    [hasCollegePosition(record), 'Please Locate College!!', 'location'],
  ];
}
