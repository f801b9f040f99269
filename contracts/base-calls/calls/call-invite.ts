import * as z from 'zod';
import { areDistinct, flag, integer, list, oneOf, textMap } from '../../validation/vocabulary.ts';
import { zId } from '../base-types.ts';
import { zCallReadFailure } from './call-status.ts';

/** The tenant setting that holds how many members a group call may ring. */
export const CALL_GROUP_RING_LIMIT_KEY = 'chat_group_ring_limit';

/** What the caller learns before a group is rung: whether to choose the members, and from whom. */
export const zCallInvitePreflight = z.discriminatedUnion('status', [
  z.object({
    status: oneOf(['ready', 'selection_required']),
    memberIds: list(zId),
    ringLimit: integer(1, 100),
    userNames: textMap,
  }),
  zCallReadFailure,
]);
export type CallInvitePreflight = z.infer<typeof zCallInvitePreflight>;

/** What the caller chose before ringing. */
export const zCallInviteChoice = z
  .strictObject({
    invitedUserIds: list(zId).refine(areDistinct).optional(),
    /** A quiet call: it starts and rings nobody. */
    startWithoutRing: flag.optional(),
    /** The call that this one returns. */
    callbackOf: zId.nullish(),
  })
  .refine(
    ({ startWithoutRing, invitedUserIds }) => !(startWithoutRing && invitedUserIds?.length),
    'Quiet calls cannot select ringing recipients',
  );
export type CallInviteChoice = z.infer<typeof zCallInviteChoice>;
