/*
 * Checks the rules that span several fields of a researched brief, from a single source through a
 * fact to the whole brief, and then those of roles and company profiles. Each case changes a valid
 * base value and lists the issues expected; the nested base values build on one another.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { zCrmBriefStoreInput } from './brief.ts';
import { zCrmCompanyProfileInput, zCrmCompanyRoleInput } from './company-roles.ts';
import { zCrmBriefFactInput, zCrmBriefSource } from './fact.ts';

const source = { kind: 'web', url: 'https://example.com/about', title: null, quote: null, ref: null };
// A blank address breaks two rules, being neither a valid URL nor a source for the web kind. A
// message needs its reference beside the quote: the same quote passes once `ref` is "17".
testChanges('a source', zCrmBriefSource, source, [
  [{ url: 'ftp://example.com' }, ['url: http_url_required']],
  [{ url: 'https://:secret@example.com' }, ['url: http_url_required']],
  [{ url: null }, ['url: web_source_needs_url']],
  [{ url: ' ' }, ['url: http_url_required', 'url: web_source_needs_url']],
  [{ kind: 'message', url: null, quote: 'We sell tea.' }, ['quote: message_source_needs_quote']],
  [{ kind: 'message', url: null, quote: 'We sell tea.', ref: '17' }, []],
]);

const fact = { target: 'brand', fieldId: null, value: 'Yumi', confidence: 'high', sources: [source] };
// The field id and the target "custom" require each other, so either one alone fails. A value that
// is not normalised is refused, not corrected.
testChanges('a fact', zCrmBriefFactInput, fact, [
  [{ target: 'custom' }, ['fieldId: custom_field_mismatch']],
  [{ fieldId: id }, ['fieldId: custom_field_mismatch']],
  [{ target: 'email', value: 'Ana@example.com' }, ['value: value_not_normalized']],
]);

const attempts = ['a', 'b', 'c', 'd', 'e'];
const customFact = (fieldId: string) => ({ ...fact, target: 'custom', fieldId });
// Of three equal brands, the second and third are each reported, and "YUMI" counts as "Yumi". The
// same value may stand under another target or in two different custom fields. Four attempts are
// too few for "not_found", while "skipped" raises no complaint about having none.
testChanges(
  'a brief',
  zCrmBriefStoreInput,
  {
    companyId: id,
    runId: id,
    outcome: 'found',
    summary: 'Sells tea.',
    attempts,
    model: null,
    agentRunId: null,
    facts: [fact],
  },
  [
    [{ summary: null }, ['summary: summary_required']],
    [{ outcome: null }, ['summary: summary_without_outcome']],
    [{ outcome: 'not_found' }, ['facts: facts_without_company']],
    [{ outcome: 'not_found', attempts: attempts.slice(1), facts: [] }, ['attempts: five_attempts_required']],
    [{ outcome: 'skipped', attempts: [] }, ['facts: facts_without_company']],
    [{ outcome: null, summary: null, facts: [] }, ['facts: facts_required']],
    [{ facts: [fact, { ...fact, value: 'YUMI' }, fact] }, ['facts: duplicate_fact', 'facts: duplicate_fact']],
    [{ facts: [fact, { ...fact, target: 'name' }, customFact(id), customFact(otherId)] }, []],
  ],
);

// Changing an existing role requires the version that the editor saw.
testChanges(
  'a role',
  zCrmCompanyRoleInput,
  { id, expectedUpdatedAt: at, key: 'retailer', name: { en: 'Retailer' }, aliases: [], archived: false },
  [[{ expectedUpdatedAt: null }, ['role_version_required']]],
);

// Key and status go together: both null passes, a key without a status does not.
testChanges(
  'a profile',
  zCrmCompanyProfileInput,
  { companyId: id, expectedUpdatedAt: at, countryCode: null, roleKey: null, roleStatus: null, foundedYear: null },
  [[{ roleKey: 'retailer' }, ['role_status_mismatch']]],
);
