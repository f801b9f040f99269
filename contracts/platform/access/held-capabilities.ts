/** Capability keys in a list, a set or any other collection, but not a text, which can be iterated too. */
export type HeldCapabilities = Iterable<string> & object;

/** A text from plain JavaScript holds none: spread into its letters, "crm.*" would hold "*". */
export const heldKeys = (capabilities: HeldCapabilities): string[] =>
  typeof capabilities === 'string' ? [] : [...capabilities];
