// What the tab keeps through a reload, Back and Forward. A newly opened address starts without it.

function keptText(key: string) {
  let kept = '';
  try {
    const [arrival] = performance.getEntriesByType('navigation');
    // Removed, not just passed over: a reload of the new address would bring it back.
    if (arrival instanceof PerformanceNavigationTiming && arrival.type === 'navigate') sessionStorage.removeItem(key);
    kept = sessionStorage.getItem(key) ?? '';
  } catch {
    // A browser that stores nothing starts without it.
  }
  return {
    get: () => kept,
    keep(text: string): void {
      if (text === kept) return;
      kept = text;
      try {
        // First, so that a text too large to keep doesn't bring the one before it back.
        sessionStorage.removeItem(key);
        sessionStorage.setItem(key, text);
      } catch {
        // It lasts as long as the page.
      }
    },
  };
}

export const keptCode = keptText('tallora.join_code.v1');

/** The link that has filled the code field. The address goes on naming it, and what was typed since counts more. */
export const openedLink = keptText('tallora.opened_link.v1');
