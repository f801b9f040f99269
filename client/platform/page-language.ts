/** Phones have no page around the app. */
export function setPageLanguage(_code: string): void {}
