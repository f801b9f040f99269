import type { WebinarLang } from '@tallora/contracts/base-calls/languages';
import { Refusal } from './http.ts';

/** A text in several languages; English stands in for the others. */
export type Texts = { en: string } & Partial<Record<WebinarLang, string>>;

export const inLanguage = (texts: Texts, lang: WebinarLang): string => texts[lang] ?? texts.en;

export interface Slide {
  id: string;
  title: Texts;
  /** A point for each line. */
  body: Texts;
  /** Path of a picture on this service. */
  media_url?: string;
}

export interface SessionOutcome {
  summary: Texts;
  actionStep: Texts;
  winners: { displayName: string; region?: string; note?: string }[];
}

export interface ProgrammeSession {
  id: string;
  slug: string;
  sessionNumber: number;
  title: Texts;
  /** ISO 8601. */
  startsAt: string;
  durationMin: number;
  status: 'completed' | 'live' | 'upcoming';
  speakerName: string;
  speakerLang: WebinarLang;
  rescheduledFrom: string | null;
  outcome?: SessionOutcome;
  slides?: Slide[];
}

/** A participant's place in a programme. */
export interface Seat {
  passToken: string;
  calendarToken: string;
  referralCode: string;
  displayName?: string;
  invitedCount?: number;
}

export interface Programme {
  slug: string;
  title: Texts;
  /** The account that hosts the meetings which participants create. */
  hostId: string;
  primarySpokenLang: WebinarLang;
  sessions: ProgrammeSession[];
  /** The first one is shared by all who come without a pass. */
  seats: Seat[];
}

export function seatOf({ seats }: Programme, passToken: string): Seat {
  const seat = passToken ? seats.find((one) => one.passToken === passToken) : seats[0];
  if (!seat) throw new Refusal(401, 'invalid_pass');
  return seat;
}
