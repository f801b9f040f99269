import { expect, test, vi } from 'vitest';

vi.mock('zod', () => {
  throw new Error('The phone client would load the schema library.');
});

// The phone client loads these at start, where building schemas would cost it a noticeable time.
test.each([
  '../languages.ts',
  './caption-segments.ts',
  './captions-recovery.ts',
  './data-packets.ts',
  './interpretation-audio.ts',
  './interpretation.ts',
  './language-preferences.ts',
  './reactions.ts',
  './room.ts',
  './utterance-language.ts',
])('%s loads no schema library', (module) => expect(import(module)).resolves.toBeDefined());
