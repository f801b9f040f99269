// What the design factory can produce: formats, text zones, slide layouts and the limits of a brief.
import * as z from 'zod';
import { baseEntity, zLocalized } from '../../base-calls/base-types.ts';
import { flag, integer, list, text } from '../../validation/vocabulary.ts';
import { hyphenatedKey } from './key.ts';

/** A size in pixels. */
export const zDesignFormat = z.object({
  key: text(1),
  label: zLocalized,
  width: integer(1),
  height: integer(1),
});
export type DesignFormat = z.infer<typeof zDesignFormat>;

/** A place for text in a design. */
export const zDesignZone = z.object({
  key: text(1),
  label: zLocalized,
  required: flag,
  hint: zLocalized.optional(),
});
export type DesignZone = z.infer<typeof zDesignZone>;

export const zDesignSlideLayout = z.object({
  key: hyphenatedKey,
  label: zLocalized,
  zones: list(zDesignZone),
});
export type DesignSlideLayout = z.infer<typeof zDesignSlideLayout>;

export const zDesignContentType = baseEntity.extend({
  key: hyphenatedKey,
  label: zLocalized,
  formats: list(zDesignFormat),
  zones: list(zDesignZone),
  slide_layouts: list(zDesignSlideLayout).default([]),
  custom_size_allowed: flag,
  multi_slide: flag,
  brief_config: z
    .object({ headline_max_words: integer(1), headline_max_chars: integer(1), price_expected: flag })
    .partial()
    .default({}),
  is_active: flag,
});
export type DesignContentType = z.infer<typeof zDesignContentType>;
