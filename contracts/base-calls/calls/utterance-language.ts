import { matchLanguage, type WebinarLang } from '../languages.ts';

interface Hints {
  /** What the transcription provider heard. */
  provider: WebinarLang | null;
  /** What the speaker was last known to speak. */
  speaker: WebinarLang | null;
}

const notLatin: readonly WebinarLang[] = ['ru', 'kk', 'ky', 'hi', 'ar', 'zh', 'ja', 'ko', 'th'];
const isLatin = (lang: WebinarLang | null) => lang !== null && !notLatin.includes(lang);
const isKazakhOrKyrgyz = (lang: WebinarLang | null) => lang === 'kk' || lang === 'ky';

type Script = [letters: RegExp, language: (hints: Hints) => WebinarLang | null];

/** The first script that a text has a letter of decides, so the order matters: Japanese mixes Kana with Han. */
const scripts: readonly Script[] = [
  [/[\u0900-\u097F]/, () => 'hi'],
  [/[\u0600-\u06FF\u0750-\u077F\u08A0-\u08FF]/, () => 'ar'],
  [/[\u0E00-\u0E7F]/, () => 'th'],
  [/[\uAC00-\uD7AF\u1100-\u11FF\u3130-\u318F]/, () => 'ko'],
  [/[\u3040-\u30FF\u31F0-\u31FF]/, () => 'ja'],
  [/[\u4E00-\u9FFF\u3400-\u4DBF]/, ({ provider, speaker }) => (provider === 'ja' || speaker === 'ja' ? 'ja' : 'zh')],
  [/[ђјљњћџЂЈЉЊЋЏ]/, () => 'sr-Latn'],
  [/[әңғүұқөһӘҢҒҮҰҚӨҺ]/, ({ speaker }) => (speaker === 'ky' ? 'ky' : 'kk')],
  [/[а-яёіїєґўА-ЯЁІЇЄҐЎ]/, ({ provider, speaker }) => [provider, speaker].find(isKazakhOrKyrgyz) ?? 'ru'],
  [/[A-Za-z]/, ({ provider, speaker }) => [provider, speaker].find(isLatin) ?? 'en'],
  [/^/, ({ provider, speaker }) => provider ?? speaker],
];

/** Counts no further than asked: a text can be megabytes long. */
function countLetters(text: string, enough: number): number {
  const letter = /\p{L}/gu;
  let count = 0;
  while (count < enough && letter.test(text)) count += 1;
  return count;
}

/** The language that a caption's text is in, or nothing when the text has too little to tell. */
export function detectUtteranceLocale(
  text: string,
  providerLang?: string | null,
  speakerLang?: string | null,
): WebinarLang | null {
  const words = text.trim();
  const letters = countLetters(words, 4);
  if (letters < 2) return null;
  const hints = { provider: matchLanguage(providerLang), speaker: matchLanguage(speakerLang) };
  const detected = scripts.find(([script]) => script.test(words))?.[1](hints) ?? null;
  // A short word such as "ok" says nothing against a language that the speaker is known to speak.
  const isShortWord = letters < 4 && !/\s/.test(words);
  return detected && isShortWord && hints.speaker ? hints.speaker : detected;
}
