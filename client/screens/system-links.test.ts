/*
 * Pins both steps of link handling: what a link from the system opens, and where a path that no
 * route answers to ends up.
 */
import { expect, test } from 'vitest';
import { redirectSystemPath, routeForUnknownPath } from './system-links';

// Letter case is kept at this step, as in '/Schedule'. A join link is encoded whole, so its own
// '%2B' becomes '%252B' and one decoding restores it.
test.each([
  ['tallora://', '/'],
  ['tallora:///', '/'],
  ['tallora://?x=1', '/?x=1'],
  ['TALLORA://Schedule', '/Schedule'],
  ['tallora://outcomes?sessionId=7', '/outcomes?sessionId=7'],
  ['tallora://room', '/room'],
  ['tallora://roomy', '/roomy'],
  ['tallora://m/k7m-9p2', '/?code=tallora%3A%2F%2Fm%2Fk7m-9p2'],
  ['/m/k7m-9p2', '/?code=%2Fm%2Fk7m-9p2'],
  ['https://tallora.example/p/Growth?t=a%2Bb', '/?code=https%3A%2F%2Ftallora.example%2Fp%2FGrowth%3Ft%3Da%252Bb'],
  ['tallora://k7m-9p2', '/k7m-9p2'],
  ['https://elsewhere.example/m/k7m-9p2', '/https://elsewhere.example/m/k7m-9p2'],
])('the system link %s opens %s', (link, route) => expect(redirectSystemPath(link)).toBe(route));

// A foreign link, which the first step passes on as a path, ends on the home screen here.
test.each([
  ['/m/k7m-9p2?t=pass', '/?code=%2Fm%2Fk7m-9p2%3Ft%3Dpass'],
  ['/m/k7m-9p2).', '/?code=%2Fm%2Fk7m-9p2).'],
  ['/Outcomes?sessionId=s1', '/outcomes?sessionId=s1'],
  ['/outcomes/old/page', '/outcomes'],
  ['/https://elsewhere.example/m/k7m-9p2', '/'],
  ['/k7m-9p2', '/'],
])('the unknown path %s leads to %s', (path, route) => expect(routeForUnknownPath(path)).toBe(route));
