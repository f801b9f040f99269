const secrets = new Map<string, string>();

/** Browsers have no protected storage, so secrets last until the page is reloaded. */
export const secretStore = {
  getItem: async (key: string) => secrets.get(key) ?? null,
  setItem: async (key: string, value: string) => void secrets.set(key, value),
  removeItem: async (key: string) => void secrets.delete(key),
};
