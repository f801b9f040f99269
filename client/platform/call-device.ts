/*
 * Gathers in one object the functions that a call needs from its device, each passed on unchanged
 * from its own module.
 */
import { audioToCallMix, audioToPlayback } from './audio-modes';
import { configureCallAudio, startCallAudio, stopCallAudio } from './audio-session';
import { keepAwake, letSleep } from './keep-awake';
import { createNoiseFilter } from './noise-filter';
import { requestCamera, requestMicrophone, whileLookedAt } from './permissions';

/** What a call asks of the device it runs on. */
export const callDevice = {
  requestMicrophone,
  requestCamera,
  whileLookedAt,
  keepAwake,
  letSleep,
  configureCallAudio,
  audioToCallMix,
  startCallAudio,
  stopCallAudio,
  audioToPlayback,
  createNoiseFilter,
};

/**
 * Taken from the object itself, so the type follows whenever a function is added or changed.
 */
export type CallDevice = typeof callDevice;
