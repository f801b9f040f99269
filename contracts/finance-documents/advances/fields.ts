// What the records and commands of cash and card advances are made of.
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { matching, trimmedText } from '../../validation/vocabulary.ts';

/** In the currency's own units. */
export const advanceAmount = z.number().positive().max(1e12);

/** A purpose, description or reason, which has to say something. */
export const explanation = trimmedText(3, 2000);

/** The last four digits of a card. */
export const cardDigits = matching(/^\d{4}$/);

/** The data of a command that needs none. Whatever is sent in it is dropped. */
export const noData = z.object({});

export const advanceCommand = <const Name extends string, Data extends z.ZodType>(name: Name, data: Data) =>
  z.object({
    command: z.literal(name),
    /** The advance. */
    id: zId,
    data,
  });
