import { useCallback, useEffect, useState } from 'react';
import { audioOutputs } from '../../platform/audio-session';
import { nativeAudioRouteAdapter } from './route-adapter';
import { type AudioRouteController, type AudioRouteState, createAudioRouteController } from './route-controller';

const unknown: AudioRouteState = { available: [], selected: null, pending: null, error: null };

/** The phone's audio outputs, followed for as long as the component is there. */
export function useAudioRoutes(): { routes: AudioRouteState; selectRoute: (route: string) => void } {
  const [controller, setController] = useState<AudioRouteController | null>(null);
  const [routes, setRoutes] = useState(unknown);
  useEffect(() => {
    // Made here and not while drawing: one that has ended can't begin anew.
    const created = createAudioRouteController(nativeAudioRouteAdapter(audioOutputs));
    const release = created.subscribe(() => setRoutes(created.getSnapshot()));
    setController(created);
    created.start();
    return () => {
      release();
      created.dispose();
    };
  }, []);
  const selectRoute = useCallback((route: string) => controller?.select(route), [controller]);
  return { routes, selectRoute };
}
