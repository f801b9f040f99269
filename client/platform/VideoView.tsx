/*
 * Draws a participant's video on phones. `VideoView` picks between the library's `VideoTrack`, for
 * 'cover' and 'contain', and a bare `RTCView` for 'face', whose frame follows the picture's own
 * shape. That shape arrives only with the first dimensions the view reports, and each change draws
 * the frame anew.
 */
import { VideoTrack } from '@livekit/react-native';
import { MediaStream, RTCView } from '@livekit/react-native-webrtc';
import { Participant, TrackPublication } from 'livekit-client';
import { useState } from 'react';
import { View } from 'react-native';
import { faceFrame, type PictureSize } from './face-frame';
import { usePictureRequest } from './use-picture-request';
import { useVideoTrack } from './use-video-track';
import type { VideoViewProps } from './video-view-props';

export function VideoView({ participant, publication, fit = 'cover', ...rest }: VideoViewProps) {
  // The hooks live in the two components below, so this early return can't change their order.
  if (!(participant instanceof Participant && publication instanceof TrackPublication)) return null;
  if (fit === 'face') return <Face publication={publication} {...rest} />;
  return <Video participant={participant} publication={publication} fit={fit} {...rest} />;
}

type VideoProps = VideoViewProps & {
  participant: Participant;
  publication: TrackPublication;
  fit: 'cover' | 'contain';
};

function Video({ participant, publication, fit, mirrored, onTop, style }: VideoProps) {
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

type FaceProps = Pick<VideoViewProps, 'cornerTaken' | 'style'> & { publication: TrackPublication };

/**
 * Without `VideoTrack`, which keeps the shape of what it draws to itself (@livekit/react-native 3.0). The publication tells
 * that of the camera, which lies on its side in a phone that stands upright.
 */
function Face({ publication, cornerTaken, style }: FaceProps) {
  const track = useVideoTrack(publication);
  const noteSize = usePictureRequest(track);
  // Until the first report this is undefined, and `faceFrame` takes the full width.
  const [picture, setPicture] = useState<PictureSize>();
  const stream: unknown = track?.mediaStream;
  return (
    <View onLayout={noteSize} style={style}>
      <RTCView
        streamURL={stream instanceof MediaStream ? stream.toURL() : undefined}
        objectFit="cover"
        onDimensionsChange={({ nativeEvent: { width, height } }) => {
          // `faceFrame` divides by the height, so zero must not get in. A picture of 720 by 1280
          // gives 0.5625 / 0.6 = 0.9375 as the frame's aspect ratio, which leaves 60% of its
          // height in sight.
          if (height > 0) setPicture({ width, height });
        }}
        style={faceFrame(picture, cornerTaken)}
      />
    </View>
  );
}
