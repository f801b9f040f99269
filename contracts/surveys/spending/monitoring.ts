import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text, textMap } from '../../validation/vocabulary.ts';

/** The spend of one month, in US cents. */
export const zSurveySpendSummary = z.object({
  month_start: zTimestamp,
  cost_minor: integer(0),
  interviews: integer(0),
  previous_month_start: zTimestamp.optional(),
  previous_cost_minor: integer(0).optional(),
  assistant_cost_minor: integer(0).optional(),
  by_agent: list(z.object({ agent: text(), cost_minor: integer(0) })).optional(),
  top_studies: list(z.object({ study_id: zId, title: textMap, cost_minor: integer(0) })).optional(),
});
export type SurveySpendSummary = z.infer<typeof zSurveySpendSummary>;

export const zSurveyAccessCounts = z.object({
  settings: integer(0),
  publish: integer(0),
  audio: integer(0),
});
export type SurveyAccessCounts = z.infer<typeof zSurveyAccessCounts>;

/** The state of the processing queue as a whole. */
export const zSurveyProcessingState = z.object({
  waiting: integer(0),
  processing: integer(0),
  oldest_waiting_at: zTimestamp.nullable(),
  last_processed_at: zTimestamp.nullable(),
  enabled: flag,
  stalled: flag,
});
export type SurveyProcessingState = z.infer<typeof zSurveyProcessingState>;

/** Whether the processing queue has stalled, and if so since when. */
export const zSurveyProcessingNotice = z.discriminatedUnion('stalled', [
  z.object({ stalled: z.literal(false) }),
  z.object({ stalled: z.literal(true), since: zTimestamp, waiting: integer(0) }),
]);
export type SurveyProcessingNotice = z.infer<typeof zSurveyProcessingNotice>;

const incident = z.object({
  kind: oneOf(['voice', 'host', 'processing', 'spend', 'spend_interview']),
  started_at: zTimestamp,
  /** Null while the incident lasts. */
  ended_at: zTimestamp.nullable(),
  cost_minor: integer(0).nullable(),
});

/** How the survey operation has fared since an instant. */
export const zSurveyHealthHistory = z.object({
  since: zTimestamp,
  incidents: list(incident, 0, 20),
  /** Voice runs. */
  runs: integer(0),
  /** The runs that ended for technical reasons. */
  technical: integer(0),
  /** Interviews opened. */
  opened: integer(0),
  /** Interviews completed. */
  completed: integer(0),
});
export type SurveyHealthHistory = z.infer<typeof zSurveyHealthHistory>;
