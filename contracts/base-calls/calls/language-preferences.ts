// When a participant tells the room its languages. Packets get lost and people come late, so it is told again.
import { bindRoomListeners, type CallRoom, type RoomListener } from './room.ts';

export const MOBILE_LANG_PREFS_RETRY_DELAYS_MS = [1500, 4000] as const;
export const WEB_LANG_PREFS_RETRY_DELAYS_MS = [650, 1800, 3500, 6000] as const;
export const LANG_PREFS_RECONCILE_INTERVAL_MS = 5000;
export const LANG_PREFS_RECONCILE_MAX_TICKS = 6;
export const LANG_PREFS_EVENT_THROTTLE_MS = 400;

interface LangPrefsSender {
  /** Sends the preferences; a send that isn't forced may be left out when nothing changed. */
  send(force: boolean): void;
  isConnected(): boolean;
  hasRemotePeers(): boolean;
  retryDelaysMs?: readonly number[] | null;
  reconcileIntervalMs?: number | null;
  reconcileMaxTicks?: number | null;
}

export interface LangPrefsScheduleOptions extends LangPrefsSender {
  /** Whether the first send is forced. */
  forceImmediate?: boolean;
}

/** Sends at once, after each delay, and then for a while at an interval. Returns the function that stops it. */
export function startLangPrefsSchedule(options: LangPrefsScheduleOptions): () => void {
  const { send, isConnected, hasRemotePeers } = options;
  const intervalMs = options.reconcileIntervalMs ?? LANG_PREFS_RECONCILE_INTERVAL_MS;
  const maxTicks = options.reconcileMaxTicks ?? LANG_PREFS_RECONCILE_MAX_TICKS;

  send(options.forceImmediate === true);
  if (!isConnected()) return () => {};

  const delays = options.retryDelaysMs ?? WEB_LANG_PREFS_RETRY_DELAYS_MS;
  const retries = delays.map((delay) => setTimeout(() => send(true), delay));

  let ticks = 0;
  const reconcile = () => {
    ticks += 1;
    if (ticks >= maxTicks) clearInterval(interval);
    if (isConnected() && hasRemotePeers()) send(true);
  };
  const interval = intervalMs > 0 && maxTicks > 0 ? setInterval(reconcile, intervalMs) : undefined;

  return () => {
    retries.forEach(clearTimeout);
    clearInterval(interval);
  };
}

export interface LangPrefsCoordinatorOptions extends LangPrefsSender {
  room: CallRoom | null | undefined;
  /** The media client's names of the events. */
  events: {
    connected: string;
    reconnected: string;
    /** Left out where newcomers are told alone. */
    participantConnected?: string;
    disconnected?: string;
    peerActivity?: readonly string[];
  };
  onSyncSubscriptions?(): void;
  onConnected?(): void;
  onDisconnected?(): void;
  onPeerActivity?(): void;
}

/** Starts the schedule anew whenever somebody could have missed the last one. Returns the function that ends it. */
export function attachLangPrefsRoomCoordinator(options: LangPrefsCoordinatorOptions): () => void {
  const { room, events, onSyncSubscriptions, onConnected, onDisconnected, onPeerActivity } = options;
  const { retryDelaysMs = MOBILE_LANG_PREFS_RETRY_DELAYS_MS, reconcileIntervalMs = 0, reconcileMaxTicks = 0 } = options;

  let stopSchedule = () => {};
  const start = (forceImmediate: boolean) => {
    stopSchedule();
    onSyncSubscriptions?.();
    stopSchedule = startLangPrefsSchedule({
      send: (force) => options.send(force),
      isConnected: () => options.isConnected(),
      hasRemotePeers: () => options.hasRemotePeers(),
      forceImmediate,
      retryDelaysMs,
      reconcileIntervalMs,
      reconcileMaxTicks,
    });
  };

  start(false);
  const listeners: RoomListener[] = [
    [
      events.connected,
      () => {
        start(true);
        onConnected?.();
      },
    ],
    [events.reconnected, () => start(true)],
    [events.participantConnected, () => start(true)],
    [
      events.disconnected,
      () => {
        stopSchedule();
        onDisconnected?.();
      },
    ],
  ];
  if (onPeerActivity) for (const event of events.peerActivity ?? []) listeners.push([event, onPeerActivity]);
  const unbind = bindRoomListeners(room, listeners);

  return () => {
    stopSchedule();
    unbind();
  };
}
