export const surveyVoiceCloseClasses = ['completed', 'respondent', 'continued', 'budget', 'technical'] as const;
export type SurveyVoiceCloseClass = (typeof surveyVoiceCloseClasses)[number];

/** An interview that goes on within this time of a close was not lost to it. */
export const SURVEY_VOICE_CONTINUATION_WINDOW_MS = 90_000;

export const surveyVoiceRespondentCloseReasons = [
  'stopped',
  'respondent',
  'manual_pause',
  'no_speech',
  'idle_timeout',
  'misuse',
  'withdrawn',
  'consent_withdrawn',
] as const;

/** In spite of its name, "technical_limit" is no technical failure. */
export const surveyVoiceBudgetCloseReasons = ['budget_limit', 'technical_limit'] as const;

/** How an interview closed, from the reason and from the milliseconds until it went on, if it did. */
export function surveyVoiceCloseClass(reason?: string | null, continuedAfterMs?: unknown): SurveyVoiceCloseClass {
  if (reason === 'completed') return 'completed';
  if (surveyVoiceRespondentCloseReasons.some((known) => known === reason)) return 'respondent';
  if (surveyVoiceBudgetCloseReasons.some((known) => known === reason)) return 'budget';
  const wentOn =
    typeof continuedAfterMs === 'number' &&
    continuedAfterMs >= 0 &&
    continuedAfterMs <= SURVEY_VOICE_CONTINUATION_WINDOW_MS;
  return wentOn ? 'continued' : 'technical';
}
