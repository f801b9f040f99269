import { normalizeCallLocale, type WebinarLang } from '@tallora/contracts/base-calls/languages';
import { useSyncExternalStore } from 'react';
import { buildDemoChat, buildDemoProgram, buildDemoRoom } from '../demo/demo-experience';
import { device } from '../device';
import { asMap, asText, parseJson } from '../json';
import { getMeetLocale } from '../language/ui-language';
import { createFields } from './fields';
import { readCheckin, readProgram, readStaffHost } from './records';
import { changeValue, readValue, type SavedText, saveValue } from './saved-values';
import type { ActiveRoom, ChatMessage, SavedProgram, StaffHost, StageStatus, StepCheckin } from './types';

/** Least height of the tab bar: the minimised room stands above it. */
export const TAB_BAR_HEIGHT = 56;

export interface MeetState {
  /** True once the saved values were read. */
  readonly hydrated: boolean;
  readonly displayName: string;
  readonly savedProgram: SavedProgram | null;
  readonly staffHost: StaffHost | null;
  readonly activeRoom: ActiveRoom | null;
  readonly roomMinimized: boolean;
  /** The language of the interpreter whom the user hears; null for the original voices. Captions are in the app's. */
  readonly earLang: string | null;
  readonly captionsOn: boolean;
  readonly spokenLang: WebinarLang;
  /** True once the user chose the spoken language: joining a room no longer changes it. */
  readonly spokenLangExplicit: boolean;
  /** Identifiers of scheduled notifications, by session id. */
  readonly reminders: Readonly<Record<string, string>>;
  /** By session id. */
  readonly checkins: Readonly<Record<string, StepCheckin>>;
  readonly chatMessages: readonly ChatMessage[];
  readonly stageStatus: StageStatus;
  readonly nudgeDismissed: boolean;
  /** The programme's live session couldn't be joined, and no room has opened since. */
  readonly liveJoinFailed: boolean;
}

const keys = {
  displayName: 'tallora.display_name.v1',
  savedProgram: 'tallora.saved_program.v1',
  staffHost: 'tallora.staff_host.v1',
  earLang: 'tallora.ear_lang.v1',
  spokenLang: 'tallora.spoken_lang.v1',
  reminders: 'tallora.reminders.v1',
  checkins: 'tallora.checkins.v1',
} as const;

const store = createFields<MeetState>({
  hydrated: false,
  displayName: '',
  savedProgram: null,
  staffHost: null,
  activeRoom: null,
  roomMinimized: false,
  earLang: null,
  captionsOn: true,
  spokenLang: getMeetLocale(),
  spokenLangExplicit: false,
  reminders: {},
  checkins: {},
  chatMessages: [],
  stageStatus: 'idle',
  nudgeDismissed: false,
  liveJoinFailed: false,
});

export const getMeetStore = store.get;

export const subscribeMeetStore = store.subscribe;

/** The whole state, or the part that `select` takes out of it: then only a change of that part draws anew. */
export function useMeetStore(): MeetState;
export function useMeetStore<Part>(select: (state: MeetState) => Part): Part;
export function useMeetStore<Part>(select?: (state: MeetState) => Part): MeetState | Part {
  const read = () => (select ? select(store.get()) : store.get());
  return useSyncExternalStore(store.subscribe, read, read);
}

/** Whether the live room lies over the screens. */
export const isRoomInFront = ({ activeRoom, roomMinimized }: MeetState): boolean =>
  activeRoom !== null && !roomMinimized;

const { change } = store;

const without = <Value>(map: Readonly<Record<string, Value>>, key: string): Record<string, Value> =>
  Object.fromEntries(Object.entries(map).filter(([name]) => name !== key));

const readReminders = (saved: SavedText): MeetState['reminders'] => asMap(parseJson(saved), asText);

const readCheckins = (saved: SavedText): MeetState['checkins'] => asMap(parseJson(saved), readCheckin);

let hydration: Promise<void> | undefined;

/** Takes over what was saved before the last restart. A value that can't be read leaves its field alone. */
export function hydrateMeetStore(): Promise<void> {
  hydration ??= hydrate();
  return hydration;
}

