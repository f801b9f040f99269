// The error codes that outside clients of the public translation API act on.
import * as z from 'zod';
import { flag, oneOf, text } from '../../validation/vocabulary.ts';

export const translationApiErrorCodes = [
  'invalid_request',
  'invalid_key',
  'insufficient_scope',
  'forbidden',
  'not_found',
  'not_ready',
  'idempotency_conflict',
  'request_in_progress',
  'expired',
  'payload_too_large',
  'text_too_long',
  'unsupported_language',
  'invalid_text',
  'rate_limited',
  'too_many_active_tasks',
  'daily_budget_exceeded',
  'unavailable',
  'not_configured',
] as const;
export const zTranslationApiErrorCode = oneOf(translationApiErrorCodes);
export type TranslationApiErrorCode = z.infer<typeof zTranslationApiErrorCode>;

export const zTranslationApiError = z.strictObject({
  error: z.strictObject({ code: zTranslationApiErrorCode, message: text(), retryable: flag }),
});
export type TranslationApiError = z.infer<typeof zTranslationApiError>;

/** The options of a rule whose failure the client hears under a code of its own. */
export const failsWith = (apiCode: TranslationApiErrorCode) => ({ params: { apiCode } });

const apiCodeOf = (issue: z.core.$ZodIssue) =>
  issue.code === 'custom' ? translationApiErrorCodes.find((code) => code === issue.params?.apiCode) : undefined;

/** The code of a rejected request: that of its first issue if every issue has one, else "invalid_request". */
export function translationApiErrorCode(failure: { issues: readonly z.core.$ZodIssue[] }): TranslationApiErrorCode {
  const codes = failure.issues.map(apiCodeOf);
  const [first] = codes;
  return first && !codes.includes(undefined) ? first : 'invalid_request';
}
