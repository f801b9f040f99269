import { expect, test } from 'vitest';
import { chunkRecordingTranscript, recordingTranscriptHash } from './transcript.ts';

test.each([
  ['', '488bdcb81aee8d83:0'],
  ['abc', '9bd099588f6f1534:3'],
])('the hash of %j is %s, as stored translations have it', (transcript, hash) =>
  expect(recordingTranscriptHash(transcript)).toBe(hash),
);

test.each([
  ['nowhere better', 'x'.repeat(25), 10, ['x'.repeat(10), 'x'.repeat(10), 'x'.repeat(5)]],
  ['after a paragraph, then a line', 'aaaa\n\nbbbb\ncccc dddd', 10, ['aaaa\n\n', 'bbbb\n', 'cccc dddd']],
  ['after a sentence rather than a word', 'No… a b c d', 10, ['No… ', 'a b c d']],
  ['after a word', 'aa bb ccccc', 10, ['aa bb ', 'ccccc']],
  ['never at the first unit', '\nxxxxxxxxxxx', 10, ['\nxxxxxxxxx', 'xx']],
  ['never within a character', 'a😀😀', 2, ['a', '😀', '😀']],
  ['never within a character after a broken one', '\ud83d😀x', 2, ['\ud83d', '😀', 'x']],
  ['with a limit of two at least', 'abc', Number.NaN, ['ab', 'c']],
  ['not at all when empty', '', 10, []],
])('cuts %s', (_, transcript, limit, chunks) => expect(chunkRecordingTranscript(transcript, limit)).toEqual(chunks));
