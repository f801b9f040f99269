import { keptCode } from '../../platform/kept-code';
import { homeApp } from './home-app';
import { createMeetingActions } from './hosting/create-meeting';
import { createHostSignIn } from './hosting/host-sign-in';
import { createMeetingCard } from './hosting/meeting-card';
import { createJoinActions } from './joining/join-actions';
import { createJoinForm } from './joining/join-form';
import { watchWaitingRoom } from './waiting/waiting-room';

// Outside the screens, which another language draws anew: what was typed stays, and what is under way goes on.

export const joinForm = createJoinForm();
joinForm.change({ code: keptCode.get() });
joinForm.subscribe(() => keptCode.keep(joinForm.get().code));

export const homeActions = createJoinActions(homeApp, joinForm);

watchWaitingRoom(homeApp, joinForm);

export const meetingCard = createMeetingCard();

export const meetingActions = createMeetingActions(homeApp, joinForm, meetingCard);

export const hostSignIn = createHostSignIn(homeApp, meetingCard, meetingActions.goOnSignedIn);
