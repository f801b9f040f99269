// Single modules, for Metro drops nothing of an index.
import { messengerPalette } from '@tallora/design-tokens/messenger-palette';
import { type ColorMode, fixedHex, resolveQuenlet } from '@tallora/design-tokens/palette';

function coloursOf(mode: ColorMode) {
  const palette = resolveQuenlet(mode);
  const roles = messengerPalette(palette, mode);
  return {
    /** Screen background. */
    bg: roles.canvas,
    /** Cards, sheets and the tab bar. */
    card: roles.surface,
    ink: roles.ink,
    /** Secondary text. */
    mut: roles.ink2,
    /** The one accent. */
    acc: roles.brand,
    /** Text and icons on the accent. */
    accInk: roles.brandInk,
    /** Borders and dividers. */
    line: roles.line,
    isDark: mode === 'dark',
    danger: roles.danger,
    onDanger: palette.destructiveForeground,
    warning: roles.warning,
    /** Placeholders and other tertiary text. */
    ink3: roles.ink3,
    brandSoft: roles.brandSoft,
    /** Pills, wells and soft buttons. */
    canvas2: roles.canvas2,
  };
}

export type ThemeColours = Readonly<ReturnType<typeof coloursOf>>;

const light: ThemeColours = coloursOf('light');
const dark: ThemeColours = coloursOf('dark');

/** Platforms answer more than "light" and "dark"; whatever isn't dark is light. */
export const coloursFor = (systemAppearance: string | null | undefined) => (systemAppearance === 'dark' ? dark : light);

/** The live room's colours. It is dark whatever the system's appearance. */
export const studio = {
  canvas: '#09090B',
  stage: '#111113',
  panel: '#18181B',
  border: 'rgba(255, 255, 255, 0.08)',
  miniBorder: 'rgba(255, 255, 255, 0.12)',
  brandFill: '#1E6B4B',
  brandInk: '#FFFFFF',
  accentText: '#34D399',
  warning: '#F59E0B',
} as const;

export const call = {
  accept: fixedHex.callAccept,
  decline: fixedHex.callDecline,
  canvas: fixedHex.callCanvas,
  ink: fixedHex.callForeground,
} as const;

/** Text and icons on video, pictures and the room's dark surfaces. */
export const onMedia = '#FFFFFF';
export const onMediaA = (alpha: number) => `rgba(255, 255, 255, ${alpha})`;

/** Black veil behind modals and sheets. */
export const scrim = (alpha: number) => `rgba(0, 0, 0, ${alpha})`;

/** The drag handle of bottom sheets. */
export const grabber = 'rgba(127, 127, 127, 0.35)';

/** Takes "#RRGGBB" and "#RRGGBBAA", whose own alpha is replaced; the `rgba(…)` texts of the room don't fit. */
export function withAlpha(colour: string, alpha: number): string {
  const byte = Math.round(alpha * 255);
  return colour.slice(0, 7) + byte.toString(16).toUpperCase().padStart(2, '0');
}
