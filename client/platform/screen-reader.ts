import { AccessibilityInfo, type ViewProps } from 'react-native';

/** Says something that just happened, without leading away from what is being read. */
export function announce(news: string): void {
  AccessibilityInfo.announceForAccessibility(news);
}

/** Phones keep to the uppermost layer by themselves. */
export function coverPage(): () => void {
  return () => {};
}

export const sheetLayerProps = (_isCovered: boolean): ViewProps => ({});
