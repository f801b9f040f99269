import * as z from 'zod';
import { zId } from '../base-calls/base-types.ts';
import { text } from '../validation/vocabulary.ts';

/** A company, person or reason as a list or a picker names it. */
export const namedRecord = z.object({ id: zId, name: text() });
