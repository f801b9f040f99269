import * as z from 'zod';
import { zId, zLocalized, zTimestamp } from '../../base-calls/base-types.ts';
import { compareTexts } from '../../validation/text-order.ts';
import { matching, oneOf } from '../../validation/vocabulary.ts';
import { sortPosition } from '../fields.ts';

export const manufacturingReasonPurposes = ['write_off', 'stage_scrap'] as const;
export type ManufacturingReasonPurpose = (typeof manufacturingReasonPurposes)[number];

/** Whose capability a write-off reason asks for. */
export const manufacturingWriteOffScopes = ['warehouse', 'quality'] as const;
export type ManufacturingWriteOffScope = (typeof manufacturingWriteOffScopes)[number];

export const zManufacturingReasonCode = matching(/^[a-z0-9_-]{1,40}$/);
export type ManufacturingReasonCode = z.infer<typeof zManufacturingReasonCode>;

/** A tenant's reason for writing stock off, or for scrap at a stage. */
export const zManufacturingReason = z.object({
  id: zId,
  tenant_id: zId,
  purpose: oneOf(manufacturingReasonPurposes),
  code: zManufacturingReasonCode,
  name: zLocalized,
  /** A write-off reason without one is offered to nobody. */
  write_off_scope: oneOf(manufacturingWriteOffScopes).nullable(),
  sort: sortPosition,
  archived_at: zTimestamp.nullable(),
});
export type ManufacturingReason = z.infer<typeof zManufacturingReason>;

export const manufacturingWriteOffCapability = (scope: ManufacturingWriteOffScope) => `manufacturing.${scope}` as const;

type OfferedReason = Pick<ManufacturingReason, 'purpose' | 'code' | 'write_off_scope' | 'sort'> & {
  archived_at?: string | null;
};

/** The write-off reasons that a user may choose from, in their order. */
export const manufacturingWriteOffReasons = <Reason extends OfferedReason>(
  reasons: readonly Reason[],
  holds: (capability: ReturnType<typeof manufacturingWriteOffCapability>) => boolean,
) =>
  reasons
    .filter(({ purpose, archived_at }) => purpose === 'write_off' && !archived_at)
    .filter(({ write_off_scope: scope }) => scope && holds(manufacturingWriteOffCapability(scope)))
    .sort((one, other) => one.sort - other.sort || compareTexts(one.code, other.code));
