/*
 * Pins down which typed links `webAddress` turns into a full web address, and which it rejects
 * with `undefined`.
 */
import { expect, test } from 'vitest';
import { webAddress } from './outside';

test.each([
  ['https://events.example.com/a?b=c', 'https://events.example.com/a?b=c'],
  [' photos.example.com/last year ', 'http://photos.example.com/last%20year'],
  ['events.example.com:8080', 'http://events.example.com:8080/'],
  ['javascript:alert(1)', undefined],
  ['JavaScript://example.com/%0Aalert(1)', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  ['intent://scan', undefined],
  ['', undefined],
])('what somebody typed as "%s" opens %s', (typed, opened) => {
  expect(webAddress(typed)).toBe(opened);
});
