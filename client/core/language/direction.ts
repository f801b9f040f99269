// Invisible marks keep a part of a text together where the text around it runs the other way.

/** For people's names, addresses, time zones and numbers with their unit. */
export const leftToRight = (text: string): string => text && `\u2066${text}\u2069`;

/** For what people wrote in any language. */
export const inOwnDirection = (text: string): string => text && `\u2068${text}\u2069`;
