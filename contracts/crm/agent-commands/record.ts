import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import { areDistinct, areDistinctIds, list, oneOf, safeInteger, trimmedText } from '../../validation/vocabulary.ts';
import { zCrmActivityContactsInput } from '../activities/participants.ts';
import { zCrmCompanyProfileInput, zCrmCompanyRoleInput } from '../card-facts/company-roles.ts';
import { crmBriefValueKey } from '../card-facts/fact-value.ts';
import { zCrmAddressAction } from '../companies/addresses.ts';
import { zCrmCategoryAssignment, zCrmTeamAssignment } from '../companies/assignments.ts';
import { zCrmBankAccountAction } from '../companies/bank-accounts.ts';
import { zCrmArchiveInput, zCrmCompanyInput } from '../companies/company.ts';
import { zCrmCompanyFlowChange } from '../companies/flow-cards.ts';
import { zCrmCompanyParentInput } from '../companies/hierarchy.ts';
import { zCrmLegalEntityAction } from '../companies/legal-entities.ts';
import { distinctCompaniesRule, mergeFields } from '../companies/merging.ts';
import { zCrmCustomFieldDefinitionInput, zCrmCustomFieldValuesInput } from '../custom-fields.ts';
import { zCrmContactLinkInput } from '../people/company-links.ts';
import { personChannelRules, personFields, zCrmPersonEditInput } from '../people/person-editor.ts';
import { operation } from './operation.ts';

const newPerson = z
  .strictObject({ ...personFields, contour: zCrmContour.default('clients') })
  .check(personChannelRules);

const contactUnlink = z.strictObject({ companyId: zId, contactId: zId, expectedUpdatedAt: zTimestamp });

const fieldMove = z.strictObject({
  id: zId,
  revision: safeInteger(1),
  action: oneOf(['up', 'down', 'archive', 'restore']),
});

const merge = z.strictObject(mergeFields).check(distinctCompaniesRule);

const share = z.strictObject({ user_id: zId, access: oneOf(['view', 'edit']) });

const privateAccess = z.strictObject({
  companyId: zId,
  closed: z.boolean(),
  shares: list(share, 0, 200).refine((shares) => areDistinctIds(shares.map(({ user_id }) => user_id))),
});

const brands = list(trimmedText(1, 200), 0, 300);

const brandChanges = z.strictObject({ companyId: zId, add: brands, remove: brands }).refine(({ add, remove }) => {
  const keys = [...add, ...remove].map((brand) => crmBriefValueKey('brand', brand));
  return keys.length > 0 && areDistinct(keys);
}, 'Distinct brand changes required');

/** An agent's command on companies, people, their cards and custom fields. */
export const zCrmMcpRecordCommand = z.discriminatedUnion('operation', [
  operation('company.save', zCrmCompanyInput),
  operation('person.create', newPerson),
  operation('person.save', zCrmPersonEditInput),
  operation('contact.link', zCrmContactLinkInput),
  operation('contact.unlink', contactUnlink),
  operation('record.archive', zCrmArchiveInput),
  operation('company.parent', zCrmCompanyParentInput),
  operation('company.team', zCrmTeamAssignment),
  operation('company.categories', zCrmCategoryAssignment),
  operation('address.save', zCrmAddressAction),
  operation('legal_entity.save', zCrmLegalEntityAction),
  operation('bank_account.save', zCrmBankAccountAction),
  operation('field.values', zCrmCustomFieldValuesInput),
  operation('field.definition', zCrmCustomFieldDefinitionInput),
  operation('field.organize', fieldMove),
  operation('activity.contacts', zCrmActivityContactsInput),
  operation('company.flow', zCrmCompanyFlowChange),
  operation('company.merge', merge),
  operation('company.private_access', privateAccess),
  operation('company.profile', zCrmCompanyProfileInput),
  operation('company.brands', brandChanges),
  operation('role.save', zCrmCompanyRoleInput),
]);
export type CrmMcpRecordCommand = z.infer<typeof zCrmMcpRecordCommand>;
