// A stranger's link takes time in step with its length, wherever the parser would look for its host.
import { zBioLink } from '@tallora/contracts/mail-media';
import { printGrowth } from './measure.ts';

/** A link of both sizes around combining marks, which the parser sorts in a time that grows with their square. */
function hostile(start: string, end = '') {
  const ofSize = (bytes: number) => start + '\u0301'.repeat(bytes / 4) + '\u0316'.repeat(bytes / 4) + end;
  return { '100 kB': ofSize(100_000), '1 MB': ofSize(1_000_000) };
}

const read = (url: string) => zBioLink.safeParse({ label: 'a', url });

printGrowth('link: a file host with "@"', read, hostile('file://a', '@a'));
printGrowth('link: a "[" never closed', read, hostile('https://a[/'));
