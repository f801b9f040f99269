import type { WebinarLang } from '@tallora/contracts/base-calls/languages';
import type { Catalogue } from './en';

/**
 * How the texts of each language come in. English is always there; another language is loaded when it is shown, on the
 * web as a file of its own.
 */
export const catalogueLoaders: Readonly<Record<Exclude<WebinarLang, 'en'>, () => Promise<Catalogue>>> = {
  ru: async () => (await import('./ru')).ru,
  'sr-Latn': async () => (await import('./sr-Latn')).srLatn,
  de: async () => (await import('./de')).de,
  cs: async () => (await import('./cs')).cs,
  es: async () => (await import('./es')).es,
  fr: async () => (await import('./fr')).fr,
  it: async () => (await import('./it')).it,
  lt: async () => (await import('./lt')).lt,
  sk: async () => (await import('./sk')).sk,
  pl: async () => (await import('./pl')).pl,
  hu: async () => (await import('./hu')).hu,
  nl: async () => (await import('./nl')).nl,
  pt: async () => (await import('./pt')).pt,
  ro: async () => (await import('./ro')).ro,
  tr: async () => (await import('./tr')).tr,
  ar: async () => (await import('./ar')).ar,
  hi: async () => (await import('./hi')).hi,
  zh: async () => (await import('./zh')).zh,
  ja: async () => (await import('./ja')).ja,
  ko: async () => (await import('./ko')).ko,
  vi: async () => (await import('./vi')).vi,
  id: async () => (await import('./id')).id,
  th: async () => (await import('./th')).th,
  ky: async () => (await import('./ky')).ky,
  kk: async () => (await import('./kk')).kk,
  uz: async () => (await import('./uz')).uz,
};
