import { useEffect, useEffectEvent } from 'react';
import { onBackKey } from '../platform/back-key';

/** While something is open, the system's way back closes it. What opened last is closed first. */
export function useBackKey(isOpen: boolean, close: () => void): void {
  const closeNow = useEffectEvent(close);
  useEffect(() => (isOpen ? onBackKey(() => closeNow()) : undefined), [isOpen]);
}
