// Telemetry names nobody and measures coarsely: these labels stand in for people, screens, times and counts.
import type { Capability } from '../../platform/access/capability-catalogue.ts';
import type { HeldCapabilities } from '../../platform/access/held-capabilities.ts';

export const UI_DEVICES = ['phone', 'tablet', 'desktop'] as const;
export type UiDevice = (typeof UI_DEVICES)[number];

export function uiDeviceForWidth(width: number): UiDevice {
  if (width < 768) return 'phone';
  return width < 1024 ? 'tablet' : 'desktop';
}

export const UI_MFG_ROLE_BUCKETS = [
  'mfg_head',
  'mfg_technologist',
  'mfg_storekeeper',
  'mfg_logistics',
  'mfg_buyer',
  'mfg_operator',
  'mfg_manager',
  'mfg_terminal',
] as const;
export type UiMfgRoleBucket = (typeof UI_MFG_ROLE_BUCKETS)[number];

export const UI_ROLE_BUCKETS = ['accountant', 'fd', 'manager', 'employee', 'other', ...UI_MFG_ROLE_BUCKETS] as const;
export type UiRoleBucket = (typeof UI_ROLE_BUCKETS)[number];

/** The first row whose capability somebody holds decides. */
const tellingCapabilities: readonly (readonly [Capability, UiMfgRoleBucket])[] = [
  ['manufacturing.approve', 'mfg_head'],
  ['manufacturing.dispatch', 'mfg_head'],
  ['manufacturing.quality', 'mfg_technologist'],
  ['manufacturing.warehouse', 'mfg_storekeeper'],
  ['manufacturing.purchase', 'mfg_buyer'],
  ['manufacturing.plan', 'mfg_logistics'],
  ['manufacturing.order_exception', 'mfg_logistics'],
  ['manufacturing.settings', 'mfg_technologist'],
  ['manufacturing.operate', 'mfg_operator'],
];

/** The role in manufacturing that capabilities point to. "*" points to none, so its holder is "other". */
export function mfgRoleBucket(capabilities: HeldCapabilities): UiMfgRoleBucket | 'other' {
  const held = new Set(capabilities);
  if (held.has('*') || !held.has('manufacturing.view')) return 'other';
  return tellingCapabilities.find(([capability]) => held.has(capability))?.[1] ?? 'mfg_manager';
}

// Ranges that the clients choose: "lt5m" is under five minutes, "gt3s" over three seconds, "r1_5" one to five results.
export const UI_REPLY_MS_BUCKETS = ['lt1m', 'lt5m', 'lt1h', 'gt1h'] as const;
export const UI_SEARCH_MS_BUCKETS = ['lt100', 'lt300', 'lt1s', 'lt3s', 'gt3s'] as const;
export const UI_RING_MS_BUCKETS = ['lt3s', 'lt10s', 'lt30s', 'gt30s'] as const;
export const UI_RESULTS_BUCKETS = ['r0', 'r1_5', 'r6_20', 'r21_plus'] as const;
