import type { WebinarLang } from '@tallora/contracts/base-calls/languages';

/** A text in several languages, by language code. */
export type LocalizedText = Readonly<Record<string, string>>;

/** The room that the user is in. */
export interface ActiveRoom {
  readonly kind: 'meeting' | 'webinar';
  readonly codeOrSlug: string;
  /** Meetings only. */
  readonly meetingId?: string;
  /** Webinars only. */
  readonly webinarId?: string;
  readonly title: string;
  readonly speakerName: string;
  readonly speakerLang: WebinarLang;
  /** Null in the demo, which has no media server. */
  readonly livekitUrl: string | null;
  readonly livekitToken: string | null;
  readonly roomName: string;
  readonly passToken?: string;
  readonly isHost?: boolean;
  readonly waitingRoom?: boolean;
  readonly sceneLayout: string;
  readonly slideTitle?: string;
  readonly slideBullets?: readonly string[];
  readonly slideImageUrl?: string;
  readonly isDemo: boolean;
}

/** A programme of sessions, as the service describes it to one participant. */
export interface SavedProgram {
  readonly slug: string;
  readonly title: LocalizedText;
  readonly passToken?: string;
  readonly calendarToken?: string;
  readonly referralCode?: string;
  /** How many people joined through the participant's own link. */
  readonly invitedCount?: number;
  readonly primarySpokenLang?: string;
  readonly sessions: readonly ProgramSession[];
  readonly isDemo: boolean;
}

export interface ProgramSession {
  /** Also the session's webinar id. Empty when the service gives none. */
  readonly id: string;
  readonly sessionNumber?: number;
  readonly slug: string;
  readonly title: LocalizedText;
  /** ISO 8601 */
  readonly startsAt?: string;
  readonly durationMin?: number;
  /** "completed", "live" or "upcoming". Another word of the service, such as "cancelled", counts as none of them. */
  readonly status: string;
  readonly speakerName: string;
  readonly speakerLang?: string;
  /** The start before the session was moved. */
  readonly rescheduledFrom: string | null;
  readonly outcome?: SessionOutcome;
}

export interface SessionOutcome {
  readonly summary: LocalizedText;
  readonly actionStep: LocalizedText;
  readonly winners: readonly SessionWinner[];
}

export interface SessionWinner {
  readonly displayName: string;
  readonly region?: string;
  readonly note?: string;
}

export interface Workspace {
  readonly tenantId: string;
  readonly name: string;
}

/** A signed-in host account. Its tokens never leave the phone's protected storage and the service's requests. */
export interface StaffHost {
  readonly accessToken: string;
  /** May be empty. */
  readonly refreshToken: string;
  readonly displayName: string;
  /** Never empty. */
  readonly workspaces: readonly Workspace[];
  /** The workspace in which meetings are created. */
  readonly selectedTenantId: string;
}

export interface ChatMessage {
  readonly id: string;
  readonly authorName: string;
  readonly authorLang: string;
  readonly body: string;
  readonly translations: LocalizedText;
  /** ISO 8601 */
  readonly createdAt: string;
}

/** What the user noted on a session's action step. */
export interface StepCheckin {
  readonly note: string;
  /** ISO 8601 */
  readonly completedAt: string;
  /** Pending until the service has confirmed it. */
  readonly syncStatus: 'synced' | 'pending';
}

/** The user's place on the stage: "idle", "raised", "invited", "on_stage", or another word that the service sends. */
export type StageStatus = string;
