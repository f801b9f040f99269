/*
 * Checks what wins in a link's status: first a state other than 'linked', then a document life
 * other than 'posted', and divergence last.
 */
import { expect, test } from 'vitest';
import { accountingLinkStatus } from './links.ts';

test.each([
  ['linked', false, 'posted', 'linked'],
  ['linked', true, 'posted', 'changed'],
  ['linked', true, 'unposted', 'unposted'],
  ['rejected', true, 'removed', 'rejected'],
] as const)('a link that is %s, diverged: %s, to a document that is %s shows "%s"', (state, diverged, life, status) => {
  expect(accountingLinkStatus(state, diverged, life)).toBe(status);
});
