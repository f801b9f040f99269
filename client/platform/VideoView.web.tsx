import { TrackPublication } from 'livekit-client';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { VideoViewProps } from './video-view-props';

export function VideoView({ publication, fit = 'cover', mirrored, style }: VideoViewProps) {
  const element = useRef<HTMLVideoElement>(null);
  const track = publication instanceof TrackPublication ? publication.track : undefined;

  useEffect(() => {
    const video = element.current;
    if (!video || !track) return;
    track.attach(video);
    return () => {
      track.detach(video);
    };
  }, [track]);

  return (
    <View style={style}>
      <video
        ref={element}
        autoPlay
        playsInline
        muted
        style={{ width: '100%', height: '100%', objectFit: fit, transform: mirrored ? 'scaleX(-1)' : undefined }}
      />
    </View>
  );
}
