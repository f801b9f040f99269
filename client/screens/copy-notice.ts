import { createObservable } from '../core/state/observable';

const COPIED_MS = 1800;

interface CopyDevice {
  copyText(text: string): Promise<boolean>;
  feelTap?(): void;
}

/** Copies texts, and is true for a moment after each copy. A copy that fails shows nothing. */
export function createCopyNotice({ copyText, feelTap }: CopyDevice) {
  const copied = createObservable(false);
  const timers = new Set<ReturnType<typeof setTimeout>>();
  return {
    ...copied,
    async copy(text: string): Promise<void> {
      if (!(await copyText(text))) return;
      copied.set(true);
      feelTap?.();
      timers.add(setTimeout(() => copied.set(false), COPIED_MS));
    },
    release() {
      for (const timer of timers) clearTimeout(timer);
    },
  };
}
