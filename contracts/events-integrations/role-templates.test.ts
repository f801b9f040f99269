/*
 * Checks the lookup of templates by key and the narrowing of a template's capabilities to those
 * given.
 */
import { expect, test } from 'vitest';
import { roleTemplate, roleTemplateCapabilities, roleTemplates } from './role-templates.ts';

test('a template is found by its exact key alone', () => {
  expect(roleTemplates.map(({ key }) => roleTemplate(key))).toEqual(roleTemplates);
  expect(roleTemplate('manufacturing_operator')?.module).toBe('manufacturing');
  // "constructor" would turn up an inherited member if the lookup went through a plain object.
  expect(['Survey_Admin', 'survey', '', 'constructor'].map(roleTemplate)).toEqual(Array(4).fill(undefined));
});

test.each([
  [
    ['surveys.reports.view', 'surveys.edit', 'surveys.view'],
    ['surveys.view', 'surveys.reports.view'],
  ],
  [new Set(['*', 'surveys.view']), ['surveys.view']],
  [[], []],
])('of a survey reader’s capabilities, %o holds %j', (given, kept) => {
  // The kept capabilities follow the template's order, not that of the given ones.
  const reader = roleTemplate('survey_reader');
  expect(reader && roleTemplateCapabilities(reader, given)).toEqual(kept);
});
