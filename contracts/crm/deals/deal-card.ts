import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { zCrmContour } from '../../platform/people/contacts.ts';
import { flag, integer, list, text } from '../../validation/vocabulary.ts';
import { zCrmActivity, zCrmActivityKind } from '../activities/activity.ts';
import { namedRecord } from '../named-record.ts';
import { zCrmDealStatus } from './deal.ts';
import { zCrmLeadSnapshot } from './lead-snapshot.ts';
import { zCrmPipeline, zCrmStage } from './pipelines.ts';

/** The stored rows that a deal card is made from, beside the deal itself. */
export const zCrmDealCardContext = z.strictObject({
  pipeline: zCrmPipeline.pick({ id: true, name: true, contour: true, archived_at: true }).extend({
    next_step_required: flag.optional(),
    crm_stages: list(zCrmStage.omit({ pipeline_id: true, created_at: true })),
  }),
  deal: z.object({ revision: integer(0).optional(), has_negotiation: flag.optional() }).optional(),
  /** The reasons for a lost deal to choose from. */
  reasons: list(z.object({ id: zId, name: zLocalized })),
  activities: list(zCrmActivity.omit({ author_id: true, occurred_at: true, revision: true }).extend({ title: text() })),
});
export type CrmDealCardContext = z.infer<typeof zCrmDealCardContext>;

export const zCrmStageView = z.object({
  id: zId,
  name: text(),
  sort: z.number(),
  probability: z.number(),
  isWon: flag,
  isLost: flag,
  rotDays: z.number().nullable(),
  color: text().nullable(),
});
export type CrmStageView = z.infer<typeof zCrmStageView>;

export const zCrmPipelineView = z.object({
  id: zId,
  contour: zCrmContour,
  name: text(),
  nextStepRequired: flag.default(false),
  stages: list(zCrmStageView),
});
export type CrmPipelineView = z.infer<typeof zCrmPipelineView>;

export const zCrmDealView = z.object({
  id: zId,
  pipelineId: zId,
  stageId: zId,
  title: text(),
  companyId: zId.nullable(),
  amount: z.number().nullable(),
  status: zCrmDealStatus,
  /** As it is shown. */
  responsible: text().nullable(),
  stageEnteredAt: zTimestamp,
  lostReasonId: zId.nullable(),
  source: text().nullable(),
  lang: text().nullable(),
  sourcePayload: zCrmLeadSnapshot.nullable(),
  revision: integer(0).default(0),
  hasNegotiation: flag.default(false),
});
export type CrmDealView = z.infer<typeof zCrmDealView>;

export const zCrmActivityView = z.object({
  id: zId,
  dealId: zId.nullable(),
  companyId: zId.nullable(),
  kind: zCrmActivityKind,
  title: text(),
  body: text().nullable(),
  dueAt: zTimestamp.nullable(),
  doneAt: zTimestamp.nullable(),
  createdAt: zTimestamp,
});
export type CrmActivityView = z.infer<typeof zCrmActivityView>;

/** A reason for a lost deal. */
export const zCrmReasonView = namedRecord;
export type CrmReasonView = z.infer<typeof zCrmReasonView>;

export const zCrmDealCard = z.strictObject({
  deal: zCrmDealView,
  pipeline: zCrmPipelineView,
  activities: list(zCrmActivityView),
  companyName: text().nullable(),
  reasons: list(zCrmReasonView),
  canManage: flag,
  canManageDeal: flag.default(false),
  dealArchived: flag.default(false),
  canViewDocuments: flag,
  canInviteGuests: flag,
  archived: flag,
});
export type CrmDealCard = z.infer<typeof zCrmDealCard>;
