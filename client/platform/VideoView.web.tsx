import { TrackPublication } from 'livekit-client';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useVideoTrack } from './use-video-track';
import type { VideoViewProps } from './video-view-props';

export function VideoView({ publication, ...rest }: VideoViewProps) {
  return publication instanceof TrackPublication ? <Video publication={publication} {...rest} /> : null;
}

type VideoProps = Omit<VideoViewProps, 'participant' | 'publication'> & { publication: TrackPublication };

function Video({ publication, fit = 'cover', mirrored, style }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  const track = useVideoTrack(publication);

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
