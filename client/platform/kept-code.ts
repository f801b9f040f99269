/** A phone has no page that could be reloaded. */
export const keptCode = (): string => '';

export function keepCode(_code: string): void {}
