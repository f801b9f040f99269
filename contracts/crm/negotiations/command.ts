/*
 * Describes the commands that change negotiations, and the receipt that keeps a handled one.
 * `action` selects the shape of `data`, which refuses unknown keys. Field schemas come from the
 * stored records, so a command is held to the same limits as the record it changes.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, trimmedText } from '../../validation/vocabulary.ts';
import { zCrmMarket } from './market.ts';
import { zCrmNegotiation, zCrmNegotiationDetails } from './negotiation.ts';

/**
 * Changing one of these in the market schema changes the market command too.
 */
const { country_code, name, notes } = zCrmMarket.shape;
/**
 * `priority` is required on creation and optional in an update, where `kind` can't be given at
 * all.
 */
const { priority, kind, revision } = zCrmNegotiation.shape;
const enteredText = trimmedText(1, 4000);

export const zCrmNegotiationCommand = z.discriminatedUnion('action', [
  z.object({
    action: z.literal('market'),
    data: z.strictObject({ country_code, name, notes: notes.default('') }),
  }),
  z.object({
    action: z.literal('create'),
    data: z.strictObject({
      market_id: zId,
      company_id: zId,
      stage_id: zId,
      title: enteredText,
      responsible_user_id: zId,
      priority,
      kind,
      next_step: enteredText,
      next_at: zTimestamp,
    }),
  }),
  z.object({
    action: z.literal('update'),
    data: z.strictObject({
      deal_id: zId,
      /** The revision that was read. */
      revision,
      /** What came of the last step. */
      result: enteredText,
      next_step: enteredText,
      next_at: zTimestamp,
      stage_id: zId.optional(),
      lost_reason: enteredText.optional(),
      /** Replaces all terms: one that is left out is emptied. */
      details: zCrmNegotiationDetails.optional(),
      priority: priority.optional(),
    }),
  }),
  z.object({
    action: z.literal('member'),
    data: z.strictObject({ deal_id: zId, user_id: zId, enabled: flag }),
  }),
]);
/**
 * This is the type after parsing, so `notes` of a market command is a string even if the sender
 * left it out.
 */
export type CrmNegotiationCommand = z.infer<typeof zCrmNegotiationCommand>;

/** The stored record of a command that was handled. */
export const zCrmNegotiationCommandReceipt = z.object({
  tenant_id: zId,
  request_id: zId,
  actor_id: zId,
  payload: zCrmNegotiationCommand,
  result_id: zId,
  created_at: zTimestamp,
});
export type CrmNegotiationCommandReceipt = z.infer<typeof zCrmNegotiationCommandReceipt>;
