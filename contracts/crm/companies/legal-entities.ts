/*
 * Defines the shapes in which a company's legal entity is stored, changed, listed and copied. One
 * set of descriptive fields is spread into the stored record, the save action and the snapshot, so
 * a change to it reaches all three. These objects are strict: an unknown key is refused.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { allOrNone, countryCode, flag, list, oneOf, trimmedText } from '../../validation/vocabulary.ts';

/**
 * Null and an empty string both pass in the three optional text fields, so a reader must handle
 * either.
 */
export const legalEntityFields = {
  legalName: trimmedText(1, 500),
  countryCode: countryCode.nullable(),
  registrationNumber: trimmedText(0, 200).nullable(),
  taxNumber: trimmedText(0, 200).nullable(),
  registeredAddress: trimmedText(0, 2000).nullable(),
};

export const zCrmLegalEntity = z.strictObject({
  ...legalEntityFields,
  id: zId,
  companyId: zId,
  archivedAt: zTimestamp.nullable(),
  createdAt: zTimestamp,
  updatedAt: zTimestamp,
});
export type CrmLegalEntity = z.infer<typeof zCrmLegalEntity>;

/**
 * `action` picks the variant. A save with null `id` and null `expectedUpdatedAt` creates; with
 * just one of them null it fails the final rule. Archive and restore demand both by type.
 */
export const zCrmLegalEntityAction = z
  .discriminatedUnion('action', [
    z.strictObject({
      /** Null for a new legal entity. */
      id: zId.nullable(),
      companyId: zId,
      expectedUpdatedAt: zTimestamp.nullable(),
      action: z.literal('save'),
      ...legalEntityFields,
    }),
    z.strictObject({
      id: zId,
      companyId: zId,
      expectedUpdatedAt: zTimestamp,
      action: oneOf(['archive', 'restore']),
    }),
  ])
  .refine((change) => allOrNone(change.id, change.expectedUpdatedAt), 'Legal entity version required');
export type CrmLegalEntityAction = z.infer<typeof zCrmLegalEntityAction>;

export const zCrmLegalEntityPage = z.strictObject({
  rows: list(zCrmLegalEntity),
  canManage: flag,
});
export type CrmLegalEntityPage = z.infer<typeof zCrmLegalEntityPage>;

/** A legal entity as it was when another record took it. */
export const zCrmLegalEntitySnapshot = z.strictObject({
  ...legalEntityFields,
  legalEntityId: zId,
  companyId: zId,
  /** The version that was copied. */
  legalEntityUpdatedAt: zTimestamp,
  capturedAt: zTimestamp,
});
export type CrmLegalEntitySnapshot = z.infer<typeof zCrmLegalEntitySnapshot>;
