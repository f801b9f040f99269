/*
 * Declares two groups of agent commands: those that apply imports or decide on a brief's fact, and
 * those that change settings, consent and outreach drafts. Each operation call joins a name, a
 * text for the model and a data schema, and the union picks the schema by the name. The import and
 * settings schemas come from their own features, so their rules hold here too. The full command
 * union spreads the options of both, so a rule set on a union as a whole would be lost there;
 * rules belong on the data.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, oneOf, trimmedText } from '../../validation/vocabulary.ts';
import { zCrmDuplicateRules } from '../companies/duplicates.ts';
import { zCrmCompanyFileBatch } from '../imports/companies.ts';
import { zCrmContactFileBatch } from '../imports/contacts.ts';
import { zOutreachCrmAudienceInput } from '../outreach-audience.ts';
import { zCrmSiteLeadsSettings } from '../site-leads/intake-settings.ts';
import { companySourceRules, contactSourceRules } from './import-source-rules.ts';
import { operation } from './operation.ts';

/**
 * The update time is required and not nullable, since a decision concerns a fact that the agent
 * has already read.
 */
const factDecision = z.strictObject({
  companyId: zId,
  factId: zId,
  expectedUpdatedAt: zTimestamp,
  decision: oneOf(['reject', 'restore', 'apply', 'revert']),
});

/** An agent's command that applies a batch of an import, or decides on one fact of a company brief. */
export const zCrmMcpImportCommand = z.discriminatedUnion('operation', [
  operation(
    'import.companies',
    'Import companies from the chosen lines of a source, each line once. ' +
      'matchId and matchVersion name an existing company and its update time as read, or are both null. ' +
      companySourceRules,
    zCrmCompanyFileBatch,
  ),
  operation(
    'import.contacts',
    'Import people from the chosen lines of a source, each line once. ' +
      'A choice names an existing company and person, each by id and version as read, or by two nulls. ' +
      contactSourceRules,
    zCrmContactFileBatch,
  ),
  operation('brief.fact_decide', "Decide on one fact of a company's brief.", factDecision),
]);
/**
 * A union over "operation": testing that field narrows data to the matching schema's output.
 */
export type CrmMcpImportCommand = z.infer<typeof zCrmMcpImportCommand>;

/**
 * Wraps a settings value with the update time that the agent read, which may be null here. The
 * type parameter keeps the exact schema, so value is inferred as the given settings and not as
 * unknown. The wrapper is strict, so settings fields must stand inside value and not beside it.
 */
const settingChange = <Value extends z.ZodType>(value: Value) =>
  z.strictObject({ expectedUpdatedAt: zTimestamp.nullable(), value });

/** An agent's command on settings, e-mail consent and outreach drafts. */
export const zCrmMcpWorkflowCommand = z.discriminatedUnion('operation', [
  operation(
    'settings.duplicate_rules',
    'Choose what marks companies as duplicates: name, registration number, a shared channel.',
    settingChange(zCrmDuplicateRules),
  ),
  operation(
    'settings.site_leads',
    'Set how leads from the site are taken in. enabled needs a pipeline_id, a stage_id and a ' +
      'responsible_position_id. No role twice in distributor_roles and retailer_roles together.',
    settingChange(zCrmSiteLeadsSettings),
  ),
  operation('person.email_consent', "Set a person's e-mail consent.", z.strictObject({ contactId: zId, optIn: flag })),
  operation(
    'outreach.draft',
    'Draft an outreach campaign to these contacts, each named once.',
    z.strictObject({ name: trimmedText(1, 200), audience: zOutreachCrmAudienceInput }),
  ),
]);
export type CrmMcpWorkflowCommand = z.infer<typeof zCrmMcpWorkflowCommand>;
