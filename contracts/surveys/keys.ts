// The forms of the keys, codes and tokens that several survey records carry.
import { matching, text } from '../validation/vocabulary.ts';

export const questionId = matching(/^[a-z][a-z0-9_-]{0,63}$/);

/** A question id where results and transcriptions name it, bounded in its length only. */
export const questionReference = text(1, 64);

/** A segment as results and personal results take it. The qualification that assigns it knows no upper bound. */
export const segmentName = text(1, 200);

/** The id of a qualification question or of one of its options: a question id without hyphens. */
export const qualificationKey = matching(/^[a-z][a-z0-9_]{0,63}$/);

/** The code of a recruitment source, as it stands in the public link. */
export const sourceCode = matching(/^[A-Za-z0-9_-]{8,80}$/);
