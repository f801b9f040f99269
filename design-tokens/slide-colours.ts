/*
 * Builds the colour set of a slide from a theme, a brand or an author's tokens. A theme with a
 * base tints its surfaces with the accent and then shifts its text colours until they can be read
 * on all three backgrounds. Filled themes start from the accent as background and draw in a single
 * ink. `fitContrast` does the shifting for both, and `slideContrastPairs` lists the pairs that
 * have to hold.
 */
import { contrast, hexByte, hexToOklch, normalizeHex, oklchToHex } from './colour.ts';
import type { ColorMode, TenantColorRole } from './palette.ts';

/** The least contrast of every text colour on a slide with the backgrounds it may stand on. */
export const SLIDE_MIN_CONTRAST = 4.5;
export const SLIDE_DEFAULT_ACCENT = '#1F6B4C';

export const SLIDE_THEME_IDS = ['company', 'paper', 'heading', 'accent', 'gradient', 'dark'] as const;
export type SlideThemeId = (typeof SLIDE_THEME_IDS)[number];

export const SLIDE_FONT_LABEL = {
  sans: 'Inter',
  serif: 'Noto Serif / Inter',
  display: 'Montserrat / Inter',
} as const;
export type SlideFont = keyof typeof SLIDE_FONT_LABEL;

export const SLIDE_THEME_FONT: Readonly<Record<SlideThemeId, SlideFont>> = {
  company: 'sans',
  paper: 'serif',
  heading: 'display',
  accent: 'sans',
  gradient: 'display',
  dark: 'sans',
};

export const SLIDE_ACCENT_SWATCHES = [
  SLIDE_DEFAULT_ACCENT,
  '#1D4ED8',
  '#7C3AED',
  '#BE185D',
  '#C2410C',
  '#0F766E',
] as const;

export type SlideColors = {
  /** "light" is dark text on light backgrounds. */
  mode: ColorMode;
  bg: string;
  surface: string;
  surfaceStrong: string;
  fg: string;
  muted: string;
  border: string;
  accent: string;
  accentFg: string;
  warning: string;
  destructive: string;
  info: string;
  /** CSS background that lies over `bg`. */
  bgImage?: string;
  /**
   * Set by the `heading` theme alone, like `band`; both then repeat the fitted accent.
   */
  heading?: string;
  band?: string;
};

/** A tenant's brand colours, as far as it has set them. */
export type SlideBrandColors = Partial<Record<TenantColorRole, Partial<Record<ColorMode, string>>>>;
/**
 * `accent` takes precedence over the company's `primary` in both modes.
 */
export type SlideOptions = { accent?: string; company?: SlideBrandColors };

/** The colours that an author sets for a deck of their own. */
export type SlideTokens = Record<'bg' | 'surface' | 'fg' | 'muted' | 'accent' | 'border', string>;

type Direction = 'darker' | 'lighter';

const LIGHT_INK = '#FFFFFF';
const DARK_INK = '#14171A';
const BLACK = '#000000';

/**
 * Text moves away from its background: darker on light slides, lighter on dark ones.
 */
const directions: Record<ColorMode, Direction> = { light: 'darker', dark: 'lighter' };

/**
 * Starting points that are fitted to the slide's backgrounds later. On the plain company theme the
 * light warning ends as #925800.
 */
const statusColors = {
  light: { warning: '#A16207', destructive: '#B91C1C', info: '#1D4ED8' },
  dark: { warning: '#FACC15', destructive: '#F87171', info: '#93C5FD' },
};

/**
 * `surfaceTint` is the share of the accent in `surface`; `surfaceStrong` takes twice as much.
 */
type SlideBase = { mode: ColorMode; bg: string; fg: string; surfaceTint: number };

/**
 * `accent` and `gradient` are missing because their background is computed from the accent.
 */
const bases = {
  company: { mode: 'light', bg: '#FFFFFF', fg: '#16201C', surfaceTint: 0.07 },
  dark: { mode: 'dark', bg: '#20242B', fg: '#F4F5F7', surfaceTint: 0.09 },
  heading: { mode: 'light', bg: '#FFFFFF', fg: '#16201C', surfaceTint: 0.05 },
  paper: { mode: 'light', bg: '#FAF6EE', fg: '#2A2520', surfaceTint: 0.06 },
} as const satisfies Partial<Record<SlideThemeId, SlideBase>>;

