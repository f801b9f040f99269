/*
 * Checks the texts of each language other than English against the English ones and against the
 * entry for its code in catalogueRules. All catalogues are loaded and flattened to "namespace.key"
 * maps before the suites are set up, because each loaded language becomes a suite of its own. The
 * tests only read these maps, and most of them compare the keys that meet a condition with an
 * exact list, so surplus entries fail as well as missing ones.
 */
import { webinarLangCodes } from '@tallora/contracts/base-calls/languages';
import { describe, expect, test } from 'vitest';
import type { TextKey } from '../core/language/translate';
import { shortLinkHost } from '../core/links/product-hosts';
import { catalogueLoaders } from './catalogues';
import type { Catalogue } from './en';
import { en } from './en';
import { catalogueRules } from './testing/catalogue-rules';

/** Texts that stand side by side or take turns at one place: a line copied twice makes two of them equal. */
const choices: readonly (readonly TextKey[])[] = [
  ['tabs.home', 'tabs.schedule', 'tabs.outcomes'],
  ['common.cancel', 'common.close', 'common.save', 'common.retry'],
  ['common.live', 'common.upcoming', 'common.completed'],
  ['home.waitingTitle', 'home.deniedTitle', 'home.lockedTitle'],
  ['home.detectedProgram', 'home.detectedWebinar'],
  ['schedule.filterUpcoming', 'schedule.filterPast'],
  ['schedule.remind15m', 'schedule.reminded15m', 'schedule.startingSoon'],
  ['schedule.calendarOpenBrowser', 'schedule.calendarGoogle', 'schedule.calendarCopyUrl'],
  ['room.raiseHand', 'room.handRaised'],
  ['room.routeSpeaker', 'room.routeEarpiece', 'room.routeBluetooth', 'room.routeHeadset', 'room.routeUnknown'],
  ['room.tabVoice', 'room.tabCaptions', 'room.tabAudio'],
  ['room.captionsToggleTitle', 'room.captionsOff'],
  ['room.volumeLabel', 'room.originalVolumeLabel'],
  ['room.micOn', 'room.micOff', 'room.camOn', 'room.camOff'],
  ['room.stageAudioOnly', 'room.stageCameraOn'],
  ['room.admitButton', 'room.denyButton'],
  ['room.waitingToggleLabel', 'room.lockToggleLabel'],
  ['outcomes.checkinButton', 'outcomes.checkinDone', 'outcomes.retrySyncButton'],
];

const linkForm = `${shortLinkHost}/m/…`;

/**
 * A key may appear twice when its text has to hold two runs. The number in
 * 'room.spokenLangPickerHint' is counted from the list of codes, English included, so adding a
 * language makes this check fail until the hint gives the new number in every catalogue.
 */
const heldEverywhere: readonly (readonly [TextKey, string])[] = [
  ['app.name', 'Tallora'],
  ['home.qrInvalid', 'Tallora'],
  ['home.codePlaceholder', 'k7m-9p2'],
  ['home.codeFormatHint', 'k7m-9p2'],
  ['home.codeFormatHint', linkForm],
  ['schedule.calendarGoogle', 'Google'],
  ['schedule.calendarOpenBrowser', '.ics'],
  ['schedule.remind15m', '15'],
  ['schedule.reminderBody', '15'],
  ['schedule.filterUpcoming', ' ({count})'],
  ['schedule.filterPast', ' ({count})'],
  ['room.spokenLangPickerHint', String(webinarLangCodes.length)],
  ['outcomes.syncPendingBadge', ' - '],
];

type Texts = ReadonlyMap<string, string>;

/**
 * Keeps the order in which the catalogue is written, which the first test of each suite compares
 * with English.
 */
const textsOf = (catalogue: Catalogue): Texts =>
  new Map(
    Object.entries(catalogue).flatMap(([namespace, texts]) =>
      Object.entries(texts).map(([key, text]): [string, string] => [`${namespace}.${key}`, text]),
    ),
  );

const english = textsOf(en);

/** The texts that a check objects to, whole, so that a failure shows what to mend. */
const textsWhere = (texts: Texts, isWanted: (text: string, key: string) => boolean) =>
  [...texts].filter(([key, text]) => isWanted(text, key)).map(([key, text]) => `${key}: ${text}`);

const keysWhere = (texts: Texts, isWanted: (text: string, key: string) => boolean) =>
  [...texts].filter(([key, text]) => isWanted(text, key)).map(([key]) => key);

/**
 * A lone brace is returned as well, so a placeholder that lost one of its braces differs from the
 * English one.
 */
const placeholdersOf = (text: string) => text.match(/\{.*?\}|[{}]/g) ?? [];

