/*
 * Checks the limits of a file id, that a compensation can only set the role "none", and how long a
 * recipient's display name may be.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { zDocumentProviderAccessCompensationDispatch, zDocumentProviderAccessRecipients } from './access-grants.ts';

/**
 * The largest file id taken; one more fails the refinement as `custom`. "07" is small enough as a
 * number but fails the pattern, which allows no leading zero.
 */
const command = { fileId: '2147483647', subjectId: id, role: 'none' };

testChanges(
  'the dispatch that takes an access back',
  zDocumentProviderAccessCompensationDispatch,
  { dispatchId: id, leaseUntil: at, sourceIntentId: id, command },
  [
    [{ command: { ...command, role: 'viewer' } }, ['command.role: invalid_value']],
    [{ command: { ...command, fileId: '2147483648' } }, ['command.fileId: custom']],
    [{ command: { ...command, fileId: '07' } }, ['command.fileId: invalid_format']],
    [{ intentId: id }, ['unrecognized_keys']],
  ],
);

test.each([
  [200, true],
  [201, false],
])('a display name of %i code points outside the basic plane is taken: %s', (count, isTaken) => {
  // Each of these letters takes two UTF-16 units, so 200 of them have a `length` of 400 and pass
  // only because code points are counted. The blanks around them are trimmed first, or the count
  // would be 202.
  const recipient = { userId: id, displayName: ` ${'𝒜'.repeat(count)} ` };
  expect(zDocumentProviderAccessRecipients.safeParse([recipient]).success).toBe(isTaken);
});
