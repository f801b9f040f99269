import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, text, textMap } from '../../validation/vocabulary.ts';

/** A saved view of any list of the platform. The CRM's registry has its own, `zCrmView`. */
export const zSavedView = z.object({
  id: zId,
  owner_id: zId,
  /** The list that it belongs to. */
  section: text(1),
  name: text(1),
  filter: textMap,
  shared: flag,
  created_at: zTimestamp,
});
export type SavedView = z.infer<typeof zSavedView>;
