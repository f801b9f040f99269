export {
  baseEntity,
  DEFAULT_LOCALE,
  isLocale,
  type Locale,
  type Localized,
  localize,
  type Money,
  SUPPORTED_LOCALES,
  zCurrency,
  zId,
  zLang,
  zLocale,
  zLocalized,
  zMoney,
  zPercent,
  zTimestamp,
} from './base-types.ts';
export * from './calls/call-history.ts';
export * from './calls/call-invite.ts';
export * from './calls/call-log.ts';
export * from './calls/call-status.ts';
export * from './calls/caption-segments.ts';
export * from './calls/caption-session.ts';
export * from './calls/captions-recovery.ts';
export * from './calls/data-packets.ts';
export * from './calls/ear-transport.ts';
export * from './calls/floor-volume.ts';
export * from './calls/incoming-call.ts';
export * from './calls/interpretation.ts';
export * from './calls/language-preferences.ts';
export * from './calls/reactions.ts';
export * from './calls/room.ts';
export * from './calls/utterance-language.ts';
export * from './calls/video-room.ts';
export * from './language-schema.ts';
export {
  CALL_LANGUAGES,
  getCallLanguage,
  getWebinarLanguage,
  normalizeCallLocale,
  normalizeWebinarLocale,
  WEBINAR_LANGUAGES,
  type WebinarLang,
  type WebinarLanguage,
  webinarLangCodes,
} from './languages.ts';
export * from './meetings/calendar-outcome.ts';
export * from './meetings/guest-access.ts';
export * from './meetings/join-window.ts';
export * from './meetings/meeting.ts';
export * from './meetings/work-hours.ts';
export * from './messenger/assistant-brief.ts';
export * from './messenger/attachments.ts';
export * from './messenger/attention.ts';
export * from './messenger/channels.ts';
export * from './messenger/contacts.ts';
export * from './messenger/drafts.ts';
export * from './messenger/inbox.ts';
export * from './messenger/invites-and-guests.ts';
export * from './messenger/link-previews.ts';
export * from './messenger/management.ts';
export * from './messenger/messages.ts';
export * from './messenger/scheduling.ts';
export * from './messenger/voice-listens.ts';
export * from './recordings/dubbing.ts';
export * from './recordings/playback.ts';
export * from './recordings/records.ts';
export * from './recordings/subtitles.ts';
export * from './recordings/transcript.ts';
export * from './webinars/deck.ts';
export * from './webinars/design-proposal.ts';
export * from './webinars/external-clients.ts';
export * from './webinars/interactions.ts';
export * from './webinars/language-channels.ts';
export * from './webinars/localized.ts';
export * from './webinars/outcomes.ts';
export * from './webinars/participation.ts';
export * from './webinars/proposal-issues.ts';
export * from './webinars/proposals.ts';
export * from './webinars/recordings.ts';
export * from './webinars/registrations.ts';
export * from './webinars/scene-layout.ts';
export * from './webinars/script-proposal.ts';
export * from './webinars/slide-design.ts';
export * from './webinars/speakers.ts';
export * from './webinars/stage-labels.ts';
export * from './webinars/webinar.ts';
