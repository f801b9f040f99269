// Every write of an agent is prepared, approved and only then executed.
// Tokens and digests are checked for their form alone: only the service can tell that one is wrong or too old.
import * as z from 'zod';
import { DEFAULT_LOCALE, zId, zLocale } from '../../base-calls/base-types.ts';
import { digest, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zPlatformMcpAction } from './actions.ts';

export const zPlatformMcpPrepare = z
  .strictObject({
    requestId: zId.describe('A UUID of your own that names this request.'),
    locale: zLocale.default(DEFAULT_LOCALE),
    action: zPlatformMcpAction.describe('What is to be done, told by its kind.'),
  })
  .describe(
    'Prepare one action without carrying it out. The answer holds the token and the digest that executing needs.',
  );
export type PlatformMcpPrepare = z.infer<typeof zPlatformMcpPrepare>;

export const zPlatformMcpExecute = z
  .strictObject({
    preparedToken: text(20, 60_000).describe('The token that preparing returned, unchanged.'),
    confirmation: z.strictObject({
      approved: z.literal(true).describe('The prepared action has been approved. Without approval, do not execute it.'),
      digest: digest.describe('The digest that preparing returned with the token.'),
    }),
  })
  .describe('Carry out an action that has been prepared and approved.');
export type PlatformMcpExecute = z.infer<typeof zPlatformMcpExecute>;

export const platformMcpReceiptStates = ['pending', 'done'] as const;

/** What an execution leaves behind. Once it is done, it holds the operation's HTTP status and answer. */
export const zPlatformMcpReceipt = z.object({
  durable: z.literal(true),
  request_hash: text(),
  status: oneOf(platformMcpReceiptStates),
  http_status: integer().nullable(),
  response: z.unknown().optional(),
});
export type PlatformMcpReceipt = z.infer<typeof zPlatformMcpReceipt>;
