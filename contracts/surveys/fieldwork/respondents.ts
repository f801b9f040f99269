import type * as z from 'zod';
import { baseEntity, zId, zTimestamp } from '../../base-calls/base-types.ts';
import { digest, oneOf, text } from '../../validation/vocabulary.ts';

/** Holds nothing personal: that is in the respondent's contacts, enciphered. */
export const zSurveyRespondent = baseEntity.extend({
  erased_at: zTimestamp.nullable(),
});
export type SurveyRespondent = z.infer<typeof zSurveyRespondent>;

/** An address or a number, which is never stored in the clear. */
export const encipheredContactFields = {
  ciphertext: text(1),
  /** Names the key that enciphered it. */
  key_version: text(1),
  value_hash: digest,
};

export const zSurveyContact = baseEntity.extend({
  respondent_id: zId,
  kind: oneOf(['email', 'phone']),
  ...encipheredContactFields,
  verified_at: zTimestamp.nullable(),
});
export type SurveyContact = z.infer<typeof zSurveyContact>;
