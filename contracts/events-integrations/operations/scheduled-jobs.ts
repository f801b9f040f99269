import { instantOf, MINUTE_MS } from '../../validation/calendar.ts';
import { frozen } from '../../validation/constants.ts';

/** A recurring job. One with neither `service` nor `source` is an endpoint of the web application. */
export interface CronJob {
  readonly job: string;
  /** Where the job is triggered. */
  readonly path: string;
  /** A cron expression of five fields, for the scheduler alone. */
  readonly schedule: string;
  /** How often a successful run is expected. It doesn't follow from `schedule`, which may fire far more often. */
  readonly expectedEveryMin: number;
  /** How many expected intervals may go by without a run before the job is stale. */
  readonly graceFactor: number;
  readonly critical: boolean;
  /** The worker service that serves `path`. */
  readonly service?: 'graph-projector' | 'legal-worker';
  /** Present on the jobs that run inside the database. */
  readonly source?: 'pg_cron';
}

type Timing = [schedule: string, expectedEveryMin: number, graceFactor: number, critical?: boolean];

const CRITICAL = true;

function jobAt(
  path: string,
  job: string,
  [schedule, expectedEveryMin, graceFactor, critical = false]: Timing,
): CronJob {
  return { job, path, schedule, expectedEveryMin, graceFactor, critical };
}

const app = (job: string, ...timing: Timing) => jobAt(`/api/cron/${job}`, job, timing);

const worker = (service: NonNullable<CronJob['service']>, path: string, job: string, ...timing: Timing): CronJob => ({
  ...jobAt(path, job, timing),
  service,
});

const database = (job: string, ...timing: Timing): CronJob => ({
  ...jobAt(`pg_cron:${job}`, job, timing),
  source: 'pg_cron',
});

