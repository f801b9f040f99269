import type { HomeApp } from './home-app';
import type { JoinForm } from './join-form';
import { followMeetingAnswer, meetingRequest, refusalTexts } from './meeting-join';

const POLL_MS = 3000;

/** A guest before the door of a meeting. */
export interface WaitingRoomState {
  readonly code: string;
  readonly displayName: string;
  /** The newest: the service may hand out another with each answer. */
  readonly passToken?: string;
  /** The language to listen to. */
  readonly preferredLang: string;
  readonly status: 'waiting' | 'denied' | 'locked';
  /** The last question got no answer. */
  readonly reconnecting: boolean;
}

interface WaitingAnswer {
  readonly status: WaitingRoomState['status'] | 'network_error';
  readonly passToken?: string;
}

/** What an answer changes; the same record when it changes nothing. */
export function reduceWaitingRoomPoll(state: WaitingRoomState | null, answer: WaitingAnswer): WaitingRoomState | null {
  if (!state) return null;
  const next =
    answer.status === 'network_error'
      ? { ...state, reconnecting: true }
      : {
          ...state,
          status: answer.status,
          passToken: (answer.status === 'waiting' && answer.passToken) || state.passToken,
          reconnecting: false,
        };
  const isSame =
    next.status === state.status && next.passToken === state.passToken && next.reconnecting === state.reconnecting;
  return isSame ? state : next;
}

/**
 * Asks again and again whether the host has let the guest in, as long as the form holds somebody who waits. Another
 * language is told at once. Returns the release.
 */
export function watchWaitingRoom(app: HomeApp, form: JoinForm): () => void {
  let running = '';
  let lastLanguage: string | null = null;
  let stop = () => {};

  function follow(): void {
    const { waiting } = form.get();
    const { spokenLang, spokenLangExplicit, staffHost } = app.getMeetStore();
    const waits = waiting?.status === 'waiting' && waiting.code !== '' && waiting.preferredLang !== '';
    const wanted = waits
      ? [waiting.code, waiting.preferredLang, spokenLang, spokenLangExplicit, staffHost?.accessToken].join('\n')
      : '';
    if (wanted === running) return;
    running = wanted;
    stop();
    stop = () => {};
    if (waits) {
      stop = startPolling(app, form, lastLanguage !== null && lastLanguage !== waiting.preferredLang);
    }
    lastLanguage = waits ? waiting.preferredLang : null;
  }

  const releases = [form.subscribe(follow), app.subscribeMeetStore(follow)];
  follow();
  return () => {
    for (const release of releases) release();
    stop();
  };
}

function startPolling(app: HomeApp, form: JoinForm, atOnce: boolean): () => void {
  const run = new AbortController();
  let asking = false;

  async function poll(): Promise<void> {
    const { waiting } = form.get();
    // On a slow line the answer takes longer than the period; asking anew would cancel it for ever.
    if (!waiting || asking) return;
    asking = true;
    const request = meetingRequest(app.getMeetStore(), waiting, waiting.preferredLang);
    const answer = await app.joinExternalMeeting({ ...request, signal: run.signal });
    asking = false;
    if (run.signal.aborted) return;
    switch (answer.status) {
      case 'ready':
        followMeetingAnswer(app, form, request, answer);
        break;
      case 'waiting':
        form.change({ waiting: reduceWaitingRoomPoll(form.get().waiting, answer) });
        break;
      case 'denied':
      case 'locked':
      case 'network_error':
        form.change({ waiting: reduceWaitingRoomPoll(form.get().waiting, { status: answer.status }) });
        break;
      default:
        form.change({ waiting: null, joinError: refusalTexts[answer.status] });
    }
  }

  const timer = setInterval(poll, POLL_MS);
  if (atOnce) poll();
  return () => {
    clearInterval(timer);
    run.abort();
  };
}
