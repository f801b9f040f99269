import * as z from 'zod';
import { zId, zLocalized } from '../../base-calls/base-types.ts';
import { flag, list, oneOf, text } from '../../validation/vocabulary.ts';
import { crmCompanyRoleStatuses } from '../card-facts/choices.ts';
import { roleSource, zCrmCompanyRating } from './ratings.ts';
import { zCrmTerritoryStatus } from './territory.ts';

const pipeline = z.object({
  id: zId,
  name: zLocalized,
  /** In the pipeline's order. */
  stages: list(z.object({ id: zId, name: zLocalized, closed: flag })),
});

const market = z.object({
  id: zId,
  countryCode: text(),
  name: zLocalized,
  territoryStatus: zCrmTerritoryStatus.nullable(),
});

const company = z.object({
  id: zId,
  name: text(),
  countryCode: text().nullable(),
  /** The role that is written on the company's card. */
  cardRoleKey: text().nullable(),
  cardRoleStatus: oneOf(crmCompanyRoleStatuses).nullable(),
  /** The role in effect, which may be only proposed. */
  roleKey: text().nullable(),
  roleSource,
  rating: zCrmCompanyRating,
  deals: list(z.object({ pipelineId: zId, stageId: zId, source: text().nullable() })),
});

/** What `buildCrmMarketMap` lays out. */
export const zCrmMarketMap = z.object({
  /** In display order. */
  roles: list(z.object({ key: text(), name: zLocalized, archived: flag })),
  pipelines: list(pipeline),
  /** For the caller: the layout doesn't read them. */
  markets: list(market),
  companies: list(company),
});
export type CrmMarketMap = z.infer<typeof zCrmMarketMap>;
