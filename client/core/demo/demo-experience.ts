/*
 * Builds sample data from constants and the clock: a programme of five sessions, the room of one
 * of them and a short chat. The programme comes first, since the room is derived from the one
 * passed in, including changes that a caller made to its sessions. The chat stands alone and
 * shares only the presenter and the clock helper with the programme.
 */
import { normalizeWebinarLocale } from '@tallora/contracts/base-calls/languages';
import type { ActiveRoom, ChatMessage, ProgramSession, SavedProgram } from '../state/types';
import {
  customersOutcome,
  japaneseGreeting,
  pricesOutcome,
  programTitle,
  sessionTitles,
  slideBullets,
  spanishGreeting,
  welcome,
} from './demo-content';

// A programme, a room and a chat that need no service. Their times are those of the call, so the demo is always live.

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
const day = 24 * hour;

const presenter = { speakerName: 'Rowan Ilves', speakerLang: 'en' } as const;

const fromNow = (milliseconds: number) => new Date(Date.now() + milliseconds).toISOString();

export function buildDemoProgram(language: string): SavedProgram {
  // The number counts from one and the titles from zero: session 3 takes `sessionTitles[2]`. A
  // missing title becomes an empty record, which the room's title lookup can still read.
  const session = (
    sessionNumber: 1 | 2 | 3 | 4 | 5,
    startsIn: number,
    rest: Pick<ProgramSession, 'durationMin' | 'status' | 'outcome'>,
  ): ProgramSession => ({
    id: `demo-session-${sessionNumber}`,
    sessionNumber,
    slug: `global-growth-session-${sessionNumber}`,
    title: sessionTitles[sessionNumber - 1] ?? {},
    startsAt: fromNow(startsIn),
    rescheduledFrom: null,
    ...presenter,
    ...rest,
  });
  // Session 3 began 15 minutes ago and lasts 90, so 75 minutes remain. It alone is `live`, and
  // that status is what `buildDemoRoom` looks for. The language changes nothing but the referral
  // code: `sr-Latn` gives `tl-sr-742`.
  return {
    slug: 'global-growth-2026',
    title: programTitle,
    passToken: 'qz8.mock-seat-badge',
    calendarToken: 'rw5.mock-schedule-badge',
    referralCode: `tl-${language.slice(0, 2)}-742`,
    primarySpokenLang: 'en',
    sessions: [
      session(1, -7 * day, { durationMin: 75, status: 'completed', outcome: customersOutcome }),
      session(2, -3 * day, { durationMin: 90, status: 'completed', outcome: pricesOutcome }),
      session(3, -15 * minute, { durationMin: 90, status: 'live' }),
      session(4, 4 * day + 2 * hour, { durationMin: 75, status: 'upcoming' }),
      session(5, 7 * day + 2 * hour, { durationMin: 75, status: 'upcoming' }),
    ],
    isDemo: true,
  };
}

export function buildDemoRoom(program: SavedProgram, language: string): ActiveRoom {
  // Without a live session the first one serves. A programme without sessions leaves this
  // undefined, which is why the fields below fall back to the programme's slug or to empty text.
  const session = program.sessions.find(({ status }) => status === 'live') ?? program.sessions[0];
  const title = session?.title[language] ?? session?.title.en ?? session?.title.ru ?? '';
  return {
    kind: 'webinar',
    codeOrSlug: session?.slug ?? program.slug,
    webinarId: session?.id,
    title,
    speakerName: session?.speakerName ?? '',
    speakerLang: normalizeWebinarLocale(session?.speakerLang),
    livekitUrl: null,
    livekitToken: null,
    roomName: `webinar:${session?.id ?? program.slug}`,
    passToken: program.passToken,
    sceneLayout: 'slide_speaker',
    slideTitle: title,
    slideBullets,
    isDemo: true,
  };
}

/**
 * Oldest first: 180, 90 and 25 seconds ago. In the welcome, a language other than Russian or
 * Arabic gets the English text under its own key, so a lookup by the reader's language finds
 * something.
 */
export const buildDemoChat = (language: string): ChatMessage[] => [
  { id: 'c1', authorName: 'Ines Valdera', authorLang: 'es', ...spanishGreeting, createdAt: fromNow(-3 * minute) },
  { id: 'c2', authorName: 'Haruto Ideno', authorLang: 'ja', ...japaneseGreeting, createdAt: fromNow(-90 * second) },
  {
    id: 'c3',
    authorName: presenter.speakerName,
    authorLang: presenter.speakerLang,
    body: welcome.en,
    translations: {
      [language]: language === 'ru' || language === 'ar' ? welcome[language] : welcome.en,
      en: welcome.en,
    },
    createdAt: fromNow(-25 * second),
  },
];
