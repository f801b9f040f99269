/** The first name that isn't blank, trimmed; empty when nobody gave one. */
export const firstName = (...names: readonly (string | undefined)[]): string =>
  names.map((name) => name?.trim()).find(Boolean) ?? '';
