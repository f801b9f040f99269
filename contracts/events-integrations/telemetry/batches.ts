import * as z from 'zod';
import { list } from '../../validation/vocabulary.ts';
import type { UiEventName } from './event-props.ts';
import { UI_EVENT_NAMES, UI_MOBILE_EVENT_NAMES, type UiEvent, zUiEvent } from './events.ts';

export const UI_EVENTS_BATCH_MAX = 50;
export const UI_MOBILE_EVENTS_BATCH_MAX = 20;

export interface UiEventBatch {
  events: UiEvent[];
  /** How many values of the batch were dropped. */
  rejected: number;
}

function batchReader(maxEvents: number, names: readonly UiEventName[]) {
  const envelope = z.strictObject({ events: list(z.unknown(), 1, maxEvents) });
  return (batch: unknown): UiEventBatch | null => {
    const sent = envelope.safeParse(batch).data?.events;
    if (!sent) return null;
    const events = sent
      .flatMap((value) => zUiEvent.safeParse(value).data ?? [])
      .filter(({ name }) => names.includes(name));
    return { events, rejected: sent.length - events.length };
  };
}

/** The good events of a web batch; a bad one is counted and dropped. Null where the batch itself is malformed. */
export const parseUiEventBatch = batchReader(UI_EVENTS_BATCH_MAX, UI_EVENT_NAMES);

/** The same for a phone app's smaller batch, in which only the events of the messenger and of calls are good. */
export const parseMobileUiEventBatch = batchReader(UI_MOBILE_EVENTS_BATCH_MAX, UI_MOBILE_EVENT_NAMES);
