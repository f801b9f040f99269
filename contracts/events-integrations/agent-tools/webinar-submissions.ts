// The actions take any map and leave the judging to the webinar service, so a model learns these forms from words alone.
import {
  WEBINAR_SCRIPT_MAX_SLIDES,
  WEBINAR_SCRIPT_MIN_SLIDES,
  webinarScriptSlideKinds,
} from '../../base-calls/webinars/script-proposal.ts';
import {
  webinarSlideBackgrounds,
  webinarSlideCorners,
  webinarSlideDensities,
  webinarSlideFontPairs,
  webinarSlideLayouts,
  webinarSlideRadii,
  webinarSlideThemeIds,
} from '../../base-calls/webinars/slide-design.ts';
import { valueMap } from '../../validation/vocabulary.ts';

/**
 * Turns a list such as ['a', 'b'] into "a|b", the notation for a choice in both descriptions.
 */
const either = (values: readonly string[]) => values.join('|');

/**
 * Limits and slide kinds come from the constants, but field names are typed by hand: the JSON
 * Schema test fails when the service's schema has a field or choice that is not named here. A "?"
 * marks an optional field. The last sentence makes text the default type, so a new field of
 * another type must state it.
 */
export const scriptSubmission = valueMap.describe(
  '{slides: [slide], append?: boolean, final?: boolean, note?}. ' +
    `A whole script has ${WEBINAR_SCRIPT_MIN_SLIDES} to ${WEBINAR_SCRIPT_MAX_SLIDES} slides. ` +
    `A slide is {slide_kind: ${either(webinarScriptSlideKinds)}, ` +
    'title, content?, speaker_script?, bridge?, interactive?}. ' +
    'A vote needs the interactive {options: 2 texts}, a quiz {choices: 2 to 4 texts, correct_index: from 0}. ' +
    'A problem may have {highlight}, a word_cloud {max_words_per_user?: 1 to 5}, an offer {cta_label} ' +
    'and a giveaway {prize_title}. Fields without a type are texts.',
);

/**
 * The order inside `tokens` matters, because the closing sentence speaks of the first six: bg to
 * border are the colours, and a field put in between would make that sentence wrong.
 */
export const designSubmission = valueMap.describe(
  '{deck, slides?: [{slide_id, design}], note?: text}. ' +
    `deck is {theme?: ${either(webinarSlideThemeIds)}, tokens?, accent?, font?: ${either(webinarSlideFontPairs)}, ` +
    `logo?: ${either(webinarSlideCorners)}, show_number?: boolean}. ` +
    'tokens is {bg, surface, fg, muted, accent, border, font?, ' +
    `radius?: ${either(webinarSlideRadii)}, density?: ${either(webinarSlideDensities)}}. ` +
    `design is {layout?: ${either(webinarSlideLayouts)}, align?: start|center, accent?, ` +
    `background?: ${either(webinarSlideBackgrounds)}}. ` +
    'An accent and the first six tokens are colours, as "#rrggbb". Images can\'t be set.',
);
