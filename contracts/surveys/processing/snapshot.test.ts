/*
 * Checks both rules between the fields of a speech source: it may end where it starts but no
 * earlier, and only a transcription must hold more than white space.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { zSurveyProcessingSource } from './snapshot.ts';

testChanges(
  'a blank turn that ends where it starts',
  zSurveyProcessingSource,
  { id, kind: 'turn', runId: id, questionId: 'q1', text: ' ', startedMs: 500, endedMs: 500, createdAt: at },
  [
    [{ endedMs: 499 }, ['custom']],
    [{ kind: 'transcription' }, ['custom']],
    [{ kind: 'transcription', text: 'Yes' }, []],
  ],
);
