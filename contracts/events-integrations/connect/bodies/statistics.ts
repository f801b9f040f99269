/*
 * Checks the bodies with which a client creates and changes statistics and enters their values.
 * `statistic` holds the fields without defaults: the create body adds the defaults, and the patch
 * body drops some fields and makes the rest optional. The formula check and the period change
 * borrow single fields from it, so a limit changed there reaches them too.
 */
import * as z from 'zod';
import { zId } from '../../../base-calls/base-types.ts';
import { dayByForm, fields, flag, list, oneOf, trimmedText } from '../../../validation/vocabulary.ts';
import { STAT_AUTO_SOURCES, STAT_FIXED_AMOUNT_SOURCES, zStatAutoFilter } from '../../../work/statistics/sources.ts';
import {
  statKinds,
  statPeriods,
  statViewPeriods,
  zStatCondition,
  zStatKind,
  zStatPeriod,
} from '../../../work/statistics/statistics.ts';
import { patch } from './patch.ts';

/** Whose statistics a list shows. */
export const connectStatScopes = ['mine', 'subordinates', 'all'] as const;
/**
 * The three lists below are the statistics module's own arrays under other names, so a kind or
 * period added there shows up here as well.
 */
export const connectStatKinds = statKinds;
export const connectStatPeriods = statPeriods;
export const connectStatViewPeriods = statViewPeriods;

/** One text, or one for each locale. Only the plain form has a least length. */
const statText = (min: number, max: number) =>
  z.union([trimmedText(min, max), z.strictObject(fields(['ru', 'en', 'sr-Latn'], trimmedText(0, max).optional()))]);

/**
 * The owner, the one who enters values and the new owner in a transfer share these length limits;
 * just the description differs.
 */
const position = (role: string) => trimmedText(1, 40).describe(`The position ${role}, as a short text, not its id.`);
const dayOfPeriod = dayByForm.describe('The day that tells which period is meant, as YYYY-MM-DD.');
/**
 * Serves as a value's comment and a condition's note. Both may be empty, but only the note may be
 * null.
 */
const remark = trimmedText(0, 1000);

/**
 * `is_quota` has no default: when it is missing, the parsed entry has no false in its place.
 */
export const zConnectStatEnter = z.strictObject({
  date: dayOfPeriod,
  amount: z.number(),
  is_quota: flag.optional().describe('The amount is what should be reached, not what was.'),
  comment: remark.optional(),
});
export type ConnectStatEnter = z.infer<typeof zConnectStatEnter>;

export const zConnectStatValuesBatch = z.strictObject({ items: list(zConnectStatEnter, 1, 500) });
export type ConnectStatValuesBatch = z.infer<typeof zConnectStatValuesBatch>;

/**
 * `pick` keeps `amount` required, so `{ comment: 'x' }` fails. The result is still strict, so a
 * `date` sent along fails too.
 */
export const zConnectStatValuePatch = zConnectStatEnter.pick({ amount: true, comment: true });
export type ConnectStatValuePatch = z.infer<typeof zConnectStatValuePatch>;

// Without defaults: in a patch they would overwrite what the caller left alone.
const statistic = z.strictObject({
  name: statText(1, 300),
  methodology: statText(0, 4000).nullish().describe('How the figure is counted.'),
  owner_position: position('that owns the statistic'),
  enters_position: position('that enters the values').nullish(),
  kind: zStatKind,
  children: list(zId, 0, 15).optional().describe('The statistics that this one combines.'),
  parents: list(zId, 0, 20).optional().describe('The statistics that are to combine this one.'),
  formula: trimmedText(0, 500).nullish(),
  period: zStatPeriod.describe('The period of one value.'),
  view_period: oneOf(statViewPeriods).nullish().describe('The period over which values are shown.'),
  sign: z.literal([1, -1]),
  is_main: flag,
  show_in_ico: flag,
  show_in_finance: flag,
  min_val: z.number().nullish(),
  max_val: z.number().nullish(),
  unit: trimmedText(0, 40).nullish().describe('The unit of measure.'),
  crm_company: zId.nullish().describe('The CRM company that the statistic concerns.'),
  auto_source: oneOf(STAT_AUTO_SOURCES)
    .nullish()
    .describe('What the platform computes for a statistic of kind "auto".'),
  auto_income_cat: zId.nullish().describe('The income category of the automatic source.'),
  auto_expense_cat: zId.nullish().describe('The expense category of the automatic source.'),
  auto_fixed_amount: z
    .number()
    .nullish()
    .describe(`The fixed amount of the automatic source ${STAT_FIXED_AMOUNT_SOURCES.join(' or ')}.`),
});

