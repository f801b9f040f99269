/*
 * Checks which options and reference kind a custom field may have for its type, by changing one
 * valid select field.
 */
import { testChanges } from '../../testing/issues.ts';
import { zCustomFieldRules } from './field-rules.ts';

const select = { type: 'select', required: false, options: ['red', 'Red'], reference_kind: null };

// Options are compared trimmed but with their case: " red " repeats "red", while "Red" doesn't.
testChanges('a field', zCustomFieldRules, select, [
  [{ options: ['red', ' red '] }, ['options: duplicate_options']],
  [{ type: 'checklist', options: [] }, ['options: invalid_options']],
  [{ type: 'text' }, ['options: invalid_options']],
  [{ type: 'entity', options: [], reference_kind: 'deal' }, []],
  [{ type: 'entity' }, ['options: invalid_options', 'reference_kind: invalid_reference_kind']],
  [{ reference_kind: 'deal' }, ['reference_kind: invalid_reference_kind']],
]);
