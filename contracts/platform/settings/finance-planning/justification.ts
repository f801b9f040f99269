import * as z from 'zod';
import { zLocalized } from '../../../base-calls/base-types.ts';
import { frozen } from '../../../validation/constants.ts';
import { fieldsOr, storedJson } from '../../../validation/stored-values.ts';
import { fields, flag } from '../../../validation/vocabulary.ts';

/** The texts with which a finance request is justified. */
export const FP_JUSTIFICATION_SLOTS = frozen(['situation', 'data', 'solution']);
export type FpJustificationSlot = (typeof FP_JUSTIFICATION_SLOTS)[number];

export const FP_REQUEST_JUSTIFICATION_KEY = 'fp_request_justification';

export const zFpJustificationField = z.object({
  enabled: flag,
  /** Counts only while the slot is enabled. */
  required: flag,
  label: zLocalized.optional(),
  hint: zLocalized.optional(),
  example: zLocalized.optional(),
});
export type FpJustificationField = z.infer<typeof zFpJustificationField>;

export const zFpRequestJustification = z.object(fields(FP_JUSTIFICATION_SLOTS, zFpJustificationField));
export type FpRequestJustification = z.infer<typeof zFpRequestJustification>;

export const DEFAULT_FP_REQUEST_JUSTIFICATION = frozen<FpRequestJustification>({
  situation: { enabled: true, required: true },
  data: { enabled: true, required: true },
  solution: { enabled: true, required: true },
});

const readSlots = fieldsOr(zFpRequestJustification, DEFAULT_FP_REQUEST_JUSTIFICATION);

/** From a map or its JSON text. A slot with any bad field falls back as a whole. */
export const parseFpRequestJustification = (value: unknown) => readSlots(storedJson(value));

export type FpJustificationTexts = Partial<Record<FpJustificationSlot, string | null | undefined>>;

const isFilled = (text: string | null | undefined) => Boolean(text?.trim());

/** The slots that must be filled and aren't. */
export const missingJustification = (settings: FpRequestJustification, texts: FpJustificationTexts) =>
  FP_JUSTIFICATION_SLOTS.filter((slot) => settings[slot].enabled && settings[slot].required && !isFilled(texts[slot]));

/** The slots that must be filled and that an edit would empty. One that was empty before may stay so. */
export const clearedJustification = (
  settings: FpRequestJustification,
  before: FpJustificationTexts,
  changes: FpJustificationTexts,
) => missingJustification(settings, changes).filter((slot) => slot in changes && isFilled(before[slot]));
