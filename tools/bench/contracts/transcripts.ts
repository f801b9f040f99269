// Reading a transcript takes time in step with its length.
import { chunkRecordingTranscript, recordingTranscriptHash } from '@tallora/contracts/base-calls/recordings/transcript';
import { printGrowth } from './measure.ts';

const megabyte = 'So we agreed on Tuesday. Who takes the notes? \n'.repeat(21_277).slice(0, 1_000_000);
const transcripts = { '1 MB': megabyte, '10 MB': megabyte.repeat(10) };
printGrowth('transcript: hash', recordingTranscriptHash, transcripts);
printGrowth('transcript: chunks', chunkRecordingTranscript, transcripts);
