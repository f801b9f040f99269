// The words that every schema is written in. Each stands for something zod counts, bounds or reports differently.
export { oneOf } from './choices.ts';
export { fields, type List, list, mapOf, textMap, valueMap } from './collections.ts';
export { absoluteLink, link, urlOfAnyScheme } from './link.ts';
export { integer, safeInteger, tokenPrice } from './numbers.ts';
export { allOrNone, areDistinct, areDistinctIds, distinctBy, type Finding, findings, sameId } from './rules.ts';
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
  nonBlank,
  realDay,
  type Text,
  text,
  timeOfDay,
  trimmedText,
} from './texts.ts';