/**
 * Taken before any default is added: `zConnectStatPeriodChange` demands a period, while
 * `zConnectStatFormulaCheck` falls back to a week.
 */
const { children, period, sign } = statistic.shape;

/**
 * With the defaults, `name` and `owner_position` are enough: they give a manual, weekly statistic
 * with sign 1 and the three flags false.
 */
export const zConnectStatCreate = statistic.extend({
  kind: zStatKind.default('manual'),
  period: period.default('week'),
  sign: sign.default(1),
  is_main: flag.default(false),
  show_in_ico: flag.default(false),
  show_in_finance: flag.default(false),
});
export type ConnectStatCreate = z.infer<typeof zConnectStatCreate>;

/**
 * The omitted keys become unknown ones and fail if sent; a new period goes through
 * `zConnectStatPeriodChange`. `partial` has to follow `extend`, or the replaced `name` would be
 * required. `{ min_val: null }` passes as a change, but `{}` fails.
 */
export const zConnectStatPatch = patch(
  statistic
    .omit({ kind: true, parents: true, period: true })
    .extend({ name: statText(0, 300) })
    .partial(),
  'At least one field is required',
);
export type ConnectStatPatch = z.infer<typeof zConnectStatPatch>;

export const zConnectStatTransfer = z.strictObject({ position: position('that is to own the statistic') });
export type ConnectStatTransfer = z.infer<typeof zConnectStatTransfer>;

/**
 * Unlike at creation, a missing `period` fails here and isn't read as a week.
 */
export const zConnectStatPeriodChange = z.strictObject({
  period,
  on_conflict: oneOf(['reject', 'sum', 'last'])
    .default('reject')
    .describe('Where values conflict under the new period: refuse the change, add them up, or keep the last.'),
});
export type ConnectStatPeriodChange = z.infer<typeof zConnectStatPeriodChange>;

export const zConnectStatAutoFilter = z.strictObject({
  filter: zStatAutoFilter.describe(
    'Ids of what is to be counted; labels are texts. An empty filter narrows nothing, and a misspelt key is ignored.',
  ),
});
export type ConnectStatAutoFilter = z.infer<typeof zConnectStatAutoFilter>;

export const zConnectStatCondition = z.strictObject({
  date: dayOfPeriod,
  condition: zStatCondition.describe('The state of the statistic; listed from the worst to the best.'),
  note: remark.nullish(),
});
export type ConnectStatCondition = z.infer<typeof zConnectStatCondition>;

/**
 * Both a missing `stat_ids` and an empty one pass, so whoever reads the body has to handle both.
 */
export const zConnectStatRecalculate = z.strictObject({
  stat_ids: list(zId, 0, 200).optional(),
  refresh_cache: flag.default(false).describe('Read the automatic sources anew in place of their cached values.'),
});
export type ConnectStatRecalculate = z.infer<typeof zConnectStatRecalculate>;

/**
 * The formula needs at least one character here, though a statistic can be created without any.
 */
export const zConnectStatFormulaCheck = z.strictObject({
  formula: trimmedText(1, 500),
  kind: oneOf(['formula', 'group', 'multi']).default('formula'),
  children,
  sign: sign.default(1),
  period: period.default('week'),
});
export type ConnectStatFormulaCheck = z.infer<typeof zConnectStatFormulaCheck>;
