import { AccessibilityInfo, type HostInstance, type ViewProps } from 'react-native';

/** Says something that just happened, without leading away from what is being read. */
export function announce(news: string): void {
  AccessibilityInfo.announceForAccessibilityWithOptions(news, { queue: true });
}

/** Leads to a text that stands at the beginning of something new. */
export function readFrom(text: HostInstance | null): void {
  if (text) AccessibilityInfo.sendAccessibilityEvent(text, 'focus');
}

/** Phones keep to the uppermost layer by themselves. */
export function coverPage(): () => void {
  return () => {};
}

export const sheetLayerProps = (_isCovered: boolean): ViewProps => ({});
