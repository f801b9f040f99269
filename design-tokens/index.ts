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
export * from './messenger-css.ts';
export * from './messenger-palette.ts';
export * from './palette.ts';
export { fixedCssDeclarations, quenletCssDeclarations } from './palette-css.ts';
export * from './patterns.ts';
export * from './scale.ts';
export * from './slide-colours.ts';
export * from './wallpapers.ts';
