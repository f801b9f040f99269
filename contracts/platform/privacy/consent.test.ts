/*
 * Pins down which grants count as documented, starting from one complete grant and spoiling it one
 * field at a time.
 */
import { expect, test } from 'vitest';
import { isDocumentedConsent } from './consent.ts';

/**
 * The const assertion keeps 'granted' a literal type, which the decision parameter requires; a
 * plain string would not compile.
 */
const grant = { decision: 'granted', ip: '192.0.2.1', policyVersion: '2026-07-27' } as const;

test('a grant with an address and a policy version is documented', () => expect(isDocumentedConsent(grant)).toBe(true));

// Each row overrides one field of the grant, so a failure points to one condition. 'unversioned'
// needs a row of its own because it is a non-empty string and passes the truthiness check that
// stops '' and null.
test.each([
  { decision: 'narrowed' },
  { ip: '' },
  { ip: null },
  { policyVersion: '' },
  { policyVersion: null },
  { policyVersion: 'unversioned' },
] as const)('with %j it is not', (change) => expect(isDocumentedConsent({ ...grant, ...change })).toBe(false));
