import { isFiniteNumber } from '../../validation/plain-numbers.ts';
import type { MeetingRecordingUtterance } from './records.ts';

export const RECORDING_PLAYBACK_RATES = [0.75, 1, 1.25, 1.5, 1.75, 2] as const;

/** The shortest pause that is worth skipping. */
export const RECORDING_SKIP_SILENCE_MIN_GAP_MS = 1800;

/** What is left of a skipped pause before speech resumes. */
export const RECORDING_SKIP_SILENCE_LEAD_IN_MS = 180;

/** A shorter jump would be heard as a fault of the player. */
const MIN_SKIP_MS = 600;

export interface RecordingTimestampOptions {
  /** The unit of the value: milliseconds unless it is "s". */
  unit?: 's' | 'ms';
  approximate?: boolean;
}

/** A position in a recording as people read it: 01:05, 1:02:05 or ~01:05. */
export function formatRecordingTimestamp(
  value: number | null | undefined,
  { unit, approximate }: RecordingTimestampOptions = {},
): string {
  if (!isFiniteNumber(value)) return '00:00';
  const total = Math.max(0, Math.floor(unit === 's' ? value : value / 1000));
  const hours = Math.floor(total / 3600);
  const clock = [Math.floor(total / 60) % 60, total % 60].map((part) => String(part).padStart(2, '0'));
  return `${approximate ? '~' : ''}${(hours > 0 ? [hours, ...clock] : clock).join(':')}`;
}

export interface RecordingSilence {
  ranges: { startMs: number; endMs: number }[];
  totalSavedMs: number;
}

/** The pauses that a player can skip, the one before the first word included. */
export function computeRecordingSilenceRanges(
  utterances: readonly Pick<MeetingRecordingUtterance, 'start_ms' | 'end_ms'>[],
  durationMs?: number | null,
  minGapMs = RECORDING_SKIP_SILENCE_MIN_GAP_MS,
): RecordingSilence {
  const silence: RecordingSilence = { ranges: [], totalSavedMs: 0 };
  if (utterances.length === 0) return silence;

  let spokenUntil = 0;
  const skipUntil = (speechMs: number) => {
    const endMs = Math.round(speechMs) - RECORDING_SKIP_SILENCE_LEAD_IN_MS;
    if (speechMs - spokenUntil < minGapMs || endMs - spokenUntil < MIN_SKIP_MS) return;
    silence.ranges.push({ startMs: spokenUntil, endMs });
    silence.totalSavedMs += endMs - spokenUntil;
  };
  for (const { start_ms, end_ms } of [...utterances].sort((a, b) => a.start_ms - b.start_ms)) {
    skipUntil(Math.round(start_ms));
    spokenUntil = Math.max(spokenUntil, Math.round(start_ms), Math.round(end_ms));
  }
  // A player reports NaN until it knows how long the recording is.
  skipUntil(durationMs || 0);
  return silence;
}
