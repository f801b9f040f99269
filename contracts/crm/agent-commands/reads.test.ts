/*
 * Checks the rules that tie fields together in what an agent asks when it reads: which filter goes
 * with which section, what a match candidate needs, and which defaults an empty search takes. Rows
 * change a base input and list the expected messages in the order in which the schema yields them.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { id, otherId } from '../../testing/samples.ts';
import { zCrmMcpEditorContext, zCrmMcpMatchInput, zCrmMcpReferenceData, zCrmMcpSearchInput } from './reads.ts';

const onlyForMerge = 'otherId is required only for merge_preview';
// The row with the upper-case id breaks two rules at once and gets both messages: the ids are the
// same but for letter case, and the section takes no otherId.
testChanges('an editor context', zCrmMcpEditorContext, { section: 'company', id }, [
  [{ section: 'merge_preview', otherId }, []],
  [{ section: 'merge_preview' }, [onlyForMerge]],
  [{ otherId: id.toUpperCase() }, ['Merge source must differ from target', onlyForMerge]],
  [{ section: 'field_values', entityKind: 'deal', candidates: true }, ['candidates applies only to flow']],
  [{ section: 'flow', entityKind: 'deal', candidates: true }, ['entityKind applies only to field_values']],
]);

// In the first row pipelineId draws no message because it suits "stages"; the other three filters
// each draw one.
testChanges('a reference list', zCrmMcpReferenceData, { section: 'stages' }, [
  [
    { pipelineId: id, positionId: id, entityKind: 'deal', contour: 'clients' },
    [
      'positionId applies only to position_languages',
      'entityKind applies only to field_definitions',
      'contour applies only to pipelines',
    ],
  ],
  [{ section: 'pipelines', contour: 'clients', pipelineId: id }, ['pipelineId applies only to stages']],
  [{ section: 'position_languages', positionId: id }, []],
  [{ section: 'field_definitions', entityKind: 'deal' }, []],
]);

test('a search without conditions asks for all active companies among the clients', () =>
  expect(zCrmMcpSearchInput.parse({})).toEqual({
    kind: 'companies',
    contour: 'clients',
    q: '',
    status: 'active',
    role: 'all',
    categories: [],
    pageSize: 25,
  }));

const byDomain = { ref: 'a', domain: 'acme.example' };
// A country alone does not identify a candidate. Refs are trimmed before they are compared, so " a
// " repeats "a".
testChanges('a match', zCrmMcpMatchInput, { candidates: [byDomain, { ref: 'b', email: 'ana@acme.example' }] }, [
  [{ candidates: [{ ref: 'a', country: 'RS' }] }, ['candidates.0: Supply a name, domain or email']],
  [{ candidates: [byDomain, { ref: ' a ', name: 'Acme' }] }, ['candidates: Candidate refs must be unique']],
]);
