// A stranger's letter takes time in step with its length, whatever it is made of.
import { crmCommunicationPlainText, crmMailAutomaticSubject, mailAddresses } from '@tallora/contracts/crm';
import { printGrowth } from './measure.ts';

/** A text of both sizes: its start, one piece over and over, and its end. */
function hostile(start: string, piece: string, end = '') {
  const ofSize = (size: number) => start + piece.repeat(size / piece.length) + end;
  return { '100 kB': ofSize(100_000), '1 MB': ofSize(1_000_000) };
}

printGrowth('mail text: tags without an end', crmCommunicationPlainText, hostile('<p>', '<', '<br>'));
printGrowth('mail text: quotes never closed', crmCommunicationPlainText, hostile('', '<blockquote><style><head>'));
printGrowth('mail text: a date, then "<"', crmCommunicationPlainText, hostile('1.1.2024 ', '<'));
printGrowth('mail text: a date, then "@"', crmCommunicationPlainText, hostile('1.1.2024 <я', '@'));
printGrowth('mail text: blanks inside a line', crmCommunicationPlainText, hostile('a', ' ', 'a'));
printGrowth('mail text: tags and entities', crmCommunicationPlainText, hostile('', '<br><b>&amp;lt;'));
printGrowth('mail text: empty lines', crmCommunicationPlainText, hostile('', '\r'));
printGrowth('mail text: quoted lines', crmCommunicationPlainText, hostile('', '>\n'));
printGrowth('mail addresses: "@" alone', mailAddresses, hostile('', '@'));
printGrowth('mail addresses: one over and over', mailAddresses, hostile('', 'a@b.c '));
printGrowth('mail subject: blanks', crmMailAutomaticSubject, hostile('', ' ', 'reading'));
