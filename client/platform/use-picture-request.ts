import { type ElementInfo, RemoteVideoTrack, type Track } from 'livekit-client';
import { useEffect, useState } from 'react';
import { AppState, type LayoutChangeEvent } from 'react-native';

/** The place of a picture, as the media client looks at it. */
class Place implements ElementInfo {
  readonly element = {};
  readonly pictureInPicture = false;
  size = { width: 0, height: 0 };
  visible = false;
  visibilityChangedAt: number | undefined;
  handleResize?: () => void;
  handleVisibilityChanged?: () => void;
  width = () => this.size.width;
  height = () => this.size.height;
  observe() {}
  stopObserving() {}
}

/**
 * Has the media client ask for a picture as large as its place, and for none while the app is out of sight. Returns the
 * place's `onLayout`.
 */
export function usePictureRequest(track: Track | undefined): (event: LayoutChangeEvent) => void {
  const [place] = useState(() => new Place());
  useEffect(() => {
    if (!(track instanceof RemoteVideoTrack) || !track.isAdaptiveStream) return;
    place.visible = AppState.currentState === 'active';
    track.observeElementInfo(place);
    const changes = AppState.addEventListener('change', (state) => {
      place.visible = state === 'active';
      place.visibilityChangedAt = Date.now();
      place.handleVisibilityChanged?.();
    });
    return () => {
      changes.remove();
      track.stopObservingElementInfo(place);
    };
  }, [track, place]);
  return ({ nativeEvent }) => {
    place.size = nativeEvent.layout;
    place.handleResize?.();
  };
}
