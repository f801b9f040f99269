/*
 * Declares the agent commands on companies, people, their cards and custom fields. Most data
 * schemas come from the features that own them; the ones built here cover what those leave open.
 * operation joins each schema to its name and to a text for the model, and the union picks the
 * schema by name. Refinements are checks at run time, so the texts tell their rules in words: a
 * changed rule needs its text changed too. Many commands carry the version that the agent read,
 * null where the thing is new.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import {
  areDistinct,
  areDistinctIds,
  flag,
  list,
  oneOf,
  safeInteger,
  trimmedText,
} from '../../validation/vocabulary.ts';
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

/**
 * personFields holds fields only, so the channel rules that span the list must be attached here
 * again. The object is strict: a contactId is refused, which keeps creating apart from
 * person.save.
 */
const newPerson = z
  .strictObject({ ...personFields, contour: zCrmContour.default('clients') })
  .check(personChannelRules);

/**
 * The update time cannot be null here, unlike in contact.link, because a link must exist before it
 * can be removed.
 */
const contactUnlink = z.strictObject({ companyId: zId, contactId: zId, expectedUpdatedAt: zTimestamp });

/**
 * Moving and archiving share one shape because each needs just the field and its revision.
 * Revisions of custom fields start at 1, while those in the deal commands may be 0.
 */
const fieldMove = z.strictObject({
  id: zId,
  revision: safeInteger(1),
  action: oneOf(['up', 'down', 'archive', 'restore']),
});

/**
 * The rule compares mainId with sourceId, so it works on the whole object. Two spellings of one id
 * that differ only in letter case count as the same company.
 */
const merge = z.strictObject(mergeFields).check(distinctCompaniesRule);

const share = z.strictObject({ user_id: zId, access: oneOf(['view', 'edit']) });

/**
 * Only the user ids are compared, so one user listed with "view" and again with "edit" is refused
 * and the access stays unambiguous. Ids that differ only in letter case are the same user. closed
 * and shares are independent: a closed company with an empty list is valid.
 */
const privateAccess = z.strictObject({
  companyId: zId,
  closed: flag,
  shares: list(share, 0, 200).refine((shares) => areDistinctIds(shares.map(({ user_id }) => user_id))),
});

/**
 * The limit of 300 holds for each list, so one command can name up to 600 brands, each of 1 to 200
 * characters after trimming.
 */
const brands = list(trimmedText(1, 200), 0, 300);

/**
 * Both lists are checked as one, because a brand that is added and removed in the same command
 * would have no clear outcome.
 */
const brandChanges = z.strictObject({ companyId: zId, add: brands, remove: brands }).refine(({ add, remove }) => {
  // Brands are compared by key and not as typed. Adding "Blue Hill" while removing "blue   HILL"
  // gives the same key twice, so the command is refused.
  const keys = [...add, ...remove].map((brand) => crmBriefValueKey('brand', brand));
  // The length test is needed because an empty list has no repeats and would pass as distinct,
  // letting through a command that changes nothing.
  return keys.length > 0 && areDistinct(keys);
}, 'Distinct brand changes required');

/**
 * Words for the rules on channels, used as they are for companies and as the start of the text for
 * people. "The whole list" warns the agent not to send just the channels it wants to change.
 */
const channelsInWords =
  'channels is the whole list, with no channel twice. ' +
  'An email must be an address, a website an http(s) URL with an ASCII host.';
/**
 * Adds the rules that are told for people only. person.create and person.save share this text, so
 * it must stay true of both.
 */
const personChannelsInWords =
  `${channelsInWords} A new channel has a null id, and a phone at most 100 characters. ` +
  'Only an email and a phone can be primary, one of each.';
/**
 * thing comes with its article, as in "a bank account", because it is set into the sentence
 * unchanged. The three commands that use it take one action each, and the pair of nulls is what
 * tells adding from changing.
 */
