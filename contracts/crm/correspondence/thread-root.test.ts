import { expect, test } from 'vitest';
import { type CrmMailThreadLink, crmMailThreadRoot } from './thread-root.ts';

const chain = Array.from({ length: 60 }, (_, at) => ({ messageId: `m${at + 1}`, parentId: `m${at + 2}` }));

test.each<[string, Record<string, CrmMailThreadLink>, string | null]>([
  ['its own id without a parent', { a: { messageId: 'a', parentId: '', rootId: '' } }, 'a'],
  ['the root that a parent names', { a: { parentId: 'b' }, b: { parentId: 'c', rootId: 'r' } }, 'r'],
  ['the id of a parent that is unknown', { a: { parentId: 'b' }, b: { parentId: 'c' } }, 'c'],
  ['the smallest id of a loop', { b: { messageId: 'b', parentId: 'Z' }, Z: { messageId: 'Z', parentId: 'b' } }, 'Z'],
  ['nothing for a loop without ids', { a: { messageId: '', parentId: 'a' } }, null],
  ['nothing for a mail without ids', { a: {} }, null],
  ['the 51st id of a longer chain', Object.fromEntries(chain.map((mail) => [mail.messageId, mail])), 'm51'],
])("a mail's root is %s", (_, mails, root) => {
  const [first = {}] = Object.values(mails);
  expect(crmMailThreadRoot(first, new Map(Object.entries(mails)))).toBe(root);
});
