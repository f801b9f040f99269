/*
 * Exercises the re-rendering of stored service replies and their upgrade to localized counts. The
 * four stored replies cover a text that stays, one that goes stale and a template that can't be
 * rendered, and both tests start from the same content.
 */
import { expect, test } from 'vitest';
import { at, hash } from '../../testing/samples.ts';
import type { SurveyVersionContent } from '../design/version-fields.ts';
import { renderSurveyServiceReplies, upgradeSurveyServiceCounts } from './rerender.ts';

const withClip = (template: string, text: string) => ({
  template,
  text,
  clip_path: 'a.wav',
  clip_verified_at: at,
  clip_text_hash: hash,
});
const withoutClip = (template: string, text: string) => ({
  template,
  text,
  clip_path: null,
  clip_verified_at: null,
  clip_text_hash: null,
});

/**
 * With one question and no participant estimate, "{questions}" gives "1 question" as stored, while
 * "{m}" gives the fallback 10, not 15. "{thanks}" is no known placeholder, so its braces survive
 * and rendering fails.
 */
const stored = {
  greeting: withClip('{questions}', '1 question'),
  farewell: withClip('{m}', '15'),
  ack1: withClip('{thanks}', 'Danke'),
  ack2: withClip('{brand}', 'Tallora'),
};
const plain: SurveyVersionContent = {
  locales: ['de'],
  questions: [{ id: 'why', kind: 'open', wording: {}, collect_until_exhausted: false, options: [] }],
  qualification: [],
  default_segment: 'everyone',
  consent_texts: {},
};
/**
 * Both locales share one stored object, though only "de" is declared.
 */
const content = { ...plain, service_replies: { brand: 'Tallora', wording: { de: stored, 'sr-Latn': stored } } };

test('a reply whose text changes loses its clip and the others keep theirs, in undeclared locales too', () => {
  const before = structuredClone(content);
  const fresh = { ...stored, farewell: withoutClip('{m}', '10'), ack1: withoutClip('{thanks}', '{thanks}') };
  expect(renderSurveyServiceReplies(content)).toEqual({
    ...plain,
    service_replies: { brand: 'Tallora', wording: { de: fresh, 'sr-Latn': fresh } },
  });
  // Rendering must copy each locale's replies before changing them.
  expect(content).toEqual(before);
});

test("the upgrade counts in each locale's words, and leaves bare templates where there are none", () => {
  // Both counts are worked out before any placeholder is filled, so "sr-Latn" fails even for
  // "{brand}", which needs no count.
  expect(upgradeSurveyServiceCounts(content).service_replies).toMatchObject({
    count_renderer: 'localized_v1',
    wording: {
      de: { greeting: withoutClip('{questions}', '1 Frage'), ack2: stored.ack2 },
      'sr-Latn': { ack2: withoutClip('{brand}', '{brand}') },
    },
  });
  expect(content.service_replies).not.toHaveProperty('count_renderer');
});

test('a content without service replies is handed back', () => {
  // Identity, not mere equality.
  expect(renderSurveyServiceReplies(plain)).toBe(plain);
  expect(upgradeSurveyServiceCounts(plain)).toBe(plain);
});
