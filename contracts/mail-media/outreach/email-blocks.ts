// Outreach e-mail is composed from blocks and styled by the tenant's brand settings.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { parseUrl } from '../../validation/parse-url.ts';
import { fields, hexColour, integer, list, matching, oneOf, text } from '../../validation/vocabulary.ts';

// Judged as it is written, where the vocabulary's URLs would take the blanks off first.
const untrimmedUrl = text().superRefine((link, issues) => {
  // Adding an issue lets the later pattern check still run, so 'example' is reported both as no
  // URL and as not http(s).
  if (!parseUrl(link)) issues.addIssue({ code: 'invalid_format', format: 'url' });
});
const webLink = matching(/^https?:\/\//i, untrimmedUrl, 'http(s) only');

/**
 * An unknown size must be left out, since 0 and null are both refused.
 */
const pixels = integer(1, 1200).optional();

export const zEmailImage = z.object({
  /** The media asset that the image comes from. */
  asset_id: zId.nullish(),
  url: webLink,
  alt: text().default(''),
  width: pixels,
  height: pixels,
});
export type EmailImage = z.infer<typeof zEmailImage>;

/** One piece of rich text in both its forms. */
export const zEmailRich = z.object({
  /** HTML of any kind: whoever shows it must isolate it. */
  html: text(),
  text: text(),
});
export type EmailRich = z.infer<typeof zEmailRich>;

export const emailPanelTones = ['neutral', 'info', 'warn', 'ok'] as const;
export const zEmailPanelTone = oneOf(emailPanelTones);
export type EmailPanelTone = z.infer<typeof zEmailPanelTone>;

/**
 * A new name here also needs a schema made with `block` and a place in `zEmailBlock`; the compiler
 * does not ask for either.
 */
export const emailBlockTypes = [
  'cover',
  'heading',
  'text',
  'panel',
  'cta',
  'divider',
  'signature',
  'disclaimer',
  'social',
] as const;
export const zEmailBlockType = oneOf(emailBlockTypes);
export type EmailBlockType = z.infer<typeof zEmailBlockType>;

export const zEmailSocialItem = z.object({
  name: text(1),
  href: webLink,
  icon: zEmailImage.nullish(),
});
export type EmailSocialItem = z.infer<typeof zEmailSocialItem>;

/**
 * The generic `Type` keeps the literal name, by which the union below tells the blocks apart. The
 * shape is spread last, so a field called `id` or `type` in it would replace the common one.
 * Nothing here checks that ids differ between blocks.
 */
const block = <Type extends EmailBlockType, Shape extends z.ZodRawShape>(type: Type, shape: Shape) =>
  z.object({ id: text(1), type: z.literal(type), ...shape });

export const zEmailBlockCover = block('cover', { image: zEmailImage, href: webLink.nullish() });
export type EmailBlockCover = z.infer<typeof zEmailBlockCover>;

/**
 * A missing level becomes 2, while 4 or null is refused.
 */
export const zEmailBlockHeading = block('heading', { text: text(), level: z.literal([1, 2, 3]).default(2) });
export type EmailBlockHeading = z.infer<typeof zEmailBlockHeading>;

export const zEmailBlockText = block('text', { rich: zEmailRich });
export type EmailBlockText = z.infer<typeof zEmailBlockText>;

export const zEmailBlockPanel = block('panel', { rich: zEmailRich, tone: zEmailPanelTone.default('neutral') });
export type EmailBlockPanel = z.infer<typeof zEmailBlockPanel>;

/** A call to action. */
export const zEmailBlockCta = block('cta', { label: text(), href: webLink });
export type EmailBlockCta = z.infer<typeof zEmailBlockCta>;

export const zEmailBlockDivider = block('divider', {});
export type EmailBlockDivider = z.infer<typeof zEmailBlockDivider>;

/**
 * Missing `role` and `lines` are filled in, so the inferred type, which describes the parsed
 * output, has them as required.
 */
export const zEmailBlockSignature = block('signature', {
  name: text(),
  role: text().default(''),
  lines: list(text()).default([]),
});
export type EmailBlockSignature = z.infer<typeof zEmailBlockSignature>;

export const zEmailBlockDisclaimer = block('disclaimer', { rich: zEmailRich });
export type EmailBlockDisclaimer = z.infer<typeof zEmailBlockDisclaimer>;

export const zEmailBlockSocial = block('social', { items: list(zEmailSocialItem).default([]) });
export type EmailBlockSocial = z.infer<typeof zEmailBlockSocial>;

/**
 * Zod picks the one member whose `type` matches and reports only that member's issues; a block of
 * an unknown type fails.
 */
export const zEmailBlock = z.discriminatedUnion('type', [
  zEmailBlockCover,
  zEmailBlockHeading,
  zEmailBlockText,
  zEmailBlockPanel,
  zEmailBlockCta,
  zEmailBlockDivider,
  zEmailBlockSignature,
  zEmailBlockDisclaimer,
  zEmailBlockSocial,
]);
export type EmailBlock = z.infer<typeof zEmailBlock>;

/** In display order. */
export const zEmailBlocks = list(zEmailBlock);
export type EmailBlocks = z.infer<typeof zEmailBlocks>;

/** The tenant setting that holds a `zEmailBrandSettings`. */
export const OUTREACH_EMAIL_BRAND_SETTING_KEY = 'outreach_email_brand';

/**
 * Each colour may be missing and gets no default here, so whoever uses the palette must supply a
 * fallback.
 */
export const zEmailBrandColors = z.object(
  fields(['page', 'paper', 'ink', 'muted', 'accent', 'cta', 'ctaInk', 'panel'], hexColour.optional()),
);
export type EmailBrandColors = z.infer<typeof zEmailBrandColors>;

/**
 * `partial` makes the top-level keys optional, so an empty object is valid. It does not reach
 * inside: a logo that is given still needs its `url`. Null is accepted only for `brand_id` and
 * `logo`.
 */
export const zEmailBrandSettings = z
  .object({
    brand_id: zId.nullable(),
    colors: zEmailBrandColors,
    logo: zEmailImage.nullable(),
    socials: list(zEmailSocialItem),
    disclaimer: text(),
    legal_name: text(),
    postal_address: text(),
    /** In pixels. */
    container_width: integer(480, 800),
    audience_profile: text(0, 200),
  })
  .partial();
export type EmailBrandSettings = z.infer<typeof zEmailBrandSettings>;
