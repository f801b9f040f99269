/*
 * Defines a bank account as stored, changed, copied into another record and listed. The field
 * groups build on each other: the payment fields are shared by all these shapes, while the note
 * and primary flag are left out of the copy. A change is first matched to its shape by `action`,
 * then checked for rules that span several fields.
 */
import * as z from 'zod';
import { zCurrency, zId, zTimestamp } from '../../base-calls/base-types.ts';
import {
  allOrNone,
  findings,
  flag,
  lengthBetween,
  list,
  matching,
  oneOf,
  text,
  trimmedText,
} from '../../validation/vocabulary.ts';

/** What a payment needs of an account. */
const paymentFields = {
  accountNumber: trimmedText(1, 100),
  currencyCode: matching(/^[A-Z]{3}$/, zCurrency.check(z.trim())),
  bankName: trimmedText(0, 500).nullable(),
  bic: text().check(z.trim(), z.toUpperCase(), lengthBetween(0, 11)).nullable(),
  beneficiaryName: trimmedText(0, 500).nullable(),
};

const accountFields = {
  ...paymentFields,
  note: trimmedText(0, 2000).nullable(),
  isPrimary: flag,
};

/**
 * An account that comes without `legalEntityId` is read as having null there.
 */
export const zCrmBankAccount = z.strictObject({
  ...accountFields,
  id: zId,
  companyId: zId,
  /** The holder of the account. */
  legalEntityId: zId.nullable().default(null),
  archivedAt: zTimestamp.nullable(),
  createdAt: zTimestamp,
  updatedAt: zTimestamp,
});
export type CrmBankAccount = z.infer<typeof zCrmBankAccount>;

const changedAccount = {
  /** Null for a new account. */
  id: zId.nullable(),
  companyId: zId,
  expectedUpdatedAt: zTimestamp.nullable(),
};

/** ISO 9362: bank and country, place, and perhaps the branch. */
const bicPattern = /^[A-Z]{6}[A-Z0-9]{2}(?:[A-Z0-9]{3})?$/;

/**
 * Archiving and restoring take no account fields, and the strict shape refuses them if sent.
 */
export const zCrmBankAccountAction = z
  .discriminatedUnion('action', [
    z.strictObject({ ...changedAccount, action: z.literal('save'), ...accountFields, legalEntityId: zId.nullable() }),
    z.strictObject({ ...changedAccount, action: oneOf(['archive', 'restore']) }),
  ])
  .check(
    findings(function* (change) {
      // Reporting does not stop here, so one change can yield several issues.
      if (!allOrNone(change.id, change.expectedUpdatedAt)) yield 'Account version required';
      if (change.action !== 'save') {
        if (change.id === null) yield 'Account required';
        // The rules below read fields that only "save" has.
        return;
      }
      // An existing account may still be saved without a legal entity; only a new one must name
      // it.
      if (change.id === null && change.legalEntityId === null)
        yield { message: 'Legal entity required', path: ['legalEntityId'] };
      // Refuses input made of punctuation alone, such as "- -", which passes the length rule.
      if (!/[A-Za-z0-9]/.test(change.accountNumber)) yield { message: 'Invalid account', path: ['accountNumber'] };
      // Null and an empty BIC both skip the pattern, so the field can be left blank.
      if (change.bic && !bicPattern.test(change.bic)) yield { message: 'Invalid BIC', path: ['bic'] };
    }),
  );
export type CrmBankAccountAction = z.infer<typeof zCrmBankAccountAction>;

/** A bank account as it was when another record took it. */
export const zCrmBankAccountSnapshot = z.strictObject({
  ...paymentFields,
  accountId: zId,
  companyId: zId,
  legalEntityId: zId.nullish(),
  /** The version that was copied. */
  accountUpdatedAt: zTimestamp,
  capturedAt: zTimestamp,
});
export type CrmBankAccountSnapshot = z.infer<typeof zCrmBankAccountSnapshot>;

export const zCrmBankAccountPage = z.strictObject({
  rows: list(zCrmBankAccount),
  canManage: flag,
});
export type CrmBankAccountPage = z.infer<typeof zCrmBankAccountPage>;