/** `weight` parts of the first colour and the rest of the second, channel by channel; both as "#RRGGBB". */
export function mixSrgb(first: string, second: string, weight: number): string {
  // Reads two digits at a fixed place after the "#", so a colour without the sign would be cut in
  // the wrong places; callers normalise first. For the company surface, red is 31 × 0.07 + 255 ×
  // 0.93 ≈ 239, or EF.
  const channel = (start: number) => {
    const value = (colour: string) => Number.parseInt(colour.slice(start, start + 2), 16);
    return hexByte(value(first) * weight + value(second) * (1 - weight));
  };
  return `#${channel(1)}${channel(3)}${channel(5)}`;
}

/** The nearest darker or lighter colour that can be read on all the backgrounds, or at worst an ink. */
export function fitContrast(
  colour: string,
  backgrounds: readonly string[],
  direction: Direction,
  minimum: number = SLIDE_MIN_CONTRAST,
): string {
  const isReadable = (candidate: string) =>
    backgrounds.every((background) => contrast(candidate, background) >= minimum);
  // A colour that is readable already keeps its shade and changes in spelling at most.
  if (isReadable(colour)) return normalizeHex(colour);

  const { l, c, h } = hexToOklch(colour);
  // Steps of 0.02 are tried outwards from the colour, so the first hit is the nearest on this
  // grid. Fifty of them span the whole range of lightness.
  for (let step = 1; step <= 50; step += 1) {
    const lightness = direction === 'darker' ? l - 0.02 * step : l + 0.02 * step;
    // Pure black and white are not offered as candidates; the inks below take their place.
    if (lightness <= 0 || lightness >= 1) break;
    // On the way up the chroma falls by 3% of its first value per step, down to a quarter at step
    // 25. On the way down it is kept.
    const chroma = direction === 'darker' ? c : c * Math.max(0.25, 1 - 0.03 * step);
    const candidate = oklchToHex({ l: lightness, c: chroma, h });
    if (isReadable(candidate)) return candidate;
  }
  // The ink is returned without a check, so a caller with conflicting backgrounds may get less
  // than `minimum`.
  return direction === 'darker' ? DARK_INK : LIGHT_INK;
}

/**
 * White is preferred as soon as it reaches the minimum, even if it is not compared with the dark
 * ink.
 */
export const readableOn = (background: string): string =>
  contrast(LIGHT_INK, background) >= SLIDE_MIN_CONTRAST ? LIGHT_INK : DARK_INK;

/**
 * Compares the two inks with each other instead of with the minimum, so for a middle tone it may
 * say "dark" where `readableOn` picks the dark ink. A tie counts as light.
 */
const modeOf = (background: string): ColorMode =>
  contrast(LIGHT_INK, background) > contrast(DARK_INK, background) ? 'dark' : 'light';

type Backgrounds = Pick<SlideColors, 'bg' | 'surface' | 'surfaceStrong' | 'border'>;

/** A slide's colours with every text colour fitted to all of its backgrounds. */
function withReadableTexts(
  mode: ColorMode,
  { bg, surface, surfaceStrong, border }: Backgrounds,
  texts: Pick<SlideColors, 'fg' | 'muted' | 'accent'>,
): SlideColors {
  const fitted = (colour: string) => fitContrast(colour, [bg, surface, surfaceStrong], directions[mode]);
  // Fitted before the rest is put together, because `accentFg` has to be chosen for the accent
  // that is really shown and not for the one passed in.
  const accent = fitted(texts.accent);
  const { warning, destructive, info } = statusColors[mode];
  return {
    mode,
    bg,
    surface,
    surfaceStrong,
    fg: fitted(texts.fg),
    muted: fitted(texts.muted),
    border,
    accent,
    accentFg: readableOn(accent),
    warning: fitted(warning),
    destructive: fitted(destructive),
    info: fitted(info),
  };
}

