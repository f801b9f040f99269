// In browsers two things lead back: Escape, and the Back button. For the button, everything that is open has an entry
// in the page's history, on top of the router's own and with its id and address. The router never hears of them.
// Entries that are left over stay, to be used again or skipped: going back unasked would cross the router's own moves.

/** Long enough for the router to finish a move that came with the opening. */
const SETTLE_MS = 150;

/** How to close what is open, the uppermost last. */
const handlers: (() => void)[] = [];

/** How many of our entries lie between each of the router's and the present one, by its id. */
const heights = new Map<unknown, number>();

/** What the address bar showed when something opened last. The entries below may hold an older address. */
let address = '';

let timer: ReturnType<typeof setTimeout> | undefined;

// One entry for each, made when it opens: browsers skip the entries that a page adds in answer to Back.
function addEntries(): void {
  const id: unknown = history.state?.id;
  address = location.href;
  for (let height = heights.get(id) ?? 0; height < handlers.length; height += 1) {
    // The mark goes on the entry below, since the router rewrites the present one.
    history.replaceState({ id, height }, '');
    history.pushState({ id }, '');
    heights.set(id, height + 1);
  }
}

// On import, and so before the router listens.
window.addEventListener('popstate', (event) => {
  const { id, height }: { id?: unknown; height?: number } = event.state ?? {};
  if (height === undefined) return;
  const cameDown = height === (heights.get(id) ?? 0) - 1;
  heights.set(id, height);
  if (!cameDown) return;
  event.stopImmediatePropagation();
  const close = handlers.at(-1);
  if (close) {
    history.replaceState(event.state, '', address);
    close();
  } else {
    history.go(-height - 1);
  }
});

// An open sheet keeps the key for itself.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape') handlers.at(-1)?.();
});

/** Calls the handler in place of the browser's own way back, unless a later one takes it. Returns the release. */
export function onBackKey(handle: () => void): () => void {
  handlers.push(handle);
  address = location.href;
  clearTimeout(timer);
  timer = setTimeout(addEntries, SETTLE_MS);
  return () => void handlers.splice(handlers.indexOf(handle), 1);
}
