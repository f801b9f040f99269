// Transcripts are translated in chunks, over hours if need be; the hash tells when the source changed meanwhile.
import * as z from 'zod';
import { integer, oneOf, text } from '../../validation/vocabulary.ts';

export const zRecordingTranslationCompleteness = oneOf(['complete', 'partial']);
export type RecordingTranslationCompleteness = z.infer<typeof zRecordingTranslationCompleteness>;

/** How far the translation of a transcript has come. Units are UTF-16 units. */
export const zRecordingTranslationStatus = z.object({
  completeness: zRecordingTranslationCompleteness,
  sourceUnits: integer(0),
  translatedSourceUnits: integer(0),
  totalChunks: integer(1),
  completedChunks: integer(0),
  nextChunkIndex: integer(0).nullable(),
  sourceHash: text(1),
});
export type RecordingTranslationStatus = z.infer<typeof zRecordingTranslationStatus>;

const toHex = (word: number) => (word >>> 0).toString(16).padStart(8, '0');

/** Tells one text from another; no protection against somebody who looks for two with the same hash. */
export function recordingTranscriptHash(transcript: string): string {
  let h1 = 0xdeadbeef ^ transcript.length;
  let h2 = 0x41c6ce57 ^ transcript.length;
  for (let index = 0; index < transcript.length; index += 1) {
    const unit = transcript.charCodeAt(index);
    h1 = Math.imul(h1 ^ unit, 2654435761);
    h2 = Math.imul(h2 ^ unit, 1597334677);
  }
  h1 = Math.imul(h1 ^ (h1 >>> 16), 2246822507) ^ Math.imul(h2 ^ (h2 >>> 13), 3266489909);
  h2 = Math.imul(h2 ^ (h2 >>> 16), 2246822507) ^ Math.imul(h1 ^ (h1 >>> 13), 3266489909);
  return `${toHex(h2)}${toHex(h1)}:${transcript.length}`;
}

/** The largest chunk that is translated at once, in UTF-16 units. */
export const RECORDING_TRANSLATION_CHUNK_MAX_UNITS = 20_000;

/** The places to cut at, the best first: after a paragraph, a line, a sentence, a word. */
const breaks = [/^.+\n\n/s, /^.+\n/s, /^.*[.!?…]\s/s, /^.+\s/s];

function firstChunk(window: string): string {
  for (const upToBreak of breaks) {
    const chunk = upToBreak.exec(window)?.[0];
    if (chunk) return chunk;
  }
  // Half a character at the end belongs to the next chunk.
  return window.replace(/(?<=.)[\uD800-\uDBFF]$/s, '');
}

/** Cuts a transcript into chunks which, joined, are the transcript again. */
export function chunkRecordingTranscript(
  transcript: string,
  maxUnits = RECORDING_TRANSLATION_CHUNK_MAX_UNITS,
): string[] {
  // A character can take two units, so no chunk can be held to less.
  const limit = maxUnits >= 2 ? Math.floor(maxUnits) : 2;
  const chunks: string[] = [];
  let position = 0;
  while (transcript.length - position > limit) {
    const chunk = firstChunk(transcript.slice(position, position + limit));
    chunks.push(chunk);
    position += chunk.length;
  }
  if (position < transcript.length) chunks.push(transcript.slice(position));
  return chunks;
}
