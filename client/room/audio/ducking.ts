import { EAR_DUCKING_RESTORE_MS } from '@tallora/contracts/base-calls/calls/floor-volume';
import { EAR_META_SAFETY_MIN_MS } from '@tallora/contracts/base-calls/calls/interpretation';

export interface Ducking {
  /** Whether an interpreter speaks for a participant, or has only just stopped. */
  isActive(identity: string): boolean;
  /** An interpreter starts to speak. False when the utterance is known already. */
  start(utterance: string, speaker: string, durationMs?: number): boolean;
  /** Gives the speaker that the utterance began with, or null when it isn't open. */
  end(utterance: string): string | null;
  /** Keeps a participant's voice lowered for a moment, whatever the interpreter does. */
  hold(identity: string): void;
  forget(identity: string): void;
  clear(): void;
}

export interface DuckingOptions {
  /** Whether the sound comes out of the loudspeaker, where the floor has to stay low a little longer. */
  isOnSpeaker(): boolean;
  /** A participant's voice returns without anybody's doing. */
  onRestored(identity: string): void;
}

type Timer = ReturnType<typeof setTimeout>;

const REMEMBERED_UTTERANCES = 200;
const SAFETY_MARGIN_MS = 4000;

/** Knows whose voice has to be low under an interpreter's, from marks that may be repeated or never arrive. */
export function createDucking({ isOnSpeaker, onRestored }: DuckingOptions): Ducking {
  const open = new Map<string, { speaker: string; safety: Timer }>();
  const counts = new Map<string, number>();
  const holds = new Map<string, Timer>();
  const recent = new Set<string>();

  function release(identity: string) {
    clearTimeout(holds.get(identity));
    holds.delete(identity);
  }

  function hold(identity: string) {
    release(identity);
    const restore = () => {
      holds.delete(identity);
      onRestored(identity);
    };
    holds.set(identity, setTimeout(restore, EAR_DUCKING_RESTORE_MS));
  }

  function close(utterance: string): string | null {
    const closed = open.get(utterance);
    if (!closed) return null;
    const { speaker, safety } = closed;
    clearTimeout(safety);
    open.delete(utterance);
    const others = (counts.get(speaker) ?? 1) - 1;
    if (others > 0) {
      counts.set(speaker, others);
    } else {
      counts.delete(speaker);
      if (isOnSpeaker()) hold(speaker);
      else release(speaker);
    }
    return speaker;
  }

  return {
    isActive: (identity) => counts.has(identity) || holds.has(identity),
    start(utterance, speaker, durationMs = 0) {
      if (open.has(utterance) || recent.has(utterance)) return false;
      recent.add(utterance);
      for (const oldest of recent) {
        if (recent.size <= REMEMBERED_UTTERANCES) break;
        recent.delete(oldest);
      }
      release(speaker);
      counts.set(speaker, (counts.get(speaker) ?? 0) + 1);
      const safety = setTimeout(
        () => {
          close(utterance);
          onRestored(speaker);
        },
        Math.max(EAR_META_SAFETY_MIN_MS, durationMs + SAFETY_MARGIN_MS),
      );
      open.set(utterance, { speaker, safety });
      return true;
    },
    end: close,
    hold,
    forget(identity) {
      release(identity);
      counts.delete(identity);
    },
    clear() {
      for (const { safety } of open.values()) clearTimeout(safety);
      for (const timer of holds.values()) clearTimeout(timer);
      for (const kept of [open, counts, holds, recent]) kept.clear();
    },
  };
}
