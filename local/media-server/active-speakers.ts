/** Levels are in decibels below the loudest possible sound, as clients send them: 0 is loudest, 127 silence. */
const loudestQuietLevel = 45;
/** Speech pauses between words; a speaker who pauses longer has stopped. */
const pauseMs = 700;

export interface Speaker {
  sid: string;
  /** 0 to 1 */
  level: number;
  active: boolean;
}

/** Tells who speaks from the loudness that comes with every audio packet. */
export class ActiveSpeakers {
  readonly #now: () => number;
  readonly #heard = new Map<string, { at: number; level: number }>();
  #reported = new Map<string, number>();

  constructor(now: () => number = Date.now) {
    this.#now = now;
  }

  hear(sid: string, level: number) {
    if (level < loudestQuietLevel) this.#heard.set(sid, { at: this.#now(), level: 10 ** (-level / 20) });
  }

  forget(sid: string) {
    this.#heard.delete(sid);
    this.#reported.delete(sid);
  }

  /** Those who began, ended or became clearly louder or quieter since the last call. */
  changes(): Speaker[] {
    const speaking = new Map<string, number>();
    for (const [sid, { at, level }] of this.#heard) {
      if (this.#now() - at <= pauseMs) speaking.set(sid, Math.round(level * 10) / 10);
      else this.#heard.delete(sid);
    }
    const changes: Speaker[] = [];
    for (const [sid, level] of speaking) {
      if (this.#reported.get(sid) !== level) changes.push({ sid, level, active: true });
    }
    for (const sid of this.#reported.keys()) {
      if (!speaking.has(sid)) changes.push({ sid, level: 0, active: false });
    }
    this.#reported = speaking;
    return changes;
  }
}
