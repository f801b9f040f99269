/*
 * Checks the waiting room at two levels: the pure reducer that turns an answer into the next
 * state, and the watcher that keeps asking the service. The watcher runs on fake timers against a
 * join call whose promises stay open until the test answers them, so each test decides how long an
 * answer takes. `questions` lists the requests in the order they were sent, which shows both how
 * often the service was asked and with what.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { MeetingJoinRequest, MeetingJoinResult } from '../../../core/service/meetings';
import { sampleHost } from '../../../core/service/testing/fake-account';
import type { MeetState } from '../../../core/state/meet-store';
import { createJoinForm } from '../joining/join-form';
import { fakeApp, sampleRoom } from '../testing/fake-app';
import { watchWaitingRoom } from './waiting-room';
import { reduceWaitingRoomPoll, type WaitingRoomState } from './waiting-state';

const waiting: WaitingRoomState = {
  code: 'w4t-8rn',
  displayName: 'Anna',
  passToken: 'first',
  preferredLang: 'en',
  status: 'waiting',
  reconnecting: false,
};
const reconnecting = { ...waiting, reconnecting: true };

describe('an answer', () => {
  // A row holds the answer, the state before it and just the fields expected to differ; spreading
  // the old state beneath them also proves that nothing else moved. In the second row 'first'
  // survives because an answer without a pass keeps the earlier one.
  test.each<[Parameters<typeof reduceWaitingRoomPoll>[1], WaitingRoomState, Partial<WaitingRoomState>]>([
    [{ status: 'waiting', passToken: 'second' }, waiting, { passToken: 'second' }],
    [{ status: 'waiting' }, reconnecting, { passToken: 'first', reconnecting: false }],
    [{ status: 'network_error' }, waiting, { reconnecting: true }],
    [{ status: 'denied' }, reconnecting, { status: 'denied', reconnecting: false }],
  ])('%o changes what it tells', (answer, before, changed) =>
    expect(reduceWaitingRoomPoll(before, answer)).toEqual({ ...before, ...changed }),
  );

  // `toBe` asks for the very same record; an equal copy would fail.
  test.each<[Parameters<typeof reduceWaitingRoomPoll>[1], WaitingRoomState | null]>([
    [{ status: 'waiting', passToken: 'first' }, waiting],
    [{ status: 'network_error' }, reconnecting],
    [{ status: 'denied' }, null],
  ])('%o without news gives the same state', (answer, state) =>
    expect(reduceWaitingRoomPoll(state, answer)).toBe(state),
  );
});

describe('while somebody waits', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  // The watch begins before the guest is put into the form. With no earlier language to compare,
  // the first question waits a full period.
  function waitingRoom(stored: Partial<MeetState> = {}) {
    const app = fakeApp(stored);
    const form = createJoinForm();
    const questions: { request: MeetingJoinRequest; answer: (result: MeetingJoinResult) => Promise<void> }[] = [];
    app.joinExternalMeeting.mockImplementation(
      (request) =>
        new Promise((resolve) => {
          questions.push({
            request,
            answer: async (result) => {
              resolve(result);
              // Resolving only queues the poller's next steps. Advancing by zero lets them run, so
              // on return the form has changed and any follow-up question or timer is in place.
              await vi.advanceTimersByTimeAsync(0);
            },
          });
        }),
    );
    const release = watchWaitingRoom(app, form);
    form.change({ waiting });
    return { app, form, questions, release };
  }

  test('the host is asked every three seconds, with the newest pass, until the room opens', async () => {
    const { app, form, questions } = waitingRoom();
    // Of a folded room, which now gives way.
    app.setDisplayName('Greta');
    vi.advanceTimersByTime(2999);
    expect(questions).toHaveLength(0);
    vi.advanceTimersByTime(1);
    await questions[0]?.answer({ status: 'waiting', passToken: 'second' });
    vi.advanceTimersByTime(3000);
    // The pass came with the first answer and went through the reducer into the form, which the
    // poller reads afresh for each question.
    expect(questions[1]?.request).toMatchObject({ passToken: 'second', displayName: 'Anna', spokenLang: 'en' });
    await questions[1]?.answer({ status: 'ready', room: sampleRoom() });
    expect(form.get().waiting).toBeNull();
    expect(app.getMeetStore()).toMatchObject({ activeRoom: sampleRoom(), displayName: 'Anna', earLang: 'en' });
    // The poller sets its next timer before it acts on an answer, so emptying the form can still
    // clear that timer. Three periods without a third question confirm it.
    vi.advanceTimersByTime(9000);
    expect(questions).toHaveLength(2);
  });

  test('a slow answer counts: the next question is asked three seconds after it has come', async () => {
    const { form, questions } = waitingRoom();
    // The question goes out at 3000 ms and stays open for 7000 more. No second one follows,
    // because only an answer sets the next timer.
    vi.advanceTimersByTime(3000 + 7000);
    expect(questions).toHaveLength(1);
    expect(questions[0]?.request.signal?.aborted).toBe(false);
    await questions[0]?.answer({ status: 'network_error' });
    vi.advanceTimersByTime(2999);
    expect(questions).toHaveLength(1);
    vi.advanceTimersByTime(1);
    await questions[1]?.answer({ status: 'denied' });
    expect(form.get().waiting?.status).toBe('denied');
    // The refused guest stays in the form, but a status other than 'waiting' ends the polling.
    vi.advanceTimersByTime(9000);
    expect(questions).toHaveLength(2);
  });

  test('another language is told at once, and the answer to the earlier question is dropped', async () => {
    const { form, questions } = waitingRoom();
    vi.advanceTimersByTime(3000);
    // The new language stops the running poll and starts one that asks at once, so the second
    // question is there without any time passing.
    form.change({ waiting: { ...waiting, preferredLang: 'de' } });
    expect(questions[0]?.request.signal?.aborted).toBe(true);
    expect(questions[1]?.request.preferredLang).toBe('de');
    // The abort doesn't keep this promise from resolving; the poller looks at the signal after the
    // await and drops the answer.
    await questions[0]?.answer({ status: 'denied' });
    expect(form.get().waiting?.status).toBe('waiting');
  });

  test("a colleague of the host's waits on when his access runs out, with new access or without any", async () => {
    const { app, form, questions } = waitingRoom({ staffHost: sampleHost });
    app.fetchExternalMeetingWaiting.mockResolvedValue({ status: 'unauthorized' });
    // Granted once only, so the second refusal further down can't be met with this access again.
    app.refreshStaffHost.mockResolvedValueOnce({ status: 'granted', host: { ...sampleHost, accessToken: 'new' } });
    const askedWith = () => questions.map(({ request }) => request.accessToken);
    vi.advanceTimersByTime(3000);
    // Question 0 carries 'old' and is refused; question 1 repeats it with 'new' inside the same
    // poll, so no timer has to run in between.
    await questions[0]?.answer({ status: 'invalid_pass' });
    await questions[1]?.answer({ status: 'waiting' });
    vi.advanceTimersByTime(3000);
    expect(askedWith()).toEqual(['old', 'new', 'new']);
    // Questions 2 and 3 both carry 'new'. After the second refusal, question 4 goes out without
    // access, and its answer brings the pass that question 5 must show.
    await questions[2]?.answer({ status: 'invalid_pass' });
    await questions[3]?.answer({ status: 'invalid_pass' });
    await questions[4]?.answer({ status: 'waiting', passToken: 'as a guest' });
    vi.advanceTimersByTime(3000);
    expect(askedWith().slice(3)).toEqual(['new', undefined, undefined]);
    expect(questions[5]?.request.passToken).toBe('as a guest');
    expect(form.get().waiting?.status).toBe('waiting');
  });

  test('a meeting that is over closes the waiting room and says why', async () => {
    const { form, questions } = waitingRoom();
    vi.advanceTimersByTime(3000);
    // 'ended' has no case of its own in the poller: it falls to the default, which empties
    // `waiting` and looks up the text for the form.
    await questions[0]?.answer({ status: 'ended' });
    expect(form.get()).toMatchObject({ waiting: null, joinError: 'home.errorEnded' });
  });

  test('leaving ends the questions', () => {
    const { form, questions } = waitingRoom();
    vi.advanceTimersByTime(3000);
    form.change({ waiting: null });
    expect(questions[0]?.request.signal?.aborted).toBe(true);
    vi.advanceTimersByTime(9000);
    expect(questions).toHaveLength(1);
  });
});
