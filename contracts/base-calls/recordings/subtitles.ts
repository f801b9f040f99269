import type { MeetingRecordingUtterance } from './records.ts';

/** A shorter cue can't be read. */
const MIN_CUE_MS = 800;

/** A time as WebVTT writes it: 01:02:03.005. */
export function formatWebVttTimestamp(milliseconds: number): string {
  const total = Math.max(0, Math.round(milliseconds));
  const seconds = Math.floor(total / 1000);
  const clock = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
  return `${clock.map((part) => String(part).padStart(2, '0')).join(':')}.${String(total % 1000).padStart(3, '0')}`;
}

export interface WebVttOptions {
  /** Without a translation, the original is shown in every mode. */
  mode?: 'translated' | 'bilingual' | 'original';
  showSpeaker?: boolean;
}

/** An arrow or an empty line would end the cue. */
const clean = (text: string | null | undefined) =>
  (text ?? '')
    .replaceAll('-->', '→')
    .replace(/\r\n?/g, '\n')
    .replace(/\n{2,}/g, '\n')
    .trim();

/** Speakers write text, never markup. */
const escapeMarkup = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

function cueBody(utterance: MeetingRecordingUtterance, mode: WebVttOptions['mode']): string {
  const original = clean(utterance.text);
  const translation = clean(utterance.translated_text);
  if (!translation) return original;
  if (mode === 'translated') return translation;
  const isSame = translation.toLowerCase() === original.toLowerCase();
  return mode === 'bilingual' && !isSame ? `${translation}\n${original}` : original;
}

/** The subtitles of a recording as a WebVTT file. */
export function buildWebVttFromUtterances(
  utterances: readonly MeetingRecordingUtterance[],
  { mode = 'translated', showSpeaker = true }: WebVttOptions = {},
): string {
  const sorted = [...utterances].sort((a, b) => a.start_ms - b.start_ms || a.seq - b.seq);
  const cues = sorted.flatMap((utterance, index) => {
    const body = cueBody(utterance, mode);
    if (!body) return [];
    const start = Math.max(0, Math.round(utterance.start_ms));
    const nextStart = sorted[index + 1]?.start_ms ?? start;
    const wantedEnd = Math.max(start + MIN_CUE_MS, Math.round(utterance.end_ms));
    const end = nextStart > start ? Math.min(wantedEnd, Math.round(nextStart)) : wantedEnd;
    const speaker = showSpeaker ? clean(utterance.speaker_name) || clean(utterance.speaker_identity) : '';
    const text = escapeMarkup(speaker ? `${speaker}: ${body}` : body);
    return `${utterance.seq}\n${formatWebVttTimestamp(start)} --> ${formatWebVttTimestamp(end)}\n${text}`;
  });
  return `${['WEBVTT', ...cues].join('\n\n')}\n`;
}
