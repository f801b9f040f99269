/*
 * Describes an address of a company as it is read, and the changes that can be asked for. The
 * `action` picks the shape of a change: saving carries the whole content, while archiving and
 * restoring carry only the id and version.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { allOrNone, flag, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';

export const zCrmAddress = z.object({
  id: zId,
  companyId: zId,
  /** Free text. */
  kind: text(),
  address: text(),
  region: text().nullable(),
  note: text().nullable(),
  verifiedAt: zTimestamp.nullable(),
  archivedAt: zTimestamp.nullable(),
  updatedAt: zTimestamp,
});
export type CrmAddress = z.infer<typeof zCrmAddress>;

/**
 * A new address has neither id nor version, an existing one has both. Archiving and restoring
 * already demand both by type, so the last check can fail only for "save".
 */
export const zCrmAddressAction = z
  .discriminatedUnion('action', [
    z.object({
      companyId: zId,
      /** Null for a new address. */
      id: zId.nullable(),
      expectedUpdatedAt: zTimestamp.nullable(),
      action: z.literal('save'),
      kind: trimmedText(0, 500),
      address: trimmedText(1, 10_000),
      region: trimmedText(0, 500).nullable(),
      note: trimmedText(0, 10_000).nullable(),
      verified: flag,
    }),
    z.object({
      companyId: zId,
      id: zId,
      expectedUpdatedAt: zTimestamp,
      action: oneOf(['archive', 'restore']),
    }),
  ])
  .refine((change) => allOrNone(change.id, change.expectedUpdatedAt), {
    error: 'An existing address requires its version',
    path: ['expectedUpdatedAt'],
  });
export type CrmAddressAction = z.infer<typeof zCrmAddressAction>;
