/*
 * Gathers functions of the core and platform modules in one object, which the stage's logic
 * receives as `app` in its context instead of importing them itself.
 */
import { getMeetLocale } from '../../../core/language/ui-language';
import { renewHostAccess } from '../../../core/service/access-renewal';
import { fetchExternalMeetingWaiting, mutateExternalMeetingWaiting } from '../../../core/service/meetings';
import { sendWebinarChatMessage, submitStageHandRequest } from '../../../core/service/webinars';
import {
  appendLocalChatMessage,
  dismissNudge,
  getMeetStore,
  removeChatMessage,
  setStageStatus,
  subscribeMeetStore,
} from '../../../core/state/meet-store';
import { whenComposed } from '../../../platform/typing';

/** Everything that the stage's logic calls; tests hand in their own. */
export const stageApp = {
  getMeetLocale,
  getMeetStore,
  subscribeMeetStore,
  setStageStatus,
  appendLocalChatMessage,
  removeChatMessage,
  dismissNudge,
  submitStageHandRequest,
  sendWebinarChatMessage,
  whenComposed,
  fetchExternalMeetingWaiting,
  mutateExternalMeetingWaiting,
  renewHostAccess,
};

/**
 * Derived from the object, so a function added above belongs to what a replacement must offer.
 */
export type StageApp = typeof stageApp;
