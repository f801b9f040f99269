/*
 * Runs a stage from `createStage` on a `FakeRoom`, with an app object that keeps its data in a
 * field store of its own. The stage writes through that app, and `view` reads the same store
 * together with the stage's state and raised hands. The session and room state sit in one shared
 * object, which `moveTo` changes before it tells the stage to update. The stage is already started
 * when the caller receives it.
 */
import { normalizeWebinarLocale } from '@tallora/contracts/base-calls/languages';
import { vi } from 'vitest';
import { fakeAccount } from '../../core/service/testing/fake-account';
import { createFields } from '../../core/state/fields';
import { getMeetStore, type MeetState } from '../../core/state/meet-store';
import type { ActiveRoom } from '../../core/state/types';
import { keepOffAir } from '../session/own-devices';
import type { LiveRoomState } from '../session/room-session';
import { createStage } from '../stage/logic/stage';
import type { StageApp } from '../stage/logic/stage-app';
import { stageView } from '../stage/logic/stage-view';
import type { FakeRoom } from './fake-room';

/** What a stage calls. The service lets every call fail until a test answers it. */
function fakeStageApp(stored: Partial<MeetState>) {
  // The spread makes a new object, in which `stored` wins over the present values of the meet
  // store.
  const store = createFields<MeetState>({ ...getMeetStore(), ...stored });
  return {
    ...fakeAccount(store),
    getMeetLocale: () => normalizeWebinarLocale('en'),
    subscribeMeetStore: store.subscribe,
    change: store.change,
    setStageStatus: (stageStatus) => store.change({ stageStatus }),
    appendLocalChatMessage: (authorName, body, authorLang) => {
      const { chatMessages } = store.get();
      const id = `local-${chatMessages.length}`;
      const message = { id, authorName, body, authorLang, translations: {}, createdAt: '' };
      // Puts a new array in the store, so a list that was read earlier stays as it was.
      store.change({ chatMessages: [...chatMessages, message] });
      return id;
    },
    removeChatMessage: (id) =>
      store.change({ chatMessages: store.get().chatMessages.filter((message) => message.id !== id) }),
    dismissNudge: () => store.change({ nudgeDismissed: true }),
    submitStageHandRequest: vi.fn<StageApp['submitStageHandRequest']>().mockRejectedValue(new Error('refused')),
    sendWebinarChatMessage: vi.fn<StageApp['sendWebinarChatMessage']>().mockRejectedValue(new Error('refused')),
    // Resolves at once, so a stage that awaits it goes on without a real delay.
    whenComposed: async () => {},
    fetchExternalMeetingWaiting: vi.fn<StageApp['fetchExternalMeetingWaiting']>(async () => ({ status: 'error' })),
    mutateExternalMeetingWaiting: vi.fn<StageApp['mutateExternalMeetingWaiting']>(async () => ({ status: 'error' })),
  } satisfies StageApp & { change: typeof store.change };
}

/** A running stage in a room without a network. */
export function fakeStage(session: ActiveRoom, room: FakeRoom, stored: Partial<MeetState> = {}) {
  const stageStatus = session.kind === 'meeting' ? 'on_stage' : 'idle';
  // `stored` comes last, so a test can replace both the status derived from the session and the
  // name.
  const app = fakeStageApp({ stageStatus, displayName: 'Greta Holm', ...stored });
  // Changed in place and never replaced: the stage reads it through a function and `view` spreads
  // it at each call, so both see the latest room state.
  const inputs = { session, roomState: 'active' as LiveRoomState };
  keepOffAir(room, { get: app.getMeetStore, subscribe: app.subscribeMeetStore });
  const stage = createStage(room, app, () => inputs);
  return {
    app,
    stage,
    stop: stage.start(),
    // The update has to follow the assignment, since `inputs` is a plain object and tells nobody
    // that it has changed.
    moveTo(roomState: LiveRoomState) {
      inputs.roomState = roomState;
      stage.update();
    },
    // Computed from the present values at each call, so a view taken earlier doesn't follow later
    // changes. Without arguments it is the full-size room after five seconds.
    view: ({ minimized = false, elapsedSec = 5 } = {}) =>
      stageView({
        ...inputs,
        room,
        elapsedSec,
        minimized,
        store: app.getMeetStore(),
        state: stage.state.get(),
        raisedHands: stage.reactions.raisedHands.get(),
      }),
  };
}
