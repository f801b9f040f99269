import { matching, text } from '../../validation/vocabulary.ts';

/** Lower-case letters and digits, in groups joined by single hyphens. */
export const hyphenatedKey = matching(/^[a-z0-9]+(?:-[a-z0-9]+)*$/, text(1));
