import { zId, zTimestamp } from '../base-calls/base-types.ts';
import { list, text } from '../validation/vocabulary.ts';

/** What a comment holds, whether on the card of a board or on that of a person. */
export const commentFields = {
  author_user_id: zId.nullable(),
  body: text(1, 4000),
  /** The comment that this one answers. */
  reply_to_id: zId.nullable(),
  mentions: list(zId),
  edited_at: zTimestamp.nullable(),
  created_at: zTimestamp,
};
