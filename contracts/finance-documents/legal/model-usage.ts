import * as z from 'zod';
import { integer } from '../../validation/vocabulary.ts';

const tokens = integer(0).nullish();

/** What a run of a language model has used up. */
export const modelUsage = {
  input_tokens: tokens,
  output_tokens: tokens,
  /** A plain number: not in minor units, and without a currency. */
  cost: z.number().nullish(),
};
