import type * as z from 'zod';
import { baseEntity, zId } from '../../base-calls/base-types.ts';
import { text } from '../../validation/vocabulary.ts';

/** Ties one of our records to its identifier in an outside system. */
export const zExternalRef = baseEntity.extend({
  /** The kind of our record. */
  entity_type: text(1),
  our_id: zId,
  system: text(1),
  external_id: text(1),
});
export type ExternalRef = z.infer<typeof zExternalRef>;
