/** Phones copy a text as it is drawn. */
export function cleanCopiedText(_clean: (text: string) => string): void {}
