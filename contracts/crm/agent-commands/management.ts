/*
 * Declares the agent commands on deals, activities, reference lists and saved views. Small shared
 * pieces (title, revision, namedItem, item) are extended into the data schema of each command, and
 * operation adds the name and the text for the model. The union then picks a schema by its
 * operation name. Renaming, archiving and deleting a deal, and completing an activity, require a
 * revision; the pipeline, stage, category and lost reason commands take none.
 */
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import {
  areDistinct,
  flag,
  fraction,
  hasFilledText,
  integer,
  list,
  oneOf,
  text,
  textsAtMost,
  trimmedText,
} from '../../validation/vocabulary.ts';
import { crmClientLangs, zCrmClientLang } from '../activities/client-languages.ts';
import { zCrmSavedViewInput } from '../registry/saved-views.ts';
import { operation } from './operation.ts';

/**
 * The length counts after trimming, so a title of blanks has length 0 and fails the minimum of 1.
 */
const title = trimmedText(1, 500);
/** The one that the agent read. */
const revision = integer(0);

/** A deal is created together with its first step. */
export const zCrmDealCreate = z.strictObject({
  pipelineId: zId,
  title,
  companyId: zId.nullable(),
  amount: z.number().min(0).nullable(),
  responsiblePositionId: zId.nullable(),
  firstStep: z.strictObject({ title, dueAt: zTimestamp }),
});
/**
 * amount may be null or 0, and the two stay distinct. The first step must have a due time, unlike
 * an activity that is logged on its own.
 */
export type CrmDealCreate = z.infer<typeof zCrmDealCreate>;

/** Adds an activity to a deal, a company or both. */
export const zCrmActivityLog = z
  .strictObject({
    dealId: zId.nullable(),
    companyId: zId.nullable(),
    kind: oneOf(['call', 'meeting', 'email', 'note', 'task']),
    title,
    dueAt: zTimestamp.nullable(),
  })
  .refine(({ dealId, companyId }) => dealId !== null || companyId !== null, 'An activity needs a target');
/**
 * The target rule is a runtime check: in this type both ids may still be null, so the compiler
 * will not warn of an activity without a target.
 */
export type CrmActivityLog = z.infer<typeof zCrmActivityLog>;

/** An entry of one of the CRM's reference lists. */
const namedItem = z.strictObject({
  id: zId.optional(),
  name: zLocalized.refine((name) => hasFilledText(name) && textsAtMost(500)(name), 'A nonempty name is required'),
});

/**
 * Puts the rules of namedItem into words for the model. Change both together, above all the limit
 * of 500, or the agent is told something other than what is checked.
 */
const itemInWords = 'id names an existing one. name has a text that is not blank, and none over 500 characters.';

/**
 * The rule on name sits on the field and not on the object, so it comes along with extend.
 */
const pipeline = namedItem.extend({ sort: z.number(), contour: zCrmContour });

/**
 * Both flags false is allowed and describes a stage that is neither won nor lost; only both true
 * is refused. rotDays takes null for never, so 0 is not a way to say it.
 */
const stage = namedItem
  .extend({
    pipelineId: zId,
    sort: z.number(),
    probability: fraction,
    isWon: flag,
    isLost: flag,
    rotDays: integer(1, 365).nullable(),
    color: text(0, 100).nullable(),
  })
  .refine(({ isWon, isLost }) => !(isWon && isLost), 'A stage cannot be both won and lost');

/**
 * The upper bound follows from the distinctness: a list without repeats cannot be longer than the
 * list of client languages. An empty list is valid.
 */
const positionLanguages = z.strictObject({
  positionId: zId,
  langs: list(zCrmClientLang, 0, crmClientLangs.length).refine(areDistinct),
});

/**
 * The base of the commands that name one existing thing. extend keeps it strict, so each command
 * takes exactly the fields added to it: stage.delete refuses an archived flag, for example.
 */
const item = z.strictObject({ id: zId });
const itemAsRead = item.extend({ revision });
/**
 * One command serves both directions: archived true archives and false restores. deal.archive adds
 * a revision to it.
 */
const archiving = item.extend({ archived: flag });

/** An agent's command on deals, activities, the CRM's reference lists and saved views. */
export const zCrmMcpManagementCommand = z.discriminatedUnion('operation', [
  operation('deal.create', 'Open a deal in a pipeline, with its first step.', zCrmDealCreate),
  operation('deal.rename', "Change a deal's title.", item.extend({ title, revision })),
  operation('deal.archive', 'Archive a deal, or restore it.', archiving.extend({ revision })),
  operation('deal.delete', 'Delete a deal.', itemAsRead),
  operation('activity.log', 'Add an activity to a deal or a company: give dealId, companyId or both.', zCrmActivityLog),
  operation('activity.complete', 'Mark an activity as done.', itemAsRead),
  operation('pipeline.save', `Save a pipeline of deals. ${itemInWords}`, pipeline),
  operation('pipeline.archive', 'Archive a pipeline, or restore it.', archiving),
  operation(
    'stage.save',
    `Save a stage of a pipeline. ${itemInWords} isWon and isLost are not both true. ` +
      'A deal rots after rotDays in the stage; null means never.',
    stage,
  ),
  operation('stage.delete', 'Delete a stage of a pipeline.', item),
  operation('category.save', `Save a category of companies. ${itemInWords}`, namedItem),
  operation('category.archive', 'Archive a category, or restore it.', archiving),
  operation('lost_reason.save', `Save a reason for losing a deal. ${itemInWords}`, namedItem),
  operation('lost_reason.archive', 'Archive a reason for losing a deal, or restore it.', archiving),
  operation(
    'position.languages',
    'Set the languages in which a position serves clients, each once.',
    positionLanguages,
  ),
  operation(
    'view.save',
    'Save a view of the registry. A display needs viewType "table", a kind equal to registryKind ("companies" ' +
      'if absent), "name" among its columns, and no column or field twice.',
    zCrmSavedViewInput,
  ),
  operation('view.delete', 'Delete a saved view.', item),
]);
/**
 * Built from the union, so a new operation above enters this type by itself.
 */
export type CrmMcpManagementCommand = z.infer<typeof zCrmMcpManagementCommand>;
