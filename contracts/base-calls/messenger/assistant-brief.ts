import * as z from 'zod';
import { integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { zId } from '../base-types.ts';

/** What a user wants the assistant to tell about a channel. */
export const chatBriefIntents = ['summary', 'missed', 'ask', 'graph'] as const;
export const zChatBriefIntent = oneOf(chatBriefIntents);
export type ChatBriefIntent = z.infer<typeof zChatBriefIntent>;

export const zChatBriefPoint = z.object({
  text: text(1, 1000),
  /** The number and id of the message that the point refers to. */
  seq: integer().nullable(),
  messageId: zId.nullable(),
});
export type ChatBriefPoint = z.infer<typeof zChatBriefPoint>;

/** A task that the assistant offers to create. */
export const zChatBriefProposal = z.object({
  action: z.literal('task.create'),
  label: text(0, 200).nullable(),
  params: z.object({
    title: text(1, 300),
    /** Any text, such as "by Friday". */
    due_at: text().nullable(),
    priority: oneOf(['low', 'normal', 'high', 'urgent']).nullable(),
    description: text(0, 2000).nullable(),
  }),
});
export type ChatBriefProposal = z.infer<typeof zChatBriefProposal>;

export const zChatBrief = z.object({
  intent: zChatBriefIntent,
  /** How many messages the assistant took into account. */
  considered: integer(0),
  points: list(zChatBriefPoint, 0, 8),
  answer: text(0, 8000).nullable(),
  proposal: zChatBriefProposal.nullable(),
});
export type ChatBrief = z.infer<typeof zChatBrief>;