/**
 * The muted text starts as 62% of `fg` and is fitted afterwards: on the plain company theme it
 * goes from about #6F7572 to #646967. The border, at 16%, is not fitted.
 */
function fromBase({ mode, bg, fg, surfaceTint }: SlideBase, accent: string): SlideColors {
  const backgrounds = {
    bg,
    surface: mixSrgb(accent, bg, surfaceTint),
    surfaceStrong: mixSrgb(accent, bg, 2 * surfaceTint),
    border: mixSrgb(fg, bg, 0.16),
  };
  return withReadableTexts(mode, backgrounds, { fg, muted: mixSrgb(fg, bg, 0.62), accent });
}

/** A slide filled with one colour, on which everything is drawn in one ink. */
function onFill(fill: string): SlideColors {
  // The mode follows from the ink here and not from `modeOf`, so that the surfaces below shift the
  // right way.
  const ink = readableOn(fill);
  const mode = ink === LIGHT_INK ? 'dark' : 'light';
  // Surfaces move away from the ink, towards black under white text and towards white under dark
  // text, so the ink gains contrast on them.
  const [towards, weak, strong] = mode === 'dark' ? ([BLACK, 0.16, 0.28] as const) : ([LIGHT_INK, 0.4, 0.6] as const);
  const surface = mixSrgb(towards, fill, weak);
  const surfaceStrong = mixSrgb(towards, fill, strong);
  return {
    mode,
    bg: fill,
    surface,
    surfaceStrong,
    fg: ink,
    muted: fitContrast(mixSrgb(ink, fill, 0.82), [fill, surface, surfaceStrong], directions[mode]),
    border: mixSrgb(ink, fill, 0.26),
    accent: ink,
    accentFg: fitContrast(fill, [ink], mode === 'light' ? 'lighter' : 'darker'),
    warning: ink,
    destructive: ink,
    info: ink,
  };
}

function accentFill(accent: string): SlideColors {
  // Dark ink has to reach 7, a stricter demand than for white. Yellow #FACC15 passes and stays;
  // grey #808080 gives about 3.9 with white and 4.6 with the dark ink, so it is darkened until
  // white can be read on it.
  const carriesText = contrast(LIGHT_INK, accent) >= SLIDE_MIN_CONTRAST || contrast(DARK_INK, accent) >= 7;
  return onFill(carriesText ? accent : fitContrast(accent, [LIGHT_INK], 'darker'));
}

function gradient(accent: string): SlideColors {
  const { c, h } = hexToOklch(accent);
  // Keeps the accent's hue and limits its chroma without raising it, so a grey accent gives a grey
  // gradient.
  const shade = (l: number, maxChroma: number) => oklchToHex({ l, c: Math.min(c, maxChroma), h });
  const top = shade(0.46, 0.12);
  const bottom = shade(0.17, 0.05);
  // Texts and surfaces are worked out from the top colour, the lighter end of the gradient, which
  // also serves as the plain `bg`.
  const colors = onFill(top);
  // Replaces the white accent of `onFill` with a pale tone of the accent's own hue, fitted to the
  // same three backgrounds.
  const lightAccent = fitContrast(shade(0.88, 0.08), [colors.bg, colors.surface, colors.surfaceStrong], 'lighter');
  return {
    ...colors,
    accent: lightAccent,
    accentFg: fitContrast(bottom, [lightAccent], 'darker'),
    bgImage: `linear-gradient(135deg, ${top} 0%, ${bottom} 100%)`,
  };
}

