export {
  type SurveyFunnelReasonCounts,
  type SurveyFunnelSegment,
  type SurveyFunnelStepCounts,
  type SurveyFunnelStepInput,
  surveyClientBrowsers,
  surveyClientKinds,
  surveyClientPlatforms,
  surveyFunnelSteps,
  surveyVoiceFailedReasons,
  zSurveyFunnelReasonCounts,
  zSurveyFunnelSegment,
  zSurveyFunnelStepCounts,
  zSurveyFunnelStepFields,
  zSurveyFunnelStepInput,
} from './admission/funnel.ts';
export * from './admission/policy.ts';
export * from './admission/public-views.ts';
export * from './admission/requests.ts';
export * from './admission/responses.ts';
export * from './admission/resume-links.ts';
export * from './admission/stored-records.ts';
export * from './admission/test-invites.ts';
export * from './authoring/editor-inputs.ts';
export {
  SURVEY_AUTHOR_BRAND_MAX,
  SURVEY_DRAFT_MAX_QUESTIONS,
  SURVEY_DRAFT_MIN_QUESTIONS,
  SURVEY_GOAL_MAX,
  type SurveyAuthorPolicy,
  type SurveyAuthorRequest,
  type SurveyAuthorResponse,
  type SurveyDraftQuestion,
  type SurveyDraftResult,
  type SurveyQuestionCheck,
  type SurveyRephrasings,
  surveyQuestionIssues,
  zSurveyAuthorPolicy,
  zSurveyAuthorRequest,
  zSurveyAuthorResponse,
  zSurveyDraftQuestion,
  zSurveyDraftResult,
  zSurveyQuestionCheck,
  zSurveyRephrasings,
} from './authoring/model-calls.ts';
export * from './delivery-states.ts';
export { type SurveyClipWording, zSurveyClipWording } from './design/clip-wording.ts';
export { type SurveyConsentPurpose, surveyConsentJournalPurposes, surveyConsentPurposes } from './design/consents.ts';
export * from './design/defaults.ts';
export * from './design/idle.ts';
export * from './design/localization.ts';
export * from './design/misuse.ts';
export * from './design/participant.ts';
export * from './design/personal-result.ts';
export * from './design/personal-result-issues.ts';
export {
  type SurveyQualificationQuestion,
  type SurveyQualificationRule,
  zSurveyQualificationQuestion,
  zSurveyQualificationRule,
} from './design/qualification.ts';
export {
  type SurveyQuestion,
  type SurveyQuestionContext,
  surveyQuestionContext,
  zSurveyQuestion,
  zSurveyQuestionContext,
} from './design/question.ts';
export * from './design/study.ts';
export * from './design/version.ts';
export * from './design/version-content.ts';
export * from './editor/draft.ts';
export * from './editor/inputs.ts';
export * from './editor/settings.ts';
export * from './editor/summaries.ts';
export {
  type SurveyContact,
  type SurveyRespondent,
  zSurveyContact,
  zSurveyRespondent,
} from './fieldwork/respondents.ts';
export {
  type SurveyAccessToken,
  type SurveySession,
  type SurveyTurn,
  surveyConflictSqlState,
  surveyFormatRatings,
  surveyQuestionStates,
  surveySessionStatuses,
  zSurveyAccessToken,
  zSurveySession,
  zSurveyTurn,
} from './fieldwork/sessions.ts';
export * from './fieldwork/sources.ts';
export * from './fieldwork/waves.ts';
export * from './interview/client-messages.ts';
export * from './interview/clips.ts';
export * from './interview/close-class.ts';
export {
  type SurveyInterviewAction,
  type SurveyInterviewAudit,
  type SurveyInterviewEvent,
  type SurveyInterviewReceipt,
  type SurveyInterviewState,
  zSurveyInterviewAction,
  zSurveyInterviewAudit,
  zSurveyInterviewEvent,
  zSurveyInterviewReceipt,
  zSurveyInterviewState,
} from './interview/engine.ts';
export * from './interview/greeting-samples.ts';
export { type SurveyInterviewerPlayback, zSurveyInterviewerPlayback } from './interview/playback-receipt.ts';
export * from './interview/recordings.ts';
export * from './interview/runtime-options.ts';
export * from './interview/server-messages.ts';
export * from './interview/service-health.ts';
export * from './interview/speech-decision.ts';
export * from './interview/ticket.ts';
export {
  type SurveyVoiceCostLimits,
  type SurveyVoicePolicy,
  zSurveyVoiceCostLimits,
  zSurveyVoicePolicy,
} from './interview/voice-policy.ts';
export * from './interview/voice-runs.ts';
export {
  defaultSurveyLanguages,
  type SurveyLanguages,
  type SurveyLocale,
  type SurveyPublicLocale,
  surveyPublicLocales,
  zSurveyLanguages,
  zSurveyLocale,
} from './locales.ts';
export * from './moderation/misuse.ts';
export * from './moderation/misuse-markers.ts';
export {
  type SurveySpeechDiagnostics,
  type SurveySpeechQualityReason,
  type SurveySpeechQualitySettings,
  surveySpeechQuality,
  zSurveySpeechDiagnostics,
  zSurveySpeechQualityReason,
} from './moderation/speech-quality.ts';
export * from './privacy/export.ts';
export * from './privacy/retention.ts';
export {
  type SurveyStorageOperation,
  type SurveyUploadAdmission,
  zSurveyStorageOperation,
  zSurveyUploadAdmission,
} from './privacy/storage.ts';
export * from './processing/model-answers.ts';
export * from './processing/runs.ts';
export * from './processing/snapshot.ts';
export {
  type SurveyTranscriptionPolicy,
  type SurveyTranscriptionQualitySettings,
  surveyTranscriptionQuality,
  zSurveyTranscriptionPolicy,
  zSurveyTranscriptionQualitySettings,
} from './processing/transcription-quality.ts';
export {
  type SurveyTranscription,
  type SurveyTranscriptionAdmission,
  type SurveyTranscriptionInput,
  type SurveyTranscriptionRequest,
  type SurveyTranscriptionSlice,
  type SurveyTranscriptionWindow,
  zSurveyTranscription,
  zSurveyTranscriptionAdmission,
  zSurveyTranscriptionInput,
  zSurveyTranscriptionRequest,
  zSurveyTranscriptionSlice,
  zSurveyTranscriptionWindow,
} from './processing/transcriptions.ts';
export * from './results/answers.ts';
export * from './results/categories.ts';
export * from './results/cells.ts';
export * from './results/recruitment.ts';
export * from './results/report.ts';
export * from './results/reviews.ts';
export * from './results/sessions.ts';
export { type SurveyTabulation, zSurveyTabulation } from './results/tabulation.ts';
export * from './results/themes.ts';
export * from './service-replies/count-words.ts';
export { surveyServiceNumber } from './service-replies/number-words.ts';
export * from './service-replies/replies.ts';
export { surveyServiceText } from './service-replies/reply-text.ts';
export { renderSurveyServiceReplies, upgradeSurveyServiceCounts } from './service-replies/rerender.ts';
export * from './spending/monitoring.ts';
export * from './spending/quotas.ts';
export * from './spending/runs.ts';
export * from './summaries/answer-translations.ts';
export * from './summaries/personal-results.ts';
export * from './summaries/personal-snapshot.ts';
export * from './summaries/summaries.ts';
