import { filledText } from '@tallora/contracts/base-calls/wire';
import type { TextKey } from '../../../core/language/translate';
import { callWithAccess } from '../../../core/service/access-renewal';
import type { MeetingJoinResult, RoomCreateResult } from '../../../core/service/meetings';
import { createCopyNotice } from '../../copy-notice';
import type { HomeApp } from '../home-app';
import type { JoinForm } from '../joining/join-form';
import { isInMeeting, joinMeeting, meetingRequest } from '../joining/meeting-join';
import { hostErrorTexts, type MeetingCard } from './meeting-card';

/** Creates meetings, hands out their links and enters them. */
export function createMeetingActions(app: HomeApp, form: JoinForm, card: MeetingCard) {
  const copyNotice = createCopyNotice(app);
  const copyUrl = copyNotice.copy;

  /** What the host wanted when he was asked to sign in. */
  let afterSignIn = runCreate;

  function askToSignIn(then: () => Promise<void>): void {
    afterSignIn = then;
    card.change({ signInOpen: true, signInError: null });
  }

  /**
   * Calls the service with valid access. Nothing when the host has to sign in first, which leads to `again`, or has signed
   * out meanwhile.
   */
  async function callAsHost<Answer extends { readonly status: string }>(
    call: (accessToken: string) => Promise<Answer>,
    again: () => Promise<void>,
  ): Promise<Answer | { readonly status: 'network_error' } | null> {
    const { staffHost } = app.getMeetStore();
    if (staffHost) {
      const { access, answer } = await callWithAccess(app.renewHostAccess, staffHost.accessToken, call);
      if (answer) return answer;
      if (access === 'signed_out') return null;
      if (access !== 'refused') return { status: 'network_error' };
      await app.setStaffHost(null);
    }
    askToSignIn(again);
    return null;
  }

  const commonFields = () => ({ primarySpokenLang: app.getMeetLocale(), waitingRoom: card.get().waitingRoom });

  function createAsHost(): Promise<RoomCreateResult | null> {
    const { waitingRoom } = card.get();
    return callAsHost(
      (accessToken) => {
        const tenantId = app.getMeetStore().staffHost?.selectedTenantId;
        return app.createTalloraRoom({ ...commonFields(), accessToken, tenantId });
      },
      () => runCreate(waitingRoom),
    );
  }

  /**
   * A programme's pass lets its participants create meetings too. They aren't the host there, so nobody could let them in
   * from a waiting room. Nothing when it takes a host.
   */
  async function createAsParticipant(): Promise<RoomCreateResult | null> {
    const { savedProgram, staffHost } = app.getMeetStore();
    if (staffHost || card.get().waitingRoom || !savedProgram?.passToken || savedProgram.isDemo) return null;
    const { slug: seriesSlug, passToken } = savedProgram;
    const answer = await app.createTalloraRoom({ ...commonFields(), seriesSlug, passToken });
    if (answer.status === 'unauthorized' || answer.status === 'error') return null;
    if (answer.status === 'created' && answer.hostDisplayName && !app.getMeetStore().displayName.trim()) {
      await app.setDisplayName(answer.hostDisplayName);
    }
    return answer;
  }

  async function create(): Promise<TextKey | null> {
    const { waitingRoom } = card.get();
    const asParticipant = await createAsParticipant();
    const answer = asParticipant ?? (await createAsHost());
    if (!answer) return null;
    if (answer.status !== 'created') return hostErrorTexts[answer.status];
    const { externalCode, publicUrl } = answer;
    card.change({ created: { externalCode, publicUrl, isOwn: !asParticipant } });
    await copyUrl(publicUrl);
    const isTurnedOnMeanwhile = card.get().waitingRoom && !waitingRoom;
    return isTurnedOnMeanwhile ? closeDoor() : null;
  }

  /** Nobody could let people in behind such a link, so the switch for the waiting room never stays on above it. */
  const hasParticipantsLink = () => card.get().created?.isOwn === false;

  /** Creates a meeting for whoever is known. */
  async function runCreate(waitingRoom = card.get().waitingRoom): Promise<void> {
    if (card.get().creating) return;
    card.change({ waitingRoom, creating: true, error: null });
    const error = await create();
    card.change({ creating: false, error });
    if (hasParticipantsLink()) card.change({ waitingRoom: false });
  }

  /** Gives the created meeting a waiting room, or puts the switch back, which would promise one. */
  async function closeDoor(): Promise<TextKey | null> {
    const { created } = card.get();
    // The room that the host is in has a switch of its own.
    if (!created || isInMeeting(app.getMeetStore(), created.externalCode)) return null;
    const { externalCode: code } = created;
    const payload = { op: 'waiting', enabled: true } as const;
    const answer = await callAsHost(
      (accessToken) => app.mutateExternalMeetingWaiting({ code, accessToken, payload }),
      () => changeWaitingRoom(true),
    );
    // A meeting that is over, or somebody else's, needs none: the switch then counts for those to come.
    if (answer?.status === 'done' || answer?.status === 'refused') return null;
    card.change({ waitingRoom: false });
    return answer && 'home.errorNetwork';
  }

  /** For meetings to come. Turned on, it holds for the created one too; turned off it doesn't, for that may be going on. */
  async function changeWaitingRoom(waitingRoom: boolean): Promise<void> {
    card.change({ waitingRoom, error: null });
    if (!waitingRoom) return;
    // A participant needs a meeting of his own for it.
    if (hasParticipantsLink()) await runCreate();
    else card.change({ error: await closeDoor() });
  }

  /** A host waits before his own door only where his access is gone. Signed in again, he goes on into that meeting. */
  async function signInInstead({ status }: MeetingJoinResult): Promise<boolean> {
    if (!card.get().created?.isOwn || (status !== 'waiting' && status !== 'locked')) return false;
    const { staffHost } = app.getMeetStore();
    if (staffHost && (await app.renewHostAccess(staffHost.accessToken)).status !== 'refused') return false;
    askToSignIn(handleEnterRoom);
    return true;
  }

  /** Joins the created meeting, under the name in the home screen's field when there is one. */
  async function handleEnterRoom(): Promise<void> {
    const { created, entering } = card.get();
    if (!created || entering) return;
    card.change({ entering: true, error: null });
    const { displayName: storedName, staffHost, earLang, activeRoom } = app.getMeetStore();
    const displayName = filledText(form.get().name, storedName, staffHost?.displayName, 'Host');
    const locale = app.getMeetLocale();
    const guest = { code: created.externalCode, displayName, preferredLang: earLang || locale };
    const request = meetingRequest(app.getMeetStore(), guest, locale);
    if (!activeRoom) await app.setDisplayName(displayName);
    const error = await joinMeeting(app, form, request, signInInstead);
    card.change({ entering: false, error });
  }

  return {
    copyNotice,
    copyUrl,
    runCreate,
    changeWaitingRoom,
    handleEnterRoom,
    /** Goes on with what the host had to sign in for. */
    goOnSignedIn: () => afterSignIn(),
  };
}
