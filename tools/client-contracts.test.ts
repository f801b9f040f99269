import { expect, test, vi } from 'vitest';
import { contractsOfClient } from './client-contracts.ts';

vi.mock('zod', () => {
  throw new Error('The phone client would load the schema library.');
});

// Building schemas at start would cost a phone noticeable time.
test.each(contractsOfClient())('the phone client gets %s without the schema library', (module) =>
  expect(import(module)).resolves.toBeDefined(),
);
