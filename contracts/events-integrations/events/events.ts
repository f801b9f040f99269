// A domain event is read in two steps, the envelope and then the payload of its type, so that the paths of a payload's
// issues start at the payload and a wrong envelope is reported alone.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { type EventType, eventTypes, zEventType } from './labels.ts';
import { academyPayloads } from './payloads/academy.ts';
import { callPayloads } from './payloads/calls.ts';
import { crmPayloads } from './payloads/crm.ts';
import { financePayloads } from './payloads/finance.ts';
import { investmentPayloads } from './payloads/investment.ts';
import { manufacturingPayloads } from './payloads/manufacturing.ts';
import { mediaPayloads } from './payloads/media.ts';
import { organisationPayloads } from './payloads/organisation.ts';
import { platformPayloads } from './payloads/platform.ts';
import { surveyPayloads } from './payloads/surveys.ts';
import { workPayloads } from './payloads/work.ts';

const payloads = {
  ...academyPayloads,
  ...callPayloads,
  ...crmPayloads,
  ...financePayloads,
  ...investmentPayloads,
  ...manufacturingPayloads,
  ...mediaPayloads,
  ...organisationPayloads,
  ...platformPayloads,
  ...surveyPayloads,
  ...workPayloads,
};

const inOrder = <Key extends string, Table extends Record<Key, unknown>>(keys: readonly Key[], table: Table) =>
  Object.fromEntries(keys.map((key) => [key, table[key]])) as Pick<Table, Key>;

/** The record of each type's payload, in catalogue order. A type without one, or one without a type, doesn't compile. */
export const eventPayloads: Readonly<typeof payloads> = Object.freeze(inOrder(eventTypes, payloads));

export type EventPayload<Type extends EventType = EventType> = z.infer<(typeof eventPayloads)[Type]>;

/** Who caused an event: a user, an agent run, both or nobody known. */
export const zEventActor = z.object({
  user_id: zId.optional(),
  agent_run_id: zId.optional(),
});
export type EventActor = z.infer<typeof zEventActor>;

const envelope = z.object({
  id: zId,
  type: zEventType,
  occurred_at: zTimestamp,
  actor: zEventActor.optional(),
  payload: z.unknown().optional(),
});

/** An event of the given types, or of any. Testing its `type` tells its payload's type. */
export type DomainEvent<Type extends EventType = EventType> = {
  [Name in Type]: { id: string; type: Name; occurred_at: string; actor?: EventActor; payload: EventPayload<Name> };
}[Type];

/**
 * Reads a whole event, and throws the issues of its envelope or else those of its payload. The paths of the latter start
 * at the payload: `deal_id`, not `payload.deal_id`.
 */
export function parseEvent(input: unknown): DomainEvent {
  const event = envelope.parse(input);
  event.payload = eventPayloads[event.type].parse(event.payload);
  return event as DomainEvent;
}

/** Checks an event as `parseEvent` does and never throws. A success holds **the payload alone**, not the event. */
export function safeParseEvent(input: unknown): z.ZodSafeParseSuccess<EventPayload> | z.ZodSafeParseError<unknown> {
  const event = envelope.safeParse(input);
  return event.success ? eventPayloads[event.data.type].safeParse(event.data.payload) : event;
}
