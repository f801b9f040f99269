import type { AudioRouteAdapter, AudioRouteSnapshot } from './route-controller';

/** The phone's audio outputs. It doesn't report their changes. */
export interface AudioOutputs {
  /** What the phone offers now, what the user chose of it, and what the media client would take by itself. */
  read(): Promise<Pick<AudioRouteSnapshot, 'available' | 'selected' | 'sdkSelected'>>;
  select(route: string): Promise<void>;
}

const READ_EVERY_MS = 2000;
const UNAVAILABLE = 'audio_route_observation_unavailable';

const outputsOf = ({ selected, available = [] }: AudioRouteSnapshot) => [selected, ...available].join();

/** `outputs` is null where the platform offers no choice of output. */
export function nativeAudioRouteAdapter(outputs: AudioOutputs | null): AudioRouteAdapter {
  const pollers = new Map<string, ReturnType<typeof setInterval>>();
  /** What each observer was told last, by a poll or because it asked. */
  const told = new Map<string, string>();
  let revision = 0;

  async function read(observer: string): Promise<AudioRouteSnapshot> {
    if (!outputs) throw new Error(UNAVAILABLE);
    const offer = await outputs.read();
    revision += 1;
    const active = Boolean(offer.available?.length);
    return enrichSnapshot({ observer, revision, generation: 0, active, ...offer });
  }

  async function refresh(observer: string): Promise<AudioRouteSnapshot> {
    const snapshot = await read(observer);
    told.set(observer, outputsOf(snapshot));
    return snapshot;
  }

  return {
    async observe(observer, onSnapshot) {
      if (!outputs) throw new Error(UNAVAILABLE);
      const poll = async () => {
        try {
          const snapshot = await read(observer);
          if (told.get(observer) === outputsOf(snapshot)) return;
          told.set(observer, outputsOf(snapshot));
          onSnapshot(snapshot);
        } catch {
          // The next reading tries again.
        }
      };
      pollers.set(observer, setInterval(poll, READ_EVERY_MS));
      return refresh(observer);
    },
    refresh,
    async select(route) {
      await outputs?.select(route);
    },
    release(observer) {
      clearInterval(pollers.get(observer));
      pollers.delete(observer);
      told.delete(observer);
    },
  };
}

/** Fills in the route in use, which is always among the available ones. */
function enrichSnapshot(snapshot: AudioRouteSnapshot): AudioRouteSnapshot {
  const selected = snapshot.selected ?? snapshot.sdkSelected;
  if (!snapshot.active || !selected) return snapshot;
  const available = snapshot.available ?? [];
  return { ...snapshot, selected, available: available.includes(selected) ? available : [...available, selected] };
}
