// What an AI agent asks when it looks at the CRM. None of these changes anything.
import * as z from 'zod';
import { DEFAULT_LOCALE, zId, zLocale } from '../../base-calls/base-types.ts';
import { zCustomFieldReferenceKind } from '../../platform/custom-fields/field-rules.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import { unionAsToolInput } from '../../validation/tool-input.ts';
import {
  countryCode,
  distinctBy,
  emailAddress,
  findings,
  flag,
  integer,
  list,
  oneOf,
  sameId,
  text,
  trimmedText,
} from '../../validation/vocabulary.ts';
import { zCrmCompanyFileInput } from '../imports/companies.ts';
import { zCrmContactFileInput } from '../imports/contacts.ts';
import { zCrmRegistryFilters, zCrmRegistryInput } from '../registry/query.ts';
import { companySourceRules, contactSourceRules } from './import-source-rules.ts';

/**
 * Single fields are borrowed from the registry's own query so that a search by an agent keeps the
 * same bounds. Only the fields come along: a rule set on the registry input as a whole would not.
 */
const registry = zCrmRegistryInput.shape;

/**
 * Absent on the first read. It has no default, so it stays absent from the parsed input as well.
 */
const cursor = text(0, 16_000).optional().describe('From the answer to the previous read, unchanged.');
/**
 * The default applies only when the field is absent; null is refused, as is 0 or 51.
 */
const limit = integer(1, 50).default(25);
const pageSize = registry.pageSize.default(25);
/**
 * Used where a contour is always meaningful. The reference lists declare their own optional one,
 * because a default there would look like a filter set for the wrong section.
 */
const contour = zCrmContour.default('clients');

/**
 * Plain fields and not a schema, so that both kinds of preview can spread them and read rows in
 * the same way.
 */
const previewedRows = { offset: integer(0).default(0), limit: integer(1, 20).default(10) };

/**
 * kind decides which source schema applies, and each source carries the description that fits it,
 * since people and companies have different column rules. The same rule texts are used by the
 * import commands, so a preview and its command tell the model the same thing.
 */
export const zCrmMcpImportPreview = unionAsToolInput(
  z.discriminatedUnion('kind', [
    z.strictObject({
      kind: z.literal('companies'),
      source: zCrmCompanyFileInput.describe(companySourceRules),
      ...previewedRows,
    }),
    z.strictObject({
      kind: z.literal('contacts'),
      source: zCrmContactFileInput.describe(contactSourceRules),
      ...previewedRows,
    }),
  ]),
  'Read some rows of an import source, before anything is applied.',
);
export type CrmMcpImportPreview = z.infer<typeof zCrmMcpImportPreview>;

/**
 * Field types alone cannot say which options belong to which section, so a check over the whole
 * input does. Each yield is an issue of its own, so an agent learns of several mistakes in one
 * answer. The description repeats these rules in words and must change with them.
 */
export const zCrmMcpEditorContext = z
  .strictObject({
    section: oneOf([
      'company',
      'profile',
      'person',
      'contacts',
      'team',
      'addresses',
      'legal_entities',
      'bank_accounts',
      'field_values',
      'private_access',
      'merge_preview',
      'flow',
      'brands',
      'brief',
    ]),
    id: zId,
    otherId: zId.optional().describe('The company that would be merged into this one.'),
    entityKind: zCustomFieldReferenceKind.default('company'),
    candidates: flag.default(false),
    locale: zLocale.default(DEFAULT_LOCALE),
    limit,
    cursor,
  })
  .check(
    findings(function* ({ section, id, otherId, entityKind, candidates }) {
      // A missing otherId does not count as the same id, so this stays silent for the other
      // sections.
      if (sameId(otherId, id)) yield 'Merge source must differ from target';
      // Two truth values are compared, so this yields when exactly one holds: "merge_preview"
      // without otherId gives true against false, and "company" with otherId gives false against
      // true. Both or neither passes.
      if ((section === 'merge_preview') !== (otherId !== undefined)) yield 'otherId is required only for merge_preview';
      // The default fills in "company" before this check, so the test is against that value and
      // not against undefined. An explicit "company" therefore passes in any section.
      if (entityKind !== 'company' && section !== 'field_values') yield 'entityKind applies only to field_values';
      if (candidates && section !== 'flow') yield 'candidates applies only to flow';
    }),
  )
  .describe(
    'Read one section of a record\'s editor. "merge_preview" needs an otherId that differs from id, and no other ' +
      'section takes one. Set entityKind only for "field_values", candidates only for "flow".',
  );
/**
 * The type describes the parsed input, so entityKind, candidates, locale and limit are present
 * even if the agent left them out.
 */
export type CrmMcpEditorContext = z.infer<typeof zCrmMcpEditorContext>;

/**
 * The filters are optional and have no defaults, because the check below takes a present filter as
 * one that the agent chose. A default would be reported for each section that it does not suit.
 */