async function hydrate(): Promise<void> {
  device().watchOtherPages(() => {
    changeValue(keys.reminders, takeOverReminders);
    changeValue(keys.savedProgram, takeOverProgram);
    // Data that the user has cleared from the browser stays away.
    changeValue(keys.checkins, (saved) => (saved ? shareCheckins(saved) : undefined));
  });
  const [displayName, savedProgram, staffHost, earLang, spokenLang, reminders, checkins] = await Promise.all([
    readValue('values', keys.displayName),
    readValue('values', keys.savedProgram),
    readValue('secrets', keys.staffHost),
    readValue('values', keys.earLang),
    readValue('values', keys.spokenLang),
    readValue('values', keys.reminders),
    readValue('values', keys.checkins),
  ]);
  change({
    hydrated: true,
    ...(displayName !== undefined && { displayName: displayName ?? '' }),
    ...(savedProgram !== undefined && { savedProgram: readProgram(parseJson(savedProgram)) }),
    ...(staffHost !== undefined && { staffHost: readStaffHost(parseJson(staffHost)) }),
    ...(earLang !== undefined && { earLang: earLang ? normalizeCallLocale(earLang) : null }),
    ...(spokenLang && { spokenLang: normalizeCallLocale(spokenLang), spokenLangExplicit: true }),
    ...(reminders !== undefined && { reminders: readReminders(reminders) }),
    ...(checkins !== undefined && { checkins: readCheckins(checkins) }),
  });
}

export function setDisplayName(displayName: string): Promise<void> {
  change({ displayName });
  return saveValue('values', keys.displayName, displayName);
}

export function setStaffHost(staffHost: StaffHost | null): Promise<void> {
  change({ staffHost });
  return saveValue('secrets', keys.staffHost, staffHost && JSON.stringify(staffHost));
}

export function setSavedProgram(savedProgram: SavedProgram | null): Promise<void> {
  change({ savedProgram });
  return saveValue('values', keys.savedProgram, savedProgram && JSON.stringify(savedProgram));
}

/** What another page's link has brought of this page's programme holds here too: moved sessions, or a newer pass. */
function takeOverProgram(saved: SavedText): undefined {
  const { savedProgram: known } = store.get();
  if (!known || known.isDemo || saved === JSON.stringify(known)) return;
  const savedProgram = readProgram(parseJson(saved));
  // That page also tells whether the live session could be joined.
  if (savedProgram?.slug === known.slug) change({ savedProgram, liveJoinFailed: false });
}

export interface SpokenChoice {
  readonly spokenLang?: string | null;
  readonly markSpokenExplicit?: boolean;
}

/**
 * Enters a room, or leaves it with null. A language that the user chose to speak stays; otherwise it becomes the one
 * that the join used. A spoken language given as plain text counts as the user's choice, in memory only.
 */
export function setActiveRoom(room: ActiveRoom | null, language: string, spoken?: string | SpokenChoice | null): void {
  const choice = typeof spoken === 'object' && spoken ? spoken : { spokenLang: spoken, markSpokenExplicit: !!spoken };
  change({
    activeRoom: room,
    roomMinimized: false,
    stageStatus: room?.kind === 'meeting' ? 'on_stage' : 'idle',
    nudgeDismissed: false,
    chatMessages: room?.isDemo ? buildDemoChat(language) : [],
    ...(room && { liveJoinFailed: false }),
    ...spokenChange(choice, room && language),
  });
}

function spokenChange({ spokenLang, markSpokenExplicit }: SpokenChoice, joinLanguage: string | null) {
  if (spokenLang && markSpokenExplicit)
    return { spokenLang: normalizeCallLocale(spokenLang), spokenLangExplicit: true };
  if (store.get().spokenLangExplicit) return {};
  if (spokenLang) return { spokenLang: normalizeCallLocale(spokenLang) };
  return joinLanguage === null ? {} : { spokenLang: normalizeCallLocale(joinLanguage) };
}

export const setRoomMinimized = (roomMinimized: boolean): void => change({ roomMinimized });

export function setEarLangPref(earLang: string | null): Promise<void> {
  change({ earLang });
  return saveValue('values', keys.earLang, earLang || null);
}

export const setCaptionsOnPref = (captionsOn: boolean): void => change({ captionsOn });

