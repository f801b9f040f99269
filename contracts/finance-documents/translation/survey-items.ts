// The short texts of a survey go to a language model in batches, and come back with a quality state and notes.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { jsonBytes } from '../../validation/bytes.ts';
import {
  areDistinct,
  digest,
  findings,
  flag,
  integer,
  list,
  modelId,
  nonBlank,
  oneOf,
  text,
  tokenPrice,
} from '../../validation/vocabulary.ts';
import { zTranslationLocale } from './locale.ts';

/**
 * Bounds the policy's own max_items_per_batch too, so a policy can only tighten it.
 */
const MAX_ITEMS_PER_BATCH = 128;
const MAX_BATCHES = 128;
/**
 * Counted over the JSON of the whole batch, header included. The item count alone would allow 128
 * texts of 20,000 characters, ten times as much or more.
 */
const MAX_BATCH_BYTES = 262_144;
/** All batches of one target locale together. */
const MAX_LOCALE_BYTES = 1024 * 1024;

export const zTranslationMode = oneOf(['faithful', 'natural_localization']);
export type TranslationMode = z.infer<typeof zTranslationMode>;

/** Of the source content that a translation was made from. */
export const zTranslationFingerprint = digest;
export type TranslationFingerprint = z.infer<typeof zTranslationFingerprint>;

export const zTranslationQuestionKind = oneOf(['open', 'single_choice', 'multiple_choice']);
export type TranslationQuestionKind = z.infer<typeof zTranslationQuestionKind>;

export const zTranslationItemKind = oneOf([
  'question',
  'alternate',
  'more',
  'option',
  'qualification',
  'participant',
  'consent',
  'personal_result',
  'service_template',
  'idle',
  'resume_mail',
  'misuse',
]);
export type TranslationItemKind = z.infer<typeof zTranslationItemKind>;

/** A remark of the translator on one item. */
export const zTranslationNote = z.strictObject({
  code: text(1, 100),
  message: text(0, 500),
});
export type TranslationNote = z.infer<typeof zTranslationNote>;

/**
 * Shared by the items sent and the items returned, so a translation is held to the same length as
 * its source and can't be blank either.
 */
const itemHead = { id: text(1, 512), text: nonBlank(text(1, 20_000)) };
/**
 * One bound for the question named by an item and the question in the context, so that either id
 * fits the other place.
 */
const questionId = text(1, 64);

export const zTranslationItem = z.strictObject({
  ...itemHead,
  kind: zTranslationItemKind,
  question_id: questionId.optional(),
});
export type TranslationItem = z.infer<typeof zTranslationItem>;

/**
 * Has no kind or question_id, and being strict it refuses an item that merely echoes the request's
 * fields.
 */
export const zTranslationResultItem = z.strictObject({
  ...itemHead,
  qa_state: oneOf(['ready', 'needs_review']),
  notes: list(zTranslationNote, 0, 16),
});
export type TranslationResultItem = z.infer<typeof zTranslationResultItem>;

/**
 * Strict at both levels: an undeclared field in a question or in one of its options is refused.
 */
const contextQuestion = z.strictObject({
  id: questionId,
  text: text(1, 20_000),
  kind: zTranslationQuestionKind,
  collect_until_exhausted: flag,
  allow_other: flag,
  options: list(z.strictObject({ id: text(1), label: text(1) })),
});

/** What the translator may know about the survey. */
export const zTranslationContext = z.strictObject({
  research_context: text(0, 4000),
  questions: list(contextQuestion, 0, 128),
});
export type TranslationContext = z.infer<typeof zTranslationContext>;

/**
 * Requests and responses carry the same header, which lets batchRules and snapshotFields work on
 * both.
 */
const batchHeader = z.strictObject({
  request_id: zId,
  source_locale: zTranslationLocale,
  target_locale: zTranslationLocale,
  profile: z.literal('survey_neutral_v1'),
  mode: zTranslationMode,
  source_fingerprint: zTranslationFingerprint,
});
/**
 * Asks only for the ids of the items, so it fits request items and result items alike.
 */
type Batch = z.infer<typeof batchHeader> & { items: { id: string }[] };

/** What all batches of one locale have in common. */
const snapshotFields = ['source_locale', 'target_locale', 'profile', 'mode', 'source_fingerprint'] as const;

const itemIdsOf = ({ items }: Batch) => items.map(({ id }) => id);

/**
 * Builds the rules for a single batch; only the wording of the size finding differs between
 * request and response. Each rule yields on its own, so one batch can report all three.
 */
const batchRules = (tooLarge: string) =>
  findings<Batch>(function* (batch) {
    if (!areDistinct(itemIdsOf(batch))) yield 'Duplicate translation item';
    // Compares whole tags: "en" to "en" is refused, while "en" to "en-GB" is a valid translation
    // between regional forms.
    if (batch.source_locale === batch.target_locale) yield 'Target equals source';
    if (jsonBytes(batch) > MAX_BATCH_BYTES) yield tooLarge;
  });

/**
 * Four batches at their full 262,144 bytes already make 1,048,576, and the JSON around them takes
 * them over. The limits for one batch therefore don't imply this one.
 */
