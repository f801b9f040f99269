/*
 * Describes the test links of a wave: the stored record, which keeps a digest of the token, and
 * the request that creates one.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, integer } from '../../validation/vocabulary.ts';

/**
 * Shared by both schemas, so a request cannot ask for more uses than a record can hold.
 */
const allowedUses = integer(1, 20);

/** A link for the testers of a wave. */
export const zSurveyTestInvite = z.object({
  id: zId,
  token_hash: digest,
  wave_id: zId,
  created_by: zId,
  uses: integer(0),
  max_uses: allowedUses,
  expires_at: zTimestamp,
  revoked_at: zTimestamp.nullable(),
  created_at: zTimestamp,
});
export type SurveyTestInvite = z.infer<typeof zSurveyTestInvite>;

/**
 * At most 168 hours, which is seven days.
 */
export const zSurveyTestInviteRequest = z.object({
  wave_id: zId,
  max_uses: allowedUses,
  /** How long the link is valid. */
  hours: integer(1, 168),
});
export type SurveyTestInviteRequest = z.infer<typeof zSurveyTestInviteRequest>;
