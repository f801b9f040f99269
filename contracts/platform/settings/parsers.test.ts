import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hugeTexts } from '../../testing/hostile-values.ts';
import { id } from '../../testing/samples.ts';
import * as platform from '../index.ts';

type ParserName = Exclude<Extract<keyof typeof platform, `parse${string}`>, 'parseColor'>;

const parsers: Record<ParserName, (value: unknown) => unknown> = platform;
const parserNames = Object.keys(platform).filter(
  (name): name is ParserName => name.startsWith('parse') && name !== 'parseColor',
);

const errorLog = vi.fn();
beforeEach(() => {
  errorLog.mockClear();
  vi.spyOn(console, 'error').mockImplementation(errorLog);
});
afterEach(() => vi.restoreAllMocks());

const domains = Array.from({ length: 12 }, (_, at) => `d${at}.example`);
const reasons = Array.from({ length: 10 }, () => ({ en: 'Taxi' }));
const optional = { enabled: true, required: false };
const noSetUp = { skipped: [], confirmed: [], hidden_at: null, completed_at: null };

const qualifications = {
  provisional_days: 30,
  provisional_pay_pct: 0.7,
  expiry_pay_coefficient: 1,
  expiring_warn_days: 7,
};

const academy = {
  name: { en: 'School' },
  time_zone: 'Asia/Almaty',
  time_zone_set: true,
  company_time_zone: 'Europe/Belgrade',
  review_sla_hours: 720,
  miss_limit: 1,
  default_due_days: 365,
  legal_contact: 'legal@example.com',
};

