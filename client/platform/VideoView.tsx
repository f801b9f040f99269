import { VideoTrack } from '@livekit/react-native';
import { Participant, TrackPublication } from 'livekit-client';
import type { VideoViewProps } from './video-view-props';

export function VideoView({ participant, publication, fit = 'cover', mirrored, onTop, style }: VideoViewProps) {
  if (!(participant instanceof Participant && publication instanceof TrackPublication)) return null;
  return (
    <VideoTrack
      trackRef={{ participant, publication, source: publication.source }}
      objectFit={fit}
      mirror={mirrored}
      zOrder={onTop ? 1 : 0}
      style={style}
    />
  );
}
