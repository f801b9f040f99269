// The words that every schema is written in. Each stands for what zod 4.6 counts, bounds or reports differently.
export { flag, oneOf } from './choices.ts';
export { fields, list, mapOf, textMap, valueMap } from './collections.ts';
export { absoluteLink, link, urlOfAnyScheme } from './link.ts';
export { fraction, integer, isoWeekday, safeInteger, tokenPrice } from './numbers.ts';
export {
  allOrNone,
  areDistinct,
  areDistinctIds,
  distinctBy,
  exactlyOne,
  findings,
  hasFilledText,
  sameId,
  textsAtMost,
} from './rules.ts';
export {
  countryCode,
  currencyCode,
  dayByForm,
  digest,
  emailAddress,
  fileName,
  formatted,
  hex,
  hexColour,
  lengthBetween,
  matching,
  modelId,
  nonBlank,
  realDay,
  text,
  timeOfDay,
  trimmedText,
  urlSafeToken,
  writtenText,
} from './texts.ts';
