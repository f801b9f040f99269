/*
 * Checks what the audience schemas accept, what they turn input into and which issues they report.
 * Each `testChanges` table starts from one valid sample. An entry then gives the fields it
 * replaces and the issues expected, an empty list meaning that the changed sample still passes.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../testing/issues.ts';
import { at, id, otherId } from '../testing/samples.ts';
import { zOutreachCrmAudienceInput, zOutreachCrmAudiencePreview, zOutreachCrmSelection } from './outreach-audience.ts';

test('an audience holds its contacts in lower case', () =>
  expect(zOutreachCrmAudienceInput.parse({ contactIds: [id.toUpperCase()] })).toEqual({
    contactIds: [id],
    importance: 'regular',
  }));

// The capitals are lowered before the IDs are compared, so one ID in two spellings counts as a
// duplicate. `filter` belongs to the other source, and the strict object refuses it.
testChanges('a picked selection', zOutreachCrmSelection, { source: 'selected', contactIds: [id, otherId] }, [
  [{ contactIds: [id, id.toUpperCase()] }, ['contactIds: Duplicate contact IDs']],
  [{ filter: {} }, ['unrecognized_keys']],
]);

const filter = { contour: 'clients', role: 'all', q: '', categories: [] };
testChanges('a filtered selection', zOutreachCrmSelection, { source: 'filter', filter }, [
  [{ filter: { ...filter, page: 1 } }, ['filter: unrecognized_keys']],
]);

const ready = { contactId: id, name: 'Ana', email: 'ana@acme.example', updatedAt: at, status: 'ready' };
const gone = { contactId: otherId, name: null, email: null, updatedAt: null, status: 'unavailable' };
const mismatch = 'Audience totals or identities do not match';
const badRow = 'Invalid audience row';

// A row left out for "missing_email" still needs a name and `updatedAt`, which is why the
// "no_consent" row without a time fails. The last entry shows that the row check runs even when
// the totals are wrong: two rows against a total of 1 give the mismatch, then each bad row adds
// its own issue.
testChanges('a preview', zOutreachCrmAudiencePreview, { rows: [ready, gone], total: 2, ready: 1, excluded: 1 }, [
  [{ total: 3, excluded: 2 }, [mismatch]],
  [{ ready: 2, excluded: 0 }, [mismatch]],
  [{ excluded: 0 }, [mismatch]],
  [{ rows: [ready, { ...gone, contactId: id }] }, [mismatch]],
  [{ rows: [ready, { ...gone, status: 'missing_email', name: 'Bo', updatedAt: at }] }, []],
  [{ rows: [ready, { ...gone, status: 'no_consent', name: 'Bo' }] }, [badRow]],
  [{ rows: [{ ...ready, email: null }, gone] }, [badRow]],
  [
    {
      rows: [
        { ...ready, email: 'ana' },
        { ...gone, name: 'Bo' },
      ],
      total: 1,
    },
    [mismatch, badRow, badRow],
  ],
]);
