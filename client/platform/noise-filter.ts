/**
 * Marks a microphone track as filtered. The phone suppresses the noise itself while it captures, as the room's options
 * ask it to, so there is nothing left to process here.
 */
export const createNoiseFilter = () => ({
  name: 'noise-suppression',
  async init() {},
  async restart() {},
  async destroy() {},
});
