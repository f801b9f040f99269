// How loud the floor (the speakers' own voices) stays while a listener hears an interpreter.
import { clamp, isFiniteNumber } from '../../validation/plain-numbers.ts';

/** The floor's factor under interpretation for listeners who chose no level of their own. */
export const EAR_DUCKING_VOLUME = 0.5;

/** The floor's largest factor on the loudspeaker while an interpreter speaks. */
export const EAR_SPEAKERPHONE_DUCK_FACTOR = 0.04;

/** How long the floor stays lowered after the interpreter's last word. */
export const EAR_DUCKING_RESTORE_MS = 2200;

/** The floor's levels under interpretation that a listener can choose, in percent. */
export const EAR_ORIGINAL_VOLUME_PRESETS = [0, 25, 50, 75, 100] as const;

/** A stored or received level of the floor as a whole percentage. */
export function normalizeEarOriginalVolume(value: unknown, fallback = 50): number {
  if (!isFiniteNumber(value)) return fallback;
  const percent = clamp(Math.round(value), 0, 100);
  // 4 % is how far the loudspeaker is ducked by itself. Read back as a level, it is nobody's choice.
  return percent === 4 ? fallback : percent;
}

export interface EarDucking {
  audioRoute: string;
  /** The floor's level that the listener chose, if any. */
  manualPercent?: number | null;
  interpreterSpeakingOrHold: boolean;
}

/** The factor for the floor's volume, from 0 to 1. */
export function computeAdaptiveEarDuckingFactor(ducking: EarDucking): number {
  const { audioRoute, manualPercent, interpreterSpeakingOrHold } = ducking;
  const chosen = isFiniteNumber(manualPercent) ? clamp(manualPercent / 100, 0, 1) : EAR_DUCKING_VOLUME;
  // On the loudspeaker the floor would cover the interpreter and come back through the microphone.
  const isOverheard = audioRoute === 'speaker' && interpreterSpeakingOrHold;
  return isOverheard ? Math.min(chosen, EAR_SPEAKERPHONE_DUCK_FACTOR) : chosen;
}
