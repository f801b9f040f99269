/*
 * Checks that PressArea's accessibility tap calls onPress once when it can be pressed, and not at
 * all while busy or disabled. The mocked Pressable keeps its props, so the test can call the
 * handler directly.
 */
import { createElement } from 'react';
import type { PressableProps } from 'react-native';
import { expect, test, vi } from 'vitest';
import { PressArea } from './PressArea';

/**
 * Vitest lifts the mocks above the imports, so what they use must be lifted too.
 */
const iphone = vi.hoisted(() => ({ control: {} as PressableProps }));

vi.mock('react-native', () => ({
  Platform: { OS: 'ios' },
  StyleSheet: { create: (styles: object) => styles },
  Pressable(control: PressableProps) {
    iphone.control = control;
    return null;
  },
}));
vi.mock('./look', () => ({ useLook: () => ({}) }));
vi.mock('./reading', () => ({ useReading: () => ({ isRtl: false }) }));

test.each([
  ['can be pressed', {}, 1],
  ['is busy', { busy: true }, 0],
  ['is disabled', { disabled: true }, 0],
])("a control that %s takes VoiceOver's tap in place of what lies over it", async (_state, state, presses) => {
  const { renderToStaticMarkup } = await import('react-dom/server');
  const onPress = vi.fn();
  renderToStaticMarkup(createElement(PressArea, { ...state, onPress }));
  const { onAccessibilityTap: tap } = iphone.control;
  // Otherwise the cases that expect 0 presses would pass without a handler.
  expect(tap).toBeDefined();
  tap?.();
  expect(onPress).toHaveBeenCalledTimes(presses);
});
