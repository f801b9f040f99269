import { frozen } from '../../validation/constants.ts';

/** The language model with which each consumer inside the platform translates. */
export const TRANSLATION_CONSUMER_MODELS = frozen({
  chat: 'openai/gpt-6.1-sol',
  content: 'openai/gpt-6.1-sol',
  recording: 'openai/gpt-6.1-sol',
  recording_low_resource: 'anthropic/claude-fable-5.2',
});
