import * as z from 'zod';
import { zLocalized } from '../../base-calls/base-types.ts';
import { countryCode, oneOf } from '../../validation/vocabulary.ts';

/** How far a country is taken as a territory. */
export const crmTerritoryStatuses = ['free', 'negotiating', 'distributor'] as const;
export const zCrmTerritoryStatus = oneOf(crmTerritoryStatuses);
export type CrmTerritoryStatus = z.infer<typeof zCrmTerritoryStatus>;

/** Sets a country's status and name. */
export const zCrmTerritoryInput = z.strictObject({
  countryCode,
  status: zCrmTerritoryStatus.nullable(),
  name: zLocalized,
});
export type CrmTerritoryInput = z.infer<typeof zCrmTerritoryInput>;
