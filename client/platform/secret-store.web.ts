const secrets = new Map<string, string>();

/** Browsers have no protected storage, so secrets last until the page is reloaded. */
export const secretStore = {
  getItem: async (key: string) => secrets.get(key) ?? null,
  setItem: async (key: string, value: string) => void secrets.set(key, value),
  removeItem: async (key: string) => void secrets.delete(key),
};

// Back may bring a page out of the browser's cache as it was left, for whoever sits there now.
window.addEventListener('pageshow', ({ persisted }) => {
  if (!persisted || secrets.size === 0) return;
  // The service may take its time to answer.
  document.body.hidden = true;
  location.reload();
});
