// Interpretation tracks and how loud the floor (the speakers' own voices) stays under them.
import { matchLanguage, normalizeCallLocale, type WebinarLang } from '../languages.ts';

/** Starts the name of every track that carries interpretation; the language's code follows. */
export const AUDIO_LANG_TRACK_PREFIX = 'audio_lang:';

export const audioLangTrackName = (language?: string | null): string =>
  `${AUDIO_LANG_TRACK_PREFIX}${normalizeCallLocale(language)}`;

export const isAudioLangTrackName = (name: unknown): name is string =>
  typeof name === 'string' && name.startsWith(AUDIO_LANG_TRACK_PREFIX);

export const parseAudioLangTrackName = (name: unknown): WebinarLang | null =>
  isAudioLangTrackName(name) ? matchLanguage(name.slice(AUDIO_LANG_TRACK_PREFIX.length)) : null;

/** Whether a listener needs interpretation to follow a speaker. Not while either language is unknown. */
export const isSpeakerForeignForEar = (speakerLang?: string | null, earLang?: string | null): boolean =>
  Boolean(speakerLang && earLang) && normalizeCallLocale(speakerLang) !== normalizeCallLocale(earLang);

/** The floor's factor under interpretation for listeners who chose no level of their own. */
export const EAR_DUCKING_VOLUME = 0.5;

/** The floor's levels under interpretation that a listener can choose, in percent. */
export const EAR_ORIGINAL_VOLUME_PRESETS = [0, 25, 50, 75, 100] as const;

/** A stored or received level of the floor as a whole percentage. */
export function normalizeEarOriginalVolume(value: unknown, fallback = 50): number {
  if (typeof value !== 'number' || !Number.isFinite(value)) return fallback;
  const percent = Math.min(100, Math.max(0, Math.round(value)));
  // 4 % is how far the loudspeaker is ducked by itself. Read back as a level, it is nobody's choice.
  return percent === 4 ? fallback : percent;
}
