import * as z from 'zod';
import { util } from 'zod/v4/core';
import { zId } from '../../base-calls/base-types.ts';
import { readRaw } from '../../validation/checks.ts';
import { findings, oneOf } from '../../validation/vocabulary.ts';
import { commandActions, type ManufacturingCommandAction, manufacturingCommands } from './registry.ts';

/**
 * A command, told apart by its action. The payload is as it was sent, untrimmed and without defaults:
 * whoever executes it reads it once more with the registry's schema.
 */
export type ManufacturingCommand<Action extends ManufacturingCommandAction = ManufacturingCommandAction> = {
  [Name in Action]: {
    request_id: string;
    action: Name;
    payload: z.input<(typeof manufacturingCommands)[Name]['payload']>;
  };
}[Action];

/** What every envelope begins with. It needs the rule `payloadFitsAction`. */
export const envelopeFields = (actions: readonly ManufacturingCommandAction[]) => ({
  request_id: zId,
  action: oneOf(actions),
  // Optional here, or an unknown action would get a second issue. Every action's own schema asks for it.
  payload: z.unknown().optional(),
});

interface Envelope {
  action: ManufacturingCommandAction;
  payload?: unknown;
}

/** The rule of an envelope that its payload is one of its action. The registry's issues come under `payload`. */
export const payloadFitsAction = z.check<Envelope>(({ value, issues }) => {
  const reading = readRaw(manufacturingCommands[value.action].payload, value.payload, { async: false });
  issues.push(...util.prefixIssues('payload', reading.issues));
});

const problemIsExplained = findings(function* ({ action, payload }: Envelope) {
  const accepted = action === 'accept' && manufacturingCommands.accept.payload.safeParse(payload).data;
  if (!accepted) return;
  const { quantity, problem_quantity = 0, problem_note } = accepted;
  if (problem_quantity > quantity)
    yield { message: 'Problem quantity exceeds received quantity', path: ['payload', 'problem_quantity'] };
  if (problem_quantity > 0 && !problem_note)
    yield { message: 'Problem reason is required', path: ['payload', 'problem_note'] };
});

const envelope: z.ZodType = z.strictObject(envelopeFields(commandActions)).check(payloadFitsAction, problemIsExplained);

// `payloadFitsAction` proves what the fields alone can't say: that the payload is the action's.
export const zManufacturingCommand = envelope as z.ZodType<ManufacturingCommand, ManufacturingCommand>;
