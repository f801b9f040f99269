/*
 * Describes a webinar deck, its slides, their timeline events and the snapshot for viewers as zod
 * schemas, and infers the types from them. A slide names its deck in `deck_id`, and the deck names
 * the slide on show in `active_slide_id`; each record is parsed alone, so neither link is checked
 * against the other record. The snapshot repeats the deck's position (active slide, branch,
 * prompter mode) beside the webinar's status.
 */
import * as z from 'zod';
import { flag, integer, list, mapOf, oneOf, text, valueMap } from '../../validation/vocabulary.ts';
import { baseEntity, zId, zTimestamp } from '../base-types.ts';
import { zWebinarLang } from '../language-schema.ts';
import { zWebinarLocalized } from './localized.ts';
import { DEFAULT_WEBINAR_SCENE_LAYOUT, zWebinarSceneLayout } from './scene-layout.ts';
import { zWebinarDeckDesign, zWebinarSlideDesign } from './slide-design.ts';
import { zWebinarStatus } from './webinar.ts';

export const webinarPrompterModes = ['auto_pilot', 'cue', 'manual'] as const;
export const zWebinarPrompterMode = oneOf(webinarPrompterModes);
export type WebinarPrompterMode = z.infer<typeof zWebinarPrompterMode>;

/**
 * `webinarScriptSlideKinds` is held to this list by `satisfies`, so renaming or removing a kind
 * that scripts use breaks the type check there. Adding one here does not make it available to
 * scripts.
 */
export const webinarSlideKinds = [
  'cover',
  'problem',
  'pillars',
  'vote',
  'word_cloud',
  'quiz',
  'offer',
  'one_tap_checkout',
  'giveaway',
  'pdf_slide',
  'video_clip',
] as const;
export const zWebinarSlideKind = oneOf(webinarSlideKinds);
export type WebinarSlideKind = z.infer<typeof zWebinarSlideKind>;

/** The slides of a webinar and where their presentation stands, or a template without a webinar. */
export const zWebinarDeck = baseEntity.extend({
  webinar_id: zId.nullish(),
  title: zWebinarLocalized,
  prompter_mode: zWebinarPrompterMode.default('auto_pilot'),
  selected_branch: text().nullish(),
  active_slide_id: zId.nullish(),
  scene_layout: zWebinarSceneLayout.default(DEFAULT_WEBINAR_SCENE_LAYOUT),
  /** Any text: `isSceneLayoutFresh` copes with one that is no instant. */
  scene_layout_changed_at: text().nullish(),
  total_slides: integer(0).default(0),
  is_template: flag.default(false),
  design: zWebinarDeckDesign.optional(),
});
/**
 * The type is the parsed result: a field with a default may be missing from the input but is
 * present here, so a deck without `prompter_mode` comes out with "auto_pilot".
 */
export type WebinarDeck = z.infer<typeof zWebinarDeck>;

/** A slide's media file in one language. */
export const zWebinarSlideMediaItem = z.object({
  r2_key: text(),
  dub_r2_key: text().optional(),
  duration_sec: z.number().optional(),
  codec: text().optional(),
});
export type WebinarSlideMediaItem = z.infer<typeof zWebinarSlideMediaItem>;

/**
 * `content` and `speaker_script` must each hold a text in some content locale, so `{}` is refused
 * for both. `title` may be absent, but follows the same rule once given.
 */
export const zWebinarSlide = baseEntity.extend({
  deck_id: zId,
  webinar_id: zId.nullish(),
  order_index: integer(0),
  slide_kind: zWebinarSlideKind,
  branch_key: text().nullish(),
  title: zWebinarLocalized.optional(),
  content: zWebinarLocalized,
  media_by_lang: mapOf(text(), zWebinarSlideMediaItem).default({}),
  speaker_script: zWebinarLocalized,
  interactive_config: valueMap.default({}),
  design: zWebinarSlideDesign.optional(),
});
export type WebinarSlide = z.infer<typeof zWebinarSlide>;

/** Something that happened to the slides, at its second of the broadcast. */
export const zWebinarSlideTimelineEvent = z.object({
  id: zId,
  webinar_id: zId,
  deck_id: zId.nullish(),
  slide_id: zId.nullish(),
  timecode_sec: integer(0),
  event_type: text(),
  branch_key: text().nullish(),
  payload: valueMap.default({}),
  created_at: zTimestamp,
});
export type WebinarSlideTimelineEvent = z.infer<typeof zWebinarSlideTimelineEvent>;

/** The state of a live webinar as a viewer first receives it. */
export const zInitialWebinarSnapshot = z.object({
  webinar_id: zId,
  status: zWebinarStatus,
  deck_id: zId.nullish(),
  active_slide_id: zId.nullish(),
  active_slide_index: integer(0).optional(),
  selected_branch: text().nullish(),
  prompter_mode: zWebinarPrompterMode,
  active_languages: list(zWebinarLang),
  livekit_room: text(),
  server_time: zTimestamp,
});
/**
 * `active_slide_index` starts at 0, so test it against undefined and not for truthiness.
 * `prompter_mode` has no default here, unlike in the deck.
 */
export type InitialWebinarSnapshot = z.infer<typeof zInitialWebinarSnapshot>;
