import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { text } from '../../validation/vocabulary.ts';
import { type ManufacturingTerminalAction, manufacturingTerminalActions } from '../commands/channels.ts';
import { envelopeFields, type ManufacturingCommand, payloadFitsAction } from '../commands/envelope.ts';

/**
 * A command from a terminal, told apart by its action. As in `ManufacturingCommand` the payload is as it was sent.
 * It may name any channel, so the service must go by the terminal's token.
 */
export type ManufacturingTerminalCommand = ManufacturingCommand<ManufacturingTerminalAction> & {
  /** The person at the terminal, on whose behalf it is sent. */
  person_id: string;
};

const envelope: z.ZodType = z
  .strictObject({ ...envelopeFields(manufacturingTerminalActions), person_id: zId })
  .check(payloadFitsAction);

// `payloadFitsAction` proves what the fields alone can't say: that the payload is the action's.
export const zManufacturingTerminalCommand = envelope as z.ZodType<
  ManufacturingTerminalCommand,
  ManufacturingTerminalCommand
>;

/** The record of a terminal's command that was refused. */
export const zManufacturingTerminalRefusal = z.object({
  id: zId,
  tenant_id: zId,
  terminal_id: zId,
  request_id: zId,
  person_id: zId.nullable(),
  action: text(),
  reason: text(),
  /** The field that the refusal concerns. */
  field: text().nullable(),
  created_at: zTimestamp,
});
export type ManufacturingTerminalRefusal = z.infer<typeof zManufacturingTerminalRefusal>;
