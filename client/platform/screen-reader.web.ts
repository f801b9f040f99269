const KEPT_MS = 5000;

// Here from the beginning and beside the page: many read only what changes in a region that they know, and none reads
// what lies behind a sheet.
const region = document.createElement('div');
region.id = 'news';
region.setAttribute('aria-live', 'polite');
document.body.append(region);

// In one line: words that break into letters are read as letters.
const unseen =
  'position: absolute; width: 1px; height: 1px; overflow: hidden; white-space: nowrap; clip-path: inset(50%)';

/** Says something that just happened, without leading away from what is being read. */
export function announce(news: string): void {
  const line = document.createElement('div');
  line.textContent = news;
  line.style.cssText = unseen;
  region.append(line);
  setTimeout(() => line.remove(), KEPT_MS);
}

/** Leads to a text that stands at the beginning of something new. */
export function readFrom(text: unknown): void {
  if (!(text instanceof HTMLElement)) return;
  text.tabIndex = -1;
  // There is nothing to press, so nobody needs to see where the focus is.
  text.style.outline = 'none';
  text.focus({ preventScroll: true });
}

let covers = 0;

/** Takes the page out of reach while a sheet lies over it: not every screen reader keeps to the sheet. Returns the release. */
export function coverPage(): () => void {
  const page = document.getElementById('root');
  covers += 1;
  page?.toggleAttribute('inert', true);
  return () => {
    covers -= 1;
    page?.toggleAttribute('inert', covers > 0);
  };
}

/** For the layer of a sheet. One under another would still claim to be the only thing on the page. */
export const sheetLayerProps = (isCovered: boolean) =>
  // Some screen readers hear only what belongs to the open sheet.
  isCovered ? { inert: true } : { 'aria-owns': region.id };
