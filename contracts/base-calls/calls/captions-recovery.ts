import { bindRoomListeners, type CallRoom } from './room.ts';

/** Whether a participant is the agent that writes and translates captions. */
export const isCaptionsAgentIdentity = (identity: unknown): identity is string =>
  typeof identity === 'string' && identity.startsWith('captions-');

export interface CaptionsRecoveryOptions {
  room: CallRoom;
  /** The media client's names of the events of a participant who comes and goes. */
  connectedEvent: string;
  disconnectedEvent: string;
  shouldRecover(): boolean;
  /** Asks for captions again. */
  onEnsure(): void;
  markEnsured?(): void;
  delayMs?: number | null;
  cooldownMs?: number | null;
}

export interface CaptionsRecovery {
  /** Tells that captions were just asked for elsewhere. */
  noteEnsure(): void;
  clear(): void;
  dispose(): void;
}

/** Asks for captions again when their agent left the room and didn't come back by itself. */
export function createCaptionsDisconnectRecovery(options: CaptionsRecoveryOptions): CaptionsRecovery {
  const { room, connectedEvent, disconnectedEvent } = options;
  const delayMs = options.delayMs ?? 6000;
  const cooldownMs = options.cooldownMs ?? 20_000;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let lastEnsure = 0;

  const clear = () => clearTimeout(timer);
  const isWanted = () => room.state === 'connected' && options.shouldRecover();
  const hasAgent = () =>
    [...(room.remoteParticipants?.values() ?? [])].some(({ identity }) => isCaptionsAgentIdentity(identity));

  const recover = () => {
    if (!isWanted() || hasAgent() || Date.now() - lastEnsure < cooldownMs) return;
    lastEnsure = Date.now();
    options.markEnsured?.();
    options.onEnsure();
  };

  const unbind = bindRoomListeners(room, [
    [
      disconnectedEvent,
      (participant) => {
        if (!isCaptionsAgentIdentity(participant?.identity) || !isWanted()) return;
        clear();
        timer = setTimeout(recover, delayMs);
      },
    ],
    [
      connectedEvent,
      (participant) => {
        if (isCaptionsAgentIdentity(participant?.identity)) clear();
      },
    ],
  ]);

  return {
    noteEnsure() {
      lastEnsure = Date.now();
      clear();
    },
    clear,
    dispose() {
      clear();
      unbind();
    },
  };
}
