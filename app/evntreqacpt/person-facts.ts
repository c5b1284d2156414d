import type { DonorProfile } from '../../api/donors';
import type { ParticipantProfile } from '../../api/participants';
import { dayText } from '../rules/dates';
import { choiceText, occupations } from '../shared/fields/person-choices';

/** One line about somebody. */
export interface PersonFact {
  label: string;
  text: string;
  /** What a tap on the text does. */
  opens?: 'call' | 'mail' | 'page';
  /** The name of a picture in assets/img. */
  picture?: string;
}

/** What an organiser sees of a participant. */
export function participantFacts(person: ParticipantProfile): PersonFact[] {
  return [
    { label: 'Name :', text: person.cusname ?? '' },
    { label: 'Phone :', text: person.cusphone, opens: 'call' },
    { label: 'E-Mail ID :', ...link(person.cusemail, 'mail') },
    { label: 'DOB :', text: dayText(person.prtcpntdbh) },
    { label: 'Occupation :', text: choiceText(occupations, person.prtcpntocptn) },
    ...whenGiven('Educational qualification :', person.qulfctn),
    ...whenGiven('Differently Abled as :', person.dffrntlyabld),
    { label: 'Linkedin Profile Link :', ...link(person.lnkdyn, 'page') },
    { label: 'Website :', ...link(person.wbst, 'page') },
  ];
}

/** What somebody who needs blood sees of a donor. */
export function donorFacts(person: DonorProfile): PersonFact[] {
  return [
    { picture: 'user', label: 'Name', text: person.cusname ?? '' },
    { picture: 'call', label: 'Phone', text: person.cusphone, opens: 'call' },
    { picture: 'email', label: 'E-Mail ID', ...link(person.cusemail, 'mail') },
    ...whenGiven('Blood Group', person.bldgrup, 'blood-donation'),
    { picture: 'linkedin', label: 'Linkedin Profile Link', ...link(person.lnkdyn, 'page') },
    { picture: 'facebook', label: 'Facebook Profile Link', ...link(person.fb, 'page') },
    { picture: 'instagram', label: 'Instagram Profile Link', ...link(person.instgrm, 'page') },
  ];
}

function link(text: string | null, opens: PersonFact['opens']): Pick<PersonFact, 'text' | 'opens'> {
  // Without a dot, it is only the name of an account.
  return text?.includes('.') ? { text, opens } : { text: text || 'N/A' };
}

function whenGiven(label: string, text: string | null, picture?: string): PersonFact[] {
  return text ? [{ label, text, picture }] : [];
}
