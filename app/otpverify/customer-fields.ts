/*
 * Holds the question lists for registering shoppers, customers of service professionals, event
 * participants and blood users. The constants at the top carry the wording, rules and limits, and
 * the exported lists bind them to the keys of each record. The lists for events and blood draw on
 * `person`, which adds pictures and limits, while the two short customer lists use the bare
 * questions. The blood list is built by a function, because its groups are known only at run time.
 */
import type { BloodDetails } from '../../api/blood';
import type { CustomerRegistration } from '../../api/products';
import { copiedLink, mailAddress, personName, profileLink, socialLink, webLink } from '../rules/typed';
import type { Choice } from '../shared/fields/choice-field';
import type { FormField, Question } from '../shared/fields/form-field';
import { genders, occupations, worksSomewhere } from '../shared/fields/person-choices';

/**
 * Unlike the college questions, this one carries its `refusal` text itself, so the lists below
 * needn't repeat it.
 */
const name: Question = {
  label: 'Full Name',
  hint: 'Enter Full Name',
  capitals: true,
  rule: personName,
  lines: {
    short: "Name can't be less than 3 Characters.",
    long: "Name can't be more than 30 Characters.",
    pattern: 'Special Symbols and Numbers are NOT Allowed.',
  },
  refusal: 'Please check Name ',
};

const mail: Question = {
  label: 'Email ID',
  hint: 'Enter Email ID',
  type: 'email',
  rule: mailAddress,
  lines: {
    short: "E-mail ID can't be less than 6 Characters.",
    long: "E-mail ID can't be more than 50 Characters.",
    pattern: 'Invalid Email Address.',
  },
  refusal: 'Please check E-Mail ID ',
};

/**
 * The limits of 30 and 50 agree with the numbers in the `long` texts above, so change them
 * together.
 */
const person = {
  name: { ...name, picture: 'user', limit: 30 },
  mail: { ...mail, picture: 'email', limit: 50 },
  birthday: {
    label: 'Date of Birth',
    hint: 'Select Date of Birth',
    picture: 'birthday',
    wheels: { start: '2000-01-01' },
  },
  gender: { label: 'Gender', hint: 'Select Gender', picture: 'gender', choices: genders },
  occupation: { label: 'Occupation', hint: 'Select Occupation', picture: 'career', choices: occupations },
  organization: {
    label: 'Name of the Organization',
    hint: 'Enter Name of the Organization',
    picture: 'Organization',
    capitals: true,
    limit: 120,
  },
};

/**
 * `as const` keeps 'url' a literal type. Fields that spread this may swap the rule and still keep
 * the limit of 80 and the text about the prefix.
 */
const link = {
  type: 'url',
  limit: 80,
  rule: webLink,
  lines: { pattern: 'Please provide the link with http:// (or) https:// Prefix.' },
  refusal: 'Please provide the link with http/https Prefix',
} as const;

const linkedin: Question = {
  ...link,
  label: 'LinkedIn Link',
  hint: 'Enter LinkedIn Link',
  picture: 'linkedin',
  rule: profileLink,
};

type Customer = Pick<CustomerRegistration, 'cusname' | 'cusemail'>;

/**
 * Uses the same two keys as the list for service customers, so that one form can show either list.
 */
export const shopperFields: FormField<Customer>[] = [
  { ...name, name: 'cusname' },
  { ...mail, name: 'cusemail', label: 'E-mail ID', hint: 'Enter E-mail ID' },
];

export const serviceCustomerFields: FormField<Customer>[] = [
  { ...name, name: 'cusname' },
  { ...mail, name: 'cusemail', label: 'E-mail ID' },
];

/**
 * The organization is asked only when the occupation chosen just before it is one that
 * `worksSomewhere` accepts.
 */
export const eventUserFields: FormField<CustomerRegistration>[] = [
  { ...person.name, name: 'prtcpntnm' },
  { ...person.mail, name: 'prtcpntemail' },
  { ...person.gender, name: 'prtcpntgndr' },
  { ...person.birthday, name: 'prtcpntdbh' },
  { ...person.occupation, name: 'prtcpntocptn' },
  { ...person.organization, name: 'nmorg', when: ({ prtcpntocptn }) => worksSomewhere(prtcpntocptn) },
];

/**
 * Both links may stay empty. The hint is replaced here only, so the blood form shows the LinkedIn
 * question without "(Optional)".
 */
export const eventUserLinks: FormField<CustomerRegistration>[] = [
  { ...linkedin, name: 'lnkdyn', hint: 'Enter LinkedIn Link (Optional)' },
  { ...link, name: 'wbst', label: 'Website Link', hint: 'Enter Website Link (Optional)', picture: 'globe' },
];

/** The fields that are checked first for a blood user, wherever they are in the form. */
export const bloodUserNeeds: FormField<BloodDetails>[] = [
  { ...person.name, name: 'cusname' },
  {
    name: 'bldgrup',
    label: 'Blood Group',
    heading: 'BloodGroup',
    hint: 'Select Blood Group',
    picture: 'blood-donation',
    needed: 'Your Blood Group is Required.',
    refusal: 'Please Select Blood Group ',
  },
];

/**
 * Puts the blood group fourth, after the birthday, and fills in its choices from `groups`. The
 * spread makes a new object, so the shared entry in `bloodUserNeeds` stays without choices.
 */
export function bloodUserFields(groups: readonly Choice[]): FormField<BloodDetails>[] {
  // Taken by position: the name must stay first and the blood group second in `bloodUserNeeds`, or
  // the choices would land on the wrong question.
  const [named, group] = bloodUserNeeds;
  return [
    named,
    { ...person.mail, name: 'cusemail' },
    { ...person.birthday, name: 'cusdbh' },
    { ...group, choices: groups },
    { ...person.gender, name: 'cusgndr' },
    { ...person.occupation, name: 'cusocptn' },
    {
      ...person.organization,
      name: 'nmorg',
      hint: 'Enter the Organization',
      when: ({ cusocptn }) => worksSomewhere(cusocptn),
    },
    { ...linkedin, name: 'lnkdyn' },
    {
      ...link,
      name: 'fb',
      label: 'Facebook Link',
      hint: 'Enter Facebook Link',
      picture: 'facebook',
      rule: socialLink,
    },
    {
      name: 'instgrm',
      label: 'Instagram ID',
      hint: 'Enter Instagram Link',
      picture: 'instagram',
      limit: 80,
      rule: copiedLink,
    },
  ];
}
