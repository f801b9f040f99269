import { type ParsedJoinInput, parseJoinInput } from '../../../core/links/join-input';
import { createObservable } from '../../../core/state/observable';
import type { HomeApp } from '../home-app';

const INVALID_MS = 1500;

export interface ScannedCode {
  readonly raw: string;
  readonly parsed: ParsedJoinInput;
}

/**
 * Hands on the first code that leads to a meeting, however many frames show it. Its value tells whether the last one
 * led nowhere; for that moment it reads nothing.
 */
export function createQrScan(app: Pick<HomeApp, 'feelSuccess' | 'feelError'>, onScanned: (code: ScannedCode) => void) {
  const isInvalid = createObservable(false);
  let isLocked = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** Begins anew, for the next opening. */
  function reset(): void {
    clearTimeout(timer);
    isLocked = false;
    isInvalid.set(false);
  }

  return {
    ...isInvalid,
    reset,
    handleBarcodeScanned(raw: string): void {
      if (isLocked) return;
      isLocked = true;
      const parsed = parseJoinInput(raw);
      if (parsed) {
        app.feelSuccess();
        onScanned({ raw, parsed });
      } else {
        app.feelError();
        isInvalid.set(true);
        timer = setTimeout(reset, INVALID_MS);
      }
    },
  };
}
