/*
 * Describes a tenant's market in one country. The territory status may be null or absent, and
 * notes may be empty but not missing. The market command and the negotiation card build on this
 * schema.
 */
import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { countryCode, text } from '../../validation/vocabulary.ts';
import { zCrmTerritoryStatus } from '../market-map/territory.ts';

/** A country in which a tenant looks for partners. */
export const zCrmMarket = z.object({
  id: zId,
  tenant_id: zId,
  country_code: countryCode,
  name: zLocalized,
  notes: text(0, 4000),
  territory_status: zCrmTerritoryStatus.nullish(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CrmMarket = z.infer<typeof zCrmMarket>;
