// What the call runtime needs of a media room. The media client's own room fits as it is.

export interface CallAudioTrack {
  setVolume?(volume: number): void;
  /** On a phone the platform's track has a volume of its own. */
  readonly mediaStreamTrack?: { readonly kind?: string; _setVolume?(volume: number): void };
}

export interface CallAudioPublication {
  readonly trackName?: string;
  readonly audioTrack?: CallAudioTrack;
  readonly isSubscribed?: boolean;
  /** Whether the subscription was asked for; the track itself may still be on its way. */
  readonly isDesired?: boolean;
  setSubscribed?(subscribed: boolean): void;
}

export interface CallParticipant {
  readonly identity?: string;
  readonly audioTrackPublications?: ReadonlyMap<string, CallAudioPublication>;
}

/** Events of a participant who comes or goes bring that participant. */
export type RoomEventHandler = (participant?: CallParticipant) => void;

export interface CallRoom {
  /** "connected" while connected. */
  readonly state?: string;
  readonly remoteParticipants?: ReadonlyMap<string, CallParticipant>;
  on?(event: string, handler: RoomEventHandler): unknown;
  off?(event: string, handler: RoomEventHandler): unknown;
}

export type RoomListener = readonly [event: string | null | undefined, handler: RoomEventHandler];

/** Registers the handlers and returns the function that removes exactly these. */
export function bindRoomListeners(room: CallRoom | null | undefined, listeners: readonly RoomListener[]): () => void {
  for (const [event, handler] of listeners) if (event) room?.on?.(event, handler);
  return () => {
    for (const [event, handler] of listeners) if (event) room?.off?.(event, handler);
  };
}
