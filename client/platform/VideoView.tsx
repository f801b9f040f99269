import { VideoTrack } from '@livekit/react-native';
import { Participant, TrackPublication } from 'livekit-client';
import { useVideoTrack } from './use-video-track';
import type { VideoViewProps } from './video-view-props';

export function VideoView({ participant, publication, ...rest }: VideoViewProps) {
  if (!(participant instanceof Participant && publication instanceof TrackPublication)) return null;
  return <Video participant={participant} publication={publication} {...rest} />;
}

type VideoProps = VideoViewProps & { participant: Participant; publication: TrackPublication };

function Video({ participant, publication, fit = 'cover', mirrored, onTop, style }: VideoProps) {
  useVideoTrack(publication);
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
