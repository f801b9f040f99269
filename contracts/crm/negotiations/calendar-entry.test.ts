/*
 * Checks that a calendar entry's end is compared with its start as an instant.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, id, later } from '../../testing/samples.ts';
import { zCalendarEntry } from './calendar-entry.ts';

const entry = { id, title: 'Tasting', starts_at: at, ends_at: later, timezone: 'UTC', negotiation_id: id };
// 12:00 at +0200 is 10:00 UTC and fails; 09:00 at -02:00 is 11:00 UTC and passes, although its
// clock time is earlier. An impossible offset fails even on the next day.
testChanges('a calendar entry', zCalendarEntry, entry, [
  [{ ends_at: '2026-03-02T12:00:00+0200' }, ['End must follow start']],
  [{ ends_at: '2026-03-02T09:00:00-02:00' }, []],
  [{ ends_at: '2026-03-03T10:00:00+99:99' }, ['End must follow start']],
]);
