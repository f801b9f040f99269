// In browsers Escape and Android's Back close the uppermost thing that is open. The history is the router's alone.

/** How to close what is open, the uppermost last. */
const handlers: (() => void)[] = [];

/** Whether the Escape that is down is for the page. Of one that closes its find bar, the browser passes on the release. */
let isForPage = false;

// On capture, for text fields stop the event.
window.addEventListener(
  'keydown',
  (event) => {
    if (event.key !== 'Escape') return;
    // An input method closes its list of words with it, which Safari tells only by this code.
    if (!event.repeat) isForPage = !event.isComposing && event.keyCode !== 229;
    // A watcher would close one thing more as the key goes down.
    if (handlers.length > 0) event.preventDefault();
  },
  { capture: true },
);

// On capture, before an open sheet hears of it.
window.addEventListener(
  'keyup',
  (event) => {
    if (event.key !== 'Escape') return;
    if (!isForPage) event.stopPropagation();
    isForPage = false;
  },
  { capture: true },
);

// The release goes to whatever has the keys by then.
window.addEventListener('blur', () => {
  isForPage = false;
});

// Not every browser has watchers, so Escape counts when it is let go, and an open sheet keeps it for itself.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape') handlers.at(-1)?.();
});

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
