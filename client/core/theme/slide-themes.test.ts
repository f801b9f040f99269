/*
 * Checks that the contract's slide theme ids begin with the design tokens' ids, in the same order.
 */
import { webinarSlideThemeIds } from '@tallora/contracts/base-calls/webinars/slide-design';
import { SLIDE_THEME_IDS } from '@tallora/design-tokens';
import { expect, test } from 'vitest';

test('a deck can choose every slide theme that has colours', () => {
  expect(webinarSlideThemeIds.slice(0, SLIDE_THEME_IDS.length)).toEqual(SLIDE_THEME_IDS);
});
