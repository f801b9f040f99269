// The cards of flow boards that are linked to a company.
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, text } from '../../validation/vocabulary.ts';

export const zCrmCompanyFlowChange = z.strictObject({
  companyId: zId,
  cardId: zId,
  /** False unlinks. */
  linked: flag,
  expectedUpdatedAt: zTimestamp,
});
export type CrmCompanyFlowChange = z.infer<typeof zCrmCompanyFlowChange>;

export const zCrmCompanyFlowQuery = z.strictObject({
  companyId: zId,
  query: text(0, 200).default(''),
  page: integer(1, 100_000).default(1),
  /** Lists the cards that may be linked, in place of those that are. */
  candidates: flag.default(false),
});
export type CrmCompanyFlowQuery = z.infer<typeof zCrmCompanyFlowQuery>;

export const zCrmCompanyFlowPage = z.object({
  rows: list(
    z.object({
      id: zId,
      title: zLocalized,
      board_id: zId,
      board_name: zLocalized,
      list_name: zLocalized,
      due_at: zTimestamp.nullable(),
      done_at: zTimestamp.nullable(),
      updated_at: zTimestamp,
      can_edit: flag,
    }),
  ),
  total: integer(0),
});
export type CrmCompanyFlowPage = z.infer<typeof zCrmCompanyFlowPage>;
