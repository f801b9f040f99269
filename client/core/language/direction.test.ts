import { expect, test } from 'vitest';
import { runsFromRight } from './direction';

test.each([
  ['اجتماع الفريق', true],
  ['24 – اجتماع', true],
  ['Community health plan', false],
  ['Plan: اجتماع', false],
  ['2026', false],
])('%s runs from the right: %s', (text, result) => expect(runsFromRight(text)).toBe(result));
