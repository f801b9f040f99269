/*
 * Tests the bodies that the connect API takes for messages, tasks, statistics and planner items.
 * The `testChanges` groups start from a valid sample, lay each row's change over it and compare
 * the issues, where an empty list means that the body is accepted. The three patch schemas share
 * one test, because the same rules hold for them.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../../testing/issues.ts';
import { id } from '../../../testing/samples.ts';
import { zConnectSendMessage } from './chat.ts';
import { zConnectPlannerItemCreate, zConnectPlannerPatch } from './planner.ts';
import { zConnectStatCreate, zConnectStatPatch } from './statistics.ts';
import { zConnectTaskPatch } from './tasks.ts';

const file = { path: 'a/b', name: 'note.m4a', mime: 'audio/mp4', size: 0 };
const voice = { ...file, voice: true, duration: 3, waveform: [0, 1] };
const badVoice = 'voice attachment requires a supported audio mime, duration and no text';

// An empty waveform is reported twice: the list is too short, and it still counts as given, which
// a plain file must not have. A plain file leaves `voice` out, as `false` is not a permitted
// value.
testChanges('a message', zConnectSendMessage, { text: 'Hello' }, [
  [{ text: '  ' }, ['text or attachment is required']],
  [{ attachment: file }, []],
  [{ attachment: { ...file, duration: 3 } }, [badVoice]],
  [{ attachment: { ...file, waveform: [0.5] } }, [badVoice]],
  [{ attachment: { ...file, waveform: [] } }, ['attachment.waveform: too_small', badVoice]],
  [{ attachment: { ...file, voice: false } }, ['attachment.voice: invalid_value']],
]);

// A blank text is trimmed to nothing and so may go with a voice message, while "Hello" may not. In
// the last row a permitted type stands after the semicolon, where it doesn't count.
testChanges('a voice message', zConnectSendMessage, { attachment: voice }, [
  [{ text: ' ', attachment: { ...voice, mime: 'AUDIO/MP4 ; codecs=mp4a' } }, []],
  [{ text: 'Hello' }, [badVoice]],
  [{ attachment: { ...voice, duration: undefined } }, [badVoice]],
  [{ attachment: { ...voice, mime: 'audio/ogg;audio/mp4' } }, [badVoice]],
]);

test.each([
  ['a task', zConnectTaskPatch, 'nothing to change', { description: null }],
  ['a statistic', zConnectStatPatch, 'At least one field is required', { unit: null }],
  ['a planner item', zConnectPlannerPatch, 'nothing to change', { done: false }],
])('a patch of %s must change something, and gains nothing that wasn’t sent', (_, schema, message, change) => {
  const [field = ''] = Object.keys(change);
  expect(issuesOf(schema, {})).toEqual([message]);
  // A key that is present but undefined is no change either, so counting keys would not be enough.
  expect(issuesOf(schema, { [field]: undefined })).toEqual([message]);
  expect(issuesOf(schema, { misspelt: 1 })).toEqual(['unrecognized_keys', message]);
  // The strict comparison would also show a default that slipped in from a create schema, which
  // would overwrite a field the caller never sent. Here null and false are real changes.
  expect(schema.parse(change)).toStrictEqual(change);
});

const statistic = { name: 'Sales', owner_position: '4.1' };

test('a new statistic is a manual, weekly one that is shown nowhere else', () =>
  expect(zConnectStatCreate.parse(statistic)).toStrictEqual({
    ...statistic,
    kind: 'manual',
    period: 'week',
    sign: 1,
    is_main: false,
    show_in_ico: false,
    show_in_finance: false,
  }));

testChanges('a new statistic', zConnectStatCreate, statistic, [
  [{ name: { en: '' }, methodology: '' }, []],
  [{ name: '  ' }, ['name: too_small']],
  [{ name: { en: 'x'.repeat(301) } }, ['name.en: too_big']],
  [{ name: { de: 'Umsatz' } }, ['name: unrecognized_keys']],
]);

// A new statistic has `kind` and `period`, but to a patch these keys are unknown.
testChanges('a patch of a statistic', zConnectStatPatch, { sign: -1 }, [
  [{ name: '  ' }, []],
  [{ kind: 'auto' }, ['unrecognized_keys']],
  [{ period: 'day' }, ['unrecognized_keys']],
  [{ parents: [id] }, ['unrecognized_keys']],
]);

// The rows cover the either-or rule: a task alone passes, both together fail, and so does neither.
testChanges('a planner item', zConnectPlannerItemCreate, { title: 'Call Ana' }, [
  [{ title: undefined, task_id: id, target: { kind: 'day', day: '2026-02-31' } }, []],
  [{ task_id: id }, ['title or task_id, not both']],
  [{ title: undefined }, ['title or task_id, not both']],
]);
