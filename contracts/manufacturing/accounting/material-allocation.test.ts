/*
 * Shows how the resolve payload treats a note without content. The payload is a plain record of
 * fields, so it is wrapped in an object schema before it can be parsed.
 */
import * as z from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { manufacturingMaterialAllocationPayloads } from './material-allocation.ts';

// Three blanks satisfy the minimum length and fail only the evidence rule; an empty original fails
// both, the length first.
testChanges(
  'the resolution of an allocation',
  z.object(manufacturingMaterialAllocationPayloads.resolve_material_issue),
  {
    protocol_version: 1,
    allocation_id: id,
    document_id: id,
    document_version: 'v2',
    line_fingerprint: 'a'.repeat(32),
    section: 'material',
    line_no: 1,
    physical_effect_unchanged: true,
    note: { locale: 'en', original: 'Only the comment changed' },
  },
  [
    [{ note: { locale: 'en', original: '   ' } }, ['note: Evidence is required']],
    [{ note: { locale: 'en', original: '' } }, ['note.original: too_small', 'note: Evidence is required']],
  ],
);
