import { oneOf } from '../validation/vocabulary.ts';
import { webinarLangCodes } from './languages.ts';

/** A language of the catalogue by its exact code. */
export const zWebinarLang = oneOf(webinarLangCodes);
