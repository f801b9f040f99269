/*
 * Checks which company and contact imports the contracts accept and which issues the others raise.
 * `testChanges` gets a schema, a base value and cases, each a change laid over the top level of
 * that value with the issues expected of the result. An issue is written as its path and then a
 * message or code, without a path when the rule concerns the whole value. The samples at the top
 * serve both suites, so editing one can shift cases in either.
 */
import { describe, expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, hash, id, otherId } from '../../testing/samples.ts';
import {
  zCrmCompanyFileBatch,
  zCrmCompanyFileInput,
  zCrmCompanyImportApplied,
  zCrmCompanyImportRowInput,
} from './companies.ts';
import {
  isStandaloneContactImport,
  zCrmContactFileBatch,
  zCrmContactFileInput,
  zCrmContactImportApplied,
  zCrmContactImportReceipt,
  zCrmContactImportRowInput,
} from './contacts.ts';

const sourceText = { content: 'Acme;Ana', contour: 'clients', separator: '\t' };
const companyMapping = { columns: ['name', null, null], defaults: { kind: 'org', isClient: true, isSupplier: false } };
/**
 * The highest line allowed: 500,000 line feeds make 500,001 lines.
 */
const rowOrigin = { sourceHash: hash, mappingHash: hash, sourceLine: 500_001 };
const badMapping = ['columns: Invalid column mapping'];

describe('an import of companies', () => {
  const source = { ...sourceText, ...companyMapping };
  // The texts differ only in outer spaces and the ids differ, so the clash shows that values are
  // trimmed before they are compared.
  const bindings = [
    { value: 'Food', id },
    { value: ' Food ', id: otherId },
  ];
  // The two nulls of the base mapping are no repeat, because skipped columns are left out of that
  // check. Sheet rows may leave gaps, as 2 and 4 do, but must rise strictly.
  testChanges('a source', zCrmCompanyFileInput, source, [
    [{ columns: ['email'] }, badMapping],
    [{ columns: ['name', 'name'] }, badMapping],
    [{ worksheet: { name: 'Sheet', rows: [2, 4] } }, []],
    [{ worksheet: { name: 'Sheet', rows: [2, 2] } }, ['worksheet.rows: custom']],
    [{ references: { categories: [], positions: bindings } }, ['references.positions: custom']],
  ]);

  const choice = { line: 1, matchId: null, matchVersion: null };
  testChanges('a batch', zCrmCompanyFileBatch, { source, choices: [choice, { ...choice, line: 2 }] }, [
    [{ choices: [choice, choice] }, ['choices: custom']],
    [{ choices: [{ ...choice, matchId: id }] }, ['choices.0: custom']],
  ]);

  const input = {
    companyId: null,
    expectedUpdatedAt: null,
    kind: 'org',
    contour: 'clients',
    name: 'Acme',
    regNo: ' ',
    taxNo: '',
    notes: '',
    isClient: true,
    isSupplier: false,
    responsiblePositionId: null,
    channels: [],
  };
  const overwrites = ['Import cannot overwrite company profiles'];
  // The base row points to an existing company, so it may carry neither that company's id in
  // `input` nor a registration or tax number. The blank `regNo` counts as empty. The two category
  // ids are one id in two spellings, which clash once lower-cased.
  testChanges('a row', zCrmCompanyImportRowInput, { ...rowOrigin, input, matchId: id, matchVersion: at }, [
    [{ input: { ...input, companyId: id, expectedUpdatedAt: at } }, overwrites],
    [{ input: { ...input, regNo: '1' } }, overwrites],
    [{ input: { ...input, taxNo: '1' } }, overwrites],
    [{ matchVersion: null }, overwrites],
    [
      { details: { categoryIds: [id, id.toUpperCase()], address: null, legalEntity: null } },
      ['details.categoryIds: custom'],
    ],
  ]);

  // "unavailable" and a null company go together: either one without the other is refused.
  testChanges('a result', zCrmCompanyImportApplied, { status: 'created', companyId: id, replayed: false }, [
    [{ companyId: null }, ['custom']],
    [{ status: 'unavailable' }, ['custom']],
    [{ status: 'unavailable', companyId: null }, []],
  ]);
});

describe('an import of contacts', () => {
  const source = { ...sourceText, columns: [null, 'fullName', null], defaultCompanyId: null };
  // A last name alone will do, but a full name can't stand beside a first name. A wrong mapping
  // within `companyImport` is reported under the outer `columns`.
  testChanges('a source', zCrmContactFileInput, source, [
    [{ columns: ['lastName'] }, []],
    [{ columns: ['email'] }, badMapping],
    [{ columns: ['fullName', 'firstName'] }, badMapping],
    [{ columns: ['fullName', 'note', 'note'] }, badMapping],
    [{ companyImport: { ...companyMapping, columns: ['email'] } }, badMapping],
    [{ companyImport: companyMapping, content: '' }, ['content: too_small']],
  ]);

  // Each change must still form a valid source, since `parse` throws before the function is
  // reached otherwise.
  test.each([
    [{}, true],
    [{ columns: ['company', 'fullName'] }, false],
    [{ defaultCompanyId: id }, false],
    [{ companyImport: companyMapping }, false],
  ])('with %j stands alone: %s', (change, isStandalone) =>
    expect(isStandaloneContactImport(zCrmContactFileInput.parse({ ...source, ...change }))).toBe(isStandalone),
  );

  const match = { companyId: id, companyVersion: at, contactId: null, contactVersion: null };
  testChanges('a batch', zCrmContactFileBatch, { source, choices: [{ ...match, line: 1 }] }, [
    [{ choices: [{ ...match, line: 1, contactId: id }] }, ['choices.0: custom']],
  ]);

  const values = { fullName: 'Ana', title: '', note: '' };
  // Here the match lies in the row itself, so its broken pair is reported without a path, not
  // under `choices.0` as in a batch.
  testChanges('a row', zCrmContactImportRowInput, { ...rowOrigin, contour: 'clients', values, ...match }, [
    [{ companyVersion: null }, ['custom']],
    [{ values: { ...values, fullName: undefined } }, ['values.fullName: invalid_type']],
  ]);

  const result = { status: 'existing', companyId: null, contactId: id, replayed: true };
  // The base names no company, so "unavailable" needs only the contact cleared; a company left in
  // place is refused too.
  testChanges('a result', zCrmContactImportApplied, result, [
    [{ contactId: null }, ['custom']],
    [{ status: 'unavailable' }, ['custom']],
    [{ status: 'unavailable', contactId: null, companyId: id }, ['custom']],
    [{ status: 'unavailable', contactId: null }, []],
  ]);

  const receipt = {
    id,
    tenant_id: id,
    source_hash: hash,
    mapping_hash: hash,
    source_line: 1,
    input_hash: hash,
    contour: 'clients',
    company_id: id,
    contact_id: id,
    created_person: true,
    created_link: true,
    created_by: null,
    created_at: at,
  };
  // A new person without a new link is accepted only when the receipt is marked `standalone`.
  testChanges('a receipt', zCrmContactImportReceipt, receipt, [
    [{ created_link: false }, ['custom']],
    [{ created_link: false, standalone: true }, []],
    [{ created_link: false, created_person: false }, []],
  ]);
});
