import { frozen } from '../../validation/constants.ts';
import { offUnlessOn, oneOfOr, onUnlessOff } from '../../validation/stored-values.ts';

/** Which video meetings are recorded without anybody asking. */
export const videoAutorecordModes = frozen(['none', 'groups', 'all']);
export type VideoAutorecordMode = (typeof videoAutorecordModes)[number];

export const VIDEO_AUTORECORD_KEY = 'video_autorecord';
export const parseVideoAutorecord = oneOfOr(videoAutorecordModes, 'none');

/** Whether every call is transcribed. */
export const CALL_TRANSCRIBE_KEY = 'call_transcribe_all';
export const parseCallTranscribeAll = onUnlessOff;

/** Whether meetings offer live captions. */
export const LIVE_CAPTIONS_KEY = 'live_captions';
export const parseLiveCaptions = offUnlessOn;

/** Whether captions start switched on. */
export const CAPTIONS_DEFAULT_KEY = 'captions_default';
export const parseCaptionsDefault = offUnlessOn;
