/*
 * Supplies the colours and opacities that the shared components draw with, through a React
 * context. `useLook` hands out the look of the nearest provider: `RoomLook` passes one constant
 * object, `ScreenLook` builds its own from the current theme. Both have the same shape, so a
 * component asks for a role such as `well` or `ink` and need not know where it stands.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { onMedia, onMediaA, studio, type ThemeColours, useTheme, withAlpha } from '../core/theme';

export type ButtonKind = 'filled' | 'onFilled' | 'outlined' | 'soft' | 'tinted' | 'warning' | 'text';

/**
 * Only `ink` is there for each kind: `outlined` leaves out the fill, `text` both the fill and the
 * line.
 */
type ButtonColours = { fill?: string; ink: string; line?: string };

/** What the shared components draw with, on the screens and in the live room alike. */
export type Look = {
  /**
   * For differences that no colour expresses: the text field picks the radius of its corners by
   * it.
   */
  isRoom: boolean;
  /** Sheets, dialogs and cards. */
  surface: string;
  surfaceLine: string;
  line: string;
  ink: string;
  mut: string;
  placeholder: string;
  accent: string;
  danger: string;
  warning: string;
  /** What can be pressed but is not a button with words: close buttons, short-label boxes. */
  well: string;
  field: string;
  fieldLine: string;
  searchField: string;
  searchLine: string;
  switchOn: string;
  switchOff: string;
  chosen: { fill: string; line: string; boxFill: string; boxInk: string };
  /**
   * Being a `Record`, it makes the compiler ask both looks for an entry as soon as a kind is
   * added.
   */
  buttons: Record<ButtonKind, ButtonColours>;
  pressedOpacity: number;
  disabledOpacity: number;
};

const roomTint = 'rgba(30, 107, 75, 0.28)';

/**
 * Made once when the module loads, so its identity stays the same and `RoomLook` gives its readers
 * no reason to render again.
 */
const roomLook: Look = {
  isRoom: true,
  surface: studio.panel,
  surfaceLine: studio.border,
  line: studio.border,
  ink: onMedia,
  mut: onMediaA(0.72),
  placeholder: onMediaA(0.64),
  accent: studio.accentText,
  danger: '#F87171',
  warning: studio.warning,
  well: onMediaA(0.08),
  field: studio.stage,
  fieldLine: studio.miniBorder,
  searchField: studio.stage,
  searchLine: studio.miniBorder,
  switchOn: studio.brandFill,
  switchOff: onMediaA(0.16),
  chosen: {
    fill: roomTint,
    line: studio.accentText,
    boxFill: studio.brandFill,
    boxInk: studio.brandInk,
  },
  buttons: {
    filled: { fill: studio.brandFill, ink: studio.brandInk },
    onFilled: { fill: studio.brandInk, ink: studio.brandFill },
    outlined: { ink: studio.accentText, line: studio.accentText },
    soft: { fill: onMediaA(0.12), ink: onMedia },
    tinted: { fill: roomTint, ink: studio.accentText },
    warning: { fill: studio.warning, ink: studio.canvas },
    text: { ink: studio.accentText },
  },
  pressedOpacity: 0.7,
  disabledOpacity: 0.45,
};

/**
 * `accInk` is laid on `acc` and on `warning` alike, so a theme needs one that can be read on both.
 */
function screenLook(theme: ThemeColours): Look {
  const { acc, accInk, canvas2, card, ink, line, mut, warning } = theme;
  return {
    isRoom: false,
    surface: card,
    surfaceLine: line,
    line,
    ink,
    mut,
    placeholder: theme.ink3,
    accent: acc,
    danger: theme.danger,
    warning,
    well: canvas2,
    field: card,
    fieldLine: withAlpha(mut, 0.72),
    searchField: canvas2,
    searchLine: line,
    switchOn: acc,
    switchOff: withAlpha(mut, 0.72),
    chosen: { fill: withAlpha(acc, 0.12), line: withAlpha(acc, 0.4), boxFill: acc, boxInk: accInk },
    buttons: {
      filled: { fill: acc, ink: accInk },
      onFilled: { fill: accInk, ink: acc },
      outlined: { ink: acc, line: acc },
      soft: { fill: canvas2, ink, line },
      tinted: { fill: withAlpha(acc, 0.12), ink: acc },
      warning: { fill: warning, ink: accInk },
      text: { ink: acc },
    },
    pressedOpacity: 0.85,
    disabledOpacity: 0.7,
  };
}

/**
 * Outside of both providers a component gets the room's look, not an error.
 */
const LookContext = createContext(roomLook);

type LookProps = { children: ReactNode };

/** Everything inside is drawn in the live room's dark colours, whatever the system's appearance. */
export const RoomLook = ({ children }: LookProps) => <LookContext value={roomLook}>{children}</LookContext>;

/** Everything inside follows the system's appearance. It is asked here: hundreds of texts and icons would take long. */
export function ScreenLook({ children }: LookProps) {
  const theme = useTheme();
  // React compares a context's value by identity: a new object at each render would make every
  // reader of the look render again.
  const look = useMemo(() => screenLook(theme), [theme]);
  return <LookContext value={look}>{children}</LookContext>;
}

export const useLook = (): Look => useContext(LookContext);
