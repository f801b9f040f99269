/*
 * Covers reading a rule text, writing it back and refusing a faulty one. The tables also fix
 * leniencies of the parser that callers may meet, such as ignored keys and unusual number
 * spellings.
 */
import { expect, test } from 'vitest';
import { formatRrule, parseRrule, RruleParseError } from './rule-text.ts';

test('a rule is read whatever its letter case, blanks and order', () => {
  expect(parseRrule(' rrule:until=20250131T235959Z; byday = we, mo,we ;freq=weekly;interval=2 ')).toEqual({
    freq: 'WEEKLY',
    interval: 2,
    byDay: ['WE', 'MO'],
    until: '2025-01-31',
    count: null,
  });
});

// The last of a repeated key wins, and what follows a second "=" is dropped. COUNT goes through
// `Number`, so 0x10 is 16.
test.each([
  ['FREQ=DAILY;; ; =x;WKST=SU', 'FREQ=DAILY'],
  ['FREQ=YEARLY;FREQ=DAILY=WEEKLY', 'FREQ=DAILY'],
  ['FREQ=WEEKLY;INTERVAL=1;BYDAY=;UNTIL=;COUNT=1e21', 'FREQ=WEEKLY;COUNT=1e+21'],
  ['COUNT=0x10;BYDAY=SU,MO;INTERVAL=366.0;FREQ=WEEKLY', 'FREQ=WEEKLY;INTERVAL=366;BYDAY=SU,MO;COUNT=16'],
  ['FREQ=MONTHLY;UNTIL=20240229T000000Z', 'FREQ=MONTHLY;UNTIL=20240229'],
])('%o is written back as %o, which reads the same', (given, written) => {
  expect(formatRrule(parseRrule(given))).toBe(written);
  // Reading the written text again shows that formatting lost nothing of the rule.
  expect(parseRrule(written)).toEqual(parseRrule(given));
});

const badFrequency = 'поддерживаются только FREQ=DAILY|WEEKLY|MONTHLY';
const badInterval = 'INTERVAL должен быть целым от 1 до 366';
const badCount = 'COUNT должен быть целым не меньше 1';

// Rows with two faults fix the order of the checks: splitting into parts comes first, then FREQ,
// INTERVAL, BYDAY, UNTIL and COUNT. An empty INTERVAL or COUNT becomes 0 and is refused, whereas
// an empty UNTIL or BYDAY counts as absent.
test.each([
  [' RRULE: ', 'пустое правило повтора'],
  ['FREQ=YEARLY; X ;', 'не разобрана часть правила:  X '],
  ['FREQ=DAILY;=x', 'не разобрана часть правила: =x'],
  ['RRULE: ;', badFrequency],
  ['RRULE:RRULE:FREQ=DAILY', badFrequency],
  ['FREQ=YEARLY;INTERVAL=0', badFrequency],
  ['FREQ=DAILY;INTERVAL=', badInterval],
  ['FREQ=DAILY;INTERVAL=1.5', badInterval],
  ['FREQ=DAILY;BYDAY=X;INTERVAL=367', badInterval],
  ['FREQ=WEEKLY;UNTIL=x;BYDAY=MO, 1tu', 'неизвестный день недели:  1tu'],
  ['FREQ=WEEKLY;BYDAY=MO,', 'неизвестный день недели: '],
  ['FREQ=DAILY;COUNT=0;UNTIL=2025-01-31', 'UNTIL должен быть в формате YYYYMMDD: 2025-01-31'],
  ['FREQ=DAILY;UNTIL=20250229T10', 'несуществующая дата в UNTIL: 20250229T10'],
  ['FREQ=DAILY;UNTIL=20250131;COUNT=', badCount],
  ['FREQ=DAILY;COUNT=Infinity', badCount],
  ['FREQ=DAILY;UNTIL=20250131;COUNT=3', 'UNTIL и COUNT нельзя задавать одновременно'],
])('%o is refused with %o', (ruleText, message) => {
  expect(() => parseRrule(ruleText)).toThrow(new RruleParseError(message));
});
