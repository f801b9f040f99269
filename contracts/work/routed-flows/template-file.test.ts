/*
 * Checks which template files `zRfTemplateJson` accepts, giving each changed part of one valid
 * file beside the issues it should raise.
 */
import { testChanges } from '../../testing/issues.ts';
import { zRfTemplateJson } from './template-file.ts';

/**
 * Leaves out `kind`, `due_days` and the other defaulted fields, which the schema fills in.
 */
const step = { key: 'ask', name: { ru: 'Заявка' }, assignee: { source: 'initiator' } };
/**
 * The spread is shallow: a changed `assignee` replaces the whole object, so `position` is then
 * missing.
 */
const withStep = (change: object) => ({ steps: [{ ...step, ...change }] });
/**
 * Must match the message in `zRfJsonText` word for word.
 */
const needsText = 'нужен текст хотя бы на одном языке';

testChanges('a template file', zRfTemplateJson, { version: 1, name: { en: ' ', ru: 'Отпуск' }, steps: [step] }, [
  [{ name: {} }, [`name: ${needsText}`]],
  [{ name: { en: ' ', ru: '\n' } }, [`name: ${needsText}`]],
  [{ name: { de: 'Urlaub' } }, ['name.de: invalid_key']],
  [{ name: { en: null } }, ['name.en: invalid_type']],
  [withStep({ labels: { approve: { en: '' } } }), [`steps.0.labels.approve: ${needsText}`]],
  [withStep({ checklist: ['Sign', { t: 'Scan', d: null }] }), []],
  [withStep({ assignee: { source: 'position' } }), ['steps.0.assignee.position: invalid_type']],
  [
    withStep({ fields: [{ key: 'why', kind: 'select', label: { en: 'Why' }, config: { allow_other: true } }] }),
    ['steps.0.fields.0.config: unrecognized_keys'],
  ],
]);
