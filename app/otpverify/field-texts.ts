/** What the forms of customers say of a broken field. */
export const nameTexts = {
  short: "Name can't be less than 3 Characters.",
  long: "Name can't be more than 30 Characters.",
  pattern: 'Special Symbols and Numbers are NOT Allowed.',
};

export const mailTexts = {
  short: "E-mail ID can't be less than 6 Characters.",
  long: "E-mail ID can't be more than 50 Characters.",
  pattern: 'Invalid Email Address.',
};

export const linkTexts = { pattern: 'Please provide the link with http:// (or) https:// Prefix.' };

/** What the forms of students and officers say; the e-mail addresses may be longer there. */
export const collegeNameTexts = {
  short: "Name can't be less than 3 characters.",
  long: "Name can't be more than 30 characters.",
  pattern: 'Special Symbols and Numbers are NOT Allowed.',
};

export const collegeMailTexts = {
  short: "E-mail ID can't be less than 6 characters.",
  long: "E-mail ID can't be more than 64 characters.",
  pattern: 'Invalid E-Mail Address.',
};

export const collegeNumberTexts = {
  short: 'Mobile number should be 10 digits.',
  pattern: 'Special symbols are NOT allowed.',
};
