import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { frozen } from '../../validation/constants.ts';
import { isJsonObject } from '../../validation/json-object.ts';
import { recordOr } from '../../validation/stored-values.ts';
import { areDistinct, flag, integer, list, matching, trimmedText } from '../../validation/vocabulary.ts';

export const CRM_SITE_LEADS_KEY = 'crm.site_leads';

export const CRM_SITE_LEAD_DUE_HOURS = { min: 1, max: 720, default: 24 } as const;
const dueHours = integer(CRM_SITE_LEAD_DUE_HOURS.min, CRM_SITE_LEAD_DUE_HOURS.max);

/** A role as the website's form names it, trimmed and lower-cased. */
export const zSiteLeadRoleCode = matching(/^[a-z0-9][a-z0-9_-]{0,79}$/, trimmedText().toLowerCase());
export type SiteLeadRoleCode = z.infer<typeof zSiteLeadRoleCode>;

const roleCodes = list(zSiteLeadRoleCode, 0, 20).refine(areDistinct, 'duplicate role');

/** Whether leads from the website are taken in, and where they go. */
export const zCrmSiteLeadsSettings = z
  .strictObject({
    enabled: flag,
    pipeline_id: zId.nullable(),
    stage_id: zId.nullable(),
    responsible_position_id: zId.nullable(),
    first_contact_position_id: zId.nullable(),
    task_due_hours: dueHours,
    samples_task_due_hours: dueHours,
    /** The stage for the leads of chains. */
    chain_stage_id: zId.nullable(),
    chain_task_due_hours: dueHours,
    /** Whether negotiations are opened for leads. */
    negotiations: flag,
    distributor_roles: roleCodes,
    retailer_roles: roleCodes,
  })
  .refine(
    ({ enabled, pipeline_id, stage_id, responsible_position_id }) =>
      !enabled || (pipeline_id !== null && stage_id !== null && responsible_position_id !== null),
    'pipeline, stage and post are required',
  )
  .refine(({ distributor_roles, retailer_roles }) => {
    const distributors = new Set(distributor_roles);
    return !retailer_roles.some((role) => distributors.has(role));
  }, 'role mapped twice');
export type CrmSiteLeadsSettings = z.infer<typeof zCrmSiteLeadsSettings>;

export const DEFAULT_CRM_SITE_LEADS_SETTINGS = frozen<CrmSiteLeadsSettings>({
  enabled: false,
  pipeline_id: null,
  stage_id: null,
  responsible_position_id: null,
  first_contact_position_id: null,
  task_due_hours: CRM_SITE_LEAD_DUE_HOURS.default,
  samples_task_due_hours: CRM_SITE_LEAD_DUE_HOURS.default,
  chain_stage_id: null,
  chain_task_due_hours: CRM_SITE_LEAD_DUE_HOURS.default,
  negotiations: false,
  distributor_roles: ['distributor'],
  retailer_roles: ['retailer'],
});

const readWhole = recordOr(zCrmSiteLeadsSettings, DEFAULT_CRM_SITE_LEADS_SETTINGS);

/** The stored fields over the defaults. One bad field or broken rule gives all defaults, and so switches the intake off. */
export const parseCrmSiteLeadsSettings = (value: unknown): CrmSiteLeadsSettings =>
  readWhole(isJsonObject(value) ? { ...DEFAULT_CRM_SITE_LEADS_SETTINGS, ...value } : null);
