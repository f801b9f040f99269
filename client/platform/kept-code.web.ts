// The address forgets the link that somebody came by, so the tab keeps the code field through a reload.

const key = 'tallora.join_code.v1';

let lastKept: string | undefined;

/** What the field held before a reload, Back or Forward. A newly opened address starts without it. */
export function keptCode(): string {
  try {
    const [arrival] = performance.getEntriesByType('navigation');
    // Removed, not just passed over: a reload of the new address would bring it back.
    if (arrival instanceof PerformanceNavigationTiming && arrival.type === 'navigate') sessionStorage.removeItem(key);
    return sessionStorage.getItem(key) ?? '';
  } catch {
    return '';
  }
}

export function keepCode(code: string): void {
  // The form tells of every change, also of each letter of the name.
  if (code === lastKept) return;
  lastKept = code;
  try {
    // First, so that a text too large to keep doesn't bring the one before it back.
    sessionStorage.removeItem(key);
    sessionStorage.setItem(key, code);
  } catch {
    // A browser that stores nothing starts with an empty field.
  }
}