export function slideThemeColors(id: SlideThemeId, { accent, company }: SlideOptions = {}): SlideColors {
  const brand = company?.primary;
  const lightAccent = accent ?? brand?.light ?? SLIDE_DEFAULT_ACCENT;
  // In the dark the order is the explicit accent, the brand's dark colour, then whatever serves in
  // the light. Normalising here lets accents come in any accepted spelling and makes a wrong one
  // throw.
  const accentFor = (mode: ColorMode) =>
    normalizeHex(mode === 'dark' ? (accent ?? brand?.dark ?? lightAccent) : lightAccent);

  switch (id) {
    case 'accent':
      return accentFill(accentFor('light'));
    case 'gradient':
      return gradient(accentFor('light'));
    case 'company': {
      const bg = normalizeHex(company?.background?.light ?? bases.company.bg);
      // The background decides the mode, and the mode decides the default text colour and which
      // brand colour is used, so this order cannot be changed.
      const mode = modeOf(bg);
      const fg = normalizeHex(company?.foreground?.light ?? (mode === 'dark' ? '#F2F3F5' : bases.company.fg));
      return fromBase({ ...bases.company, mode, bg, fg }, accentFor(mode));
    }
    default: {
      // Reached by `paper`, `heading` and `dark`, for which `bases` has an entry; a new theme id
      // needs one too or a case of its own.
      const colors = fromBase(bases[id], accentFor(bases[id].mode));
      return id === 'heading' ? { ...colors, heading: colors.accent, band: colors.accent } : colors;
    }
  }
}

export const slideAccentFillColors = (options: SlideOptions): SlideColors => slideThemeColors('accent', options);

/** Colours over a picture that lies under a black veil of the given opacity. */
export function slideOnImageColors(dim: number): SlideColors {
  // White is the brightest that a picture can be, so this is the lightest tone that may lie behind
  // the text. A smaller `dim` makes it lighter and the white text weaker.
  const bg = mixSrgb(BLACK, '#FFFFFF', dim);
  return {
    mode: 'dark',
    bg,
    surface: mixSrgb(BLACK, bg, 0.35),
    surfaceStrong: mixSrgb(BLACK, bg, 0.5),
    fg: LIGHT_INK,
    muted: '#E8E8E8',
    border: mixSrgb(LIGHT_INK, bg, 0.3),
    accent: LIGHT_INK,
    accentFg: DARK_INK,
    warning: LIGHT_INK,
    destructive: LIGHT_INK,
    info: LIGHT_INK,
  };
}

export function slideCustomColors(tokens: SlideTokens, accent: string = tokens.accent): SlideColors {
  const bg = normalizeHex(tokens.bg);
  const surface = normalizeHex(tokens.surface);
  const fg = normalizeHex(tokens.fg);
  // The author gives no stronger surface, so 8% of the text colour is mixed into `surface`. The
  // inputs are normalised beforehand because `mixSrgb` reads digits by position.
  const backgrounds = {
    bg,
    surface,
    surfaceStrong: mixSrgb(fg, surface, 0.08),
    border: normalizeHex(tokens.border),
  };
  return withReadableTexts(modeOf(bg), backgrounds, {
    fg,
    muted: normalizeHex(tokens.muted),
    accent: normalizeHex(accent),
  });
}

/**
 * `accentFg` is left out since it stands on the accent and not on the slide's backgrounds.
 */
const textRoles = ['fg', 'muted', 'accent', 'warning', 'destructive', 'info'] as const;

/** Every text colour with every background it may stand on: label, text, background. */
export function slideContrastPairs(colors: SlideColors): [label: string, text: string, background: string][] {
  // Six texts on three backgrounds make 18 pairs, and the accent's own text is the nineteenth.
  const pairs = (['bg', 'surface', 'surfaceStrong'] as const).flatMap((background) =>
    textRoles.map((text): [string, string, string] => [`${text}/${background}`, colors[text], colors[background]]),
  );
  return [...pairs, ['accentFg/accent', colors.accentFg, colors.accent]];
}

/** The labels of an author's colour pairs that are hard to read. */
export function slideTokensContrastIssues(tokens: Pick<SlideTokens, 'bg' | 'surface' | 'fg' | 'muted'>): string[] {
  // Looks at the tokens as given, before `slideCustomColors` adjusts them, so it can report a pair
  // that the finished slide no longer has. An empty list means that the four pairs reach the
  // minimum.
  return (['fg', 'muted'] as const).flatMap((text) =>
    (['bg', 'surface'] as const)
      .filter((background) => contrast(tokens[text], tokens[background]) < SLIDE_MIN_CONTRAST)
      .map((background) => `${text}/${background}`),
  );
}
