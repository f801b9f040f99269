import { expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import { zTaskDisplayText } from './display-text.ts';

test.each([
  [{ ru: 'План', 'sr-Latn': 'Plan' }, 'План'],
  [{ 'sr-Latn': 'Plan', ru: 'План' }, 'Plan'],
  [{ ru: 'План', en: '' }, ''],
])('%j is shown in English as "%s"', (texts, en) => expect(zTaskDisplayText.parse(texts)).toEqual({ ...texts, en }));

test.each([
  [{}, 'Task text is missing'],
  [{ de: 'Plan' }, 'de: invalid_key'],
])('%j gives %s', (texts, issue) => expect(issuesOf(zTaskDisplayText, texts)).toEqual([issue]));
