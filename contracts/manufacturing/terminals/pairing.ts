// A terminal is a shared device on the shop floor. It trades a short-lived code for a token that binds it to one area.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, hex, integer, oneOf } from '../../validation/vocabulary.ts';
import { zManufacturingAreaCode } from '../values.ts';

/** The form of a pairing code and of a terminal's token: 256 bits. */
export const zManufacturingTerminalSecret = hex(64);
export type ManufacturingTerminalSecret = z.infer<typeof zManufacturingTerminalSecret>;

/** The cookie in which a terminal presents its token. */
export const MANUFACTURING_TERMINAL_COOKIE = 'kvd_mfg_terminal';

/** How long a pairing code is good. */
export const MANUFACTURING_TERMINAL_CODE_MINUTES = 5;

export const manufacturingTerminalRevokeReasons = ['unbound', 'replaced', 'idle', 'binder_access'] as const;
export type ManufacturingTerminalRevokeReason = (typeof manufacturingTerminalRevokeReasons)[number];
const revokeReason = oneOf(manufacturingTerminalRevokeReasons);

/** The setting of after how many idle days a terminal is revoked. */
export const MANUFACTURING_TERMINAL_IDLE_DAYS_KEY = 'manufacturing.terminal_idle_days';
export const MANUFACTURING_TERMINAL_IDLE_DAYS_DEFAULT = 30;
export const zManufacturingTerminalIdleDays = integer(1, 365);
export type ManufacturingTerminalIdleDays = z.infer<typeof zManufacturingTerminalIdleDays>;

export const zManufacturingTerminal = z.object({
  id: zId,
  tenant_id: zId,
  area_code: zManufacturingAreaCode,
  bound_by: zId,
  bound_at: zTimestamp,
  /** Null while it is bound. */
  revoked_at: zTimestamp.nullable(),
  revoked_by: zId.nullable(),
  revoked_reason: revokeReason.nullable(),
  last_seen_at: zTimestamp.nullable(),
});
export type ManufacturingTerminal = z.infer<typeof zManufacturingTerminal>;

/** A terminal as it is listed for its area. */
export const zManufacturingTerminalBinding = z.object({
  id: zId,
  area_code: zManufacturingAreaCode,
  bound_by: zId,
  bound_at: zTimestamp,
  last_seen_at: zTimestamp.nullable(),
  revoked_at: zTimestamp.nullable(),
  revoked_reason: revokeReason.nullable(),
  works_until: zTimestamp.nullable(),
  binder_access: flag,
});
export type ManufacturingTerminalBinding = z.infer<typeof zManufacturingTerminalBinding>;

/** A pairing code as it is issued for an area. */
export const zManufacturingTerminalCode = z.object({
  code: zManufacturingTerminalSecret,
  area_code: zManufacturingAreaCode,
  expires_at: zTimestamp,
});
export type ManufacturingTerminalCode = z.infer<typeof zManufacturingTerminalCode>;

export const zManufacturingTerminalPairRequest = z.strictObject({ code: zManufacturingTerminalSecret });
export type ManufacturingTerminalPairRequest = z.infer<typeof zManufacturingTerminalPairRequest>;

/** The answer to a pair request. */
export const zManufacturingTerminalClaim = z.object({
  terminal_id: zId,
  token: zManufacturingTerminalSecret,
  area_code: zManufacturingAreaCode,
});
export type ManufacturingTerminalClaim = z.infer<typeof zManufacturingTerminalClaim>;

/** The answer to a device whose terminal has been revoked. */
export const zManufacturingTerminalStopped = z.object({
  error: z.literal('terminal_not_bound'),
  reason: revokeReason,
});
export type ManufacturingTerminalStopped = z.infer<typeof zManufacturingTerminalStopped>;