export const zCrmMcpReferenceData = z
  .strictObject({
    section: oneOf([
      'pipelines',
      'stages',
      'categories',
      'lost_reasons',
      'positions',
      'position_languages',
      'saved_views',
      'field_definitions',
      'company_roles',
      'settings',
    ]),
    pipelineId: zId.optional(),
    positionId: zId.optional(),
    entityKind: zCustomFieldReferenceKind.optional(),
    contour: zCrmContour.optional(),
    limit,
    cursor,
  })
  .check(
    findings(function* ({ section, pipelineId, positionId, entityKind, contour }) {
      // Only a misplaced filter is reported. "stages" without a pipelineId is valid, so a reader
      // of the result must handle its absence.
      if (pipelineId !== undefined && section !== 'stages') yield 'pipelineId applies only to stages';
      if (positionId !== undefined && section !== 'position_languages')
        yield 'positionId applies only to position_languages';
      if (entityKind && section !== 'field_definitions') yield 'entityKind applies only to field_definitions';
      if (contour && section !== 'pipelines') yield 'contour applies only to pipelines';
    }),
  )
  .describe(
    'Read one reference list of the CRM. Each filter is optional and for one section only: pipelineId for ' +
      '"stages", positionId for "position_languages", entityKind for "field_definitions", contour for ' +
      '"pipelines".',
  );
export type CrmMcpReferenceData = z.infer<typeof zCrmMcpReferenceData>;

/**
 * An empty object is a valid search, as the defaults fill in the rest. unwrap takes the outer
 * wrapper off status so that "active" can be its default. The registry filters are spread after
 * the fields above and before pageSize and cursor: on a shared name the later one wins without
 * warning, so a new filter must not reuse a name.
 */
export const zCrmMcpSearchInput = z
  .strictObject({
    kind: registry.kind.default('companies'),
    contour,
    q: registry.q.default(''),
    status: registry.status.unwrap().default('active'),
    role: registry.role.default('all'),
    categories: registry.categories.default([]),
    categoryMode: registry.categoryMode,
    ...zCrmRegistryFilters.shape,
    pageSize,
    cursor,
  })
  .describe('Search the companies or people of the CRM for the text q. responsible is the id of a position.');
export type CrmMcpSearchInput = z.infer<typeof zCrmMcpSearchInput>;

/**
 * With only a companyId the section is "identity". A single request reads one section, so other
 * parts of a company take further requests.
 */
export const zCrmMcpCompanyInput = z
  .strictObject({
    companyId: zId,
    section: oneOf([
      'identity',
      'hierarchy',
      'people',
      'deals',
      'activities',
      'tasks',
      'shared_mail',
      'negotiations',
      'audit',
    ]).default('identity'),
    pageSize,
    cursor,
  })
  .describe('Read one section of a company.');
export type CrmMcpCompanyInput = z.infer<typeof zCrmMcpCompanyInput>;

/**
 * Unlike the company read, kind has no default: the id has the same form for all kinds and does
 * not tell which one is meant.
 */
export const zCrmMcpEntityInput = z
  .strictObject({
    kind: oneOf([
      'company',
      'person',
      'deal',
      'activity',
      'shared_mail',
      'negotiation',
      'person_mail',
      'negotiation_mail',
    ]),
    id: zId,
    cursor,
  })
  .describe('Read one entity of the CRM by its kind and id.');
export type CrmMcpEntityInput = z.infer<typeof zCrmMcpEntityInput>;

/**
 * The chain of ?? gives the first field that is present, and undefined only when all three are
 * absent. A ref with just the country "RS" is thus refused. The fields are optional and not
 * nullable, so an agent leaves out what it does not know.
 */
const candidate = z
  .strictObject({
    ref: trimmedText(1, 200).describe('A key of your own.'),
    name: trimmedText(1, 200).optional(),
    domain: trimmedText(1, 253).optional(),
    email: emailAddress(text(0, 254)).optional(),
    country: countryCode.optional(),
  })
  .refine(({ name, domain, email }) => (name ?? domain ?? email) !== undefined, 'Supply a name, domain or email');

/**
 * Between 1 and 20 candidates per request. Uniqueness is checked on the list, so the issue points
 * at candidates and not at the entry that repeats a ref. Since the refs are distinct, a caller can
 * tell by ref which candidate is which.
 */
export const zCrmMcpMatchInput = z
  .strictObject({
    candidates: list(candidate, 1, 20).refine(
      distinctBy(({ ref }: { ref: string }) => ref),
      'Candidate refs must be unique',
    ),
    contour,
  })
  .describe(
    "Match candidates against the CRM's companies. Each needs a name, a domain or an email, and no ref stands twice.",
  );
export type CrmMcpMatchInput = z.infer<typeof zCrmMcpMatchInput>;
