// The fields that many manufacturing records share. None of them is public.
import * as z from 'zod';
import { zId, zTimestamp } from '../base-calls/base-types.ts';
import { isBlank } from '../validation/plain-text.ts';
import { integer, oneOf } from '../validation/vocabulary.ts';
import { MAX_QUANTITY, MAX_WIDE_QUANTITY } from './quantity-limit.ts';
import { zManufacturingNote } from './values.ts';

export const positiveQuantity = integer(1, MAX_QUANTITY);

/** A total of stock or usage, which may exceed what one lot or line holds. */
export const wideQuantity = integer(0, MAX_WIDE_QUANTITY);

/** The place of an area, stage or reason among its kind. */
export const sortPosition = integer(0, 100_000);

/** A note that says something. The issue stands at the note, not at its `original`. */
export const nonBlankNote = (message?: string) =>
  zManufacturingNote.refine(({ original }) => !isBlank(original), message);

/** The head of a tenant's stored records. */
export const zManufacturingTenantRecord = z.object({
  id: zId,
  tenant_id: zId,
  created_at: zTimestamp,
  updated_at: zTimestamp,
});

export const actorFields = {
  /** The user who acted. */
  actor_id: zId.nullable(),
  /** The shop-floor terminal that it came from. */
  terminal_id: zId.nullable().default(null),
  /** The person recorded at that terminal. */
  actor_person_id: zId.nullable().default(null),
};

/** Whether an entry belongs to the workflow or to purchasing. */
export const readScope = oneOf(['workflow', 'purchasing']);
