export interface PictureSize {
  readonly width: number;
  readonly height: number;
}

/** What stays in sight of a picture's height, at least. */
const LEAST_HEIGHT = 0.6;

/** For an upright picture. If it were narrower, it wouldn't be high enough for its face to go up from the corner. */
const besideCorner = { minWidth: 146, maxWidth: '88%' } as const;
const inWholePlace = { maxWidth: '100%' } as const;

/**
 * The part of a place that a person's picture fills. An upright one leaves a wide place dark at both sides, for cropped to
 * all of it, only a mouth and a neck would be left. Beside a taken corner it makes way to the left.
 */
export function faceFrame(picture: PictureSize | undefined, cornerTaken = false) {
  const place = { height: '100%', alignSelf: cornerTaken ? 'flex-start' : 'center' } as const;
  if (!picture) return { ...place, width: '100%' } as const;
  const aspectRatio = picture.width / picture.height / LEAST_HEIGHT;
  const makesWay = cornerTaken && picture.width < picture.height;
  return { ...place, aspectRatio, ...(makesWay ? besideCorner : inWholePlace) };
}
