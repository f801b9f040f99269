/*
 * Keeps the state of one room's stage and runs what follows from it over time: polling for who
 * waits, timing out the language prompt and the interpreting notice, taking over slides. The
 * helper parts share one context, so they read and write the same `state`. `update` gathers the
 * caller's inputs, the app's store and the state, and hands each rerun the values it depends on. A
 * rerun may write state in turn, which leads back into `update` once `start` has subscribed it.
 * The release that `start` returns undoes the subscriptions and ends the reruns.
 */
import type { WebinarLang } from '@tallora/contracts/base-calls/languages';
import { RoomEvent } from 'livekit-client';
import { createFields } from '../../../core/state/fields';
import { createObservable, type Observable } from '../../../core/state/observable';
import type { CaptionLine } from '../../events/caption-lines';
import type { SlideChange } from '../../events/deck-packets';
import { followRoom, type MediaRoom } from '../../media-room';
import type { LiveRoomState } from '../../session/room-session';
import { type Chat, createChat, newestMessage } from './chat';
import { createOwnHand } from './own-hand';
import { createReactions, type Reactions } from './reactions';
import { createRerun } from './rerun';
import { createStageActions, type StageActions } from './stage-actions';
import type { StageApp } from './stage-app';
import { hostToken, type StageInputs, type StageSheet, type StageState } from './stage-state';
import { createWaitingRoom, type WaitingRoom } from './waiting-room';

export interface Stage {
  readonly state: Observable<StageState>;
  readonly captions: Observable<readonly CaptionLine[]>;
  readonly reactions: Reactions;
  /**
   * `start` is held back here and for the chat, since the stage's own `start` runs both and keeps
   * their releases.
   */
  readonly actions: Omit<StageActions, 'start'>;
  readonly waitingRoom: WaitingRoom;
  readonly chat: Omit<Chat, 'start'>;
  change(state: Partial<StageState>): void;
  openSheet(sheet: StageSheet): void;
  closeSheet(): void;
  openRoutes(): void;
  closeRoutes(): void;
  /** Nobody needs to have this speaker interpreted. */
  dismissPrompt(): void;
  onCaptions(change: (lines: readonly CaptionLine[]) => readonly CaptionLine[]): void;
  onSlideChange(change: SlideChange): void;
  onForeignPromptLang(language: WebinarLang): void;
  /** Takes over changed inputs. Costs nothing when none has changed. */
  update(): void;
  /** Returns the release. */
  start(): () => void;
}

/**
 * The shorter pause applies while the participants sheet is open, the longer one otherwise.
 */
const POLL_OPEN_MS = 2500;
const POLL_CLOSED_MS = 4500;
const PROMPT_MS = 12_000;
const INTERPRETING_MS = 5000;

