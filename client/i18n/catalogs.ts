import type { WebinarLang } from '@tallora/contracts/base-calls/languages';
import type { Catalogue } from './en';

/**
 * How the texts of each language come in. English is always there; another language is loaded when it is shown, on the
 * web as a file of its own.
 */
export const catalogueLoaders: Readonly<Record<Exclude<WebinarLang, 'en'>, () => Promise<Catalogue>>> = {
  de: async () => (await import('./de')).de,
  ar: async () => (await import('./ar')).ar,
  cs: async () => (await import('./cs')).cs,
  es: async () => (await import('./es')).es,
  fr: async () => (await import('./fr')).fr,
  it: async () => (await import('./it')).it,
  hu: async () => (await import('./hu')).hu,
  id: async () => (await import('./id')).id,
  ja: async () => (await import('./ja')).ja,
  hi: async () => (await import('./hi')).hi,
  nl: async () => (await import('./nl')).nl,
  lt: async () => (await import('./lt')).lt,
  kk: async () => (await import('./kk')).kk,
  ky: async () => (await import('./ky')).ky,
  ko: async () => (await import('./ko')).ko,
  pl: async () => (await import('./pl')).pl,
  pt: async () => (await import('./pt')).pt,
  ro: async () => (await import('./ro')).ro,
  ru: async () => (await import('./ru')).ru,
  sk: async () => (await import('./sk')).sk,
  'sr-Latn': async () => (await import('./sr-Latn')).srLatn,
  th: async () => (await import('./th')).th,
  tr: async () => (await import('./tr')).tr,
  uz: async () => (await import('./uz')).uz,
  vi: async () => (await import('./vi')).vi,
  zh: async () => (await import('./zh')).zh,
};
