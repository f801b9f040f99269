import { TrackPublication } from 'livekit-client';
import { type CSSProperties, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { faceFrame, type PictureSize } from './face-frame';
import { useVideoTrack } from './use-video-track';
import type { VideoViewProps } from './video-view-props';

export function VideoView({ publication, ...rest }: VideoViewProps) {
  return publication instanceof TrackPublication ? <Video publication={publication} {...rest} /> : null;
}

type VideoProps = Omit<VideoViewProps, 'participant' | 'publication'> & { publication: TrackPublication };

function Video({ publication, fit = 'cover', cornerTaken, mirrored, style }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  const track = useVideoTrack(publication);
  const [picture, setPicture] = useState<PictureSize>();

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
        // Also when somebody turns his phone.
        onResize={({ currentTarget: { videoWidth: width, videoHeight: height } }) => {
          if (height > 0) setPicture({ width, height });
        }}
        style={
          fit === 'face'
            ? {
                ...faceFrame(picture, cornerTaken),
                ...asWideAsPlace,
                objectFit: 'cover',
                // Faces stand above the middle. Over a taken corner they go up, as far as most have room for their hair.
                objectPosition: cornerTaken ? '65% max(-56px, 100%)' : '50% 30%',
              }
            : { width: '100%', height: '100%', objectFit: fit, transform: mirrored ? 'scaleX(-1)' : undefined }
        }
      />
    </View>
  );
}

/**
 * livekit-client 2.23 asks for a picture as wide as its element, padding included. By the frame's width alone, faces would
 * come coarser than their place deserves.
 */
const asWideAsPlace: CSSProperties = { boxSizing: 'content-box', paddingRight: '50%', marginRight: '-50%' };
