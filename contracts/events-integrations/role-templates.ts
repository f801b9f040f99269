/*
 * Joins the role templates of manufacturing and surveys into one frozen list, looks a template up
 * by key and narrows its capabilities to those that somebody holds. The survey templates are built
 * from shared lists, so a change to a smaller list reaches the larger ones.
 */
import { manufacturingRoleTemplates } from '../manufacturing/setup/role-templates.ts';
import type { Capability } from '../platform/access/capability-catalogue.ts';
import type { HeldCapabilities } from '../platform/access/held-capabilities.ts';
import { frozen } from '../validation/constants.ts';

/** A ready-made set of capabilities for one product module. */
export interface RoleTemplate {
  /**
   * Must be unique across both modules, since the lookup returns the first match.
   */
  readonly key: string;
  readonly module: 'manufacturing' | 'surveys';
  readonly capabilities: readonly Capability[];
}

/**
 * Whatever is added here also goes to the researcher and the admin, but not to the reader, whose
 * list is written out separately.
 */
const author = [
  'surveys.view',
  'surveys.edit',
  'surveys.publish',
  'surveys.results.view',
  'surveys.results.export',
] as const;
const researcher = [...author, 'surveys.results.review', 'surveys.audio.view', 'surveys.raw.review'] as const;

export const surveyRoleTemplates: readonly RoleTemplate[] = frozen([
  { key: 'survey_author', module: 'surveys', capabilities: author },
  { key: 'survey_researcher', module: 'surveys', capabilities: researcher },
  { key: 'survey_reader', module: 'surveys', capabilities: ['surveys.view', 'surveys.reports.view'] },
  { key: 'survey_admin', module: 'surveys', capabilities: [...researcher, 'surveys.settings.manage'] },
]);

export const roleTemplates: readonly RoleTemplate[] = frozen([...manufacturingRoleTemplates, ...surveyRoleTemplates]);

/**
 * Compares the whole key with its case, and gives undefined for an unknown one.
 */
export const roleTemplate = (key: string): RoleTemplate | undefined =>
  roleTemplates.find((template) => template.key === key);

/** Those of a template's capabilities that are among the given ones, taken literally: "*" stands for none here. */
export function roleTemplateCapabilities(template: RoleTemplate, capabilities: HeldCapabilities): Capability[] {
  // The set takes any form of held capabilities and drops duplicates.
  const given = new Set(capabilities);
  return template.capabilities.filter((capability) => given.has(capability));
}
