/** A guest before the door of a meeting. */
export interface WaitingRoomState {
  readonly code: string;
  readonly displayName: string;
  /** The newest: the service may hand out another with each answer. */
  readonly passToken?: string;
  /** The language to listen to. */
  readonly preferredLang: string;
  readonly status: 'waiting' | 'denied' | 'locked';
  /** The last question got no answer. */
  readonly reconnecting: boolean;
}

interface WaitingAnswer {
  readonly status: WaitingRoomState['status'] | 'network_error';
  readonly passToken?: string;
}

/** What an answer changes; the same record when it changes nothing. */
export function reduceWaitingRoomPoll(state: WaitingRoomState | null, answer: WaitingAnswer): WaitingRoomState | null {
  if (!state) return null;
  const next =
    answer.status === 'network_error'
      ? { ...state, reconnecting: true }
      : {
          ...state,
          status: answer.status,
          passToken: (answer.status === 'waiting' && answer.passToken) || state.passToken,
          reconnecting: false,
        };
  const isSame =
    next.status === state.status && next.passToken === state.passToken && next.reconnecting === state.reconnecting;
  return isSame ? state : next;
}
