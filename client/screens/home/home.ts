import { homeApp } from './home-app';
import { createJoinActions } from './joining/join-actions';
import { createJoinForm } from './joining/join-form';
import { watchWaitingRoom } from './waiting/waiting-room';

// Outside the screens: a link can bring a language of its own, and the screens are then drawn anew while its join runs.
export const joinForm = createJoinForm();

export const homeActions = createJoinActions(homeApp, joinForm);

watchWaitingRoom(homeApp, joinForm);
