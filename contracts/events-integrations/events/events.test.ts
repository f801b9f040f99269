/*
 * Exercises the two event readers, the types they promise and a few payload records with rules of
 * their own. One valid event, `dealWon`, is the base: tests spread it and change one or two
 * fields, so an expected issue can come only from the change. The readers are held to the same
 * verdict on refused input, though on success one returns the event and the other its payload. The
 * type tests count only when the compiler checks them, and the tables after them go to the records
 * directly, without an envelope.
 */
import { describe, expect, expectTypeOf, test } from 'vitest';
import * as z from 'zod';
import type { Money } from '../../base-calls/base-types.ts';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { at, id, otherId } from '../../testing/samples.ts';
import { type DomainEvent, type EventPayload, eventPayloads, parseEvent, safeParseEvent } from './events.ts';
import { zFailedEvent } from './failed-events.ts';
import { type EventType, eventTypes } from './labels.ts';

/**
 * These are the two fields that `crm.deal_won` declares, both required, so stripping leaves this
 * record unchanged and it can stand on the expected side too.
 */
const payload = { deal_id: id, pipeline_id: otherId };
/**
 * `as const` keeps `type` as the literal 'crm.deal_won'. Widened to `string`, the event would no
 * longer extend `DomainEvent` in the type tests below.
 */
const dealWon = { id, type: 'crm.deal_won', occurred_at: at, payload } as const;

// `toEqual` compares arrays by position, so the order counts, not just the set of keys. A type
// listed twice in the catalogue would fail here as well, since an object holds a key once.
test('the payloads stand in the order of the catalogue', () => expect(Object.keys(eventPayloads)).toEqual(eventTypes));

describe('a valid event', () => {
  // Puts an undeclared field at each of three depths: `name` in the actor, `note` in the payload
  // and `trace` in the envelope. The first and last are stripped by the envelope's step, `note`
  // only by the payload's step.
  const sent = { ...dealWon, actor: { user_id: id, name: 'Ana' }, payload: { ...payload, note: 'x' }, trace: 'x' };

  test('comes back whole from parseEvent, without undeclared fields, and the input stays as it was', () => {
    // The copy has to be deep: a shallow one would share `actor` and `payload` with the input and
    // change along with it. `parseEvent` does assign to `event.payload`, but on the object that
    // zod returned.
    const before = structuredClone(sent);
    expect(parseEvent(sent)).toStrictEqual({ ...dealWon, actor: { user_id: id } });
    expect(sent).toStrictEqual(before);
  });

  // The second step's result is handed back as it is, so `id`, `type`, `occurred_at` and `actor`
  // are gone. A caller who needs them must keep the input or use `parseEvent`.
  test('comes back as its payload alone from safeParseEvent', () =>
    expect(safeParseEvent(sent)).toEqual({ success: true, data: payload }));

  // `toStrictEqual` tells a missing key from one that holds undefined, so a reader that added
  // `actor: undefined` to the first event would fail. An empty actor is kept as `{}`, not dropped.
  test.each([dealWon, { ...dealWon, actor: {} }])('need not name who acted', (event) =>
    expect(parseEvent(event)).toStrictEqual(event),
  );
});

// Paths are joined with dots, and '' is an issue at the root. An event with faults in both parts
// shows only `actor.user_id`, because the payload isn't read until the envelope passes. For the
// same reason `{}` doesn't report its missing payload, while a sound envelope without one passes
// and then fails as undefined, at the payload's root. "constructor" must be stopped by the
// envelope, since a plain lookup in `eventPayloads` would find the inherited member. With another
// type's payload, the surplus fields are stripped and only the missing ones reported.
test.each<[what: string, event: unknown, paths: string[]]>([
  ['is no object', null, ['']],
  ['is empty', {}, ['id', 'type', 'occurred_at']],
  ['has its type in other letters', { ...dealWon, type: 'crm.Deal_won' }, ['type']],
  ['has the type "constructor"', { ...dealWon, type: 'constructor' }, ['type']],
  ['has null for an actor', { ...dealWon, actor: null }, ['actor']],
  ['is wrong in envelope and payload', { ...dealWon, actor: { user_id: 'ana' }, payload: {} }, ['actor.user_id']],
  ['lacks a field of its payload', { ...dealWon, payload: { deal_id: id } }, ['pipeline_id']],
  ["has another type's payload", { ...dealWon, type: 'task.overdue' }, ['task_id', 'notify_position_id']],
  ['lacks even an empty payload', { id, type: 'survey.processing_restored', occurred_at: at }, ['']],
])('an event that %s is refused alike by both readers', (_, event, paths) => {
  // If the event were accepted, `issues` would be undefined and the comparison of paths would
  // fail, so no separate check of `success` is needed.
  const issues = safeParseEvent(event).error?.issues;
  expect(issues?.map(({ path }) => path.join('.'))).toEqual(paths);
  expect(() => parseEvent(event)).toThrow(z.ZodError);
  // Each call parses afresh, so the issues are compared by value: the codes and messages must
  // agree between the readers, not just the paths.
  expect(() => parseEvent(event)).toThrow(expect.objectContaining({ issues }));
});

