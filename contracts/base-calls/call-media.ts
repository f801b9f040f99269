import { oneOf } from '../validation/vocabulary.ts';

/** What a call was started with. */
export const callMedia = oneOf(['audio', 'video']);
