// In browsers Escape and Android's Back close the uppermost thing that is open. The history is the router's alone.

/** How to close what is open, the uppermost last. */
const handlers: (() => void)[] = [];

// Not every browser has watchers, so Escape counts when it is let go, and an open sheet keeps it for itself.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape') handlers.at(-1)?.();
});

// A watcher would close one thing more as the key goes down. On capture, for text fields stop the event.
window.addEventListener(
  'keydown',
  (event) => {
    if (event.key === 'Escape' && handlers.length > 0) event.preventDefault();
  },
  { capture: true },
);

// A step through the history shows another tab, which nothing may go on covering.
window.addEventListener('popstate', () => {
  for (const close of [...handlers].reverse()) close();
});

/** Calls the handler in place of the browser's own way back, unless a later one takes it. Returns the release. */
export function onBackKey(handle: () => void): () => void {
  const watcher = 'CloseWatcher' in window ? new CloseWatcher() : undefined;
  watcher?.addEventListener('close', handle);
  handlers.push(handle);
  return () => {
    watcher?.destroy();
    handlers.splice(handlers.indexOf(handle), 1);
  };
}
