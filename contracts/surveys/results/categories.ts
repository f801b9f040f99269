// Processing proposes categories for the answers to a question, and researchers approve, rename or hide them.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { answerText } from '../speech.ts';
import { zSurveyResultCell } from './cells.ts';

/**
 * Every category and membership has one of these, whereas the inputs of a review take only the
 * last two.
 */
export const surveyCategoryStatuses = ['proposed', 'approved', 'rejected'] as const;

/**
 * Leaves out "proposed", so a review can't ask to put something back to undecided.
 */
const decision = oneOf(['approved', 'rejected']);

/**
 * Categories and memberships each carry their own copy, so approving a category says nothing about
 * the answers in it. The schema doesn't tie the reviewer or the time to the status.
 */
const reviewFields = {
  status: oneOf(surveyCategoryStatuses),
  reviewed_at: zTimestamp.nullable(),
  reviewed_by: zId.nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
};

/**
 * Extends the cell, so a category belongs to one question in one wave, locale, region and segment,
 * not to the whole study. A record without `title` or `source_erased_at` still parses and gets
 * null for it.
 */
export const zSurveyCategory = zSurveyResultCell.extend({
  id: zId,
  version_id: zId,
  /** The answer that it was proposed from. */
  source_answer_id: zId.nullable(),
  source_erased_at: zTimestamp.nullable().default(null),
  /** May quote that answer: whoever erases the answer overwrites the label. */
  label: answerText,
  title: text(1, 200).nullable().default(null),
  ...reviewFields,
});
export type SurveyCategory = z.infer<typeof zSurveyCategory>;

/**
 * The pair names a membership, which has no identifier of its own.
 */
const membership = { category_id: zId, answer_id: zId };

/** The membership of one answer in one category. */
export const zSurveyCategoryAnswer = z.object({ ...membership, ...reviewFields });
export type SurveyCategoryAnswer = z.infer<typeof zSurveyCategoryAnswer>;

export const zSurveyReviewCategoryInput = z.object({ id: zId, status: decision });
export type SurveyReviewCategoryInput = z.infer<typeof zSurveyReviewCategoryInput>;

/**
 * One title goes to all the listed categories. It may be null but not absent, and it is the title
 * that is given here, not the label.
 */
export const zSurveyRenameCategoriesInput = z.object({ ids: list(zId, 1, 50), title: trimmedText(1, 200).nullable() });
export type SurveyRenameCategoriesInput = z.infer<typeof zSurveyRenameCategoriesInput>;

/**
 * The flag states the wanted result instead of switching it, so the same input sent twice asks for
 * the same thing.
 */
export const zSurveyHideCategoriesInput = z.object({ ids: list(zId, 1, 200), hidden: flag });
export type SurveyHideCategoriesInput = z.infer<typeof zSurveyHideCategoriesInput>;

export const zSurveyReviewMembershipInput = z.object({ ...membership, status: decision });
export type SurveyReviewMembershipInput = z.infer<typeof zSurveyReviewMembershipInput>;

/**
 * Without `request_id`, two proposals of the same label for the same answer would look identical.
 * A proposed membership has none, as its pair already identifies it.
 */
export const zSurveyProposeCategoryInput = z.object({ request_id: zId, answer_id: zId, label: answerText });
export type SurveyProposeCategoryInput = z.infer<typeof zSurveyProposeCategoryInput>;

export const zSurveyProposeMembershipInput = z.object(membership);
export type SurveyProposeMembershipInput = z.infer<typeof zSurveyProposeMembershipInput>;
