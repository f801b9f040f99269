import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { oneOf, trimmedText } from '../../validation/vocabulary.ts';
import { zCrmDuplicateRules } from '../companies/duplicates.ts';
import { zCrmCompanyFileBatch } from '../imports/companies.ts';
import { zCrmContactFileBatch } from '../imports/contacts.ts';
import { zOutreachCrmAudienceInput } from '../outreach-audience.ts';
import { zCrmSiteLeadsSettings } from '../site-leads/intake-settings.ts';
import { operation } from './operation.ts';

const factDecision = z.strictObject({
  companyId: zId,
  factId: zId,
  expectedUpdatedAt: zTimestamp,
  decision: oneOf(['reject', 'restore', 'apply', 'revert']),
});

/** An agent's command that applies a batch of an import, or decides on one fact of a company brief. */
export const zCrmMcpImportCommand = z.discriminatedUnion('operation', [
  operation('import.companies', zCrmCompanyFileBatch),
  operation('import.contacts', zCrmContactFileBatch),
  operation('brief.fact_decide', factDecision),
]);
export type CrmMcpImportCommand = z.infer<typeof zCrmMcpImportCommand>;

const settingChange = <Value extends z.ZodType>(value: Value) =>
  z.strictObject({ expectedUpdatedAt: zTimestamp.nullable(), value });

/** An agent's command on settings, e-mail consent and outreach drafts. */
export const zCrmMcpWorkflowCommand = z.discriminatedUnion('operation', [
  operation('settings.duplicate_rules', settingChange(zCrmDuplicateRules)),
  operation('settings.site_leads', settingChange(zCrmSiteLeadsSettings)),
  operation('person.email_consent', z.strictObject({ contactId: zId, optIn: z.boolean() })),
  operation('outreach.draft', z.strictObject({ name: trimmedText(1, 200), audience: zOutreachCrmAudienceInput })),
]);
export type CrmMcpWorkflowCommand = z.infer<typeof zCrmMcpWorkflowCommand>;
