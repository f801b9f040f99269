import type { TextKey } from '../../../core/language/translate';
import { callWithAccess } from '../../../core/service/access-renewal';
import type { MeetingJoinRequest, MeetingJoinResult } from '../../../core/service/meetings';
import type { MeetState } from '../../../core/state/meet-store';
import { joinErrorTexts } from '../../webinar-room';
import type { HomeApp } from '../home-app';
import type { JoinForm } from './join-form';

export const refusalTexts: Readonly<Record<Exclude<MeetingJoinResult['status'], 'ready' | 'waiting'>, TextKey>> = {
  ...joinErrorTexts,
  denied: 'home.waitingDenied',
  locked: 'home.waitingLocked',
  network_error: 'home.errorNetwork',
};

type Guest = Pick<MeetingJoinRequest, 'code' | 'displayName' | 'preferredLang' | 'passToken'>;

/** A signed-in host joins as such. The language that the user chose to speak holds for every meeting. */
export const meetingRequest = (
  { spokenLang, spokenLangExplicit, staffHost }: MeetState,
  guest: Guest,
  otherwiseSpoken: string,
): MeetingJoinRequest => ({
  ...guest,
  spokenLang: spokenLangExplicit ? spokenLang : otherwiseSpoken,
  accessToken: staffHost?.accessToken,
});

/** Whether the user is in that meeting, folded or not. */
export const isInMeeting = ({ activeRoom }: MeetState, code: string): boolean =>
  activeRoom?.kind === 'meeting' && activeRoom.codeOrSlug === code;

/**
 * Joins a meeting, or gives the message that tells why not. The room that the user is in unfolds as he left it: a second
 * join would turn on what he has switched off. For a meeting that was created here, `atDoor` may see to the answer by
 * itself.
 */
export async function joinMeeting(
  app: HomeApp,
  form: JoinForm,
  request: MeetingJoinRequest,
  atDoor?: (answer: MeetingJoinResult) => Promise<boolean>,
): Promise<TextKey | null> {
  const store = app.getMeetStore();
  if (isInMeeting(store, request.code) && store.displayName === request.displayName) {
    app.setRoomMinimized(false);
    return null;
  }
  const answer = await joinWithValidAccess(app, request, atDoor !== undefined);
  return (await atDoor?.(answer)) ? null : followMeetingAnswer(app, form, request, answer);
}

/** With access that has run out a host would wait before his own door like a guest, or get in nowhere at all. */
export async function joinWithValidAccess(
  app: HomeApp,
  request: MeetingJoinRequest,
  isCreatedHere = false,
): Promise<MeetingJoinResult> {
  const { code, accessToken: known, signal } = request;
  if (!known) return app.joinExternalMeeting(request);
  const { access, answer: check } = await callWithAccess(app.renewHostAccess, known, (accessToken) =>
    app.fetchExternalMeetingWaiting({ code, accessToken, signal }),
  );
  const isUnknown = access === 'network_error' || check?.status === 'network_error';
  // Where the service fails to renew it, he still gets into others' meetings as a guest.
  if (isUnknown || (isCreatedHere && access === 'failed')) return { status: 'network_error' };

  const accessToken = app.getMeetStore().staffHost?.accessToken;
  const answer = await app.joinExternalMeeting({ ...request, accessToken });
  if (answer.status !== 'invalid_pass' || !accessToken) return answer;
  // This may mean the access or the link's pass: without the access it shows which.
  const guestAnswer = await app.joinExternalMeeting({ ...request, accessToken: undefined });
  const meantAccess = guestAnswer.status !== 'invalid_pass' && guestAnswer.status !== 'network_error';
  if (meantAccess && access === 'refused') await app.setStaffHost(null);
  return guestAnswer;
}

/** Opens the room or the waiting room, or gives the message that tells why not. */
export function followMeetingAnswer(
  app: Pick<HomeApp, 'setActiveRoom' | 'setDisplayName' | 'setEarLangPref'>,
  form: JoinForm,
  request: MeetingJoinRequest,
  answer: MeetingJoinResult,
): TextKey | null {
  const { code, displayName, preferredLang, spokenLang } = request;
  if (answer.status === 'ready') {
    // In one step, for the waiting sheet would lie over the room.
    form.change({ waiting: null });
    app.setDisplayName(displayName);
    app.setEarLangPref(preferredLang);
    app.setActiveRoom(answer.room, preferredLang, { spokenLang });
    return null;
  }
  if (answer.status === 'waiting') {
    const passToken = answer.passToken || request.passToken;
    form.change({ waiting: { code, displayName, passToken, preferredLang, status: 'waiting', reconnecting: false } });
    return null;
  }
  return refusalTexts[answer.status];
}
