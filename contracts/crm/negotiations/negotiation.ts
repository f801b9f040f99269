import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { absoluteLink, flag, integer, list, oneOf, text } from '../../validation/vocabulary.ts';
import { zCrmDealStatus } from '../deals/deal.ts';
import { namedRecord } from '../named-record.ts';
import { zCrmMarket } from './market.ts';

/** The terms of trade that are being negotiated. */
export const zCrmNegotiationDetails = z.strictObject({
  website: z.union([absoluteLink(text(0, 1000)), z.literal('')]).default(''),
  target_chains: text(0, 2000).default(''),
  brands: text(0, 2000).default(''),
  logistics: text(0, 4000).default(''),
  assortment: text(0, 4000).default(''),
  volumes: text(0, 2000).default(''),
  terms: text(0, 4000).default(''),
  exclusivity: text(0, 2000).default(''),
  samples_sent: flag.default(false),
});
export type CrmNegotiationDetails = z.infer<typeof zCrmNegotiationDetails>;

/** What a negotiation adds to the deal that carries it. It has no identifier but the deal's. */
export const zCrmNegotiation = z.object({
  deal_id: zId,
  tenant_id: zId,
  market_id: zId,
  responsible_user_id: zId,
  priority: oneOf(['primary', 'reserve']),
  /** What the partner is. */
  kind: oneOf(['distributor', 'retailer', 'supplier']),
  next_activity_id: zId,
  details: zCrmNegotiationDetails,
  lost_reason: text().nullable(),
  revision: integer(0),
  /** The revision for which a reminder to follow up was last raised. */
  reminded_revision: integer().nullable(),
  created_at: zTimestamp,
  updated_at: zTimestamp,
});
export type CrmNegotiation = z.infer<typeof zCrmNegotiation>;

/** A user who was assigned to a negotiation. */
export const zCrmNegotiationMember = z.object({
  tenant_id: zId,
  deal_id: zId,
  user_id: zId,
  created_at: zTimestamp,
});
export type CrmNegotiationMember = z.infer<typeof zCrmNegotiationMember>;

/** Marks an activity of the deal as an update of its negotiation. */
export const zCrmNegotiationUpdate = z.object({
  tenant_id: zId,
  deal_id: zId,
  activity_id: zId,
});
export type CrmNegotiationUpdate = z.infer<typeof zCrmNegotiationUpdate>;

export const zCrmNegotiationCard = z.object({
  negotiation: zCrmNegotiation,
  title: text(),
  status: zCrmDealStatus,
  company: namedRecord,
  market: zCrmMarket,
  stage: z.object({ id: zId, name: zLocalized, pipeline_id: zId }),
  /** The next planned activity. */
  next: z.object({ id: zId, title: text(), due_at: zTimestamp, done_at: zTimestamp.nullable() }),
  responsible: namedRecord,
  members: list(namedRecord),
  updates: list(z.object({ id: zId, title: text(), body: text().nullable(), created_at: zTimestamp })),
});
export type CrmNegotiationCard = z.infer<typeof zCrmNegotiationCard>;

/** What can be chosen when a negotiation is created or edited. */
export const zCrmNegotiationOptions = z.object({
  companies: list(namedRecord),
  stages: list(z.object({ id: zId, pipeline_id: zId, name: zLocalized, is_won: flag, is_lost: flag })),
  people: list(namedRecord),
});
export type CrmNegotiationOptions = z.infer<typeof zCrmNegotiationOptions>;
