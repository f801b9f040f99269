import { expect, test } from 'vitest';
import { link } from './link.ts';

test.each([
  ['https://tallora.example/a?b=javascript:1', true],
  ['tg://resolve?domain=x', true],
  ['/relative', true],
  ['JavaScript:alert(1)', false],
  [' \u0001java\n\tscript:alert(1)', false],
  ['data:text/html,x', false],
  ['vbscript:x', false],
])('%j may be opened: %s', (url, isAllowed) => expect(link().safeParse(url).success).toBe(isAllowed));