/** Every recurring job: its key, its schedule, the minutes between expected runs and its grace factor. */
export const cronJobs: readonly CronJob[] = frozen([
  app('manufacturing-catalog', '* * * * *', 15, 2),
  app('manufacturing-analytics', '7 * * * *', 1440, 2),
  app('manufacturing-documents', '22 * * * *', 60, 2),
  app('survey-resume', '* * * * *', 1, 5),
  app('survey-personal-results', '* * * * *', 1, 5),
  app('survey-processing', '* * * * *', 1, 5),
  app('assistant-autoreply', '* * * * *', 1, 15),
  app('calendar-sync', '11-59/15 * * * *', 15, 4),
  app('chat-media', '*/2 * * * *', 2, 10),
  app('connect-webhooks', '*/2 * * * *', 2, 10),
  app('chat-push', '* * * * *', 1, 15, CRITICAL),
  app('chat-scheduled', '* * * * *', 1, 15),
  app('call-timeout', '* * * * *', 1, 15, CRITICAL),
  app('chat-digest', '12-59/15 * * * *', 15, 4),
  app('digest', '30 6 * * 1-5', 1440, 4),
  app('enkod-sync', '23,53 * * * *', 30, 3),
  app('feedback-intel', '9-59/10 * * * *', 10, 6),
  app('fin-alerts', '0 7 * * *', 1440, 2, CRITICAL),
  app('fin-recon-digest', '13,43 * * * *', 30, 3),
  app('fp-rates', '0 6 * * *', 1440, 2, CRITICAL),
  app('gmail-sync', '1-59/3 * * * *', 3, 10),
  app('locale-fill', '8-59/10 * * * *', 10, 6),
  app('material-intel', '9-59/15 * * * *', 15, 4),
  app('media-stats', '0 6 * * *', 1440, 2),
  app('ads-sync', '30 9 * * *', 1440, 2),
  app('merovan-weekly-digest', '0 7 * * 4', 10080, 2),
  app('wallets-snapshot', '5 * * * *', 1440, 2),
  app('wallets-statements', '3,33 * * * *', 30, 4),
  app('statements-collect', '6,36 * * * *', 720, 4),
  app('mail-statements-collect', '8,38 * * * *', 30, 3),
  app('fp-attachment-index', '11,41 * * * *', 30, 4),
  app('merovan-post', '4-59/15 * * * *', 15, 4),
  app('merovan-reconcile', '30 8 * * *', 1440, 2),
  app('models-allowlist', '0 9 1 * *', 44640, 2),
  app('app-releases-store-sync', '37 * * * *', 60, 3),
  app('media-worker', '2-59/5 * * * *', 5, 6, CRITICAL),
  app('meeting-reminders', '4-59/5 * * * *', 5, 6),
  app('notifications', '*/2 * * * *', 2, 10, CRITICAL),
  app('outreach-automations', '3-59/5 * * * *', 5, 6),
  app('outreach-dispatch', '1-59/5 * * * *', 5, 6, CRITICAL),
  app('academy-sources', '40 3 * * *', 1440, 2),
  app('academy-answers', '50 3 * * *', 1440, 2),
  app('qualification-expiry', '20 6 * * *', 1440, 2),
  app('recording-minutes', '4-59/5 * * * *', 5, 6),
  app('recording-retention', '0 3 * * *', 1440, 2, CRITICAL),
  app('screenings', '* * * * *', 1, 15),
  app('task-recurrence', '20 3 * * *', 1440, 2, CRITICAL),
  app('offboarding-backfill', '50 4 * * *', 1440, 2),
  app('task-discipline', '6-59/10 * * * *', 10, 6),
  app('video-intel', '8-59/15 * * * *', 15, 4),
  app('rf-access', '19,49 * * * *', 30, 4),
  app('usage-guard', '40 5 * * *', 1440, 2),
  worker('graph-projector', '/api/backfill', 'projector-backfill', '40 * * * *', 60, 3),
  worker('graph-projector', '/api/replay', 'projector-replay', '4-59/10 * * * *', 10, 6, CRITICAL),
  worker('legal-worker', '/api/tick', 'legal-tick', '1-59/2 * * * *', 2, 10),
  app('retention', '20 4 * * *', 1440, 2),
  app('event-automations', '6-59/15 * * * *', 15, 4),
  database('projector-scan', '*/5 * * * *', 5, 6, CRITICAL),
  database('cron-watchdog', '*/5 * * * *', 5, 6, CRITICAL),
  database('core-log-purge', '40 3 * * *', 1440, 2),
  database('survey-admission-purge', '* * * * *', 1, 5, CRITICAL),
  database('survey-voice-health', '*/5 * * * *', 5, 6),
  database('write-canary', '1,16,31,46 * * * *', 15, 4),
  database('perf-sample', '7,22,37,52 * * * *', 15, 4),
  database('transcription-watch', '14,29,44,59 * * * *', 15, 4),
  database('fk-index-watch', '40 4 * * *', 1440, 2),
  database('academy-review-overdue', '*/15 * * * *', 15, 4),
  database('academy-enrollment-due', '0 6 * * *', 1440, 2),
  database('academy-instructor-digest', '*/15 * * * *', 15, 4),
  database('academy-class-reminders', '*/2 * * * *', 2, 10),
  app('documents-provider-owner-recovery', '*/2 * * * *', 2, 4),
  app('documents-provider-access-compensation', '*/2 * * * *', 2, 4),
  app('documents-provider-webhook-reread', '*/2 * * * *', 2, 4),
  database('documents-provider-webhook-sweep', '*/2 * * * *', 2, 4),
  database('translation-alert-watch', '* * * * *', 1, 10, CRITICAL),
  database('translation-daily-digest', '*/15 * * * *', 15, 4),
  database('translation-lease-sweeper', '* * * * *', 1, 10),
  database('agent-budgets-retention', '23 3 * * *', 1440, 2),
  database('academy-session-autoend', '*/5 * * * *', 5, 6),
  database('academy-miss-warn', '*/15 * * * *', 15, 4),
  database('academy-review-undo-purge', '35 3 * * *', 1440, 2),
  database('survey-results-ready', '7 * * * *', 60, 3),
]);

/** The jobs of the web application. */
export const shellCronJobs: readonly CronJob[] = frozen(cronJobs.filter(({ service, source }) => !service && !source));

export const cronJobByKey: ReadonlyMap<string, CronJob> = new Map(cronJobs.map((entry) => [entry.job, entry]));

/** Whether a job has stopped running. A last run that can't be read counts as none. Numbers are milliseconds. */
export function isScheduleStale(
  lastSuccess: Date | string | number | null | undefined,
  { expectedEveryMin, graceFactor }: Pick<CronJob, 'expectedEveryMin' | 'graceFactor'>,
  now: Date | number = Date.now(),
): boolean {
  if (!lastSuccess) return true;
  // `Date` would find a year in any text, and a dead job would pass for a running one.
  const ranAt = typeof lastSuccess === 'string' ? instantOf(lastSuccess) : new Date(lastSuccess).getTime();
  return Number.isNaN(ranAt) || Number(now) - ranAt > expectedEveryMin * graceFactor * MINUTE_MS;
}
