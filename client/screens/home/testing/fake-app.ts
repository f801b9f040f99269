/*
 * Builds the app that home screen tests hand to the code they check: a store of fields with spied
 * functions around it. Setters such as setDisplayName write into that store, so its subscribers
 * run as a test goes on. Calls that join or fetch meetings settle as failures by default, and a
 * test puts its own answers in their place. A sample room and a sample program supply records to
 * compare with.
 */
import { normalizeWebinarLocale } from '@tallora/contracts/base-calls/languages';
import { vi } from 'vitest';
import { fakeAccount } from '../../../core/service/testing/fake-account';
import { createFields } from '../../../core/state/fields';
import { getMeetStore, type MeetState } from '../../../core/state/meet-store';
import type { ActiveRoom, SavedProgram } from '../../../core/state/types';
import type { HomeApp } from '../home-app';

/** An app without a phone and a service, for tests. Every call of the service fails until a test answers it. */
export function fakeApp(stored: Partial<MeetState> = {}) {
  // The spread is shallow: a field in `stored` replaces the whole value from getMeetStore, nested
  // records included.
  const store = createFields<MeetState>({ ...getMeetStore(), ...stored });
  // Held outside the store, so a change of locale doesn't call the store's subscribers.
  let locale = normalizeWebinarLocale('en');
  // `satisfies` checks the shape against HomeApp but keeps the mock types, so a test can call
  // mockResolvedValue on a member without a cast.
  return {
    ...fakeAccount(store),
    getMeetLocale: () => locale,
    setMeetLocale: vi.fn(async (tag) => {
      locale = normalizeWebinarLocale(tag);
      return locale;
    }),
    subscribeMeetStore: store.subscribe,
    setActiveRoom: vi.fn((activeRoom) => store.change({ activeRoom })),
    setRoomMinimized: vi.fn((roomMinimized) => store.change({ roomMinimized })),
    setDisplayName: vi.fn(async (displayName) => store.change({ displayName })),
    setEarLangPref: vi.fn(async (earLang) => store.change({ earLang })),
    setSavedProgram: vi.fn(async (savedProgram) => store.change({ savedProgram })),
    setSessionReminder: vi.fn(async () => {}),
    createTalloraRoom: vi.fn<HomeApp['createTalloraRoom']>(async () => ({ status: 'error' })),
    joinExternalMeeting: vi.fn<HomeApp['joinExternalMeeting']>(async () => ({ status: 'network_error' })),
    fetchExternalMeetingWaiting: vi.fn<HomeApp['fetchExternalMeetingWaiting']>(async () => ({ status: 'error' })),
    mutateExternalMeetingWaiting: vi.fn<HomeApp['mutateExternalMeetingWaiting']>(async () => ({ status: 'error' })),
    joinWebinarSession: vi.fn<HomeApp['joinWebinarSession']>().mockRejectedValue(new Error('No credentials')),
    fetchSeriesPortal: vi.fn<HomeApp['fetchSeriesPortal']>(async () => 'not_found'),
    requestStaffHostOtp: vi.fn<HomeApp['requestStaffHostOtp']>(async () => 'error'),
    signInStaffHost: vi.fn<HomeApp['signInStaffHost']>(async () => ({ status: 'refused' })),
    readClipboard: vi.fn(async () => ''),
    copyText: vi.fn(async () => true),
    feelTap: vi.fn(),
    feelSuccess: vi.fn(),
    feelError: vi.fn(),
    cancelNotification: vi.fn(async () => {}),
    whenSheetsHaveGone: vi.fn((then) => then()),
    focusNameField: vi.fn(),
    openSchedule: vi.fn(),
  } satisfies HomeApp;
}

/**
 * Makes a new record on each call, so rooms are to be compared by content, not by identity.
 */
export const sampleRoom = (kind: ActiveRoom['kind'] = 'meeting'): ActiveRoom => ({
  kind,
  codeOrSlug: 'k7m-9p2',
  title: 'Community health plan',
  speakerName: 'Greta Holm',
  speakerLang: 'en',
  livekitUrl: 'ws://127.0.0.1',
  livekitToken: 'token',
  roomName: 'room',
  sceneLayout: 'speaker',
  isDemo: false,
});

/**
 * `fields` comes last and wins: whoever passes `sessions` replaces the one session here, and
 * `status` then has no effect.
 */
export const sampleProgram = (
  status: SavedProgram['sessions'][number]['status'],
  fields: Partial<SavedProgram> = {},
): SavedProgram => ({
  slug: 'makers',
  title: { en: 'New Markets' },
  isDemo: false,
  sessions: [{ id: '', slug: 'buyers', title: {}, status, speakerName: '', rescheduledFrom: null }],
  ...fields,
});
