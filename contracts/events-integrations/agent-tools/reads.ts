/*
 * Describes what an agent sends to search for tools, to read a company's history and to run code.
 * The history input serves twice: as a tool input and as the input of the one ready-made recipe. A
 * code run can carry prepared actions in the same form that executing a single one takes, so
 * token, approval and digest are checked alike in both places.
 */
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { mailAccountId, mailFolderName } from '../../crm/mailboxes/personal-mail.ts';
import { unionAsToolInput } from '../../validation/tool-input.ts';
import { integer, list, text, trimmedText } from '../../validation/vocabulary.ts';
import { zPlatformMcpExecute } from './execution.ts';

export const zPlatformMcpToolSearch = z
  .strictObject({
    query: trimmedText(1, 200).describe('Words for what the tool should do.'),
    limit: integer(1, 10).default(5).describe('The most tools to return.'),
  })
  .describe("Search the platform's tools.");
export type PlatformMcpToolSearch = z.infer<typeof zPlatformMcpToolSearch>;

/**
 * `originalMail` may be left out as a whole, but once given it needs all three of its fields, as
 * none has a default.
 */
export const zPlatformMcpHistoryInput = z
  .strictObject({
    companyId: zId,
    maxPages: integer(1, 2).default(1).describe('The most pages of history to read.'),
    originalMail: z
      .strictObject({
        account_id: mailAccountId.describe('The mail account.'),
        folders: list(mailFolderName, 1, 10).describe('The folders to search.'),
        query: text(1, 500).describe('What to search for.'),
      })
      .optional()
      .describe('Also look for the original mail in a mailbox.'),
  })
  .describe('Read the history of a CRM company.');
export type PlatformMcpHistoryInput = z.infer<typeof zPlatformMcpHistoryInput>;

/**
 * Shared by both variants of a run, so an absent list is read as an empty one in either. Five
 * actions with tokens of 60,000 characters add up to 300,000 characters at most.
 */
const approvedActions = list(zPlatformMcpExecute, 0, 5)
  .default([])
  .describe('The prepared and approved actions that the run may execute.');

/** A request to the code runner. */
export const zPlatformMcpCode = unionAsToolInput(
  z.union([
    z
      .strictObject({
        code: text(1, 16_000),
        input: z.unknown().optional().describe('Any value, handed to the code.'),
        approvedActions,
      })
      .describe('Run code of your own.'),
    z
      .strictObject({ recipe: z.literal('company_history'), input: zPlatformMcpHistoryInput, approvedActions })
      .describe('Run a ready-made recipe.'),
  ]),
  'Run either code or a recipe, never both.',
);
export type PlatformMcpCode = z.infer<typeof zPlatformMcpCode>;
