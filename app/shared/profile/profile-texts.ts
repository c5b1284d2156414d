/** The error texts in the rows of a profile. */
export const nameLines = {
  short: "Name can't be less than 3 characters.",
  long: "Name can't be more than 30 characters.",
  pattern: 'Special Symbols and Numbers are NOT Allowed.',
};

export const emptyName = 'Name should NOT be Empty.';
export const emptyMail = 'Email Id should NOT be Empty.';

export function mailLines(most: number) {
  return {
    short: "E-Mail Id can't be less than 6 characters.",
    long: `E-Mail Id can't be more than ${most} characters.`,
    pattern: 'Invalid E-Mail Address.',
  };
}

export const linkLines = { pattern: 'Please provide the link with http:// (or) https:// Prefix.' };

export function mailTaken(mail: string | null): string {
  return `'${mail}' this Email was already registered with us, please try with another valid mail id!!!`;
}

/** The labels for parts of an address, where profiles have their own. */
export const partTexts = { sbthrghfr: 'Flat/Door No.', lclty: 'City' };
