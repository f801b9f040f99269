// Anybody can send us a letter, so every pattern here must take time in step with the length of its text.
import { cutText } from '../../base-calls/cut-text.ts';
import { replaceTagPairs } from '../tag-pairs.ts';

/** The lines with which a mail program begins the earlier mail that it quotes. Each is tested against one line. */
export const CRM_MAIL_REPLY_HEADERS: readonly RegExp[] = Object.freeze([
  /^\s*on .{0,200}\bwrote:\s*$/is,
  /^\s*-{2,}\s*original message\s*-{2,}\s*$/i,
  /^\s*-{2,}\s*forwarded message\s*-{2,}\s*$/i,
  /^\s*(?:from|od|von|de|от)\s*:\s.+@./is,
  // Of several "<" before one ">" only the first is tried: each of the others would read the same long rest again.
  /^\s*\d{1,2}[./]\d{1,2}[./]\d{2,4}.{0,80}(?:<(?<!<[^>]*?<)[^>@]*?@[^>]*?>|\b(?:wrote|napisao)\b|(?<![\p{L}\p{N}])написал)/isu,
]);

const htmlTag = /<\/?(?:html|body|div|p|br|span|table|td|blockquote)\b/i;

// In this order, "&amp;lt;" ends as "<".
const entities = [
  [/&nbsp;/gi, ' '],
  [/&amp;/gi, '&'],
  [/&lt;/gi, '<'],
  [/&gt;/gi, '>'],
  [/&quot;/gi, '"'],
  [/&#39;/g, "'"],
] as const;

function replaceTags(html: string, tags: RegExp, replacement: string): string {
  // Behind the last ">" no tag ends, and the pattern would search to the end from every "<" there.
  const end = html.lastIndexOf('>') + 1;
  return html.slice(0, end).replace(tags, replacement) + html.slice(end);
}

function textOfHtml(html: string): string {
  let text = replaceTagPairs(html, ['blockquote'], { replacement: '\n' });
  text = replaceTagPairs(text, ['style', 'script', 'head']);
  text = replaceTags(text, /<(?:br|\/(?:p|div|tr|li))\b[^>]*>/gi, '\n');
  text = replaceTags(text, /<[^>]+>/g, '');
  for (const [entity, character] of entities) text = text.replace(entity, character);
  return text;
}

// One at a time, for the reading mostly stops long before the end.
function* linesOf(text: string) {
  const line = /[^\r\n]*/y;
  while (line.lastIndex < text.length) {
    const start = line.lastIndex;
    line.test(text);
    yield text.slice(start, line.lastIndex);
    line.lastIndex += text.startsWith('\r\n', line.lastIndex) ? 2 : 1;
  }
}

// On a line of many megabytes, which no mail program writes, the last pattern would run out of stack.
const isReplyHeader = (line: string) =>
  line.length <= 2_000_000 && CRM_MAIL_REPLY_HEADERS.some((header) => header.test(line));

/** What the sender of a mail wrote, without the mail it quotes. The result may hold "<": never put it into HTML. */
export function crmCommunicationPlainText(body: string, maxLength = 6000): string {
  let ownText = '';
  let followsEmptyLine = false;
  for (const line of linesOf(htmlTag.test(body) ? textOfHtml(body) : body)) {
    const content = line.trim();
    if (content === '') followsEmptyLine = true;
    if (content === '' || content.startsWith('>')) continue;
    if (ownText.length >= maxLength || isReplyHeader(line)) break;
    ownText += ownText === '' ? content : (followsEmptyLine ? '\n\n' : '\n') + line.trimEnd();
    followsEmptyLine = false;
  }
  return cutText(ownText, maxLength);
}
