import * as z from 'zod';
import { frozen } from '../../../validation/constants.ts';
import { list, oneOf, text } from '../../../validation/vocabulary.ts';

/** The steps in which a tenant sets finance planning up. */
export const fpSetupSteps = frozen([
  'modules',
  'currencies',
  'assets',
  'funds',
  'income',
  'expense',
  'period',
  'justification',
  'team',
]);
export type FpSetupStep = (typeof fpSetupSteps)[number];

export const fpSetupSkippableSteps = frozen(['modules', 'team']) satisfies readonly FpSetupStep[];
export const fpSetupConfirmableSteps = frozen(['assets', 'justification']) satisfies readonly FpSetupStep[];

export const FP_SETUP_KEY = 'fp_setup';

/** How far the set-up has come. */
export const zFpSetupState = z.object({
  skipped: list(oneOf(fpSetupSkippableSteps)).default([]),
  confirmed: list(oneOf(fpSetupConfirmableSteps)).default([]),
  hidden_at: text().nullable().default(null),
  completed_at: text().nullable().default(null),
});
export type FpSetupState = z.infer<typeof zFpSetupState>;

/** A value that doesn't read is a set-up that hasn't begun. */
export const parseFpSetupState = (value: unknown) => zFpSetupState.safeParse(value).data ?? zFpSetupState.parse({});
