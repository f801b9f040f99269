/*
 * Parses processing limits that leave out `asr_quality` and checks what the nested settings make
 * of the absence.
 */
import { expect, test } from 'vitest';
import { zSurveyProcessingLimits } from './runs.ts';

test('limits without quality settings get the whole first policy', () => {
  const limits = zSurveyProcessingLimits.parse({
    model: 'analyst',
    max_model_calls: 10,
    max_input_bytes: 1000,
    max_output_tokens: 100,
    input_microusd_per_token: 0,
    output_microusd_per_token: 0.4,
    max_audio_seconds: 7200,
    asr_model: 'openai/whisper-1',
    max_asr_calls: 10,
    asr_microusd_per_second: 100.5,
  });
  // The absent key reads as an empty object, which then takes each default of the first version.
  expect(limits.asr_quality).toEqual({ version: 'whisper-quality-v1', max_no_speech_prob: 0.6, min_avg_logprob: -1 });
});
