import type { HomeApp } from '../home-app';
import type { JoinForm } from '../joining/join-form';
import { followMeetingAnswer, joinWithValidAccess, meetingRequest, refusalTexts } from '../joining/meeting-join';
import { reduceWaitingRoomPoll } from './waiting-state';

const POLL_MS = 3000;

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
    const { spokenLang, spokenLangExplicit } = app.getMeetStore();
    const waits = waiting?.status === 'waiting' && waiting.code !== '' && waiting.preferredLang !== '';
    const wanted = waits ? [waiting.code, waiting.preferredLang, spokenLang, spokenLangExplicit].join('\n') : '';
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
  let timer: ReturnType<typeof setTimeout> | undefined;

  // Set anew by each answer: behind another tab, browsers run an interval only once a minute.
  const askLater = () => {
    timer = setTimeout(poll, POLL_MS);
  };

  async function poll(): Promise<void> {
    const { waiting } = form.get();
    if (!waiting) return;
    const guest = meetingRequest(app.getMeetStore(), waiting, waiting.preferredLang);
    const request = { ...guest, signal: run.signal };
    let answer = await app.joinExternalMeeting(request);
    // A host's access may run out while he waits.
    if (answer.status === 'invalid_pass' && request.accessToken) answer = await joinWithValidAccess(app, request);
    if (run.signal.aborted) return;
    askLater();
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

  if (atOnce) poll();
  else askLater();
  return () => {
    clearTimeout(timer);
    run.abort();
  };
}
