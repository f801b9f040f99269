// The wizard gives role templates to positions in three moves: the directory, a preview, and its execution.
import * as z from 'zod';
import { zId, zLocalized } from '../../base-calls/base-types.ts';
import {
  areDistinct,
  digest,
  flag,
  integer,
  list,
  matching,
  oneOf,
  text,
  trimmedText,
} from '../../validation/vocabulary.ts';
import { manufacturingRoleTemplates } from './role-templates.ts';

// By its form alone: an existing role holds capabilities of every module.
const capability = matching(/^[a-z][a-z0-9_]*(\.[a-z0-9_]+)+$/);
const capabilities = list(capability, 0, 500);

// No closed list, where an unknown key would silence the rule on duplicates.
const templateKey = text().refine(
  (key) => manufacturingRoleTemplates.some((template) => template.key === key),
  'Unknown manufacturing template',
);

export const zManufacturingAccessWizardChoices = list(
  z.strictObject({
    position_id: zId,
    template_key: templateKey,
    /** A role to extend in place of creating one. */
    existing_role_id: zId.nullish(),
  }),
  0,
  100,
).refine(
  (choices) => areDistinct(choices.map(({ position_id, template_key }) => `${position_id} ${template_key}`)),
  'Duplicate post/template selection',
);
export type ManufacturingAccessWizardChoices = z.infer<typeof zManufacturingAccessWizardChoices>;

/** The templates as the wizard shows them. */
export const zManufacturingAccessWizardTemplates = list(
  z.strictObject({
    key: templateKey,
    name: trimmedText(1, 200),
    description: text(0, 4000),
    capabilities: list(capability, 1, 500),
  }),
  0,
  100,
);
export type ManufacturingAccessWizardTemplates = z.infer<typeof zManufacturingAccessWizardTemplates>;

const rolePlan = z.strictObject({
  position_id: zId,
  template_key: templateKey,
  /** Null where a role is yet to be created. */
  role_id: zId.nullable(),
  name: text(1, 200),
  existing_permissions: capabilities,
  /** What the role gains. */
  additions: capabilities,
  create: flag,
});

const personPlans = list(
  z.strictObject({
    person_id: zId,
    /** Null while the person has no user. */
    user_id: zId.nullable(),
    required_capabilities: capabilities,
    current_capabilities: capabilities,
    missing_capabilities: capabilities,
    state: oneOf(['ready', 'pending_invitation', 'already_covered']),
  }),
  0,
  1000,
);

export const zManufacturingAccessWizardPreview = z.strictObject({
  fingerprint: digest,
  roles: list(rolePlan, 0, 100),
  people: personPlans,
});
export type ManufacturingAccessWizardPreview = z.infer<typeof zManufacturingAccessWizardPreview>;

export const zManufacturingAccessWizardExecution = z.strictObject({
  request_id: zId,
  roles: list(rolePlan.extend({ role_id: zId }), 0, 100),
  people: personPlans,
  pending_invitation_count: integer(0, 1000),
});
export type ManufacturingAccessWizardExecution = z.infer<typeof zManufacturingAccessWizardExecution>;

const directoryPost = z.strictObject({
  id: zId,
  title: zLocalized,
  people: list(z.strictObject({ id: zId, name: text(0, 300), user_id: zId.nullable() }), 0, 1000),
});

const directoryRole = z.strictObject({
  id: zId,
  name: text(0, 200),
  permissions: capabilities,
  grants_all: flag,
  is_system: flag,
});

/** What the wizard chooses from. */
export const zManufacturingAccessWizardDirectory = z.strictObject({
  positions: list(directoryPost, 0, 1000),
  roles: list(directoryRole, 0, 1000),
});
export type ManufacturingAccessWizardDirectory = z.infer<typeof zManufacturingAccessWizardDirectory>;

export const zManufacturingAccessWizardReceipt = z.strictObject({
  choices: zManufacturingAccessWizardChoices,
  result: zManufacturingAccessWizardExecution,
});
export type ManufacturingAccessWizardReceipt = z.infer<typeof zManufacturingAccessWizardReceipt>;
