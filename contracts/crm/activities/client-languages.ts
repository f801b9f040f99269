import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';
import { screeningLangs } from '../screenings/choices.ts';

/** The languages in which clients are served. */
export const crmClientLangs = screeningLangs;
export const zCrmClientLang = oneOf(crmClientLangs);
export type CrmClientLang = z.infer<typeof zCrmClientLang>;

/** A language in which a position serves clients. */
export const zCrmPositionLang = z.object({
  position_id: zId,
  /** Only the command that sets it keeps to `crmClientLangs`. */
  lang: text(2, 5),
  sort: integer(),
  created_at: zTimestamp,
});
export type CrmPositionLang = z.infer<typeof zCrmPositionLang>;
