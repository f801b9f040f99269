/*
 * Checks that the link fields of notifications and app releases take a path within the app and
 * refuse a script address.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import { zAppRelease } from './app-releases.ts';
import { zNotification, zNotificationInput } from './notifications.ts';

// Each field schema is taken from its object's shape, so it is tested alone and needs no complete
// record around it.
test.each([
  ["a notification's link", zNotification.shape.link],
  ["a new notification's link", zNotificationInput.shape.link],
  ["a release's address", zAppRelease.shape.url],
])('%s may be any text that runs no script', (_, field) => {
  // A path without scheme or host has to pass, so these fields cannot be narrowed to absolute
  // URLs.
  expect(issuesOf(field, '/tasks?task=7')).toEqual([]);
  expect(issuesOf(field, 'javascript:alert(1)')).toEqual(['invalid_format']);
});
