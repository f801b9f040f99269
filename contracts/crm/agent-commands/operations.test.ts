/*
 * Runs each agent command once with the least data it accepts. The table smallestData is keyed by
 * operation name, and two tests run over each entry: one that the command parses with its data
 * intact, one that no listed field could be left out. Together they catch a command wired to the
 * wrong schema and a field that became optional unnoticed. Fields with a default or an optional
 * value therefore must not stand at the top level of an entry.
 */
import { describe, expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { DEFAULT_CRM_SITE_LEADS_SETTINGS } from '../site-leads/intake-settings.ts';
import { type CrmMcpCommand, zCrmMcpCommand } from './command.ts';

/**
 * The text is in the base locale "en", which a localized name cannot do without.
 */
const name = { en: 'A' };
const contour = 'clients';
/**
 * Spread into the entries whose update time must be given. Entries that create something write
 * expectedUpdatedAt as null instead.
 */
const version = { expectedUpdatedAt: at };
/**
 * contour is left out although person.create takes one: it has a default there, so listing it
 * would make the second test report it as spare.
 */
const person = { fullName: 'Ana', birthDate: null, channels: [] };
/**
 * Shared by the address, legal entity and bank account commands. The last test spreads it again
 * and changes only the action to "save", so the missing record is what it brings to light.
 */
const archiving = { id, companyId: id, ...version, action: 'archive' };
const sourceText = { content: 'A', contour, separator: 'auto' };
/**
 * Spread at the top level of company.save but under defaults in import.companies, where it belongs
 * to the source.
 */
const companyKind = { kind: 'org', isClient: true, isSupplier: false };

/**
 * The key type comes from the command union, so the type check fails when an operation is added
 * without an entry here or when an entry names an unknown one. The values are typed only as
 * object: whether their fields are right is shown by parsing, not by the compiler.
 */
const smallestData: Record<CrmMcpCommand['operation'], object> = {
  'company.save': {
    companyId: null,
    expectedUpdatedAt: null,
    ...companyKind,
    contour,
    name: 'A',
    regNo: '',
    taxNo: '',
    notes: '',
    responsiblePositionId: null,
    channels: [],
  },
  'person.create': person,
  'person.save': { contactId: id, ...version, ...person },
  'contact.link': { companyId: id, contactId: id, title: '', note: '', isPrimary: false, expectedUpdatedAt: null },
  'contact.unlink': { companyId: id, contactId: id, ...version },
  'record.archive': { kind: 'person', id, archived: true, ...version },
  'company.parent': { companyId: id, parentId: null, ...version },
  'company.team': {
    companies: [{ id, updatedAt: at }],
    ownerAction: 'set',
    responsiblePositionId: null,
    add: [],
    remove: [],
  },
  'company.categories': { companyIds: [id], add: [id], remove: [] },
  'address.save': archiving,
  'legal_entity.save': archiving,
  'bank_account.save': archiving,
  'field.values': { target: { kind: 'deal', id }, changes: [{ fieldId: id, expectedRevision: null, value: null }] },
  'field.definition': {
    id: null,
    expectedRevision: null,
    entityKind: 'deal',
    name,
    rules: { type: 'text', required: false, options: [], reference_kind: null },
    showOnCard: false,
    showInList: false,
  },
  'field.organize': { id, revision: 1, action: 'up' },
  'activity.contacts': { activityId: id, expectedRevision: 1, contactIds: [] },
  'company.flow': { companyId: id, cardId: id, linked: true, ...version },
  'company.merge': { mainId: id, sourceId: otherId, mainVersion: at, sourceVersion: at },
  'company.private_access': { companyId: id, closed: true, shares: [] },
  'company.profile': {
    companyId: id,
    ...version,
    countryCode: null,
    roleKey: null,
    roleStatus: null,
    foundedYear: null,
  },
  'company.brands': { companyId: id, add: ['A'], remove: [] },
  'role.save': { id: null, expectedUpdatedAt: null, key: 'a', name, aliases: [], archived: false },

  'deal.create': {
    pipelineId: id,
    title: 'A',
    companyId: null,
    amount: null,
    responsiblePositionId: null,
    firstStep: { title: 'A', dueAt: at },
  },
  'deal.rename': { id, title: 'A', revision: 0 },
  'deal.archive': { id, archived: true, revision: 0 },
  'deal.delete': { id, revision: 0 },
  'activity.log': { dealId: id, companyId: null, kind: 'note', title: 'A', dueAt: null },
  'activity.complete': { id, revision: 0 },
  'pipeline.save': { name, sort: 0, contour },
  'pipeline.archive': { id, archived: true },
  'stage.save': {
    name,
    pipelineId: id,
    sort: 0,
    probability: 0,
    isWon: false,
    isLost: false,
    rotDays: null,
    color: null,
  },
  'stage.delete': { id },
  'category.save': { name },
  'category.archive': { id, archived: true },
  'lost_reason.save': { name },
  'lost_reason.archive': { id, archived: true },
  'position.languages': { positionId: id, langs: [] },
  'view.save': { name: 'A', viewType: 'table', filters: { contour } },
  'view.delete': { id },

  'import.companies': {
    source: { ...sourceText, columns: ['name'], defaults: companyKind },
    choices: [{ line: 1, matchId: null, matchVersion: null }],
  },
  'import.contacts': {
    source: { ...sourceText, columns: ['fullName'], defaultCompanyId: null },
    choices: [{ companyId: null, companyVersion: null, contactId: null, contactVersion: null, line: 1 }],
  },
  'brief.fact_decide': { companyId: id, factId: id, ...version, decision: 'apply' },

  'settings.duplicate_rules': { expectedUpdatedAt: null, value: { name: true, registration: true, channel: true } },
  'settings.site_leads': { expectedUpdatedAt: null, value: DEFAULT_CRM_SITE_LEADS_SETTINGS },
  'person.email_consent': { contactId: id, optIn: true },
  'outreach.draft': { name: 'A', audience: { contactIds: [id] } },
};

// Each entry becomes a suite of its own, so a failure names the operation.
describe.each(Object.entries(smallestData))('the smallest command "%s"', (operation, data) => {
  // toMatchObject lets the result hold more than the input, which defaults need: person.create
  // comes back with a contour that was not sent. A field that the schema dropped or altered still
  // fails.
  test('is read, and nothing of it is lost', () =>
    expect(zCrmMcpCommand.parse({ operation, data })).toMatchObject({ operation, data }));

  // Only the top level is tried. A nested field, such as dueAt in the firstStep of a deal, could
  // become optional without failing this test.
  test('needs each of its fields', () => {
    // Setting a field to undefined has the effect of leaving it out for a required, optional or
    // defaulted field. No issues then means that the command can do without it.
    const isSpare = (field: string) =>
      issuesOf(zCrmMcpCommand, { operation, data: { ...data, [field]: undefined } }).length === 0;
    // Comparing the names with an empty list, and not just a count, makes a failure show which
    // fields are spare.
    expect(Object.keys(data).filter(isSpare)).toEqual([]);
  });
});

// Alike when they archive, so only a "save" shows that each has its own record.
test.each([
  ['address.save', 'address'],
  ['legal_entity.save', 'legalName'],
  ['bank_account.save', 'accountNumber'],
])('"%s" asks for the %s', (operation, field) =>
  expect(issuesOf(zCrmMcpCommand, { operation, data: { ...archiving, action: 'save' } })).toContain(
    `data.${field}: invalid_type`,
  ),
);
