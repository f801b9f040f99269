/*
 * Starts from one certificate at the longest permitted length and changes a field at a time to see
 * which issue follows.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, hash } from '../../testing/samples.ts';
import { zSurveyClipCertificate } from './clips.ts';

const otherHash = 'b'.repeat(64);

// 300 seconds at 24,000 samples each make 7,200,000, so one sample more is too big.
testChanges(
  'the certificate of a clip of five minutes',
  zSurveyClipCertificate,
  {
    clip_path: `sha256/${hash}.wav`,
    audio_hash: hash,
    pcm_hash: otherHash,
    text_hash: otherHash,
    locale: 'de',
    transcript: 'Guten Tag',
    verifier: 'listener',
    voice: 'warm',
    sample_rate: 24_000,
    channels: 1,
    bits_per_sample: 16,
    sample_count: 7_200_000,
    created_at: at,
  },
  [
    [{ clip_path: `sha256/${otherHash}.wav` }, ['Audio path/hash mismatch']],
    [{ transcript: ' \n' }, ['transcript: custom']],
    [{ sample_count: 7_200_001 }, ['sample_count: too_big']],
  ],
);
