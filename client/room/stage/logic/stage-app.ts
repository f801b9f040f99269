import { getMeetLocale } from '../../../core/language/ui-language';
import { renewHostAccess } from '../../../core/service/access-renewal';
import { fetchExternalMeetingWaiting, mutateExternalMeetingWaiting } from '../../../core/service/meetings';
import { sendWebinarChatMessage, submitStageHandRequest } from '../../../core/service/webinars';
import {
  appendLocalChatMessage,
  dismissNudge,
  getMeetStore,
  setStageStatus,
  subscribeMeetStore,
} from '../../../core/state/meet-store';

/** Everything that the stage's logic calls; tests hand in their own. */
export const stageApp = {
  getMeetLocale,
  getMeetStore,
  subscribeMeetStore,
  setStageStatus,
  appendLocalChatMessage,
  dismissNudge,
  submitStageHandRequest,
  sendWebinarChatMessage,
  fetchExternalMeetingWaiting,
  mutateExternalMeetingWaiting,
  renewHostAccess,
};

export type StageApp = typeof stageApp;