/** All that happens on the stage of one room. Only what the media room itself knows is not in here. */
export function createStage(room: MediaRoom, app: StageApp, read: () => StageInputs): Stage {
  // Reads the inputs anew at each call, so it gives the slide as the session has it at that
  // moment.
  const slideOfRoom = (): SlideChange => {
    const { slideTitle, slideBullets, slideImageUrl } = read().session;
    return { title: slideTitle, bullets: slideBullets, imageUrl: slideImageUrl };
  };
  const state = createFields<StageState>({
    sheet: null,
    routesOpen: false,
    translationTab: 'ear',
    emojisOpen: false,
    chatDraft: '',
    justReconnected: false,
    seenMessage: newestMessage(app.getMeetStore()),
    outputVolume: 100,
    originalVolume: 50,
    stageCamera: false,
    interpreting: false,
    handUp: false,
    waitingLists: null,
    slide: slideOfRoom(),
    promptLang: null,
  });
  const captions = createObservable<readonly CaptionLine[]>([]);
  // `read` is passed on as a function, not as its result, so that the parts see the inputs of the
  // moment they ask.
  const context = { room, app, state, read };
  const actions = createStageActions(context);
  const reactions = createReactions(context);
  const waitingRoom = createWaitingRoom(context);
  const chat = createChat(context);
  const ownHand = createOwnHand(context);

  // The code isn't used in the body, as the refresh reads it itself; it is a parameter so that
  // another meeting starts the poll anew. Opening the participants sheet does the same: one
  // refresh at once, then one every 2500 ms instead of 4500.
  const poll = createRerun((token: string | null, _code: string, roomState: LiveRoomState, isWatched: boolean) => {
    if (!token || roomState !== 'active') return;
    waitingRoom.refreshWaitingLists();
    const timer = setInterval(waitingRoom.refreshWaitingLists, isWatched ? POLL_OPEN_MS : POLL_CLOSED_MS);
    return () => clearInterval(timer);
  });

  // The prompt stands for 12 seconds at most. Once a language for the ear is chosen or the prompt
  // is dismissed, no timer is set.
  const prompt = createRerun((promptLang: string | null, earLang: string | null, isDismissed: boolean) => {
    if (!promptLang || earLang || isDismissed) return;
    const timer = setTimeout(dismissPrompt, PROMPT_MS);
    return () => clearTimeout(timer);
  });

  // An interpreter needs a moment. The notice ends with the first translated words, or when it would worry people.
  const interpreting = createRerun((earLang: string | null, isDemo: boolean, roomState: LiveRoomState) => {
    const isAwaited = Boolean(earLang) && !isDemo && roomState === 'active';
    // Written for both outcomes, so that a notice still showing goes when the room stops being
    // active or the ear's language is cleared.
    state.change({ interpreting: isAwaited });
    if (!isAwaited) return;
    const timer = setTimeout(() => state.change({ interpreting: false }), INTERPRETING_MS);
    return () => clearTimeout(timer);
  });

  // The parameters only tell when to run; the slide itself comes from `slideOfRoom`. It replaces
  // all three fields, including what `onSlideChange` has merged in since.
  const slide = createRerun((_title?: string, _bullets?: readonly string[], _imageUrl?: string) => {
    state.change({ slide: slideOfRoom() });
    return undefined;
  });

  // Whoever lowers it: the user, the service, or a place on the stage.
  const hand = createRerun((_stageStatus: string, _handUp: boolean) => {
    ownHand.tell();
    return undefined;
  });

  // Serves the user's press and the 12-second timer alike.
  function dismissPrompt() {
    app.dismissNudge();
    state.change({ promptLang: null });
  }

  function update() {
    const { session, roomState } = read();
    const { earLang, nudgeDismissed, staffHost, stageStatus } = app.getMeetStore();
    const { sheet, routesOpen, promptLang, handUp } = state.get();
    poll.follow(hostToken(session, staffHost), session.codeOrSlug, roomState, sheet === 'participants');
    prompt.follow(promptLang, earLang, nudgeDismissed);
    interpreting.follow(earLang, session.isDemo, roomState);
    slide.follow(session.slideTitle, session.slideBullets, session.slideImageUrl);
    hand.follow(stageStatus, handUp);
    // The room is about to go with its sheets, and an iPhone can't let two of them go at once.
    if (roomState === 'ended' && routesOpen) state.change({ routesOpen: false });
  }

  return {
    state,
    captions,
    reactions,
    actions,
    waitingRoom,
    chat,
    change: state.change,
    // The translation tab goes back to `ear` with each opening, so whoever wants another tab must
    // set it after this call.
    openSheet: (sheet) => state.change({ sheet, translationTab: 'ear' }),
    closeSheet() {
      // The sheet is read before it is cleared, because only closing the chat marks its newest
      // message as seen. Closing the participants sheet leaves `seenMessage` as it was.
      const { sheet, seenMessage } = state.get();
      state.change({ sheet: null, seenMessage: sheet === 'chat' ? newestMessage(app.getMeetStore()) : seenMessage });
    },
    openRoutes: () => state.change({ routesOpen: true }),
    closeRoutes: () => state.change({ routesOpen: false }),
    dismissPrompt,
    onCaptions(change) {
      // `change` gets the current lines and returns those that replace them. One translated line
      // among them is enough to end the interpreting notice before its 5 seconds are over.
      const lines = change(captions.get());
      captions.set(lines);
      if (state.get().interpreting && lines.some(({ isTranslation }) => isTranslation)) {
        state.change({ interpreting: false });
      }
    },
    // Fields that the change leaves out keep their value: a change with a title alone keeps
    // bullets and image. A field given as undefined does overwrite.
    onSlideChange: (change) => state.change({ slide: { ...state.get().slide, ...change } }),
    onForeignPromptLang(promptLang) {
      if (promptLang !== state.get().promptLang) state.change({ promptLang });
    },
    update,
    start() {
      const releases = [
        app.subscribeMeetStore(update),
        state.subscribe(update),
        chat.start(),
        ownHand.start(),
        actions.start(),
        followRoom(room, {
          // livekit-client 2.23: it forgets everybody without a word. Who lowers his hand now can't tell the user.
          [RoomEvent.Disconnected]: () => reactions.raisedHands.get().forEach(reactions.onParticipantDisconnected),
        }),
      ];
      // Takes over the inputs as they stand now; later ones come through the subscriptions above
      // or the caller's own `update`.
      update();
      return () => {
        // The subscriptions go first. If the reruns ended before them, a late change could call
        // `update` and set timers that nobody clears.
        for (const release of releases) release();
        for (const run of [poll, prompt, interpreting, slide, hand]) run.end();
        reactions.floating.clear();
        reactions.raisedHands.stop();
      };
    },
  };
}
