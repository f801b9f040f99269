// In browsers two things lead back: Escape, and the Back button. For the button, everything that is open has an entry
// in the page's history, on top of the router's own and with the same address. The router never hears of them.

/** Long enough for the router to finish a move of its own, and for one sheet to take the place of another. */
const SETTLE_MS = 150;

/** How to close what is open, the uppermost last. */
const handlers: (() => void)[] = [];

/** Our entries in the history, and the id of the router's entry on which they lie. */
let entries = { count: 0, onTopOf: undefined };

/** While we take entries back: the address to show afterwards, which the router may have changed on top of them. */
let returningTo: string | null = null;

let timer: ReturnType<typeof setTimeout> | undefined;

function settleSoon(): void {
  clearTimeout(timer);
  timer = setTimeout(settle, SETTLE_MS);
}

/** Entries that the router has buried under a newer one of its own are out of reach. */
function forgetBuriedEntries(): void {
  if (entries.onTopOf === history.state?.id) return;
  entries = { count: 0, onTopOf: history.state?.id };
  returningTo = null;
}

// One entry for each, made when it opens: browsers skip the entries that a page adds in answer to Back.
function settle(): void {
  forgetBuriedEntries();
  if (returningTo !== null) return;
  for (; entries.count < handlers.length; entries.count += 1) {
    // The mark goes on the entry below, since the router rewrites the uppermost.
    history.replaceState({ id: entries.onTopOf, stillOpen: entries.count }, '');
    history.pushState({ id: entries.onTopOf }, '');
  }
  if (entries.count > handlers.length) {
    returningTo = location.href;
    history.go(handlers.length - entries.count);
  }
}

// On import, and so before the router listens.
window.addEventListener('popstate', (event) => {
  forgetBuriedEntries();
  settleSoon();
  const stillOpen: unknown = event.state?.stillOpen;
  if (typeof stillOpen !== 'number' || stillOpen >= entries.count) return;
  event.stopImmediatePropagation();
  entries.count = stillOpen;
  if (returningTo === null) for (const close of handlers.slice(stillOpen).reverse()) close();
  else history.replaceState(event.state, '', returningTo);
  returningTo = null;
});

// An open sheet keeps the key for itself.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape') handlers.at(-1)?.();
});

/** Calls the handler in place of the browser's own way back, unless a later one takes it. Returns the release. */
export function onBackKey(handle: () => void): () => void {
  handlers.push(handle);
  settleSoon();
  return () => {
    handlers.splice(handlers.indexOf(handle), 1);
    settleSoon();
  };
}
