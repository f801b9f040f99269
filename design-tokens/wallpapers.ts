/*
 * Looks up a preset's measures, derives one shape from them, draws it in the given colour and
 * wraps it into an SVG tile, then into a CSS url. A preset whose step is 0 gives null at the first
 * stage, and the later ones pass that null on.
 */
import { cssUrl, element, svgDocument } from './svg.ts';

export const WALLPAPER_PRESETS = ['default', 'plain', 'grid', 'dots', 'diagonal', 'waves'] as const;
export type WallpaperPreset = (typeof WALLPAPER_PRESETS)[number];

/** `step` is the tile's side, 0 where nothing is drawn; `stroke` a line's width or a dot's radius. */
export type WallpaperSpec = { step: number; opacity: number; stroke: number };

export const WALLPAPER_SPECS: Readonly<Record<WallpaperPreset, WallpaperSpec>> = {
  default: { step: 0, opacity: 0, stroke: 0 },
  plain: { step: 0, opacity: 0, stroke: 0 },
  grid: { step: 28, opacity: 0.22, stroke: 1 },
  dots: { step: 22, opacity: 0.3, stroke: 2 },
  diagonal: { step: 24, opacity: 0.2, stroke: 1 },
  waves: { step: 32, opacity: 0.24, stroke: 1.2 },
};

export type WallpaperShape =
  | { kind: 'path'; d: string; strokeWidth: number }
  | { kind: 'circle'; cx: number; cy: number; r: number };

export function wallpaperShape(preset: WallpaperPreset): WallpaperShape | null {
  const { step, stroke } = WALLPAPER_SPECS[preset];
  if (step === 0) return null;
  const half = step / 2;
  const path = (d: string): WallpaperShape => ({ kind: 'path', d, strokeWidth: stroke });
  switch (preset) {
    case 'dots':
      return { kind: 'circle', cx: half, cy: half, r: stroke };
    case 'grid':
      // Grid gives M0 0H28M0 0V28, the top and the left edge; the neighbouring tiles bring the
      // lines for the other two.
      return path(`M0 0H${step}M0 0V${step}`);
    case 'diagonal':
      return path(`M0 ${step}L${step} 0`);
    // Of the presets left here, waves alone gets this far, as default and plain have returned null
    // for their step of 0.
    default:
      // For a step of 32 this is M0 16Q8 0 16 16T32 16: one arc up, then its mirror image down
      // through T. It ends at the height where it began, so that the wave runs on from tile to
      // tile.
      return path(`M0 ${half}Q${step / 4} 0 ${half} ${half}T${step} ${half}`);
  }
}

export function wallpaperTile(preset: WallpaperPreset, colour: string): string | null {
  const shape = wallpaperShape(preset);
  if (shape === null) return null;
  const drawing =
    shape.kind === 'circle'
      ? element('circle', { cx: shape.cx, cy: shape.cy, r: shape.r, fill: colour })
      : element('path', { d: shape.d, stroke: colour, 'stroke-width': shape.strokeWidth, fill: 'none' });
  const { step, opacity } = WALLPAPER_SPECS[preset];
  return svgDocument(step, opacity, drawing);
}

/** The tile as a CSS background image. */
export function wallpaperDataUri(preset: WallpaperPreset, colour: string): string | null {
  const tile = wallpaperTile(preset, colour);
  return tile === null ? null : cssUrl(tile);
}
