/*
 * Tries every playback status against every pair of times, so each status is tested for what it
 * refuses as well as what it accepts.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import { zSurveyInterviewerPlayback } from './playback-receipt.ts';

const times = {
  neither: [null, null],
  start: [0, null],
  stop: [null, 1200],
  both: [1200, 1200],
  reversed: [1200, 1199],
};

// "reversed" is in no list, so every status must refuse it.
test.each([
  ['unknown', ['neither']],
  ['started', ['start']],
  ['ended', ['both']],
  ['interrupted', ['stop', 'both']],
])('a playback that is %s has these times and no others: %j', (playback_status, fitting) => {
  for (const [name, [playback_started_ms, playback_stopped_ms]] of Object.entries(times)) {
    const issues = issuesOf(zSurveyInterviewerPlayback, { playback_status, playback_started_ms, playback_stopped_ms });
    expect(issues, name).toEqual(fitting.includes(name) ? [] : ['Inconsistent provider playback receipt']);
  }
});
