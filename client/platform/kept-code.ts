/** A phone has no page that could be reloaded, and hands each link to the app once. */
const nothing = { get: () => '', keep: (_text: string): void => {} };

export const keptCode = nothing;

export const openedLink = nothing;
