/** A validation rule for a typed text. An empty text breaks no rule, because required fields are checked elsewhere. */
export interface Rule {
  least?: number;
  most?: number;
  fits?: (text: string) => boolean;
  /** The part of a copied text that isn't needed. It is removed when the text is pasted or typed. */
  drops?: RegExp;
}

export type Fault = 'short' | 'long' | 'pattern';

export function faults(text: string | null | undefined, rule: Rule): Fault[] {
  if (!text) return [];
  const found: Fault[] = [];
  if (text.length < (rule.least ?? 0)) found.push('short');
  if (text.length > (rule.most ?? Infinity)) found.push('long');
  if (rule.fits && !rule.fits(text)) found.push('pattern');
  return found;
}

export function keeps(text: string | null | undefined, rule: Rule): boolean {
  return faults(text, rule).length === 0;
}

// Users can type very long texts, so no pattern may read the same letters twice.

/** Letters and blanks; a dot only within a word, as behind an initial. */
export const personName: Rule = {
  least: 3,
  most: 30,
  fits: (text) => /^[a-z][a-z .]*$/i.test(text) && !/\.(?![a-z])/i.test(text),
};

export const mailAddress: Rule = {
  least: 6,
  most: 50,
  fits: (text) => /^[\w#:/,.-]+@[a-z\d.-]+.[a-z]{2,4}$/i.test(text),
};

/** The e-mail address of a student, an officer or a principal, which may be longer. */
export const collegeMail: Rule = { ...mailAddress, most: 64 };

export const mobileNumber: Rule = { least: 10, most: 10, fits: hasOnlyDigits };

/**
 * The digits of a mobile number that is pasted or typed with blanks, invisible characters, the country's code or a 0
 * before it. One digit too many stays, because any of them may be the wrong one.
 */
export function mobileDigits(text: string): string {
  const digits = text
    .replace(/[\s\p{Cf}()-]/gu, '')
    .replace(/^\+91/, '')
    .replace(/^(91|0)(?=\d{10}$)/, '');
  return hasOnlyDigits(digits) ? digits : text;
}

/** A domain in small letters, with or without a path, but without a query. */
export const webLink: Rule = {
  fits: (text) => {
    const link = text.replace(/^https?:\/\//, '');
    return /^[a-z\d.-]+\.[a-z.]{2}/.test(link) && /^[\w/ .-]*$/.test(link);
  },
};

/** A link that is copied from an app. Its query only tells where it was copied. */
export const copiedLink: Rule = { drops: /\?.*/ };

/** A link to somebody's page at LinkedIn or Instagram. */
export const profileLink: Rule = { ...webLink, ...copiedLink };

/** A link to somebody's page at Facebook, which may need its query. */
export const socialLink: Rule = {
  fits: (text) => {
    const link = text.replace(/^(https?|ftps?):\/\//, '');
    return /^[\w-]+\.[\w-]/.test(link) && /^[\w.,@?^=%&:/~+#-]*$/.test(link) && !/[.,:]$/.test(link);
  },
};

/** A link to photos, videos or a page of an event. */
export const sharedLink: Rule = {
  fits: (text) => {
    const link = text.replace(/^https?:\/\//, '');
    return /^[\w.-][\w-]*\.[\w.-]./.test(link) && /^[\w.~:/?#[\]@!$&'()*+,;=-]*$/.test(link);
  },
};

/** The name of an account in a payment app. Some apps have only three letters behind the @. */
export const upiId: Rule = {
  least: 6,
  most: 100,
  fits: (text) => /^[\w#:/,.-]+@[a-z\d.-]+[a-z]{2}$/i.test(text),
};

export const accountNumber: Rule = { least: 9, fits: hasOnlyDigits };

/** The code of a bank's branch. */
export const branchCode: Rule = { least: 9 };

/** A whole number out of 100. A grade out of 10 is refused, also a 10: nobody has passed with 10 percent. */
export const percentage: Rule = { least: 2, fits: (text) => /^[1-9]\d+$/.test(text) && text !== '10' };

/** Nothing but digits: a number of seats, a price, the decimals of a percentage. */
export const digits: Rule = { fits: hasOnlyDigits };

export const year: Rule = { least: 4, most: 4, fits: (text) => /^[\d -]*$/.test(text) };

export function hasOnlyDigits(text: string): boolean {
  return /^\d*$/.test(text);
}

/**
 * Prepares a stored record for a form. Numbers become texts, because the fields hold texts, but 0 and positions on the
 * map stay numbers.
 */
export function forTyping<Stored extends object>(record: Stored): Stored {
  const entries = Object.entries(record).map(([name, value]) => {
    const isDigits = typeof value === 'number' && value !== 0 && !/l(at|t|ng)$/.test(name);
    return [name, isDigits ? String(value) : value];
  });
  return Object.fromEntries(entries) as Stored;
}
