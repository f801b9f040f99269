/*
 * Exercises the reading of untrusted mail: its own text without quotes, the addresses in a header
 * and the subjects of automatic mail. Tables cover the wording, and the last tests feed very long
 * input to the same functions to show that their patterns neither stall nor overflow the stack.
 */
import { describe, expect, test } from 'vitest';
import { crmMailAutomaticSubject, mailAddresses } from './mail-headers.ts';
import { crmCommunicationPlainText } from './mail-text.ts';

describe('the plain text of a mail', () => {
  // Tags go before entities are decoded, so an escaped `<b>` survives as text. The last `<` stays
  // because no `>` follows it.
  test.each([
    ['quoted lines go and those after them stay', 'Yes.\n  > Can you?\nOn Monday.', 'Yes.\nOn Monday.'],
    ['one empty line stays of many', '\n  a  \r\n\r\n \r> q\r\r  b\r\nc\n\n', 'a\n\n  b\nc'],
    ['bold tags alone make no HTML', '<b>a</b> &amp; <pre>', '<b>a</b> &amp; <pre>'],
    [
      'HTML loses its head, its quotes and its tags',
      '<html><head><title>T</title></head><P>a<BR/>b</p><blockquote type="cite">old</blockquote><i>c</i></html>',
      'a\nb\n\nc',
    ],
    ['entities are read after the tags', '<div>&lt;b&gt;&nbsp;&QUOT;&#39;&amp;lt; 1 < 2', '<b> "\'< 1 < 2'],
  ])('%s', (_, body, text) => expect(crmCommunicationPlainText(body)).toBe(text));

  // "Old." survives exactly when the middle line isn't taken for a header, since reading stops
  // there. The 81 spaces exceed by one the gap allowed between a date and "wrote".
  test.each([
    ['On Mon, 2 Mar 2026, Ana wrote: ', true],
    ['On Monday she rewrote:', false],
    ['On Monday Ana wrote: yes', false],
    [' -----Original Message-----', true],
    ['-- forwarded message --', true],
    ['- Original message -', false],
    ['Von : Ana <ana@example.com>', true],
    ['ОТ: ana@example.com', true],
    ['From:ana@example.com', false],
    ['From: Belgrade', false],
    ['2.3.2026, 10:00, <b> <Ana <ana@example.com>:', true],
    ['2/3/26 Ana je napisao/la:', true],
    ['02.03.2026 Анна НАПИСАЛА:', true],
    ['02.03.2026 Анна понаписала', false],
    ['2.3.2026 <Ana> ana@example.com>', false],
    [`2.3.2026${' '.repeat(81)}wrote`, false],
  ])('the line "%s" begins the quoted mail: %s', (line, isHeader) =>
    expect(crmCommunicationPlainText(`Yes.\n${line}\nOld.`).endsWith('Old.')).toBe(!isHeader),
  );

  test('it is cut to its length, and never inside a character', () => {
    // 3000 lines joined by newlines make 5999 characters, so one more is read, and the resulting
    // 6001 are cut to 6000.
    expect(crmCommunicationPlainText('a\n'.repeat(4000))).toHaveLength(6000);
    // The emoji takes two UTF-16 units, of which a limit of 3 would keep half, so it is dropped
    // whole.
    expect(crmCommunicationPlainText('ab😀c', 3)).toBe('ab');
  });
});

// Lower-casing comes before the removal of duplicates. An address needs a dot with something
// between it and the "@", and a full stop after it isn't included.
test.each([
  ['"Ana" <Ana@Example.com>, ana@example.COM; (bo@mail.example.rs)', ['ana@example.com', 'bo@mail.example.rs']],
  ['Write to ana@example.com.', ['ana@example.com']],
  ['@a@b.c!d', ['@a@b.c']],
  ['@example.com ana@.com ana@localhost', []],
  [undefined, []],
])('the addresses in %s are %j', (text, addresses) => expect(mailAddresses(text)).toEqual(addresses));

// A phrase must open the subject and end at a space, a colon or the end, so "Ready" doesn't count
// as "read".
test.each([
  [' Tentatively accepted: Tasting', true],
  ['AutoReply', true],
  ['Auto-reply: away', true],
  ['Canceled event', true],
  ['ПРИНЯТО: Встреча', true],
  ['Prihvaćeno: Sastanak', true],
  ['Re: Accepted: Tasting', false],
  ['Ready to ship', false],
  [undefined, false],
])('the subject %s is automatic: %s', (subject, isAutomatic) =>
  expect(crmMailAutomaticSubject(subject)).toBe(isAutomatic),
);

// A pattern that starts over at every character needs minutes for each of these, far beyond the test's time limit.
test.each([
  ['<p>', '<', '<br>'],
  ['', '<blockquote><style><head>', ''],
  ['1.1.2024 <', '@', ''],
  ['1.1.2024 ', '<', ''],
  ['From: ', 'a', ''],
  ['a', ' ', 'a'],
  ['', '@', ''],
])('a megabyte of "%s", then "%s" over and over, stalls nothing', (start, piece, end) => {
  // Dividing by the piece's length keeps each letter near a million characters: the 25-character
  // piece repeats 40,000 times.
  const letter = start + piece.repeat(1_000_000 / piece.length) + end;
  expect(crmCommunicationPlainText(letter).length).toBeLessThanOrEqual(6000);
  expect(mailAddresses(letter)).toEqual([]);
  expect(crmMailAutomaticSubject(letter)).toBe(false);
});

// Above 2,000,000 characters a line skips the header patterns. The 10 characters of the start plus
// one letter fill the limit of 11.
test('a line of many megabytes is read as text', () =>
  expect(crmCommunicationPlainText(`1.1.2024 <${'я'.repeat(20_000_000)}`, 11)).toBe('1.1.2024 <я'));
