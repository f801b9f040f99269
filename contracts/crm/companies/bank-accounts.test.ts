/*
 * Checks the rules for changing bank accounts and legal entities. Each table starts from a valid
 * input, and its rows pair a few replaced fields with the exact issues expected, an empty list
 * meaning that the change passes.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { zCrmBankAccountAction } from './bank-accounts.ts';
import { zCrmLegalEntityAction } from './legal-entities.ts';

const newRecord = { id: null, companyId: id, expectedUpdatedAt: null, action: 'save' };
const archiving = { id, companyId: id, expectedUpdatedAt: at, action: 'archive' };

const account = {
  ...newRecord,
  accountNumber: 'RS35 2600',
  currencyCode: 'eur',
  bankName: null,
  bic: '    abcdrs22    ',
  beneficiaryName: null,
  note: null,
  isPrimary: true,
  legalEntityId: id,
};

test('currency and BIC are held in capitals', () =>
  expect(zCrmBankAccountAction.parse(account)).toMatchObject({ currencyCode: 'EUR', bic: 'ABCDRS22' }));

// "ABCDRS22X" has 9 characters: within the limit of 11, but a BIC has 8 or 11. " EUR" is too big
// because its length is measured before trimming, while "eu " passes that and fails the pattern as
// "EU".
testChanges('a new account', zCrmBankAccountAction, account, [
  [{ id }, ['Account version required']],
  [{ legalEntityId: null }, ['legalEntityId: Legal entity required']],
  [{ legalEntityId: null, id, expectedUpdatedAt: at }, []],
  [{ accountNumber: '- -', bic: 'ABCDRS22X' }, ['accountNumber: Invalid account', 'bic: Invalid BIC']],
  [{ bic: 'ABCDRS22XXX' }, []],
  [{ bic: '' }, []],
  [{ currencyCode: 'eu ' }, ['currencyCode: invalid_format']],
  [{ currencyCode: ' EUR' }, ['currencyCode: too_big']],
]);

// With both null the pair agrees, so only the missing account is reported; with the id alone null,
// both rules fail.
testChanges('archiving an account', zCrmBankAccountAction, archiving, [
  [{ id: null, expectedUpdatedAt: null }, ['Account required']],
  [{ id: null }, ['Account version required', 'Account required']],
]);

testChanges(
  'a new legal entity',
  zCrmLegalEntityAction,
  {
    ...newRecord,
    legalName: 'Delta d.o.o.',
    countryCode: 'RS',
    registrationNumber: null,
    taxNumber: null,
    registeredAddress: null,
  },
  [[{ expectedUpdatedAt: at }, ['Legal entity version required']]],
);

// Here the type itself refuses a null id, so the issue names the field.
testChanges('archiving a legal entity', zCrmLegalEntityAction, archiving, [[{ id: null }, ['id: invalid_type']]]);
