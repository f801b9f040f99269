/*
 * Tests the webinar schemas together, from the records of a webinar to its recordings. Small valid
 * samples are built first from shared parts. One table parses such samples and looks for the
 * defaults, and another changes a single field and expects exactly one issue at that field. The
 * last two tests cover undeclared fields, null and an enormous address.
 */
import { expect, test } from 'vitest';
import type * as z from 'zod';
import { zInitialWebinarSnapshot, zWebinarDeck, zWebinarSlide } from './deck.ts';
import { zWebinarInteraction, zWebinarWordCloudCluster } from './interactions.ts';
import { zWebinarSessionOutcome } from './outcomes.ts';
import { zWebinarChatMessage, zWebinarQaQuestion, zWebinarStageRequest } from './participation.ts';
import { zWebinarRecording, zWebinarRecordingTrack } from './recordings.ts';
import { zWebinarAttendee, zWebinarSeriesRegistration } from './registrations.ts';
import { zWebinarSpeaker } from './speakers.ts';
import { zWebinar, zWebinarSeries } from './webinar.ts';

const id = '11111111-1111-1111-1111-111111111111';
/**
 * Carries an offset instead of `Z`, so every sample that uses it also shows that timestamps with
 * an offset are accepted.
 */
const at = '2026-03-01T18:00:00+03:00';
const entity = { id, created_at: at, updated_at: at };
/**
 * The common part of records that belong to a webinar. It is also used for schemas that do not
 * declare all of it: the speaker schema has no `registration_id` and simply drops it.
 */
const inWebinar = { id, webinar_id: id, registration_id: id, created_at: at };

/**
 * Holds only what has no default and may not be absent. A field added here that has a default
 * would hide that default from the first table.
 */
const webinar = {
  ...entity,
  slug: 'spring',
  title: { ru: 'Весна' },
  status: 'live',
  scheduled_at: at,
  host_user_id: id,
};
/**
 * The slug has the shortest length allowed, two characters, and the empty English title shows that
 * a localized text need not be filled.
 */
const series = { ...entity, slug: 'ab', title: { en: '' }, host_user_id: id };
const registration = {
  id,
  series_id: id,
  pass_hash: 'x',
  display_name: 'Ana',
  referral_code: 'ana',
  registered_at: at,
};
const attendee = { ...inWebinar, first_joined_at: at, last_seen_at: at };
const slide = {
  ...entity,
  deck_id: id,
  order_index: 0,
  slide_kind: 'cover',
  content: { en: '' },
  speaker_script: { en: '' },
};
const snapshot = {
  webinar_id: id,
  status: 'live',
  prompter_mode: 'cue',
  active_languages: ['en'],
  livekit_room: 'room',
  server_time: at,
};
/**
 * The text "Hi" sits at the lower bound: the refusal table cuts it to the single character "?" and
 * expects an issue.
 */
const question = { ...inWebinar, author_display_name: '', original_lang: 'x', original_text: 'Hi', speaker_lang: 'x' };
const message = { ...inWebinar, author_display_name: 'Ana', body: 'Hi' };
const interaction = { ...inWebinar, slide_id: id, kind: 'vote' };
const outcome = { ...entity, webinar_id: id, summary: { ru: 'Итог' }, action_step: { de: 'Schritt', en: '' } };
const track = {
  id,
  recording_id: id,
  webinar_id: id,
  lang: 'sr-Latn',
  kind: 'subtitles_vtt',
  storage_path: '',
  created_at: at,
};

// `parse` throws when a required field is missing, so each row proves two things: the sample is
// sufficient, and the schema adds the listed defaults. `toMatchObject` ignores the other fields of
// the result, which need not be repeated here.
test.each<[string, z.ZodType, object, object]>([
  [
    'webinar',
    zWebinar,
    webinar,
    { duration_min: 60, max_attendees: 1000, primary_spoken_lang: 'ru', chat_mode: 'moderated', settings: {} },
  ],
  ['programme', zWebinarSeries, series, { status: 'draft', primary_spoken_lang: 'en', registration_mode: 'open' }],
  ['registration', zWebinarSeriesRegistration, registration, { status: 'registered', preferred_lang: 'en' }],
  ['attendee', zWebinarAttendee, attendee, { watched_ranges: '{}', join_count: 1, device_info: {} }],
  ['speaker', zWebinarSpeaker, inWebinar, { role: 'speaker', spoken_lang: 'ru' }],
  [
    'deck',
    zWebinarDeck,
    { ...entity, title: { en: '' } },
    { prompter_mode: 'auto_pilot', scene_layout: 'slide_speaker' },
  ],
  ['chat message', zWebinarChatMessage, message, { author_role: 'viewer', lang: 'en', status: 'visible' }],
  [
    'stage request',
    zWebinarStageRequest,
    { ...inWebinar, display_name: 'Ana', raised_at: at },
    { status: 'raised', spoken_lang: 'en', mic_ready: false, cam_ready: false },
  ],
  ['outcome', zWebinarSessionOutcome, outcome, { winners: [] }],
  [
    'recording',
    zWebinarRecording,
    { ...inWebinar, started_at: at },
    { status: 'recording', is_published_to_viewers: false },
  ],
  ['track', zWebinarRecordingTrack, track, { status: 'ready' }],
])('a %s gets what it leaves out', (_, schema, record, defaults) =>
  expect(schema.parse(record)).toMatchObject(defaults),
);

