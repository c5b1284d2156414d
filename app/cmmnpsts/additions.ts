/*
 * Holds the texts and rules for each kind of name that can be added to a pick-list, keyed by flag.
 * `refusal` tests a name against its entry's rules first and then against the names already
 * listed; `added` turns an accepted name into the record for the opener. `added` checks nothing
 * itself, so `refusal` has to come first.
 */
import type { Digit } from '../../api/common';

/** What a user adds to a pick-list: the name stands in the member of its kind, all others are empty. */
export interface Add {
  /**
   * The key in `additions`, passed through unchanged; it tells the receiver which member has the
   * name.
   */
  flag: Digit;
  unvrstynm: string;
  clgnm: string;
  spclztn: string;
  dgrnm: string;
  dsblts: string;
  qulfctn: string;
  lngs: string;
  crss: string;
  skllsts: string;
}

interface Rule {
  fits: (name: string) => boolean;
  /** Stands under the field while the name breaks the rule. */
  text: string;
}

interface Addition {
  heading: string;
  placeholder: string;
  /**
   * Without `flag`, because `added` writes the name into this member and would overwrite the flag.
   */
  member: Exclude<keyof Add, 'flag'>;
  /** The member of the pick-list's rows that has their names. */
  listed: string;
  /**
   * An empty name breaks only the `filled` rule, so a single text applies to it. Other names can
   * break several: "1" under flag 1 is both too short and a digit.
   */
  rules: Rule[];
  refused: string;
  duplicate: string;
}

/**
 * The rule builders are called while this table is created, above their own declarations. That
 * works because function declarations are hoisted; as `const` arrow functions they would throw
 * when the module loads. `member` and `listed` may differ: under flag 5 the name goes out as
 * `spclztn` but is compared with the rows' `dgrspclztn`.
 */
export const additions: Partial<Record<Digit, Addition>> = {
  1: {
    heading: 'Add University Name',
    placeholder: 'University name',
    member: 'unvrstynm',
    listed: 'unvrstynm',
    rules: [
      filled('University Name Should Not be Empty'),
      atLeast(3, "University Name can't be less than 3 Characters."),
      noDigit(),
    ],
    refused: 'Please check University Name ',
    duplicate: 'University Name Already Exist',
  },
  2: {
    heading: 'Add College Name',
    placeholder: 'College name',
    member: 'clgnm',
    listed: 'clgnm',
    rules: [
      filled('College Name Should Not be Empty'),
      atLeast(3, "College Name can't be less than 3 Characters."),
      noDigit(),
    ],
    refused: 'Please check College Name ',
    duplicate: 'College Name Already Exist',
  },
  5: {
    heading: 'Add Specialization',
    placeholder: 'Department/Major',
    member: 'spclztn',
    listed: 'dgrspclztn',
    rules: [
      filled('Specialization Should Not be Empty'),
      atLeast(2, "Specialization can't be less than 2 Characters."),
      noDigit(),
    ],
    refused: 'Please check Specialization',
    duplicate: 'Specialization Already Exist',
  },
  6: {
    heading: 'Add Degree Name',
    placeholder: 'Degree name in short',
    member: 'dgrnm',
    listed: 'dgr',
    rules: [
      filled('Degree name Should Not be Empty'),
      atLeast(2, "Degree name can't be less than 2 Characters."),
      noDigit(),
    ],
    refused: 'Please check Degree name',
    duplicate: 'Degree name Already Exist',
  },
  9: {
    heading: 'Add Differently Abled Category',
    placeholder: 'Differently Abled As',
    member: 'dsblts',
    listed: 'dsblts',
    rules: [
      filled('Differently Abled Category Should Not be Empty.'),
      atLeast(2, "Differently Abled Category can't be less than 2 Characters."),
      lettersOnly(),
    ],
    refused: 'Please check Differently Abled Category',
    duplicate: 'Differently Abled Category Already Exist',
  },
  10: {
    heading: 'Add Educational Qualification',
    placeholder: 'Educational Qualification',
    member: 'qulfctn',
    listed: 'dgr',
    rules: [
      filled('Educational Qualification Should Not be Empty.'),
      atLeast(2, "Educational Qualification can't be less than 2 Characters."),
      noDigit(),
    ],
    refused: 'Please check Educational Qualification',
    duplicate: 'Educational Qualification Already Exist',
  },
  13: {
    heading: 'Add Languages',
    placeholder: 'Languages',
    member: 'lngs',
    listed: 'lngs',
    rules: [
      filled('Language Name Should Not be Empty.'),
      atLeast(3, "Language Name can't be less than 3 Characters."),
      lettersOnly(),
    ],
    refused: 'Please check Languages Name',
    duplicate: 'This Languages Name Already Exist',
  },
  14: {
    heading: 'Add Courses',
    placeholder: 'Course',
    member: 'crss',
    listed: 'Value',
    rules: [filled('Course Name Should Not be Empty.')],
    refused: 'Please check courses Name',
    duplicate: 'This courses Name Already Exist',
  },
  15: {
    heading: 'Add Skillsets',
    placeholder: 'Skillsets',
    member: 'skllsts',
    listed: 'Value',
    rules: [filled('Skillset Should Not be Empty.')],
    refused: 'Please check skillsets Name',
    duplicate: 'This skillsets Name Already Exist',
  },
};

