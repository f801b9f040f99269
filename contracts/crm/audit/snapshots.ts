// The audited columns of a row before or after a change. No column has a default: it would show a change nobody made.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zContactChannelType } from '../../platform/people/contacts.ts';
import { zUserDocument } from '../../platform/projects/user-documents.ts';
import { flag, list, oneOf, realDay, text } from '../../validation/vocabulary.ts';
import { zCrmActivity } from '../activities/activity.ts';
import { crmCompanyRoleStatuses } from '../card-facts/choices.ts';
import { zCrmCompanyChannel } from '../companies/channels.ts';
import { zCrmCompany } from '../companies/company.ts';
import { zCrmDeal } from '../deals/deal.ts';
import { zCrmCompanyContact } from '../people/company-links.ts';

/** Any selection of these columns, and no other. */
const snapshotOf = <Columns extends z.ZodRawShape>(columns: Columns) => z.strictObject(columns).partial();

/** The snapshot record of each table whose changes are kept. */
export const crmAuditSnapshots = {
  crm_companies: snapshotOf({
    ...zCrmCompany.omit({ created_by: true, created_at: true, updated_at: true }).shape,
    name: text(),
    merged_into_id: zId.nullable(),
    communication_channels: list(z.strictObject(zCrmCompanyChannel.shape)),
    category_ids: list(zId),
    team_position_ids: list(zId),
    address: snapshotOf({
      id: zId,
      kind: text(),
      address: text(),
      region: text().nullable(),
      note: text().nullable(),
      verified_at: zTimestamp.nullable(),
      archived_at: zTimestamp.nullable(),
    }).nullable(),
    country_code: text().nullable(),
    role_key: text().nullable(),
    role_status: oneOf(crmCompanyRoleStatuses).nullable(),
    founded_year: z.number().nullable(),
    brand: text().nullable(),
  }),
  crm_counterparty_legal_entities: snapshotOf({
    id: zId,
    company_id: zId,
    legal_name: text(),
    country_code: text().nullable(),
    registration_number: text().nullable(),
    tax_number: text().nullable(),
    registered_address: text().nullable(),
    archived_at: zTimestamp.nullable(),
  }),
  crm_company_bank_accounts: snapshotOf({
    id: zId,
    company_id: zId,
    legal_entity_id: zId.nullable(),
    account_number: text(),
    currency_code: text(),
    bank_name: text().nullable(),
    bic: text().nullable(),
    beneficiary_name: text().nullable(),
    note: text().nullable(),
    is_primary: flag,
    archived_at: zTimestamp.nullable(),
  }),
  contacts: snapshotOf({
    id: zId,
    full_name: text(),
    email: text().nullable(),
    phone: text().nullable(),
    birth_date: realDay.nullable(),
    archived_at: zTimestamp.nullable(),
  }),
  contact_channels: snapshotOf({ id: zId, contact_id: zId, type: zContactChannelType, value: text() }),
  crm_company_contacts: snapshotOf(zCrmCompanyContact.omit({ created_at: true, updated_at: true }).shape),
  crm_deals: snapshotOf({
    ...zCrmDeal.omit({ revision: true, opened_by: true, opened_at: true, stage_entered_at: true, updated_at: true })
      .shape,
    title: text(),
  }),
  crm_activities: snapshotOf({
    ...zCrmActivity.omit({ author_id: true, revision: true, created_at: true }).shape,
    title: text(),
  }),
  crm_activity_contacts: snapshotOf({ activity_id: zId, contact_id: zId }),
  user_documents: snapshotOf(
    zUserDocument.omit({ tenant_id: true, owner_user_id: true, storage_path: true, created_at: true, updated_at: true })
      .shape,
  ),
  workspace_document_crm_links: snapshotOf({
    id: zId,
    document_id: zId,
    company_id: zId.nullable(),
    contact_id: zId.nullable(),
    activity_id: zId.nullable(),
    archived_at: zTimestamp.nullable(),
  }),
};
