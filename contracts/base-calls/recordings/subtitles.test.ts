import { expect, test } from 'vitest';
import type { MeetingRecordingUtterance } from './records.ts';
import { buildWebVttFromUtterances, formatWebVttTimestamp, type WebVttOptions } from './subtitles.ts';

const said = (utterance: Partial<MeetingRecordingUtterance>): MeetingRecordingUtterance => ({
  seq: 1,
  speaker_identity: 'ana',
  start_ms: 0,
  end_ms: 1000,
  text: 'Hi',
  ...utterance,
});

test.each([
  [3_723_004.6, '01:02:03.005'],
  [-1, '00:00:00.000'],
  [360_000_000, '100:00:00.000'],
])('%s ms are written as %s', (milliseconds, time) => expect(formatWebVttTimestamp(milliseconds)).toBe(time));

test('orders the cues, keeps each readable and ends it before the next begins', () => {
  const utterances = [
    said({ seq: 4, start_ms: 6000, end_ms: 6100 }),
    said({ seq: 3, start_ms: 2300, end_ms: 2400, text: ' ' }),
    said({ seq: 2, start_ms: 2000, end_ms: 5000 }),
    said({ seq: 1, start_ms: 0, end_ms: 500 }),
  ];
  expect(buildWebVttFromUtterances(utterances)).toBe(
    [
      'WEBVTT',
      '1\n00:00:00.000 --> 00:00:00.800\nana: Hi',
      '2\n00:00:02.000 --> 00:00:02.300\nana: Hi',
      '4\n00:00:06.000 --> 00:00:06.800\nana: Hi\n',
    ].join('\n\n'),
  );
  expect(buildWebVttFromUtterances([])).toBe('WEBVTT\n');
});

const cueText = (utterance: Partial<MeetingRecordingUtterance>, options?: WebVttOptions) =>
  buildWebVttFromUtterances([said(utterance)], options)
    .split('\n')
    .slice(4, -1);

test.each<[WebVttOptions, string | null, string[]]>([
  [{}, 'Hallo', ['Ana: Hallo']],
  [{}, ' ', ['Ana: Hi']],
  [{ mode: 'bilingual' }, 'Hallo', ['Ana: Hallo', 'Hi']],
  [{ mode: 'bilingual' }, 'HI', ['Ana: Hi']],
  [{ mode: 'original', showSpeaker: false }, 'Hallo', ['Hi']],
])('with %j and the translation %j a cue shows %j', (options, translated_text, lines) =>
  expect(cueText({ speaker_name: ' Ana ', translated_text }, options)).toEqual(lines),
);

test('lets no speaker end a cue or write markup', () => {
  expect(cueText({ speaker_name: '<b>Bo</b>', text: 'I <3 you\r\rR&D\r\n\r\n1 --> 2' })).toEqual([
    '&lt;b>Bo&lt;/b>: I &lt;3 you',
    'R&amp;D',
    '1 → 2',
  ]);
});
