import { testChanges } from '../testing/issues.ts';
import { id, otherId } from '../testing/samples.ts';
import {
  zCrmCustomFieldDefinitionInput,
  zCrmCustomFieldListQuery,
  zCrmCustomFieldValuesInput,
} from './custom-fields.ts';

const definition = {
  id: null,
  expectedRevision: null,
  entityKind: 'company',
  name: { en: ' ', ru: 'Склад' },
  rules: { type: 'text', required: false, options: [], reference_kind: null },
  showOnCard: true,
  showInList: false,
};
testChanges('a definition', zCrmCustomFieldDefinitionInput, definition, [
  [{ name: {} }, ['name: перевод обязателен для базовой локали "en"', 'name: field_name_required']],
  [{ name: { en: ' '.repeat(161) } }, ['name: field_name_required', 'name: field_name_too_long']],
  [{ id }, ['invalid_revision']],
  [{ expectedRevision: 1 }, ['invalid_revision']],
  [{ id, expectedRevision: 1 }, []],
]);

const changesOf = (...fieldIds: string[]) => fieldIds.map((fieldId) => ({ fieldId, expectedRevision: null, value: 1 }));
const values = { target: { kind: 'deal', id }, changes: changesOf(id, otherId) };
testChanges('a change of values', zCrmCustomFieldValuesInput, values, [
  [{ changes: changesOf(id, id) }, ['changes: duplicate_fields']],
]);

testChanges('a query', zCrmCustomFieldListQuery, { kind: 'deal', ids: [id, id.toUpperCase()] }, [
  [{ fields: [id, id.toUpperCase()] }, ['fields: custom']],
]);
