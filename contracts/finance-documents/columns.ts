// Columns that the stored rows of this domain have by the dozen.
import { zId, zTimestamp } from '../base-calls/base-types.ts';
import { text } from '../validation/vocabulary.ts';

// Null, but never absent.
export const textOrNull = text().nullable();
export const idOrNull = zId.nullable();
export const instantOrNull = zTimestamp.nullable();

// Null or absent.
export const maybeText = text().nullish();
export const maybeId = zId.nullish();
export const maybeInstant = zTimestamp.nullish();
