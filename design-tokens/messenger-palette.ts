/*
 * Translates a resolved palette into the names that the messenger uses and adds the colours that
 * belong to it alone. The product's own light and dark palettes are built once on loading, and the
 * bubble fills and one attachment tint are taken from their brand colours. A tenant's palette goes
 * through `messengerPalette` separately and does not change these constants.
 */
import { adjusted, oklHex } from './colour.ts';
import { type ColorMode, type ResolvedPalette, resolveQuenlet } from './palette.ts';

const READ = '#22C55E';
/**
 * Lightness alone is replaced, so chroma and hue stay those of `READ`.
 */
const readColors: Record<ColorMode, string> = { light: READ, dark: adjusted(READ, () => ({ l: 0.72 })) };
const readLight = oklHex([0.9, 0.12, 150]);

export type MessengerPalette = ReturnType<typeof messengerPalette>;

export function messengerPalette(colors: ResolvedPalette, mode: ColorMode) {
  return {
    ink: colors.foreground,
    ink2: colors.mutedForeground,
    ink3: colors.mutedForeground,
    line: colors.border,
    surface: colors.card,
    canvas: colors.panel,
    canvas2: colors.muted,
    brand: colors.primary,
    brandSoft: colors.primarySoft,
    brandInk: colors.primaryForeground,
    danger: colors.destructive,
    warning: colors.warning,
    read: readColors[mode],
    readLight,
  };
}

export const light = messengerPalette(resolveQuenlet('light'), 'light');
export const dark = messengerPalette(resolveQuenlet('dark'), 'dark');
export const palettes: Record<ColorMode, MessengerPalette> = { light, dark };

/** How a brand colour becomes the fill of one's own message bubbles, dark enough for white text. */
export const BUBBLE_MINE_RULE = { lightMaxL: 0.52, darkL: 0.45, darkChroma: 0.85 } as const;

export function bubbleMineFill(brand: string, mode: ColorMode): string {
  const { lightMaxL, darkL, darkChroma } = BUBBLE_MINE_RULE;
  // For the dark brand at lightness 0.68 and chroma 0.11 this gives 0.45 and about 0.094. In the
  // light a brand that is dark enough keeps its lightness, and chroma is left alone.
  return adjusted(brand, ({ l, c }) =>
    mode === 'dark' ? { l: darkL, c: c * darkChroma } : { l: Math.min(l, lightMaxL) },
  );
}

export const bubbleMine: Record<ColorMode, string> = {
  light: bubbleMineFill(light.brand, 'light'),
  dark: bubbleMineFill(dark.brand, 'dark'),
};
export const bubbleMineInk = '#FFFFFF';
export const bubbleMineMut = 'rgba(255, 255, 255, 0.72)';

const photoTint = '#D6409F';

export const attachTint = {
  photo: photoTint,
  camera: '#7B5CF0',
  document: '#0E9BD6',
  storage: '#12A150',
  voice: light.brand,
  round: '#F0800C',
  task: '#8A6A1E',
  contact: '#0FA3A0',
  sticker: photoTint,
} as const;
