/*
 * Checks the generated style sheet by its length, the places of its block borders and a sample of
 * its lines.
 */
import { expect, test } from 'vitest';
import { messengerCss } from './index.ts';

test('the messenger style sheet', () => {
  const lines = messengerCss().split('\n');
  expect(lines).toHaveLength(112);
  expect([lines[0], lines[101], lines[102], lines[107]]).toEqual([
    '.messenger-scope {',
    '}',
    '.dark .messenger-scope, .messenger-scope.dark {',
    '}',
  ]);
  expect(lines).toEqual(
    expect.arrayContaining([
      '  --msg-canvas: var(--panel);',
      '  --msg-gap-same-author: 8px;',
      '  --msg-t-ambient: 900ms;',
      '  --msg-e-spring: cubic-bezier(0.34, 1.4, 0.5, 1);',
      '  --msg-font-list-name-unread: 700 15px/1.35 var(--msg-family-text);',
      '  --msg-size-transcript: 14.5px;',
      '  --msg-font-post-code: 400 12px/1.35 var(--msg-family-mono);',
      '  --msg-bubble-mine: #196541;',
      '  --msg-pattern-k: 0.55;',
      '  .messenger-scope { --msg-bubble-mine: oklch(from var(--primary) min(l, 0.52) c h); }',
    ]),
  );
  expect(messengerCss('#chat')).toContain('.dark #chat, #chat.dark {');
});