// Each row names a valid sample, the change that spoils it and the path of the expected issue.
// Numbers are chosen just past a bound where there is one: 721 minutes against 720, 9 attendees
// against 10, a slug of 81 characters against 80. The value 60.5 lies within the range and fails
// only for not being whole.
test.each<[string, z.ZodType, object, object, string]>([
  ['webinar without a status', zWebinar, webinar, { status: undefined }, 'status'],
  ['webinar with null for a default', zWebinar, webinar, { qa_enabled: null }, 'qa_enabled'],
  ['webinar of half a minute more', zWebinar, webinar, { duration_min: 60.5 }, 'duration_min'],
  ['webinar longer than 12 hours', zWebinar, webinar, { duration_min: 721 }, 'duration_min'],
  ['webinar for too few', zWebinar, webinar, { max_attendees: 9 }, 'max_attendees'],
  ['slug with a capital', zWebinar, webinar, { slug: 'Spring' }, 'slug'],
  ['slug of 81 characters', zWebinarSeries, series, { slug: 'a'.repeat(81) }, 'slug'],
  ['title in no content locale', zWebinar, webinar, { title: { de: 'Frühling' } }, 'title'],
  ['guest whose name lacks English', zWebinarSpeaker, inWebinar, { external_name: { ru: 'Анна' } }, 'external_name'],
  ['e-mail address without a host', zWebinarSeriesRegistration, registration, { email: 'ana@' }, 'email'],
  ['slide without its script', zWebinarSlide, slide, { speaker_script: undefined }, 'speaker_script'],
  ['design with a short colour', zWebinarSlide, slide, { design: { accent: '#fff' } }, 'design.accent'],
  [
    'snapshot without a prompter mode',
    zInitialWebinarSnapshot,
    snapshot,
    { prompter_mode: undefined },
    'prompter_mode',
  ],
  ['question of one character', zWebinarQaQuestion, question, { original_text: '?' }, 'original_text'],
  ['answer without English', zWebinarQaQuestion, question, { answer_text: { ru: 'Да' } }, 'answer_text'],
  ['eleventh entry slot', zWebinarInteraction, interaction, { entry_slot: 11 }, 'entry_slot'],
  ['draw seed above 1', zWebinarInteraction, interaction, { draw_seed: 1.5 }, 'draw_seed'],
  ['track in a language outside the catalogue', zWebinarRecordingTrack, track, { lang: 'sr' }, 'lang'],
  [
    'cluster of no words',
    zWebinarWordCloudCluster,
    { ...entity, webinar_id: id, slide_id: id, cluster_key: '', normalized_word: '' },
    { raw_count: 0 },
    'raw_count',
  ],
])('a %s is refused', (_, schema, record, change, path) => {
  // The unchanged sample must pass first. Otherwise a sample that is already broken could make the
  // row succeed for the wrong reason.
  expect(schema.safeParse(record).error).toBeUndefined();
  // A change to `undefined` overwrites the sample's value, which Zod treats like a missing field
  // when the field is required.
  const { error } = schema.safeParse({ ...record, ...change });
  // Compares the whole list, so a second issue fails the test as much as none. Nested paths are
  // joined with dots, as in `design.accent`. If the record is accepted, `error` is undefined and
  // the comparison fails.
  expect(error?.issues.map((issue) => issue.path.join('.'))).toEqual([path]);
});

test('a webinar loses what it does not declare and keeps null where null is allowed', () => {
  // The webinar schema is not strict, so an undeclared `tenant_id` is removed without an error.
  const read = zWebinar.parse({ ...webinar, tenant_id: id, cover_storage_path: null });
  expect(read).not.toHaveProperty('tenant_id');
  expect(read.cover_storage_path).toBeNull();
});

test('an address of megabytes is one issue of a registration', () => {
  // Four characters plus five million times two, 10,000,004 in all. The test expects a single
  // issue, and the schema has to get through the input within the test's time limit.
  const email = `ana@${'a.'.repeat(5_000_000)}`;
  expect(zWebinarSeriesRegistration.safeParse({ ...registration, email }).error?.issues).toHaveLength(1);
});
