import * as z from 'zod';
import { isFiniteNumber } from '../../validation/plain-numbers.ts';
import { flag, integer, text } from '../../validation/vocabulary.ts';

export const RECORDING_DUB_CACHE_TTL_DAYS = 30;

export const zMeetingRecordingDubChunk = z.object({
  seq: integer(0),
  locale: text(2),
  url: text().nullish(),
  audioBase64: text().nullish(),
  mimeType: text().default('audio/mpeg'),
  durationMs: integer(0).nullish(),
  voiceId: text().nullish(),
  /** Whether the chunk was left out because the speaker speaks the wanted language. */
  skippedNative: flag.optional(),
});
export type MeetingRecordingDubChunk = z.infer<typeof zMeetingRecordingDubChunk>;

/** Ids of the speech service's voices. */
export const DEFAULT_ELEVENLABS_VOICE_PALETTE = {
  maleDeep: 'nPczCjzI2devNBz1zQrb',
  maleMid: 'cjVigY5qzO86Huf0OWal',
  maleAlt: 'onwK4e9ZLuTAKqWW03F9',
  femaleWarm: 'EXAVITQu4vr4xnSDxMaL',
  femaleBright: 'hpp4J3VqNfWAUOO0d1Us',
  femaleAlt: 'XrExE9yKIg1WjnnlVkGX',
};
export type DubVoicePalette = typeof DEFAULT_ELEVENLABS_VOICE_PALETTE;

const voiceOfRegister = {
  male_deep: 'maleDeep',
  male_mid: 'maleMid',
  male_alt: 'maleAlt',
  female_warm: 'femaleWarm',
  female_bright: 'femaleBright',
  female_alt: 'femaleAlt',
} as const satisfies Record<string, keyof DubVoicePalette>;
export type DubVoiceRegister = keyof typeof voiceOfRegister;

// Pitches in hertz.
const ASSUMED_PITCH = 118;
const lowestPitch = { maleMid: 118, femaleWarm: 165, femaleBright: 210 };

/** Every other speaker gets the alternative voice, so that two people in a talk can be told apart. */
function registerFor(f0: number | null | undefined, isAlternative: boolean): DubVoiceRegister {
  const pitch = isFiniteNumber(f0) ? f0 : ASSUMED_PITCH;
  if (pitch < lowestPitch.femaleWarm)
    return isAlternative ? 'male_alt' : pitch < lowestPitch.maleMid ? 'male_deep' : 'male_mid';
  return isAlternative ? 'female_alt' : pitch < lowestPitch.femaleBright ? 'female_warm' : 'female_bright';
}

/** The voice that comes closest to a speaker's pitch in hertz. */
export function selectDubVoiceForF0(
  f0?: number | null,
  speakerIndex = 0,
  palette: DubVoicePalette = DEFAULT_ELEVENLABS_VOICE_PALETTE,
): { register: DubVoiceRegister; voiceId: string } {
  const register = registerFor(f0, speakerIndex % 2 === 1);
  return { register, voiceId: palette[voiceOfRegister[register]] };
}
