/** Runs in a page before the app does, and notes what a screen reader says by itself. */
export function watchNews() {
  window.news = [];
  const known = new WeakSet<Node>();

  function say(node: Node) {
    const place = node instanceof Element ? node : node.parentElement;
    const isSilent = !place || place.closest('[inert]') !== null || place.getClientRects().length === 0;
    if (!isSilent && !known.has(node)) window.news.push(node.textContent ?? '');
    known.add(node);
  }

  // In a region that is there already all that comes is read out, and elsewhere only alerts.
  const observer = new MutationObserver((changes) => {
    for (const { target, addedNodes } of changes) {
      const isRegion = target instanceof Element && target.closest('[aria-live], [role="log"]') !== null;
      for (const node of addedNodes) {
        if (isRegion) say(node);
        else if (node instanceof Element) {
          for (const part of [node, ...node.querySelectorAll('*')]) if (part.role === 'alert') say(part);
        }
      }
    }
  });
  observer.observe(document, { childList: true, subtree: true });
}

declare global {
  interface Window {
    news: string[];
  }
}
