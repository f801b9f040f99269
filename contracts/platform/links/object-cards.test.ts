/*
 * Checks how strictly object cards and task actions treat changed fields, each row pairing a
 * change with its expected issues.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { zObjectCard, zObjectTaskAction } from './object-cards.ts';

// The card is strict but its `rsvp` is not, so the extra `user_id` there raises no issue.
testChanges(
  "a meeting's card",
  zObjectCard,
  { id, title: 'Weekly', kind: 'meeting', status: 'live', startsAt: at, durationMin: 1, rsvp: null },
  [
    [{ agenda: '' }, ['unrecognized_keys']],
    [{ rsvp: { response: 'accepted', revision: 0, user_id: id } }, []],
  ],
);

testChanges(
  'an action from a card',
  zObjectTaskAction,
  { ref: { kind: 'task', id }, action: 'submit', tenantId: id, userId: id, locale: 'en' },
  [
    [{ ref: { kind: 'meeting', id } }, ['ref.kind: invalid_value']],
    [{ ref: { kind: 'task', id, title: '' } }, ['ref: unrecognized_keys']],
  ],
);
