/*
 * Gathers the store functions, service calls and device helpers that the home tab's logic needs
 * into one object, so that this logic depends on a single argument. The actions, the sign-in and
 * the waiting-room watcher are given that object and reach the rest of the app through it. The
 * name field's ref lives beside it, outside any component, so that code which outlives a screen
 * can still find the field now shown.
 */
import { router } from 'expo-router';
import { createRef } from 'react';
import type { TextInput } from 'react-native';
import { whenSheetsHaveGone } from '../../components/use-presence';
import { getMeetLocale, setMeetLocale } from '../../core/language/ui-language';
import { renewHostAccess } from '../../core/service/access-renewal';
import { requestStaffHostOtp, signInStaffHost } from '../../core/service/host-account';
import {
  createTalloraRoom,
  fetchExternalMeetingWaiting,
  joinExternalMeeting,
  mutateExternalMeetingWaiting,
} from '../../core/service/meetings';
import { fetchSeriesPortal } from '../../core/service/programmes';
import { joinWebinarSession } from '../../core/service/webinars';
import {
  getMeetStore,
  setActiveRoom,
  setDisplayName,
  setEarLangPref,
  setLiveJoinFailed,
  setRoomMinimized,
  setSavedProgram,
  setSessionReminder,
  setStaffHost,
  subscribeMeetStore,
} from '../../core/state/meet-store';
import { copyText, readClipboard } from '../../platform/clipboard';
import { feelError, feelSuccess, feelTap } from '../../platform/haptics';
import { cancelNotification } from '../../platform/notifications';

/** The field on the screen now. A join may outlast the screen on which it began: a new language draws another. */
export const nameField = createRef<TextInput>();

/** Everything that the home tab's logic calls; tests hand in their own. */
export const homeApp = {
  getMeetLocale,
  setMeetLocale,
  getMeetStore,
  subscribeMeetStore,
  setActiveRoom,
  setRoomMinimized,
  setDisplayName,
  setEarLangPref,
  setSavedProgram,
  setSessionReminder,
  setStaffHost,
  createTalloraRoom,
  joinExternalMeeting,
  fetchExternalMeetingWaiting,
  mutateExternalMeetingWaiting,
  joinWebinarSession,
  fetchSeriesPortal,
  renewHostAccess,
  requestStaffHostOtp,
  signInStaffHost,
  readClipboard,
  copyText,
  feelTap,
  feelSuccess,
  feelError,
  cancelNotification,
  whenSheetsHaveGone,
  // The ref is read at the moment of the call. With no field mounted, current is null and nothing
  // happens.
  focusNameField: () => nameField.current?.focus(),
  openSchedule(liveJoinFailed: boolean) {
    // Stored before the navigation, so that the flag is already there when the schedule screen
    // reads the store.
    setLiveJoinFailed(liveJoinFailed);
    router.navigate('/schedule');
  },
};

/**
 * Taken from the object itself: a member added above is at once required of whatever is typed as
 * HomeApp.
 */
export type HomeApp = typeof homeApp;
