// Each limit is tested before it is rounded, so 0.3 minutes are taken and become 0.
import { clamp } from '../../validation/plain-numbers.ts';
import { storedNumber } from '../../validation/stored-values.ts';

/** The stored number if it is finite, above 0 and within the bound, else the fallback. */
function positiveOr(value: unknown, fallback: number, max = Number.MAX_VALUE): number {
  const limit = storedNumber(value);
  return limit > 0 && limit <= max ? limit : fallback;
}

const WEEK_HOURS = 7 * 24;
const WEEK_MINUTES = WEEK_HOURS * 60;

/** The hours of a standard working week. */
export const WEEK_NORM_HOURS_KEY = 'week_norm_hours';
export const DEFAULT_WEEK_NORM_HOURS = 40;
export const parseWeekNormHours = (value: unknown) => positiveOr(value, DEFAULT_WEEK_NORM_HOURS, WEEK_HOURS);

/** A yearly amount limit of the finance module. */
export const NPD_ANNUAL_LIMIT_KEY = 'npd_annual_limit';
export const DEFAULT_NPD_ANNUAL_LIMIT = 2_400_000;
export const parseNpdAnnualLimit = (value: unknown) => positiveOr(value, DEFAULT_NPD_ANNUAL_LIMIT);

/** The minutes within which a first reply is due in the investment pipeline. */
export const COMMS_SLA_MINUTES_KEY = 'comms_first_reply_sla_minutes';
export const DEFAULT_COMMS_SLA_MINUTES = 60;
export const parseCommsSlaMinutes = (value: unknown) =>
  Math.round(positiveOr(value, DEFAULT_COMMS_SLA_MINUTES, WEEK_MINUTES));

/** For how many minutes after a sign of presence a user counts as online. */
export const ONLINE_THRESHOLD_KEY = 'online_threshold_minutes';
export const DEFAULT_ONLINE_THRESHOLD_MINUTES = 5;
export const ONLINE_THRESHOLD_MAX_MINUTES = 1440;
export const parseOnlineThresholdMinutes = (value: unknown) =>
  Math.min(Math.round(positiveOr(value, DEFAULT_ONLINE_THRESHOLD_MINUTES)), ONLINE_THRESHOLD_MAX_MINUTES);

/** The largest attachment on flow boards. */
export const FLOW_ATTACHMENT_MAX_MB_KEY = 'flow_attachment_max_mb';
export const DEFAULT_FLOW_ATTACHMENT_MAX_MB = 200;
export const FLOW_ATTACHMENT_MAX_MB_CEILING = 500;

export function parseFlowAttachmentMaxMb(value: unknown): number {
  const megabytes = Math.round(positiveOr(value, DEFAULT_FLOW_ATTACHMENT_MAX_MB));
  return clamp(megabytes, 1, FLOW_ATTACHMENT_MAX_MB_CEILING);
}
