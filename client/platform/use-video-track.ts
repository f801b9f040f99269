import { type Track, TrackEvent, type TrackPublication } from 'livekit-client';
import { useCallback, useSyncExternalStore } from 'react';

/** The track of a publication, which comes a moment later than the publication and goes with the subscription. */
export function useVideoTrack(publication: TrackPublication): Track | undefined {
  const subscribe = useCallback(
    (listener: () => void) => {
      publication.on(TrackEvent.Subscribed, listener).on(TrackEvent.Unsubscribed, listener);
      return () => void publication.off(TrackEvent.Subscribed, listener).off(TrackEvent.Unsubscribed, listener);
    },
    [publication],
  );
  const read = () => publication.track;
  return useSyncExternalStore(subscribe, read, read);
}