export function setSpokenLangPref(language: string): void {
  const spokenLang = normalizeCallLocale(language);
  change({ spokenLang, spokenLangExplicit: true });
  saveValue('values', keys.spokenLang, spokenLang);
}

export const setStageStatus = (stageStatus: StageStatus): void => change({ stageStatus });

export const dismissNudge = (): void => change({ nudgeDismissed: true });

export const setLiveJoinFailed = (liveJoinFailed: boolean): void => change({ liveJoinFailed });

/** Returns the message's id. */
export function appendLocalChatMessage(authorName: string, body: string, authorLang: string): string {
  const now = new Date();
  const id = `local-${now.getTime()}`;
  addChatMessage({
    id,
    authorName,
    authorLang,
    body,
    translations: { [authorLang]: body },
    createdAt: now.toISOString(),
  });
  return id;
}

export const removeChatMessage = (id: string): void =>
  change({ chatMessages: store.get().chatMessages.filter((message) => message.id !== id) });

// Nobody scrolls back further, and a flood of messages can't make each new one cost more than the last.
const KEPT_CHAT_MESSAGES = 500;

const addChatMessage = (message: ChatMessage) =>
  change({ chatMessages: [...store.get().chatMessages.slice(1 - KEPT_CHAT_MESSAGES), message] });

/** A message that is already there changes nothing. */
export function mergeIncomingChatMessage(message: ChatMessage): void {
  if (!store.get().chatMessages.some(({ id }) => id === message.id)) addChatMessage(message);
}

/** Notes a session's reminder, or forgets it when there is no notification. */
export function setSessionReminder(sessionId: string, notificationId: string | null): Promise<void> {
  const noted = (reminders: MeetState['reminders']) =>
    notificationId ? { ...reminders, [sessionId]: notificationId } : without(reminders, sessionId);
  change({ reminders: noted(store.get().reminders) });
  return changeValue(keys.reminders, (saved) =>
    JSON.stringify(noted(saved ? readReminders(saved) : store.get().reminders)),
  );
}

/** What another page has set or removed holds here too. */
function takeOverReminders(saved: SavedText): undefined {
  const reminders = readReminders(saved);
  if (saved === undefined || JSON.stringify(reminders) === JSON.stringify(store.get().reminders)) return;
  change({ reminders });
}

export function recordStepCheckin(
  sessionId: string,
  note: string,
  syncStatus: StepCheckin['syncStatus'] = 'synced',
): Promise<void> {
  const { checkins } = store.get();
  const last = checkins[sessionId];
  // Of two the later one counts, also when the clock was set back.
  const afterLast = Date.parse(last?.completedAt ?? '') + 1 || 0;
  // The same note with another status is no later than one that another page may be writing now.
  const time = last?.note === note ? afterLast : Math.max(Date.now(), afterLast);
  const completedAt = new Date(time).toISOString();
  change({ checkins: { ...checkins, [sessionId]: { note, completedAt, syncStatus } } });
  return changeValue(keys.checkins, shareCheckins);
}

/** Brings the saved check-ins and this page's together, of each session the latest. None is ever removed. */
function shareCheckins(saved: SavedText): string {
  const { checkins: known } = store.get();
  const others = readCheckins(saved);
  const newer = Object.entries(known).filter(([id, own]) => own.completedAt > (others[id]?.completedAt ?? ''));
  const checkins = { ...others, ...Object.fromEntries(newer) };
  const text = JSON.stringify(checkins);
  if (text !== JSON.stringify(known)) change({ checkins });
  return text;
}

/**
 * Shows the app where there is no service: fills it with a programme and a running room, of which nothing is saved. No
 * screen offers it.
 */
export function enableDemoExperience(language: WebinarLang): void {
  const { displayName, earLang, spokenLang, spokenLangExplicit } = store.get();
  const savedProgram = buildDemoProgram(language);
  change({
    displayName: displayName.trim() || 'Greta Holm',
    savedProgram,
    activeRoom: buildDemoRoom(savedProgram, language),
    roomMinimized: false,
    earLang: earLang || language,
    captionsOn: true,
    spokenLang: spokenLangExplicit ? spokenLang : language,
    chatMessages: buildDemoChat(language),
    stageStatus: 'idle',
  });
}
