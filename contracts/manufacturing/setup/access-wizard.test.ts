/*
 * Checks which combinations of position and role template the access wizard accepts as choices,
 * and which issues it reports for the others.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import { id, otherId } from '../../testing/samples.ts';
import { zManufacturingAccessWizardChoices } from './access-wizard.ts';

const operator = { position_id: id, template_key: 'manufacturing_operator' };
/**
 * Every plain object inherits a property of this name, so a lookup by key in an object could
 * wrongly find it.
 */
const unknown = { position_id: id, template_key: 'constructor' };
const duplicate = 'Duplicate post/template selection';

// Only position and template form the pair; a different existing role does not make it distinct.
// An unknown key must not hide the duplicate beside it.
test.each([
  ['a post with two templates', [operator, { ...operator, template_key: 'manufacturing_leader' }], []],
  ['a template for two posts', [operator, { ...operator, position_id: otherId }], []],
  ['one pair for two roles', [operator, { ...operator, existing_role_id: id }], [duplicate]],
  [
    'an unknown template beside a duplicate',
    [unknown, operator, operator],
    ['0.template_key: Unknown manufacturing template', duplicate],
  ],
])('choices of %s', (_, choices, issues) =>
  expect(issuesOf(zManufacturingAccessWizardChoices, choices)).toEqual(issues),
);
