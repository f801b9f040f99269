import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

/**
 * Closes a sheet whose tab is not in front. A tab stays mounted behind the others: its sheet would lie over them or, on
 * Android, go from sight and keep every other sheet waiting.
 */
export function useCloseWhenAway(isOpen: boolean, close: () => void): void {
  const isLeftOpen = !useIsFocused() && isOpen;
  const closeNow = useEffectEvent(close);
  useEffect(() => {
    if (isLeftOpen) closeNow();
  }, [isLeftOpen]);
}
