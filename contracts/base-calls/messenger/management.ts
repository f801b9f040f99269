// Management messages: completed staff work ("csw") and orders, which travel from position to position.
import * as z from 'zod';
import { digest, flag, integer, list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';
import { zFileAttachment } from './attachments.ts';

export const chatCswStatuses = ['pending', 'approved', 'declined', 'returned'] as const;
export const zChatCswStatus = oneOf(chatCswStatuses);
export type ChatCswStatus = z.infer<typeof zChatCswStatus>;

export const chatRouteActions = ['forward', 'send_back'] as const;
export const zChatRouteAction = oneOf(chatRouteActions);
export type ChatRouteAction = z.infer<typeof zChatRouteAction>;

export const zManagementAddress = z.object({
  channelId: zId.nullish(),
  body: text(0, 4000),
  /** The position in whose name the sender writes. */
  selfPositionId: zId,
  targetPositionId: zId.nullish(),
  routePositionIds: list(zId, 0, 50).nullish(),
  ccPositionIds: list(zId, 0, 10).nullish(),
});
export type ManagementAddress = z.infer<typeof zManagementAddress>;

/** What a client sends to post a management message. */
export const zManagementInput = zManagementAddress.extend({
  clientMsgId: zId.optional(),
  taskId: zId.optional(),
  notifyPositionId: zId.nullish(),
  kind: oneOf(['csw', 'order']),
  respondBy: zTimestamp.nullish(),
  csw: z
    .object({
      situation: trimmedText(1, 4000),
      data: text(0, 4000).optional(),
      solution: trimmedText(1, 4000),
    })
    .nullish(),
  files: list(zFileAttachment.extend({ size: integer(0) }), 0, 10).nullish(),
});
export type ManagementInput = z.infer<typeof zManagementInput>;

/** Where a prepared management message goes. */
export const zPreparedManagementAddress = z.object({
  channelId: zId,
  notifyPositionId: zId.nullable(),
});
export type PreparedManagementAddress = z.infer<typeof zPreparedManagementAddress>;

/** Why no recipient could be settled, with the positions that the sender may choose from. */
export const zManagementRecipientIssue = z.object({
  error: text(),
  recipientState: oneOf(['selection_required', 'unavailable']),
  recipientPositionIds: list(zId),
});
export type ManagementRecipientIssue = z.infer<typeof zManagementRecipientIssue>;

export const zChatTaskRecipient = z.object({
  user_id: zId,
  position_id: zId.nullable(),
});
export type ChatTaskRecipient = z.infer<typeof zChatTaskRecipient>;

/** What a reader may do with a management message on its route. */
export const zChatRouteState = z.object({
  message_id: zId,
  /** The first message of the route. */
  root_id: zId.nullable(),
  /** The message that the route has reached. */
  head_id: zId.nullable(),
  is_legacy: flag,
  status: text().nullable(),
  head_status: text().nullable(),
  can_decide: flag,
  can_forward: flag,
  /** The steps to which the message may go back. */
  send_back_steps: list(integer(0)),
});
export type ChatRouteState = z.infer<typeof zChatRouteState>;

/** The intent to run a command, tied to the message that brought it up. */
export const zChatCommandIntent = z.object({
  message_id: zId,
  tenant_id: zId,
  fingerprint: digest,
});
export type ChatCommandIntent = z.infer<typeof zChatCommandIntent>;
