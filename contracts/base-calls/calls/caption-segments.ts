// Ids of caption segments. A translated copy carries the original's id, a hyphen and the language's code.
import { matchLanguage, type WebinarLang, webinarLangCodes } from '../languages.ts';

const langSuffix = new RegExp(`-(${webinarLangCodes.join('|')})$`, 'i');

function splitLangSuffix(segmentId: string): { stem: string; lang: WebinarLang | null } {
  const suffix = langSuffix.exec(segmentId);
  if (!suffix) return { stem: segmentId, lang: null };
  return { stem: segmentId.slice(0, suffix.index), lang: matchLanguage(suffix[1]) };
}

export const stripCaptionLangSuffix = (segmentId: string): string => splitLangSuffix(segmentId).stem;

export interface CaptionSegmentId {
  /** The id of the original segment. */
  baseId: string;
  isTranslation: boolean;
  suffixLang: WebinarLang | null;
}

/** An original's id must end in a hyphen and a number: "talk-12", and "talk-12-de" for its German translation. */
export function parseCaptionSegmentId(segmentId: string): CaptionSegmentId {
  const { stem, lang } = splitLangSuffix(segmentId);
  // Without the number, the "suffix" is a part of the id that looks like a language.
  const isTranslation = lang !== null && /-\d+$/.test(stem);
  return isTranslation
    ? { baseId: stem, isTranslation, suffixLang: lang }
    : { baseId: segmentId, isTranslation, suffixLang: null };
}

/** The language of a segment: what the transcription provider says if the catalogue has it, else the id's suffix. */
export const resolveCaptionSegmentLocale = (language?: string | null, segmentId?: string | null): WebinarLang | null =>
  matchLanguage(language) ?? splitLangSuffix(segmentId ?? '').lang;
