/*
 * Pins two rules of the tenancy schemas: an account link holds its smaller id first, and the
 * return path of a hand-over cannot take a browser to another host.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { zAccountLink, zWorkspaceHandoff } from './workspaces.ts';

const outOfOrder = ['Account links use canonical UUID order'];

// The second row makes both ids equal, which the strict comparison refuses: no account links to
// itself.
testChanges('an account link', zAccountLink, { user_a: id, user_b: otherId, created_at: at }, [
  [{ user_a: otherId, user_b: id }, outOfOrder],
  [{ user_b: id }, outOfOrder],
]);

// '/a//b' and '/a?x=//b' pass because the pattern looks only at what follows the first slash.
test.each([
  ['/', true],
  ['/a//b', true],
  ['/a?x=//b', true],
  ['', false],
  ['tasks', false],
  ['https://evil.example/', false],
  ['//evil.example', false],
  ['/\\evil.example', false],
  ['/\t/evil.example', false],
  ['/\r\n\\evil.example', false],
])('a hand-over may end only on its target host: %j is %s', (path, isRead) => {
  expect(zWorkspaceHandoff.shape.return_path.safeParse(path).success).toBe(isRead);
});
