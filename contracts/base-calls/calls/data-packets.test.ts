/*
 * Feeds the three packet parsers with wire data as text, parsed objects or bytes, and compares
 * what they return. Good packets come back with trimmed fields and filled gaps, while unreadable
 * ones must give null instead of throwing. The clock is pinned because missing ids and sending
 * times are made from it.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { parseEarInterpreterPacket, parseEarMetaPacket, parseTranslatedCallChatPacket } from './data-packets.ts';

beforeEach(() => {
  vi.useFakeTimers({ now: Date.UTC(2026, 0, 2, 3, 4, 5, 6) });
});
afterEach(() => {
  vi.useRealTimers();
});
const now = Date.UTC(2026, 0, 2, 3, 4, 5, 6);

/**
 * Shared by both parsers of interpretation packets. Some entries aren't JSON, some are JSON but no
 * object, and the objects lack a usable language, so each one ends in null at a different check.
 */
const unreadable = [null, undefined, 7, true, '', ' ', '{', 'null', '7', '[]', [], {}, '{"lang":5}', '9'.repeat(1e6)];

describe('marks of interpreted utterances', () => {
  test('are read from text or as an object, with trimmed texts and a language of the catalogue', () => {
    const wire = {
      id: ' u1 ',
      lang: 'PT-br',
      state: ' end ',
      speakerIdentity: 'ana',
      speakerName: 'Ana',
      text: ' oi ',
    };
    const packet = {
      id: 'u1',
      speaker: 'ana',
      speakerIdentity: 'ana',
      speakerName: 'Ana',
      lang: 'pt',
      text: 'oi',
      state: 'end',
    };
    // The strict comparison also proves that durationMs is left out altogether when the wire has
    // none, not set to undefined.
    expect(parseEarMetaPacket(` ${JSON.stringify(wire)}\n`)).toStrictEqual(packet);
    expect(parseEarMetaPacket(wire)).toStrictEqual(packet);
  });

  test('fall back to the older name of the speaker, and to the clock for an id', () => {
    // A blank speakerIdentity counts as missing, so "bo" fills both identity fields, the name and
    // the start of the id.
    expect(parseEarMetaPacket({ lang: 'de', state: 'start', speakerIdentity: ' ', speaker: 'bo' })).toMatchObject({
      id: `bo-${now}`,
      speaker: 'bo',
      speakerIdentity: 'bo',
      speakerName: 'bo',
    });
    // A number is no speaker. With none left, the id starts with "seg" and the speaker is an empty
    // text, yet the packet is still accepted.
    expect(parseEarMetaPacket({ lang: 'de', state: 'start', speaker: 5 })).toMatchObject({
      id: `seg-${now}`,
      speaker: '',
    });
  });

  // A bad duration costs only that field, not the packet; zero is valid and fractions are rounded.
  test.each([
    [1499.5, 1500],
    [0, 0],
    [-1, undefined],
    [Number.NaN, undefined],
    [Number.POSITIVE_INFINITY, undefined],
    ['100', undefined],
  ])('last %s ms: %s', (durationMs, read) =>
    expect(parseEarMetaPacket({ lang: 'de', state: 'start', durationMs })?.durationMs).toBe(read),
  );

  // The state is compared exactly, so capitals are refused, whereas the language may come in any
  // case.
  test.each([...unreadable, { lang: 'de', state: 'START' }, { lang: ' ', state: 'start' }])(
    'are nothing when unreadable (case %#)',
    (packet) => expect(parseEarMetaPacket(packet)).toBeNull(),
  );
});

describe('chunks of interpretation audio', () => {
  test('carry their media type under both of its names', () => {
    const chunk = { lang: 'de', audioBase64: ' AAAA ' };
    expect(parseEarInterpreterPacket(chunk)).toMatchObject({
      audioBase64: 'AAAA',
      mime: 'audio/mpeg',
      mimeType: 'audio/mpeg',
    });
    // The blank mimeType is passed over for the older mime, and the result is written to both
    // fields so that they can't differ.
    expect(parseEarInterpreterPacket({ ...chunk, mimeType: ' ', mime: 'audio/ogg' })).toMatchObject({
      mime: 'audio/ogg',
      mimeType: 'audio/ogg',
    });
  });

  test.each([...unreadable, { lang: 'de', audioBase64: ' ' }, { audioBase64: 'AAAA' }])(
    'are nothing when unreadable (case %#)',
    (packet) => expect(parseEarInterpreterPacket(packet)).toBeNull(),
  );
});

describe('translated chat messages', () => {
  const parse = (wire: unknown, topic = 'kvd.meeting.chat.tr') =>
    parseTranslatedCallChatPacket(new TextEncoder().encode(JSON.stringify(wire)), topic);

  test('keep their text and translations as sent', () => {
    // Only id, sender and source language are trimmed. The message and its translations keep their
    // spaces, blank or non-text translations are dropped, and sentAt is taken without a check that
    // it is a date.
    const wire = {
      id: ' m1 ',
      text: ' Hi ',
      senderName: ' Ana ',
      sourceLang: ' EN-us ',
      translations: { de: ' Hallo ', fr: ' ', es: 5 },
      sentAt: 'earlier',
    };
    expect(parse(wire)).toStrictEqual({
      id: 'm1',
      senderName: 'Ana',
      sourceLang: 'EN-us',
      text: ' Hi ',
      translations: { de: ' Hallo ' },
      sentAt: 'earlier',
    });
  });

  test('fill in what is missing', () => {
    expect(parse({ id: 'm1', text: 'Hi', translations: ['Hallo'] })).toStrictEqual({
      id: 'm1',
      senderName: 'Participant',
      sourceLang: 'en',
      text: 'Hi',
      translations: {},
      sentAt: '2026-01-02T03:04:05.006Z',
    });
  });

  test('are nothing without id or text, and on another topic', () => {
    expect([parse({ id: ' ', text: 'Hi' }), parse({ id: 'm1', text: ' ' }), parse([]), parse(null)]).toEqual([
      null,
      null,
      null,
      null,
    ]);
    // Topics are matched with their case, before the bytes are read.
    expect(parse({ id: 'm1', text: 'Hi' }, 'KVD.meeting.chat.tr')).toBeNull();
  });
});