// biome-ignore format: a table
const readings: [ParserName, stored: unknown, read: unknown][] = [
  ['parseStaffEmailDomains', '[" @Acme.Example", "acme.example", "GMail.com", 5, "acme"]', ['acme.example']],
  ['parseStaffEmailDomains', domains, domains.slice(0, 10)],
  ['parseStaffEmailDomains', 'acme.example', []],
  ['parseLoginMethod', 'otp', 'otp'],
  ['parseLoginMethod', 'SSO', 'sso_otp'],
  ['parseVideoAutorecord', ' all', 'none'],
  ['parseCallTranscribeAll', 'false', false],
  ['parseCallTranscribeAll', 0, true],
  ['parseTaskDiscipline', false, false],
  ['parseTaskDiscipline', 'FALSE', true],
  ['parseLiveCaptions', 'true', true],
  ['parseLiveCaptions', 1, false],
  ['parseCaptionsDefault', true, true],
  ['parseCaptionsDefault', 'TRUE', false],
  ['parseCanonCharts', undefined, false],
  ['parseDeptRaised', [], []],
  ['parseDeptRaised', [' 6a ', ' ', '6A'], ['6A', '6A']],
  ['parseDeptRaised', ['2', 5], ['1', '5']],
  ['parseDeptFlowOrder', [' 6a', '1'], ['6A', '1']],
  ['parseDeptFlowOrder', [], platform.DEFAULT_DEPT_FLOW_ORDER],
  ['parseDeptFlowOrder', ['1', ' '], platform.DEFAULT_DEPT_FLOW_ORDER],
  ['parseBaseUrl', ' https://App.Example:8443/// ', 'https://app.example:8443'],
  ['parseBaseUrl', 'https://me:secret@app.example:443/?#', 'https://app.example'],
  ['parseBaseUrl', 'http://app.example', null],
  ['parseBaseUrl', 'https://app.example/crm', null],
  ['parseBaseUrl', 'https://app.example?a', null],
  ['parseBaseUrl', 'https://app.example#a', null],
  ['parseVideoRetention', undefined, 180],
  ['parseVideoRetention', null, 0],
  ['parseVideoRetention', '12.9', 12],
  ['parseVideoRetention', 99_999, 3650],
  ['parseAudioTrackRetention', -1, 365],
  ['parseAudioTrackRetention', 'Infinity', 365],
  ['parseRetention', { agent_runs: '', notifications: 4000, chat_push_queue: 12.5, cron_runs: '7', audit_log: -1 },
    { events: 0, agent_runs: 0, notifications: 3650, audit_log: 0, chat_push_queue: 14, cron_runs: 7 }],
  ['parseRetention', '{"events": 5}', platform.RETENTION_DEFAULTS],
  ['parseWeekNormHours', '37.5', 37.5],
  ['parseWeekNormHours', 169, 40],
  ['parseNpdAnnualLimit', '3000000', 3_000_000],
  ['parseNpdAnnualLimit', 'Infinity', 2_400_000],
  ['parseCommsSlaMinutes', 10_080, 10_080],
  ['parseCommsSlaMinutes', 10_080.2, 60],
  ['parseCommsSlaMinutes', 0.3, 0],
  ['parseOnlineThresholdMinutes', 2.5, 3],
  ['parseOnlineThresholdMinutes', 5000, 1440],
  ['parseFlowAttachmentMaxMb', 0, 200],
  ['parseFlowAttachmentMaxMb', 0.2, 1],
  ['parseFlowAttachmentMaxMb', 1000, 500],
  ['parseRfSlaCalendarCountry', ' de ', 'DE'],
  ['parseRfSlaCalendarCountry', 'DEU', 'RU'],
  ['parseStatsDisplayFrom', ' 2024-02-29 ', '2024-02-29'],
  ['parseStatsDisplayFrom', '2024-02-30', null],
  ['parseUsageGuard', { egress_gb_day_warn: 0.5, realert_hours: 1, more: 1 }, { egress_gb_day_warn: 0.5, realert_hours: 1 }],
  ['parseUsageGuard', null, platform.DEFAULT_USAGE_GUARD],
  ['parsePerfBudgets', undefined, platform.DEFAULT_PERF_BUDGETS],

  ['parseReconDigestTime', ' 9:05 ', '09:05'],
  ['parseReconDigestTime', '23:59', '23:59'],
  ['parseReconDigestTime', 'off', null],
  ['parseReconDigestTime', 'OFF', '10:00'],
  ['parseReconDigestTime', '24:00', '10:00'],
  ['parseFpPayBeforeClose', 'Allow', 'forbid'],
  ['parseFpCloseRequireReconciled', 'off', 'off'],
  ['parseFpLkWalletRule', { payout_share: 0, payout_days: 0, payout_fee: '2', diff_fund_id: id, topup_extra_max: { tron: 1 } },
    { ...platform.DEFAULT_FP_LK_WALLET_RULE, payout_days: 0, diff_fund_id: id }],
  ['parseFpLkWalletRule', '{"payout_days": 1}', platform.DEFAULT_FP_LK_WALLET_RULE],
  ['parseFpRequestJustification', JSON.stringify({ data: optional, solution: { ...optional, label: { ru: 'Итог' } } }),
    { ...platform.DEFAULT_FP_REQUEST_JUSTIFICATION, data: optional }],
  ['parseFpAdvanceNoReceiptReasons', '[{"en": " no "}, {"ru": "Такси"}, {"en": "", "ru": " Чай"}]', [{ en: '', ru: ' Чай' }]],
  ['parseFpAdvanceNoReceiptReasons', reasons, reasons.slice(0, 8)],
  ['parseFpModules', { budget: false, invoices: true, more: 1 },
    { modules: { ...platform.DEFAULT_FP_MODULES, invoices: true }, stored: ['invoices', 'budget'] }],
  ['parseFpModules', { budget: 'yes', invoices: true }, { modules: platform.DEFAULT_FP_MODULES, stored: [] }],
  ['parseFpDebtDepthThresholds', { warn: 60, critical: 61 }, { warn: 60, critical: 61 }],
  ['parseFpDebtDepthThresholds', { warn: 60, critical: 60 }, { warn: 31, critical: 61 }],
  ['parseFpPeriodDays', '92', 92],
  ['parseFpPeriodDays', 93, 7],
  ['parseFpPeriodDays', 1.5, 7],
  ['parseFpSetupState', { skipped: ['team', 'team'], hidden_at: 'then' }, { ...noSetUp, skipped: ['team', 'team'], hidden_at: 'then' }],
  ['parseFpSetupState', { skipped: ['assets'], hidden_at: 'then' }, noSetUp],

  ['parseCompanyTimeZone', ' utc ', 'utc'],
  ['parseCompanyTimeZone', 'Etc/GMT+3', 'Etc/GMT+3'],
  ['parseCompanyTimeZone', 'Europe/Atlantis', 'Europe/Moscow'],
  ['parseWeekStart', '3', 3],
  ['parseWeekStart', [3], 1],
  ['parseWeekStart', 8, 1],
  ['parseAcademySettings', academy, academy],
  ['parseAcademySettings', { ...academy, name: {}, time_zone: 'GMT', time_zone_set: 'true', review_sla_hours: '48' },
    { ...academy, name: null, time_zone: 'UTC', time_zone_set: false, review_sla_hours: 24 }],
  ['parseAcademySettings', { ...academy, company_time_zone: 'Mars/Base', miss_limit: 0, default_due_days: 1.5, legal_contact: ' a@example.com' },
    { ...academy, company_time_zone: 'UTC', miss_limit: 3, default_due_days: 14, legal_contact: null }],
  ['parseQualificationDefaults', qualifications, { ...qualifications, requirement_grace_days: 30 }],
  ['parseQualificationDefaults', { ...qualifications, provisional_pay_pct: 70 }, platform.DEFAULT_QUALIFICATION_DEFAULTS],
];

