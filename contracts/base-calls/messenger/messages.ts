import * as z from 'zod';
import { flag, integer, list, mapOf, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { callMedia } from '../call-media.ts';
import { zChatAttachment, zFileAttachment } from './attachments.ts';
import { zChatCswStatus, zChatRouteAction } from './management.ts';

export const chatMessageKinds = [
  'text',
  'file',
  'image',
  'video',
  'voice',
  'round',
  'sticker',
  'system',
  'csw',
  'order',
  'proposal',
  'recording',
  'contact',
  'poll',
  'task_handoff',
] as const;
export const zChatMessageKind = oneOf(chatMessageKinds);
export type ChatMessageKind = z.infer<typeof zChatMessageKind>;

export const chatActorKinds = ['user', 'guest', 'bot', 'system'] as const;
export const zChatActorKind = oneOf(chatActorKinds);
export type ChatActorKind = z.infer<typeof zChatActorKind>;

export const chatProposalActions = ['task.create', 'rf.submit', 'models.allowlist.update'] as const;
export const zChatProposalAction = oneOf(chatProposalActions);
export type ChatProposalAction = z.infer<typeof zChatProposalAction>;

/** The notices that the platform posts into a chat; each client has its own text for a key. */
export const chatNoticeKeys = [
  'callTranscribeAnnounce',
  'callTranscriptReady',
  'callMissedAudio',
  'callMissedVideo',
  'recAnnounce',
  'recReady',
  'recMinutesReady',
  'taskNudgeMinutes',
  'taskDueChanged',
  'taskDueRequested',
  'taskDueApproved',
  'taskDueDeclined',
  'assistantWaiting',
] as const;

export const zChatNotice = z.object({
  key: oneOf(chatNoticeKeys),
  /** The values that the text has gaps for. */
  params: mapOf(text(), z.union([text(), z.number()])).optional(),
});
export type ChatNotice = z.infer<typeof zChatNotice>;

/** What a message carries beside its text, by what it is: a call, a nudge, a management message, a proposal … */
export const zChatMgmt = z
  .object({
    type: oneOf(['call', 'call_missed', 'task_nudge']),
    media: callMedia,
    notice: zChatNotice,
    mentions: list(zId),
    /** The message whose overdue reply this one asks for. */
    reply_nudge_of: zId,
    /** Posted in the channel's name. */
    as_channel: flag,
    situation: text(),
    data: text(),
    solution: text(),
    status: zChatCswStatus,
    decided_at: zTimestamp,
    route_positions: list(zId),
    route_step: integer(0),
    route_action: zChatRouteAction,
    route_note: text(),
    files: list(zFileAttachment),
    proposal: z.object({
      action: zChatProposalAction,
      params: valueMap,
      label: text(),
      status: oneOf(['pending', 'done', 'dismissed']).optional(),
    }),
    /** Where a forwarded message comes from. */
    forward: z.object({
      from_user_id: zId.nullable(),
      from_name: text(),
      from_bot: flag.optional(),
      from_channel_id: zId,
      at: zTimestamp,
    }),
  })
  .partial();
export type ChatMgmt = z.infer<typeof zChatMgmt>;

export const zChatMessageReactor = z.object({
  emoji: text(),
  user_id: zId,
  name: text(),
  created_at: zTimestamp,
});
export type ChatMessageReactor = z.infer<typeof zChatMessageReactor>;

/** All reactions with one emoji, as one reader sees them. */
export const zChatReactionAgg = z.object({
  emoji: text(),
  count: integer(),
  mine: flag,
});
export type ChatReactionAgg = z.infer<typeof zChatReactionAgg>;

export const zChatMessage = z.object({
  id: zId,
  channel_id: zId,
  /** The message's number in its channel. */
  seq: integer(0),
  /** The channel's number at the message's last change. */
  updated_seq: integer(0),
  author_id: zId.nullable(),
  actor_kind: zChatActorKind,
  author_position_id: zId.nullable(),
  bot_id: zId.nullable(),
  client_msg_id: zId,
  kind: zChatMessageKind,
  body: text().nullable(),
  entities: list(valueMap).nullable(),
  mgmt: zChatMgmt.nullable(),
  respond_by: zTimestamp.nullable(),
  task_id: zId.nullable(),
  route_root_id: zId.nullish(),
  route_parent_id: zId.nullish(),
  reply_to_id: zId.nullable(),
  forward_of_id: zId.nullable(),
  attachment: zChatAttachment.nullable(),
  sticker_id: zId.nullable(),
  transcript: text().nullish(),
  lang: text().nullish(),
  pinned_at: zTimestamp.nullish(),
  pinned_by: zId.nullish(),
  edited_at: zTimestamp.nullable(),
  deleted_at: zTimestamp.nullable(),
  created_at: zTimestamp,
  reactions: list(zChatReactionAgg).optional(),
});
export type ChatMessage = z.infer<typeof zChatMessage>;

/** Which stretch of a channel to load. */
export const zChatMessageWindowRequest = z.object({
  /** Around this message. */
  messageId: zId.optional(),
  /** Around this number. */
  seq: integer(1).optional(),
  latest: flag.optional(),
  /** Around the reader's first mention after this number. */
  mentionAfter: integer(0).optional(),
});
export type ChatMessageWindowRequest = z.infer<typeof zChatMessageWindowRequest>;

export const zChatMessageWindow = z.object({
  companion_seqs: list(integer(1), 0, 20).optional(),
  rows: list(zChatMessage),
  /** The number that the stretch was loaded around. */
  anchor_seq: integer().nullable(),
  /** The reader's first unread message. */
  unread_from_seq: integer().nullable(),
  /** When the reader marked the channel unread. */
  unread_anchor_at: zTimestamp.nullable(),
  cursor: integer(),
  latest_seq: integer(),
  unavailable: flag,
});
export type ChatMessageWindow = z.infer<typeof zChatMessageWindow>;

/** The replies to one message. */
export const zChatThreadSummary = z.object({
  replyCount: integer(0),
  lastReplyAt: zTimestamp.nullable(),
  participantIds: list(zId),
});
export type ChatThreadSummary = z.infer<typeof zChatThreadSummary>;
