// What the projector may make of a payload when it draws events as a graph of the entities they mention.
import { frozen } from '../../validation/constants.ts';

/** The version of the projection that these tables describe. */
export const GRAPH_VERSION = 2;

export interface GraphNodeSource {
  /** The node kind's name as people read it. */
  readonly node: string;
  readonly table: string;
  readonly labelColumn: string;
  /** The label is read with `localize`. */
  readonly localized?: true;
  /** The column that holds the key's value, where it isn't the projector's usual one. */
  readonly idColumn?: string;
  /** The column of the entity's creation time, where it isn't the projector's usual one. */
  readonly createdAtColumn?: string;
}

const position = { node: 'Пост', table: 'positions', labelColumn: 'name', localized: true } as const;

const sources = {
  project_id: { node: 'Проект', table: 'projects', labelColumn: 'name' },
  lead_id: { node: 'Лид', table: 'pitch_leads', labelColumn: 'project_name' },
  task_id: { node: 'Задача', table: 'tasks', labelColumn: 'title', localized: true },
  card_id: { node: 'Карточка', table: 'board_cards', labelColumn: 'title', localized: true },
  board_id: { node: 'Доска', table: 'boards', labelColumn: 'name', localized: true },
  deal_id: { node: 'Сделка', table: 'crm_deals', labelColumn: 'title', createdAtColumn: 'opened_at' },
  company_id: { node: 'Компания', table: 'crm_companies', labelColumn: 'name' },
  person_id: { node: 'Сотрудник', table: 'persons', labelColumn: 'full_name' },
  position_id: position,
  notify_position_id: position,
  course_id: { node: 'Курс', table: 'academy_courses', labelColumn: 'title', localized: true },
  meeting_id: { node: 'Встреча', table: 'meetings', labelColumn: 'title' },
  publication_id: { node: 'Публикация', table: 'media_publications', labelColumn: 'title', localized: true },
  matter_id: { node: 'Юр. дело', table: 'legal_matters', labelColumn: 'title' },
  minute_id: { node: 'Протокол', table: 'meeting_minutes', labelColumn: 'title' },
  // Runs of payroll, accounting imports, surveys and company briefs use this key too, and become process runs without
  // a name. Telling them apart takes a table by event type, and with it a new `GRAPH_VERSION`.
  run_id: { node: 'Прогон процесса', table: 'rf_runs', labelColumn: 'subject' },
  job: {
    node: 'Расписание',
    table: 'cron_schedules',
    labelColumn: 'job',
    idColumn: 'job',
    createdAtColumn: 'observed_since',
  },
} satisfies Record<string, GraphNodeSource>;

/** The entity that a payload key stands for, the same in every type of event. */
export const graphNodeSources: Readonly<Record<keyof typeof sources, GraphNodeSource>> = frozen(sources);

/** Only the listed part of what must stay out of the graph: ask `isGraphDeniedKey`. */
export const graphDeniedKeys = frozen([
  'contact_id',
  'message_id',
  'thread_id',
  'document_id',
  'email',
  'phone',
  'compensation_id',
  'payroll_line_id',
  'amount',
  'payout',
  'absence_id',
  'consent_id',
  'request_id',
]);

const contactDetail = /(^|_)(email|phone)$/i;
const credential = /(password|token|secret)$/i;

/** Whether a key's ending, in any letter case, tells of an e-mail address, a phone number or a credential. */
export const isGraphSensitiveValueKey = (key: string): boolean => contactDetail.test(key) || credential.test(key);

/** Whether a payload key must never enter the graph. */
export const isGraphDeniedKey = (key: string): boolean =>
  (graphDeniedKeys as readonly string[]).includes(key) || isGraphSensitiveValueKey(key);