test.each(readings)('%s reads %j and logs nothing', (name, stored, read) => {
  expect(parsers[name](stored)).toEqual(read);
  expect(errorLog).not.toHaveBeenCalled();
});

test.each([
  ['parseRfAccessMonitor', { fail_threshold: 1.5 }, '[rf_access_monitor] настройка невалидна, мониторинг выключен: '],
  ['parseUsageGuard', '{"egress_gb_day_warn":1,"realert_hours":1}', '[usage_guard] настройка невалидна, взят дефолт: '],
  ['parsePerfBudgets', false, '[perf_budgets] настройка невалидна, взят дефолт: '],
] as const)('%s answers %j with its default and one line in the log', (name, stored, message) => {
  expect(parsers[name](stored)).toEqual(parsers[name](undefined));
  expect(errorLog).toHaveBeenCalledOnce();
  const line = errorLog.mock.calls.flat().join(' ');
  expect(line.slice(0, message.length)).toBe(message);
  expect(line).toMatch(/^.*"code":.*$/);
});

const unconvertible = { toString: 1, valueOf: 1 };
const nested = `${'['.repeat(100_000)}${']'.repeat(100_000)}`;
const slashes = `https://a${'/'.repeat(1_000_000)}a`;
const hostile = [unconvertible, [unconvertible], { events: unconvertible }, nested, JSON.parse(nested), slashes];

test.each(parserNames)('%s neither fails nor stalls on hostile values', (name) => {
  for (const value of [...hostile, ...hugeTexts]) expect(parsers[name](value)).toBeDefined();
});

/** Every list and map in a value, itself included. */
const containersIn = (value: unknown): object[] =>
  typeof value === 'object' && value !== null ? [value, ...Object.values(value).flatMap(containersIn)] : [];

test.each([undefined, {}])('the default that a parser gives for %j belongs to its caller', (stored) => {
  const sharesItsDefault = (name: ParserName) => {
    const earlier = containersIn(parsers[name](stored));
    return containersIn(parsers[name](stored)).some((part) => Object.isFrozen(part) || earlier.includes(part));
  };
  expect(parserNames.filter(sharesItsDefault)).toEqual([]);
});
