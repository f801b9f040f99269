import * as z from 'zod';
import { flag, hexColour, matching, oneOf, text } from '../../validation/vocabulary.ts';

/** The key under which services store a slide design. */
export const WEBINAR_SLIDE_DESIGN_KEY = 'webinar_slide_design';

/** The first six share their names and colours with the slide themes of the design tokens. */
export const webinarSlideThemeIds = [
  'company',
  'paper',
  'heading',
  'accent',
  'gradient',
  'dark',
  'company_dark',
  'graphite',
  'custom',
] as const;
export const zWebinarSlideThemeId = oneOf(webinarSlideThemeIds);
export type WebinarSlideThemeId = z.infer<typeof zWebinarSlideThemeId>;

export const webinarSlideFontPairs = ['sans', 'serif', 'display'] as const;
export const zWebinarSlideFontPair = oneOf(webinarSlideFontPairs);
export type WebinarSlideFontPair = z.infer<typeof zWebinarSlideFontPair>;

export const webinarSlideCorners = ['top-start', 'top-end', 'bottom-start', 'bottom-end'] as const;
export const zWebinarSlideCorner = oneOf(webinarSlideCorners);
export type WebinarSlideCorner = z.infer<typeof zWebinarSlideCorner>;

export const webinarSlideRadii = ['none', 'soft', 'round'] as const;
export const zWebinarSlideRadius = oneOf(webinarSlideRadii);
export type WebinarSlideRadius = z.infer<typeof zWebinarSlideRadius>;

export const webinarSlideDensities = ['compact', 'regular', 'airy'] as const;
export const zWebinarSlideDensity = oneOf(webinarSlideDensities);
export type WebinarSlideDensity = z.infer<typeof zWebinarSlideDensity>;

export const webinarSlideLayouts = ['default', 'center', 'media-start', 'media-end', 'media-full'] as const;
export const zWebinarSlideLayout = oneOf(webinarSlideLayouts);
export type WebinarSlideLayout = z.infer<typeof zWebinarSlideLayout>;

export const webinarSlideBackgrounds = ['theme', 'plain', 'accent'] as const;
export const zWebinarSlideBackground = oneOf(webinarSlideBackgrounds);
export type WebinarSlideBackground = z.infer<typeof zWebinarSlideBackground>;

export const WEBINAR_SLIDE_IMAGE_BUCKET = 'webinar-slides';
export const webinarSlideImageExtensions = ['png', 'jpg', 'webp'] as const;

const storedId = '[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}';
const imagePath = new RegExp(`^${storedId}/${storedId}\\.(?:${webinarSlideImageExtensions.join('|')})$`);

/** Where an image lies in its bucket. Lower case only, for storage tells the cases apart. */
export const zWebinarSlideImagePath = matching(imagePath, text(0, 120));

/** How strongly an image behind a slide is dimmed: enough for the text on it, and not until it is gone. */
export const WEBINAR_SLIDE_DIM_MIN = 0.6;
export const WEBINAR_SLIDE_DIM_MAX = 0.85;

/** A colour set of one's own. */
export const zWebinarSlideTokens = z.strictObject({
  bg: hexColour,
  surface: hexColour,
  fg: hexColour,
  muted: hexColour,
  accent: hexColour,
  border: hexColour,
  font: zWebinarSlideFontPair.optional(),
  radius: zWebinarSlideRadius.optional(),
  density: zWebinarSlideDensity.optional(),
});
export type WebinarSlideTokens = z.infer<typeof zWebinarSlideTokens>;

export const zWebinarDeckDesign = z.strictObject({
  theme: zWebinarSlideThemeId.optional(),
  tokens: zWebinarSlideTokens.optional(),
  accent: hexColour.optional(),
  font: zWebinarSlideFontPair.optional(),
  background: z
    .object({
      path: zWebinarSlideImagePath,
      dim: z.number().min(WEBINAR_SLIDE_DIM_MIN).max(WEBINAR_SLIDE_DIM_MAX),
    })
    .optional(),
  /** The corner in which the logo stands. */
  logo: zWebinarSlideCorner.optional(),
  show_number: flag.optional(),
});
export type WebinarDeckDesign = z.infer<typeof zWebinarDeckDesign>;

export const zWebinarSlideDesign = z.strictObject({
  layout: zWebinarSlideLayout.optional(),
  align: oneOf(['start', 'center']).optional(),
  accent: hexColour.optional(),
  image: z.object({ path: zWebinarSlideImagePath }).optional(),
  background: zWebinarSlideBackground.optional(),
});
export type WebinarSlideDesign = z.infer<typeof zWebinarSlideDesign>;

// A stored design may carry fields of a later version, so those at its top are dropped and not refused.
const storedDeckDesign = zWebinarDeckDesign.strip();
const storedSlideDesign = zWebinarSlideDesign.strip();

/** The stored design of a deck, or none at all when a part of it is unsound. */
export const parseWebinarDeckDesign = (value: unknown): WebinarDeckDesign =>
  storedDeckDesign.safeParse(value ?? {}).data ?? {};

/** The stored design of a slide, or none at all when a part of it is unsound. */
export const parseWebinarSlideDesign = (value: unknown): WebinarSlideDesign =>
  storedSlideDesign.safeParse(value ?? {}).data ?? {};
