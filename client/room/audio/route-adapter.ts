import type { AudioRouteAdapter, AudioRouteSnapshot } from './route-controller';

/** The phone's audio outputs as the media client can tell them: it neither names the one in use nor reports changes. */
export interface AudioOutputs {
  /** The outputs offered now, and the one chosen by hand since the call's audio began. */
  read(): Promise<{ available: readonly string[]; chosen: string | null }>;
  select(route: string): Promise<void>;
}

/** The order in which the media client picks an output while nobody has chosen one. */
export const preferredOutputs = ['bluetooth', 'headset', 'speaker', 'earpiece'] as const;

const READ_EVERY_MS = 2000;
const UNAVAILABLE = 'audio_route_observation_unavailable';

/** `outputs` is null where the platform offers no choice of output. */
export function nativeAudioRouteAdapter(outputs: AudioOutputs | null): AudioRouteAdapter {
  const pollers = new Map<string, ReturnType<typeof setInterval>>();
  let revision = 0;

  async function read(observer: string): Promise<AudioRouteSnapshot> {
    if (!outputs) throw new Error(UNAVAILABLE);
    const { available, chosen } = await outputs.read();
    revision += 1;
    return enrichSnapshot({
      observer,
      revision,
      generation: 0,
      active: available.length > 0,
      available,
      selected: chosen !== null && available.includes(chosen) ? chosen : undefined,
      sdkSelected: preferredOutputs.find((route) => available.includes(route)),
    });
  }

  return {
    async observe(observer, onSnapshot) {
      if (!outputs) throw new Error(UNAVAILABLE);
      let known = '';
      const isNews = ({ available, selected }: AudioRouteSnapshot) => {
        const outputsNow = [selected, ...(available ?? [])].join();
        const changed = outputsNow !== known;
        known = outputsNow;
        return changed;
      };
      const poll = async () => {
        try {
          const snapshot = await read(observer);
          if (isNews(snapshot)) onSnapshot(snapshot);
        } catch {
          // The next reading tries again.
        }
      };
      pollers.set(observer, setInterval(poll, READ_EVERY_MS));
      const first = await read(observer);
      isNews(first);
      return first;
    },
    refresh: read,
    async select(route) {
      await outputs?.select(route);
    },
    release(observer) {
      clearInterval(pollers.get(observer));
      pollers.delete(observer);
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
