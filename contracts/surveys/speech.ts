// What every record says alike about the speech of an interview, on its way from the microphone to the results.
import { fraction, integer, nonBlank, oneOf, text } from '../validation/vocabulary.ts';

const SPEECH_TEXT_MAX = 20_000;

/** Speech in writing, as a provider or a model gave it: it may be white space only. */
export const speechText = text(1, SPEECH_TEXT_MAX);

/** The same where nothing may have been heard or quoted. */
export const speechTextOrEmpty = text(0, SPEECH_TEXT_MAX);

/** An answer, or a text that is shown with answers or may quote one. It is kept as it was sent. */
export const answerText = nonBlank(speechTextOrEmpty);

/** Where a piece of speech was written down: in the live transcript, in a turn or by the second recogniser. */
export const speechSourceKind = oneOf(['fragment', 'turn', 'transcription']);

/** How likely a recogniser finds it that a segment holds no speech. */
export const noSpeechProbability = fraction;

/** How many samples one stored stretch of the interviewer's voice holds. */
export const interviewerSampleCount = integer(1, 480_000);

export interface Stretch {
  started_ms: number;
  ended_ms: number;
}

export const endsAfterStart = (stretch: Stretch) => stretch.ended_ms > stretch.started_ms;
export const endsNotBeforeStart = (stretch: Stretch) => stretch.ended_ms >= stretch.started_ms;