/** Why a name can't be added to the opener's list, or undefined when it can. */
export function refusal(
  { rules, refused, listed, duplicate }: Addition,
  name: string,
  list?: readonly object[] | null,
): string | undefined {
  // The rules come before the duplicate check, so an empty name is refused here and can't match a
  // row whose name is missing.
  if (!rules.every(({ fits }) => fits(name))) return refused;
  // Ignores case but not blanks: "c++" matches a listed "C++", while "C++ " doesn't. Without a
  // list `taken` is undefined, and the name passes.
  const taken = list?.some((row) => textOf(row, listed).toUpperCase() === name.toUpperCase());
  return taken ? duplicate : undefined;
}

export function added(flag: Digit, { member }: Addition, name: string): Add {
  // The computed member must stay last: it replaces the empty text set above it. Flag 6 with
  // "B.Tech" fills `dgrnm` and leaves the other names empty.
  return {
    flag,
    unvrstynm: '',
    clgnm: '',
    spclztn: '',
    dgrnm: '',
    dsblts: '',
    qulfctn: '',
    lngs: '',
    crss: '',
    skllsts: '',
    [member]: name,
  };
}

function textOf(row: object, member: string): string {
  // A missing or null member becomes an empty text. With `String` alone it would read "undefined"
  // or "null", and those words would count as already listed.
  return String((row as Record<string, unknown>)[member] ?? '');
}

function filled(text: string): Rule {
  // A single blank counts as filled, so the caller has to trim the name first.
  return { text, fits: (name) => name !== '' };
}

/** Fits an empty name, too, because only `filled` has the message for that. */
function atLeast(length: number, text: string): Rule {
  // With a length of 3, "IT" fails and "BCA" fits.
  return { text, fits: (name) => !name || name.length >= length };
}

function noDigit(): Rule {
  // Only the digits 0 to 9 are refused; other symbols pass, as in "St. Mary+".
  return { text: 'Numbers are NOT Allowed.', fits: (name) => !/[0-9]/.test(name) };
}

function lettersOnly(): Rule {
  return {
    text: 'Special Symbols and Numbers are NOT Allowed.',
    // The first character must be a letter, so " Blind" fails, and after it only letters and
    // blanks may follow, so "Deaf." fails too. Letters outside A to Z, such as "é", are refused.
    // An empty name passes, as in `atLeast`.
    fits: (name) => !name || /^[A-Za-z][A-Za-z ]*$/.test(name),
  };
}