const addsOrChanges = (thing: string) =>
  `Add ${thing} to a company ("save" with id and expectedUpdatedAt both null), ` +
  'or save, archive or restore one (both given).';

/** An agent's command on companies, people, their cards and custom fields. */
export const zCrmMcpRecordCommand = z.discriminatedUnion('operation', [
  operation(
    'company.save',
    `Create a company (companyId and expectedUpdatedAt both null) or save one (both given). ${channelsInWords}`,
    zCrmCompanyInput,
  ),
  operation('person.create', `Create a person. ${personChannelsInWords}`, newPerson),
  operation('person.save', `Save a person. ${personChannelsInWords}`, zCrmPersonEditInput),
  operation(
    'contact.link',
    'Link a person to a company. A null contactId creates the person, who then needs a fullName.',
    zCrmContactLinkInput,
  ),
  operation('contact.unlink', 'Remove the link between a person and a company.', contactUnlink),
  operation('record.archive', 'Archive a company or a person, or restore one.', zCrmArchiveInput),
  operation('company.parent', "Set a company's parent company; null means none.", zCrmCompanyParentInput),
  operation(
    'company.team',
    'Set the responsible position of companies, and add or remove positions of their teams. No id twice in ' +
      'companies, or in add and remove together. "keep" needs a null responsiblePositionId and something to add ' +
      'or remove.',
    zCrmTeamAssignment,
  ),
  operation(
    'company.categories',
    'Add or remove categories of companies, at least one. No id twice in companyIds, or in add and remove together.',
    zCrmCategoryAssignment,
  ),
  operation('address.save', addsOrChanges('an address'), zCrmAddressAction),
  operation('legal_entity.save', addsOrChanges('a legal entity'), zCrmLegalEntityAction),
  operation(
    'bank_account.save',
    `${addsOrChanges('a bank account')} A new one needs a legalEntityId. ` +
      'accountNumber holds a Latin letter or a digit; bic is null, empty or a BIC of 8 or 11 characters.',
    zCrmBankAccountAction,
  ),
  operation(
    'field.values',
    "Change custom fields of one record, each field once. A value must fit its field's rules, and null removes " +
      'it. expectedRevision is that of the value, null where there was none.',
    zCrmCustomFieldValuesInput,
  ),
  operation(
    'field.definition',
    'Create a custom field (id and expectedRevision both null) or edit one (both given). name is not blank and ' +
      'has at most 160 characters in each locale. select, multiselect and checklist need distinct options, entity ' +
      'needs a reference_kind, and other types take neither.',
    zCrmCustomFieldDefinitionInput,
  ),
  operation('field.organize', 'Move a custom field up or down, archive it or restore it.', fieldMove),
  operation('activity.contacts', 'Replace the people who took part in an activity.', zCrmActivityContactsInput),
  operation('company.flow', 'Link a company to a card of a flow board, or unlink it.', zCrmCompanyFlowChange),
  operation(
    'company.merge',
    "Merge the source company into another, the main one. The versions are the companies' updated_at as read.",
    merge,
  ),
  operation(
    'company.private_access',
    'Set whether a company is closed, and who may view or edit it. No user twice in shares.',
    privateAccess,
  ),
  operation(
    'company.profile',
    "Set a company's country, role and year of founding. roleKey and roleStatus are both null or both given.",
    zCrmCompanyProfileInput,
  ),
  operation(
    'company.brands',
    'Add or remove brands of a company, at least one. No brand twice in add and remove together, whatever its ' +
      'letter case or runs of blanks.',
    brandChanges,
  ),
  operation(
    'role.save',
    'Create a role that companies can play (id and expectedUpdatedAt both null) or change one (both given).',
    zCrmCompanyRoleInput,
  ),
]);
/**
 * The output of parsing and not the input: in person.create, for example, contour is present even
 * when the agent did not send it.
 */
export type CrmMcpRecordCommand = z.infer<typeof zCrmMcpRecordCommand>;