// The compiler runs these, in `npm run check`.
describe('types', () => {
  // Each `if` narrows the union for the compiler. At run time only the first branch is entered and
  // `expectTypeOf` checks nothing, so a passing test run alone says nothing about these types.
  test("a tested type tells the payload's type", () => {
    const event = parseEvent(dealWon);
    if (event.type === 'crm.deal_won')
      expectTypeOf(event.payload).toEqualTypeOf<{ deal_id: string; pipeline_id: string }>();
    if (event.type === 'sale.made') expectTypeOf(event.payload.amount).toEqualTypeOf<Money>();
    // This payload varies by `kind`, so testing the event's type isn't enough: `threshold` is read
    // only after the second test.
    if (event.type === 'survey.voice_health_degraded' && event.payload.kind === 'technical_close_rate')
      expectTypeOf(event.payload.threshold).toEqualTypeOf<number>();
    expectTypeOf<DomainEvent<'crm.deal_won'>['payload']>().toEqualTypeOf<EventPayload<'crm.deal_won'>>();
  });

  test("a misspelt type, or a type with another's payload, doesn't compile", () => {
    // @ts-expect-error No type is spelt so, and the compiler knows that the comparison can't hold.
    expect(parseEvent(dealWon).type === 'crm.deal_wonn').toBe(false);
    expectTypeOf<'task.cancelled'>().not.toExtend<EventType>();
    expectTypeOf(dealWon).toExtend<DomainEvent>();
    // Without `as const` the new `type` would be a plain `string`, and the check would hold for
    // that reason instead of the mismatched payload.
    expectTypeOf({ ...dealWon, type: 'task.overdue' } as const).not.toExtend<DomainEvent>();
  });
});

// The accepted links are relative, and their parameters depend on the tab: `job` goes with jobs,
// `view=lots` and `lot` with stock. The refused rows each break one thing: the id's letter case,
// its length by one character, a parameter of another tab, a malformed query, and an absolute
// address. The upper-case row works only while the sample id contains a letter.
test.each([
  ['/manufacturing?tab=catalog', true],
  [`/manufacturing?tab=jobs&job=${id}`, true],
  [`/manufacturing?tab=stock&view=lots&lot=${id}`, true],
  [`/manufacturing?tab=jobs&job=${id.toUpperCase()}`, false],
  [`/manufacturing?tab=jobs&job=${id.slice(1)}`, false],
  [`/manufacturing?tab=jobs&job=${id}&view=lots`, false],
  [`/manufacturing?tab=catalog=${id}`, false],
  ['https://elsewhere.example/manufacturing?tab=catalog', false],
])('the link %s of a call for attention in manufacturing is taken: %s', (link, isTaken) => {
  // The other fields are valid, so a refused link must give exactly one issue, on `link`.
  const attention = { operation_id: id, reason: 'quality', notify_user_id: id, link };
  expect(issuesOf(eventPayloads['manufacturing.attention_required'], attention)).toEqual(
    isTaken ? [] : ['link: invalid_format'],
  );
});

// The bound on `value` belongs to the kind: 1.01 is too big for `technical_close_rate` but passes
// for `host_unreachable`, which needs `detail` instead. Without a kind no variant is chosen, so
// only `kind` is reported although `value` is 1.01 there too.
testChanges(
  'an alert about voice interviews',
  eventPayloads['survey.voice_health_degraded'],
  { kind: 'technical_close_rate', value: 1, threshold: 0 },
  [
    [{ value: 1.01 }, ['value: too_big']],
    [{ kind: 'host_unreachable' }, ['detail: invalid_type']],
    [{ kind: 'host_unreachable', detail: { en: 'No answer' }, value: 1.01 }, []],
    [{ kind: undefined, value: 1.01 }, ['kind: invalid_union']],
  ],
);

// Empty strings are accepted for `subject` and `link_path`. A single metric may be null, but
// `metrics` itself may not: it is either left out or a record.
testChanges(
  'a translation alert',
  eventPayloads['translation.alert'],
  { kind: 'daily', state: 'info', subject: '', link_path: '', summary: {} },
  [
    [{ metrics: { cost: null, jobs: 3 } }, []],
    [{ metrics: null }, ['metrics: invalid_type']],
  ],
);

// The string 'broken' would be no payload for `crm.deal_won`, yet it passes, because the record
// never looks the type up in `eventPayloads`. `retries` stands at its lower bound of 0, and
// `next_retry_at` may be null but not missing.
testChanges(
  'a failed event without a payload',
  zFailedEvent,
  {
    id,
    event_id: otherId,
    type: 'crm.deal_won',
    error: '',
    retries: 0,
    next_retry_at: null,
    status: 'dead',
    failed_at: at,
  },
  [[{ payload: 'broken' }, []]],
);
