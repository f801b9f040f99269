/*
 * Describes what is counted for each recruitment source, and the table that shows the counts.
 * Visits and qualifications have the same shape, so parsing can't tell one from the other. In a
 * funnel row the shared step fields are spread last and would replace a count of the same name.
 */
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { fields, integer, list } from '../../validation/vocabulary.ts';
import { zSurveyFunnelStepFields } from '../admission/funnel.ts';

const countedForSource = { id: zId, source_id: zId, created_at: zTimestamp };

export const zSurveySourceVisit = z.object(countedForSource);
export type SurveySourceVisit = z.infer<typeof zSurveySourceVisit>;

export const zSurveySourceQualification = z.object(countedForSource);
export type SurveySourceQualification = z.infer<typeof zSurveySourceQualification>;

/** How far the people of each recruitment source have come, one row for each source. */
export const zSurveySourceFunnel = list(
  z.object({
    source_id: zId,
    ...fields(['visits', 'qualified', 'started', 'completed'], integer(0)),
    ...zSurveyFunnelStepFields,
  }),
);
export type SurveySourceFunnel = z.infer<typeof zSurveySourceFunnel>;
