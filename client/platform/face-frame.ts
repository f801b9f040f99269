import type { ViewStyle } from 'react-native';

export interface PictureSize {
  readonly width: number;
  readonly height: number;
}

/** What stays in sight of a picture's height, at least. */
const LEAST_HEIGHT = 0.6;

/** In layout units. A narrower upright picture isn't high enough for its face to go up from a taken corner. */
const LEAST_WIDTH = 146;

/**
 * The part of a place that a person's picture fills. An upright one leaves a wide place dark at both sides, for cropped to
 * all of it, only a mouth and a neck would be left. Beside a taken corner it makes way to the left.
 */
export const faceFrame = (picture: PictureSize | undefined, cornerTaken = false): ViewStyle => ({
  height: '100%',
  alignSelf: cornerTaken ? 'flex-start' : 'center',
  ...(picture
    ? {
        ...(cornerTaken && picture.width < picture.height
          ? { minWidth: LEAST_WIDTH, maxWidth: '88%' }
          : { maxWidth: '100%' }),
        aspectRatio: picture.width / picture.height / LEAST_HEIGHT,
      }
    : { width: '100%' }),
});
