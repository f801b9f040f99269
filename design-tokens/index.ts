export {
  contrast,
  hexToOklch,
  luminance,
  mixOklab,
  type Oklch,
  oklCss,
  oklchToHex,
  oklHex,
  type PaletteEntry,
} from './colour.ts';
export * from './messenger-palette.ts';
export * from './palette.ts';
export * from './scale.ts';
