import { AccessibilityInfo, type HostInstance, type ViewProps } from 'react-native';

/** Until then a phone hasn't got a new text, and TalkBack follows no request while a sheet goes. */
const SETTLING_MS = 1000;

let request: ReturnType<typeof setTimeout> | undefined;
/** Resolves once the text that was led to is being read. */
let arrival = Promise.resolve();

/** Says something that just happened, without leading away from what is being read. */
export function announce(news: string): void {
  // Sooner, that text would cut it short.
  arrival.then(() => AccessibilityInfo.announceForAccessibilityWithOptions(news, { queue: true }));
}

/** Leads to a text that stands at the beginning of something new. */
export function readFrom(text: HostInstance | null): void {
  if (!text) return;
  clearTimeout(request);
  request = setTimeout(() => {
    text.measure((_x, _y, width) => {
      // It may have gone meanwhile, or be folded away.
      if (width > 0) AccessibilityInfo.sendAccessibilityEvent(text, 'focus');
    });
  }, SETTLING_MS);
  arrival = new Promise((resolve) => setTimeout(resolve, 2 * SETTLING_MS));
}

/** Phones keep to the uppermost layer by themselves, unless they are led below it. */
export function coverPage(): () => void {
  clearTimeout(request);
  return () => {};
}

export const sheetLayerProps = (_isCovered: boolean): ViewProps => ({});
