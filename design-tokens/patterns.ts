/*
 * Draws the background pattern as SVG markup and packs it into a CSS image. Small motifs are drawn
 * around their own origin, moved to their places on the square tile, faded and joined. Opacity is
 * handled apart from the drawing: the caller passes it in, and `layerOpacity` lowers it for the
 * dark.
 */
import { cssUrl, element, svgDocument } from './svg.ts';

/** Side of the pattern tile. */
export const TILE = 220;
/**
 * The style sheet also publishes this number as `--msg-pattern-k` in its dark block, where the
 * light one has 1.
 */
export const PATTERN_DARK_FACTOR = 0.55;

/** Two layers of the pattern, one above the other, that move apart as the page moves. */
export const PATTERN_LAYERS = [
  { scale: 1, opacity: 0.085, blur: 0.7, drift: 112, parallax: 0.05 },
  { scale: 1, opacity: 0.13, blur: 0, drift: 68, parallax: 0.12 },
] as const;

/**
 * In the dark 0.13 becomes 0.0715; in the light the value is returned as it is.
 */
export const layerOpacity = (opacity: number, dark: boolean): number =>
  dark ? opacity * PATTERN_DARK_FACTOR : opacity;

/** Seven line drawings that repeat without a seam. */
export function patternTile(colour: string): string {
  const filled = { fill: colour };
  const stroked = (width: number) => ({ fill: 'none', stroke: colour, 'stroke-width': width });
  const roundEnds = { 'stroke-linecap': 'round' };
  const round = { ...roundEnds, 'stroke-linejoin': 'round' };
  // The motifs stay clear of the tile's edges, and that is what hides the seam. The globe comes
  // nearest: 200 + 8.6 plus half its stroke is about 209.5 of 220.
  const at = (x: number, y: number, ...drawing: string[]) =>
    element('g', { transform: `translate(${x},${y})` }, drawing.join(''));
  const faded = (opacity: number, motif: string) => element('g', { opacity }, motif);

  const planet = at(
    52,
    54,
    element('circle', { r: 17, ...stroked(2) }),
    element('ellipse', { rx: 17, ry: 6.5, ...stroked(1.6), transform: 'rotate(-24)' }),
    element('circle', { r: 4.2, ...filled }),
    element('circle', { cx: 14, cy: -9, r: 2.6, ...filled }),
  );
  const rings = at(
    164,
    36,
    element('circle', { r: 9, ...stroked(1.8) }),
    element('circle', { r: 3.4, ...stroked(1.8) }),
  );
  // The bars rise from a common base line at y = 6, since y grows downwards: their heights are 7,
  // 13, 9 and 15.
  const levelBars = at(
    130,
    122,
    element('path', { d: 'M-8 6V-1M-2 6V-7M4 6V-3M10 6V-9', ...stroked(1.9), ...roundEnds }),
  );
  const checkMark = at(36, 158, element('path', { d: 'M-8 0L-2 6 9-7', ...stroked(2.1), ...round }));
  const linkedNodes = at(
    186,
    176,
    element('circle', { cx: -7, cy: -5, r: 2.6, ...filled }),
    element('circle', { cx: 7, cy: -5, r: 2.6, ...filled }),
    element('circle', { cx: 0, cy: 7, r: 2.6, ...filled }),
    element('path', { d: 'M-7-5H7M-7-5L0 7M7-5L0 7', ...stroked(1.3) }),
  );
  const arrow = at(102, 196, element('path', { d: 'M-7 6L7-6M1-6h6v6', ...stroked(1.9), ...round }));
  const globe = at(
    200,
    104,
    element('circle', { r: 8.6, ...stroked(1.7) }),
    element('ellipse', { rx: 3.6, ry: 8.6, ...stroked(1.3) }),
    element('path', { d: 'M-8.6 0h17.2', ...stroked(1.3) }),
  );

  // Opacity sits on the group, so a motif fades as a whole and its overlapping strokes do not show
  // through one another.
  return [
    planet,
    faded(0.85, rings),
    faded(0.8, levelBars),
    faded(0.8, checkMark),
    faded(0.75, linkedNodes),
    faded(0.75, arrow),
    faded(0.7, globe),
  ].join('');
}

/** The tile as a CSS background image. */
export const patternDataUri = (colour: string, opacity: number): string =>
  cssUrl(svgDocument(TILE, opacity, patternTile(colour)));