const fitsLocaleLimit = (bulk: object) => jsonBytes(bulk) <= MAX_LOCALE_BYTES;

/**
 * The context is repeated in every batch, so its bytes count each time towards the limit of the
 * batch and that of the locale.
 */
export const zTranslateItemsRequest = batchHeader
  .extend({
    context: zTranslationContext,
    items: list(zTranslationItem, 1, MAX_ITEMS_PER_BATCH),
  })
  .check(batchRules('Translation request exceeds byte limit'));
export type TranslateItemsRequest = z.infer<typeof zTranslateItemsRequest>;

/**
 * The cost must be present, but may be null.
 */
export const zTranslateItemsResponse = batchHeader
  .extend({
    items: list(zTranslationResultItem, 1, MAX_ITEMS_PER_BATCH),
    cost_usd: z.number().min(0).nullable(),
  })
  .check(batchRules('Translation response exceeds byte limit'));
export type TranslateItemsResponse = z.infer<typeof zTranslateItemsResponse>;

/**
 * Lists the header fields in a fixed order and the context last, so that two snapshots can be
 * compared position by position. The context becomes JSON because two equal objects would still
 * differ under "!==". The order of its questions and options matters.
 */
const snapshotOf = (request: TranslateItemsRequest) => [
  ...snapshotFields.map((field) => request[field]),
  JSON.stringify(request.context),
];

/**
 * Walks all batches once, comparing each with the first and collecting the ids met so far. It
 * expects batches of the parsed shape, and yields nothing for an empty list.
 */
function* mixedOrRepeatedRequests({ batches }: { batches: TranslateItemsRequest[] }) {
  let firstSnapshot: string[] | undefined;
  const requestIds = new Set<string>();
  const itemIds = new Set<string>();
  for (const batch of batches) {
    if (requestIds.has(batch.request_id)) yield 'Duplicate batch';
    requestIds.add(batch.request_id);

    const snapshot = snapshotOf(batch);
    // Set by the first batch only, which then compares equal to itself.
    firstSnapshot ??= snapshot;
    // One finding for each field that differs: a batch with another mode and another context is
    // reported twice.
    for (const [at, value] of snapshot.entries()) if (value !== firstSnapshot[at]) yield 'Mixed translation snapshots';

    // The set lives across batches, because an id must be unique in the whole locale. A repeat
    // inside one batch is found here as well as by that batch's own rules: items "b" and "b" give
    // both messages.
    for (const { id } of batch.items) {
      if (itemIds.has(id)) yield 'Duplicate locale item';
      itemIds.add(id);
    }
  }
}

/** All batches of one target locale. */
export const zTranslateItemsBulkRequest = z
  .strictObject({ model: modelId, batches: list(zTranslateItemsRequest, 1, MAX_BATCHES) })
  .check(findings(mixedOrRepeatedRequests))
  .refine(fitsLocaleLimit, 'Translation locale exceeds byte limit');
export type TranslateItemsBulkRequest = z.infer<typeof zTranslateItemsBulkRequest>;

/**
 * Request ids and item ids must be unique across all batches, and the snapshot fields must equal
 * those of the first batch. There is no context to compare, as responses carry none. The three
 * conditions share one message, so it doesn't tell which was broken.
 */
export const zTranslateItemsBulkResponse = z
  .strictObject({ batches: list(zTranslateItemsResponse, 1, MAX_BATCHES) })
  .refine(
    ({ batches }) =>
      areDistinct(batches.map((batch) => batch.request_id)) &&
      areDistinct(batches.flatMap(itemIdsOf)) &&
      batches.every((batch) => snapshotFields.every((field) => batch[field] === batches[0]?.[field])),
    'Mixed or duplicate translation response',
  )
  .refine(fitsLocaleLimit, 'Translation response exceeds locale byte limit');
export type TranslateItemsBulkResponse = z.infer<typeof zTranslateItemsBulkResponse>;

/** What the translation of one locale may cost in money and time. */
export const zTranslationItemsPolicy = z
  .strictObject({
    enabled: flag,
    approved_until: zTimestamp.optional(),
    model: modelId,
    input_microusd_per_token: tokenPrice,
    output_microusd_per_token: tokenPrice,
    max_input_bytes: integer(1024, MAX_BATCH_BYTES),
    max_output_tokens: integer(128, 32_768),
    max_output_bytes: integer(256, MAX_BATCH_BYTES),
    max_items_per_batch: integer(1, MAX_ITEMS_PER_BATCH),
    max_batches: integer(1, MAX_BATCHES).optional(),
    max_calls: integer(2, 256).optional(),
    max_total_microusd: integer(1, 100_000_000),
    per_call_timeout_ms: integer(1000, 120_000),
    total_timeout_ms: integer(1000, 290_000),
  })
  .refine((policy) => policy.per_call_timeout_ms <= policy.total_timeout_ms, 'Call timeout exceeds locale timeout');
export type TranslationItemsPolicy = z.infer<typeof zTranslationItemsPolicy>;