const withoutPlaceholders = (text: string) => text.replace(/\{\w+\}/g, '');

/**
 * Defaults for three signs; an entry for the same sign in the rules of a language takes the place
 * of the whole list.
 */
const signsOfEnglish = Object.fromEntries(
  ['…', '·', '→'].map((sign) => [sign, keysWhere(english, (text) => text.includes(sign))]),
);

/**
 * English is left out because it is the measure and has no loader. No other code is passed over: a
 * loader that is missing or fails rejects the whole wait, and then no suite is set up.
 */
const loaded = await Promise.all(
  webinarLangCodes
    .filter((code) => code !== 'en')
    .map(async (code) => ({ code, rules: catalogueRules[code], texts: textsOf(await catalogueLoaders[code]()) })),
);

describe.each(loaded)('$code', ({ rules, texts }) => {
  test('has the texts of English in the same order, with the same placeholders', () => {
    const placeholders = (all: Texts) => [...all].map(([key, text]) => [key, ...placeholdersOf(text)].join(' '));
    expect(placeholders(texts)).toEqual(placeholders(english));
  });

  test('is translated, but for words that both languages share', () => {
    expect(new Set(keysWhere(texts, (text, key) => text === english.get(key)))).toEqual(
      new Set(['app.name', ...rules.sameAsEnglish]),
    );
  });

  test('is written in its own letters and signs, composed', () => {
    const shared = [linkForm, 'k7m-9p2', 'Tallora', 'Google', '.ics', ...(rules.latinWords ?? [])];
    const permitted = new RegExp(`[ 0-9:()·…→${rules.characters}-]`, 'gu');
    // Placeholders go first, then whole shared runs, then single permitted signs. A run such as
    // "k7m-9p2" could no longer be found if its signs were taken out one by one before.
    const strangersIn = (text: string) =>
      shared.reduce((rest, word) => rest.replaceAll(word, ''), withoutPlaceholders(text)).replace(permitted, '');
    expect(textsWhere(texts, (text) => strangersIn(text) !== '' || text !== text.normalize('NFC'))).toEqual([]);
  });

  test('has no stray spaces, doubled stops or open colons', () => {
    const slip = /^ | $| {2}| [,;!?)…]|\.\.|[:：]$|\S·|·\S|\S→/;
    // A language can add a pattern of its own for slips. Without one, the optional call gives
    // undefined, which the comparison with true turns into a plain no. Such a pattern must not
    // have the "g" flag, as test would then go on from its last match and skip part of the next
    // text.
    expect(textsWhere(texts, (text) => slip.test(text) || rules.slip?.test(text) === true)).toEqual([]);
  });

  test('ends sentences with a stop and labels without', () => {
    const ends = rules.sentenceEnds ?? '.!';
    const sentences = ends ? keysWhere(english, (text) => /[.!]$/.test(text)) : [];
    // Labels that end in a shortened word are added to the sentences, since their stop looks the
    // same from here.
    expect(new Set(keysWhere(texts, (text) => ends.includes(text.slice(-1))))).toEqual(
      new Set([...sentences, ...(rules.shortened ?? [])]),
    );
  });

  test('sets dots, arrows and other signs where they belong', () => {
    for (const [sign, keys] of Object.entries({ ...signsOfEnglish, ...rules.signs })) {
      expect(new Set(keysWhere(texts, (text) => text.includes(sign))), sign).toEqual(new Set(keys));
    }
    const unfinished = keysWhere(english, (text) => text.endsWith('…'));
    // Asks for "…" at the very end, where the loop above is content with it anywhere.
    expect(textsWhere(texts, (text, key) => unfinished.includes(key) && !text.endsWith('…'))).toEqual([]);
  });

  test('keeps names, codes and numbers', () => {
    for (const [key, run] of heldEverywhere) expect(texts.get(key), key).toContain(run);
    for (const [key, pattern] of Object.entries(rules.holds)) expect(texts.get(key), key).toMatch(pattern);
  });

  test('keeps to one form of address and one word for one thing', () => {
    // Marks count as part of a word, so that scripts with separate vowel signs are not cut inside
    // a word.
    const wordsOf = (text: string) =>
      withoutPlaceholders(text)
        .toLowerCase()
        .match(/[\p{L}\p{M}]+/gu) ?? [];
    expect(textsWhere(texts, (text) => wordsOf(text).some((word) => rules.avoids.includes(word)))).toEqual([]);
  });

  test('tells choices apart', () => {
    // Two equal texts make the set smaller than its group, and the whole group is then reported.
    const alike = choices.filter((keys) => new Set(keys.map((key) => texts.get(key))).size < keys.length);
    expect(alike).toEqual([]);
  });
});
