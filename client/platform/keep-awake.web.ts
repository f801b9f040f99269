const wantedBy = new Set<string>();
let lock: WakeLockSentinel | undefined;
let last: Promise<void> = Promise.resolve();

async function takeOrRelease(): Promise<void> {
  if (wantedBy.size === 0) await lock?.release();
  else if (lock?.released !== false) lock = await navigator.wakeLock.request('screen');
}

// One after the other: a lock can't be released while the browser is still granting it.
function update(): void {
  last = last.then(takeOrRelease).catch(() => {});
}

// Browsers take the lock back whenever the page is hidden.
document.addEventListener('visibilitychange', update);

export function keepAwake(tag: string): void {
  wantedBy.add(tag);
  update();
}

export function letSleep(tag: string): void {
  wantedBy.delete(tag);
  update();
}
