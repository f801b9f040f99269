import type { TextKey } from '../../../core/language/translate';
import { createFields, type Fields } from '../../../core/state/fields';

/** Why a meeting isn't created, or the code not sent that comes before it. */
export const hostErrorTexts = {
  unauthorized: 'home.hostAuthError',
  account_not_found: 'home.hostAuthError',
  error: 'home.hostAuthError',
  rate_limited: 'home.hostRateLimited',
  network_error: 'home.errorNetwork',
} as const satisfies Record<string, TextKey>;

export interface CreatedMeeting {
  readonly externalCode: string;
  readonly publicUrl: string;
  /** Created by a signed-in host. What a participant creates belongs to the programme's host. */
  readonly isOwn: boolean;
}

/** What the create-meeting card and its sign-in sheet hold. */
export interface MeetingCardState {
  /** New meetings get a waiting room. */
  readonly waitingRoom: boolean;
  /** A meeting is being created, or the code checked that comes before it. */
  readonly creating: boolean;
  readonly entering: boolean;
  readonly error: TextKey | null;
  readonly created: CreatedMeeting | null;

  readonly signInOpen: boolean;
  readonly email: string;
  /** Where the last code went; the sheet asks for it while this is set. */
  readonly codeSentTo: string | null;
  readonly code: string;
  readonly sendingCode: boolean;
  /** Seconds until another code may be asked for. */
  readonly resendIn: number;
  readonly signInError: TextKey | null;
}

export type MeetingCard = Fields<MeetingCardState>;

export const createMeetingCard = (): MeetingCard =>
  createFields<MeetingCardState>({
    waitingRoom: false,
    creating: false,
    entering: false,
    error: null,
    created: null,
    signInOpen: false,
    email: '',
    codeSentTo: null,
    code: '',
    sendingCode: false,
    resendIn: 0,
    signInError: null,
  });
