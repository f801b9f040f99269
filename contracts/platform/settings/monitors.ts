// The operations monitors. Their parsers alone log a bad value: a watch that silently fell back would not be missed.
import * as z from 'zod';
import { frozen } from '../../validation/constants.ts';
import { recordOr } from '../../validation/stored-values.ts';
import { integer, list, text } from '../../validation/vocabulary.ts';

const positive = z.number().positive();

export const RF_ACCESS_MONITOR_KEY = 'rf_access_monitor';

/** The watch on whether the platform's public hosts can be reached from Russia. */
export const zRfAccessMonitorSettings = z.object({
  hosts: list(text()),
  /** The check nodes that try to reach the hosts. */
  nodes: list(text()),
  /** The failures that it takes to raise an alert. */
  fail_threshold: integer(1),
  realert_hours: positive,
});
export type RfAccessMonitorSettings = z.infer<typeof zRfAccessMonitorSettings>;

/** Watches nothing. Its nodes are placeholders: whoever names hosts names the nodes of a check service too. */
export const DEFAULT_RF_ACCESS_MONITOR = frozen<RfAccessMonitorSettings>({
  hosts: [],
  nodes: ['ru1.check.example', 'ru2.check.example', 'ru3.check.example', 'ru4.check.example'],
  fail_threshold: 2,
  realert_hours: 24,
});

export const parseRfAccessMonitor = recordOr(
  zRfAccessMonitorSettings,
  DEFAULT_RF_ACCESS_MONITOR,
  '[rf_access_monitor] настройка невалидна, мониторинг выключен:',
);

export const USAGE_GUARD_KEY = 'usage_guard';

/** The watch on outgoing traffic. */
export const zUsageGuardSettings = z.object({
  egress_gb_day_warn: positive,
  realert_hours: positive,
});
export type UsageGuardSettings = z.infer<typeof zUsageGuardSettings>;

export const DEFAULT_USAGE_GUARD = frozen<UsageGuardSettings>({ egress_gb_day_warn: 7, realert_hours: 24 });

export const parseUsageGuard = recordOr(
  zUsageGuardSettings,
  DEFAULT_USAGE_GUARD,
  '[usage_guard] настройка невалидна, взят дефолт:',
);

export const PERF_BUDGETS_KEY = 'perf_budgets';

/** The watch on the speed of database calls. */
export const zPerfBudgetSettings = z.object({
  db_mean_ms_warn: positive,
  db_max_ms_warn: positive,
  /** An endpoint with fewer calls isn't judged. */
  min_calls: integer(1),
  realert_hours: positive,
});
export type PerfBudgetSettings = z.infer<typeof zPerfBudgetSettings>;

export const DEFAULT_PERF_BUDGETS = frozen<PerfBudgetSettings>({
  db_mean_ms_warn: 300,
  db_max_ms_warn: 3000,
  min_calls: 20,
  realert_hours: 6,
});

export const parsePerfBudgets = recordOr(
  zPerfBudgetSettings,
  DEFAULT_PERF_BUDGETS,
  '[perf_budgets] настройка невалидна, взят дефолт:',
);
