/*
 * Checks the rules for typed texts and the clean-up of mobile numbers. One table pairs each rule
 * with texts that it accepts and refuses. The first test runs through these texts, and the timing
 * test takes the rules from the same table, so a rule that is added there is also tried with very
 * long texts.
 */
import { expect, test } from 'vitest';
import {
  type Rule,
  digits,
  faults,
  keeps,
  mailAddress,
  mobileDigits,
  mobileNumber,
  percentage,
  personName,
  socialLink,
  upiId,
  webLink,
  year,
} from './typed';

const cases: [name: string, rule: Rule, accepted: string[], refused: string[]][] = [
  [
    'a name',
    personName,
    ['', 'Ann', 'R.Priya', 'Dr.K.Rao', 'Priya  Raman ', 'a'.repeat(30)],
    [
      'Al',
      ' Ann',
      'Dr. Rao',
      'R..Priya',
      'Priya R.',
      'Priya R. ',
      "D'Souza",
      'Anne-Marie',
      'Priya2',
      'José',
      'a'.repeat(31),
    ],
  ],
  [
    'an e-mail address',
    mailAddress,
    ['', 'a@b.in', 'Priya.Raman_1@Example.CO.IN', 'priya@localhost', `${'a'.repeat(38)}@example.com`],
    ['a@b.c', 'priya', 'priya@example.c', 'pri+ya@example.com', 'priya@exam_ple.com', 'priya@@example.com'],
  ],
  [
    'an account in a payment app',
    upiId,
    ['', '9000000003@ybl', 'anita.desai-1@okhdfcbank', 'anita@upi'],
    ['anita', 'anita@ab', '@okaxis', 'anita@ok axis', 'a@ybl', 'anita@desai@ybl'],
  ],
  ['a mobile number', mobileNumber, ['', '9000000001'], ['900000001', '90000000011', '+919000001']],
  [
    'a web link',
    webLink,
    [
      '',
      'example.com',
      'http://example.com',
      'https://www.example.co.in/A_b/c d.html/',
      'in.linkedin.com/in/Priya',
    ],
    [
      'example',
      'Example.com',
      'HTTP://example.com',
      'ftp://example.com',
      '.com',
      'a.b',
      'example.com/?id=1',
      'example.com:80',
    ],
  ],
  [
    'a social link',
    socialLink,
    ['', 'facebook.com/profile.php?id=1', 'ftp://Example.com', 'https://facebook.com/priya#top', 'a.b'],
    ['facebook', 'facebook.com/priya.', 'facebook.com/priya raman', 'mailto://facebook.com', '.com'],
  ],
  ['a percentage', percentage, ['', '11', '99'], ['7', '07', '10', '9a', '8.']],
  ['digits', digits, ['', '0', '05'], ['a', '.5']],
  ['a year', year, ['', '2021'], ['21', '20211', '202a']],
];

test.each(cases)('the rule for %s accepts right texts only', (_name, rule, accepted, refused) => {
  // Comparing the leftovers with an empty list makes a failure show the wrongly judged texts
  // themselves.
  expect(accepted.filter((text) => !keeps(text, rule))).toEqual([]);
  expect(refused.filter((text) => keeps(text, rule))).toEqual([]);
});

test('a text can break several rules at once', () => {
  // A single digit is under the least length of 3 and is no letter either; `faults` goes on after
  // the first fault.
  expect(faults('1', personName)).toEqual(['short', 'pattern']);
  expect(faults('1'.repeat(31), personName)).toEqual(['long', 'pattern']);
});

test('a long hostile text is refused at once', () => {
  const length = 500_000;
  // The runs repeat what the patterns look for. `repeat` cuts a fraction off its count, so parts
  // of 3 or 7 characters give slightly shorter runs.
  const texts = ['a', 'a ', 'a.', '.a', 'a@', '@a', 'a.a/', 'aa.', '1', 'http://'].flatMap((part) => {
    const run = part.repeat(length / part.length);
    // None of the rules in the table allows "!", so a pattern may read the whole run before it
    // fails. The beginnings "a@" and "a.aa" carry the run past the first part of an address or a
    // link.
    return [`${run}!`, `a@${run}!`, `a.aa${run}!`];
  });
  const start = performance.now();
  // The length limits don't shorten the work, because `faults` tries the pattern on texts that are
  // too long as well.
  for (const [, rule] of cases) for (const text of texts) expect(keeps(text, rule)).toBe(false);
  // Some two hundred checks. A single one whose time grew with the square of the length would take minutes.
  expect(performance.now() - start).toBeLessThan(5000);
});

// A leading 91 or 0 goes only if exactly ten digits follow: 919876543210 loses its 91, but
// 9198765432 is a whole number already. A text that still has another character after the clean-up
// comes back as it was typed.
test.each([
  ['98765 43210', '9876543210'],
  ['+91 98765-43210', '9876543210'],
  ['\u202a+91 98765 43210\u202c', '9876543210'],
  ['919876543210', '9876543210'],
  ['09876543210', '9876543210'],
  ['98765432101', '98765432101'],
  ['+91 98765 432101', '98765432101'],
  ['9198765432', '9198765432'],
  ['98765432+', '98765432+'],
])('the mobile number in "%s" is %s', (text, number) => {
  expect(mobileDigits(text)).toBe(number);
});
