/** Tells whenever another page of the app, in a second tab, may have saved something. */
export function watchOtherPages(onSaved: () => void): void {
  window.addEventListener('storage', onSaved);
  // A page that Back brings out of the browser's cache has heard of nothing meanwhile.
  window.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) onSaved();
  });
}
