import { readFileSync } from 'node:fs';
import type { AgentAudio } from '../media-server/index.ts';

interface Frame {
  level: number;
  opus: Uint8Array;
}

const frameMs = 20;
const silence: Frame = { level: 127, opus: Uint8Array.of(0xf8, 0xff, 0xfe) };
const voices = readVoices(readFileSync(new URL('voices.bin', import.meta.url)));

/** A row of frames, each as its level, its length and its bytes; a length of 0 ends a voice. */
function readVoices(bytes: Uint8Array): Frame[][] {
  const all: Frame[][] = [];
  let voice: Frame[] = [];
  for (let at = 0; at < bytes.length; ) {
    const [level = 0, length = 0] = bytes.subarray(at, at + 2);
    if (length) voice.push({ level, opus: bytes.subarray(at + 2, at + 2 + length) });
    else {
      all.push(voice);
      voice = [];
    }
    at += 2 + length;
  }
  return all;
}

/** Speaks on a track when it is told to, and sends silence in between. */
export class Voice {
  readonly #audio: AgentAudio;
  readonly #frames: readonly Frame[];
  #at = 0;
  #framesLeft = 0;

  constructor(audio: AgentAudio, number: number) {
    this.#audio = audio;
    this.#frames = voices[number % voices.length] ?? [];
  }

  speak(durationMs: number) {
    this.#framesLeft = Math.round(durationMs / frameMs);
  }

  /** Sends the next 20 ms. */
  continue() {
    const frame = this.#framesLeft > 0 ? this.#frames[this.#at++ % this.#frames.length] : undefined;
    this.#framesLeft--;
    const { opus, level } = frame ?? silence;
    this.#audio.send(opus, level);
  }

  end() {
    this.#audio.close();
  }
}

/** Calls back once for every 20 ms that pass, however late the timers are. Returns the function that ends it. */
export function everyFrame(onFrame: () => void) {
  let next = Date.now();
  const timer = setInterval(() => {
    // After a long standstill there is nothing to make up for.
    next = Math.max(next, Date.now() - 10 * frameMs);
    for (; next <= Date.now(); next += frameMs) onFrame();
  }, frameMs);
  return () => clearInterval(timer);
}
