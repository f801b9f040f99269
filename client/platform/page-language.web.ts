/** Screen readers pronounce the page in this language, and Chinese and Japanese get their own characters. */
export function setPageLanguage(code: string): void {
  document.documentElement.lang = code;
}
