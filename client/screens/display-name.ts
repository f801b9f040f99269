/** The first name that isn't blank, trimmed; empty when nobody gave one. */
export const displayNameFrom = (...names: readonly (string | undefined)[]): string =>
  names.map((name) => name?.trim()).find(Boolean) ?? '';
