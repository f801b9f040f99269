import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import { areDistinct, integer, list, oneOf, text, trimmedText } from '../../validation/vocabulary.ts';
import { crmClientLangs, zCrmClientLang } from '../activities/client-languages.ts';
import { zCrmSavedViewInput } from '../registry/saved-views.ts';
import { operation } from './operation.ts';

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
export type CrmActivityLog = z.infer<typeof zCrmActivityLog>;

/** An entry of one of the CRM's reference lists. */
const namedItem = z.strictObject({
  id: zId.optional(),
  name: zLocalized.refine((name) => {
    const texts = Object.values(name);
    return texts.some((one) => one.trim() !== '') && texts.every((one) => one.length <= 500);
  }, 'A nonempty name is required'),
});

const pipeline = namedItem.extend({ sort: z.number(), contour: zCrmContour });

const stage = namedItem
  .extend({
    pipelineId: zId,
    sort: z.number(),
    probability: z.number().min(0).max(1),
    isWon: z.boolean(),
    isLost: z.boolean(),
    rotDays: integer(1, 365).nullable(),
    color: text(0, 100).nullable(),
  })
  .refine(({ isWon, isLost }) => !(isWon && isLost), 'A stage cannot be both won and lost');

const positionLanguages = z.strictObject({
  positionId: zId,
  langs: list(zCrmClientLang, 0, crmClientLangs.length).refine(areDistinct),
});

const item = z.strictObject({ id: zId });
const itemAsRead = item.extend({ revision });
const archiving = item.extend({ archived: z.boolean() });

/** An agent's command on deals, activities, the CRM's reference lists and saved views. */
export const zCrmMcpManagementCommand = z.discriminatedUnion('operation', [
  operation('deal.create', zCrmDealCreate),
  operation('deal.rename', item.extend({ title, revision })),
  operation('deal.archive', archiving.extend({ revision })),
  operation('deal.delete', itemAsRead),
  operation('activity.log', zCrmActivityLog),
  operation('activity.complete', itemAsRead),
  operation('pipeline.save', pipeline),
  operation('pipeline.archive', archiving),
  operation('stage.save', stage),
  operation('stage.delete', item),
  operation('category.save', namedItem),
  operation('category.archive', archiving),
  operation('lost_reason.save', namedItem),
  operation('lost_reason.archive', archiving),
  operation('position.languages', positionLanguages),
  operation('view.save', zCrmSavedViewInput),
  operation('view.delete', item),
]);
export type CrmMcpManagementCommand = z.infer<typeof zCrmMcpManagementCommand>;
