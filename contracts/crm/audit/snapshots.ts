// The audited columns of a row before or after a change. No column has a default: it would show a change nobody made.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zContactChannelType } from '../../platform/people/contacts.ts';
import { zUserDocument } from '../../platform/projects/user-documents.ts';
import { list, oneOf, realDay, text } from '../../validation/vocabulary.ts';
import { zCrmActivity } from '../activities/activity.ts';
import { crmCompanyRoleStatuses } from '../card-facts/vocabularies.ts';
import { zCrmCompanyChannel } from '../companies/channels.ts';
import { zCrmCompany } from '../companies/company.ts';
import { zCrmDeal } from '../deals/deal.ts';
import { zCrmCompanyContact } from '../people/company-links.ts';

/** Any selection of these columns, and no other. */
const snapshotOf = <Columns extends z.ZodRawShape>(columns: Columns) => z.strictObject(columns).partial();

const textOrNull = text().nullable();
const idOrNull = zId.nullable();
const instantOrNull = zTimestamp.nullable();

/** The snapshot record of each table whose changes are kept. */
export const crmAuditSnapshots = {
  crm_companies: snapshotOf({
    ...zCrmCompany.omit({ created_by: true, created_at: true, updated_at: true }).shape,
    name: text(),
    merged_into_id: idOrNull,
    communication_channels: list(z.strictObject(zCrmCompanyChannel.shape)),
    category_ids: list(zId),
    team_position_ids: list(zId),
    address: snapshotOf({
      id: zId,
      kind: text(),
      address: text(),
      region: textOrNull,
      note: textOrNull,
      verified_at: instantOrNull,
      archived_at: instantOrNull,
    }).nullable(),
    country_code: textOrNull,
    role_key: textOrNull,
    role_status: oneOf(crmCompanyRoleStatuses).nullable(),
    founded_year: z.number().nullable(),
    brand: textOrNull,
  }),
  crm_counterparty_legal_entities: snapshotOf({
    id: zId,
    company_id: zId,
    legal_name: text(),
    country_code: textOrNull,
    registration_number: textOrNull,
    tax_number: textOrNull,
    registered_address: textOrNull,
    archived_at: instantOrNull,
  }),
  crm_company_bank_accounts: snapshotOf({
    id: zId,
    company_id: zId,
    legal_entity_id: idOrNull,
    account_number: text(),
    currency_code: text(),
    bank_name: textOrNull,
    bic: textOrNull,
    beneficiary_name: textOrNull,
    note: textOrNull,
    is_primary: z.boolean(),
    archived_at: instantOrNull,
  }),
  contacts: snapshotOf({
    id: zId,
    full_name: text(),
    email: textOrNull,
    phone: textOrNull,
    birth_date: realDay.nullable(),
    archived_at: instantOrNull,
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
    company_id: idOrNull,
    contact_id: idOrNull,
    activity_id: idOrNull,
    archived_at: instantOrNull,
  }),
};
