import * as z from 'zod';
import { boundsOf, described, noteReceived, UNBOUNDED } from './checks.ts';
import { sharedByBounds, withSharedWrappers } from './sharing.ts';

const SharedNumber = withSharedWrappers('SharedNumber', z.ZodNumber);
const anyNumber = new SharedNumber({ type: 'number', error: noteReceived });

/** A whole number, of any size unless it is given bounds. One bound alone is the least value. */
export const integer = sharedByBounds(-UNBOUNDED, (min, max) =>
  anyNumber.check(
    described<number>(
      ({ value, issues }) => {
        const isWhole = Number.isInteger(value);
        if (isWhole && value >= min && value <= max) return;
        const bound = { origin: 'number', inclusive: true, input: value, continue: true } as const;
        if (!isWhole) issues.push({ code: 'invalid_type', expected: 'int', input: value, continue: true });
        if (value < min) issues.push({ code: 'too_small', minimum: min, ...bound });
        if (value > max) issues.push({ code: 'too_big', maximum: max, ...bound });
      },
      { format: 'int', ...boundsOf(min, max, -UNBOUNDED) },
    ),
  ),
);

/** A revision, epoch or counter: a whole number up to 2^53 − 1, beyond which adding one changes nothing. */
export const safeInteger = (min: number) => integer(min, Number.MAX_SAFE_INTEGER);

/** A day of the week, from 1 for Monday to 7 for Sunday. */
export const isoWeekday = integer(1, 7);

/** A share or a probability, from 0 to 1. */
export const fraction = z.number().min(0).max(1);

/** What a language model charges for its tokens. */
export const tokenPrice = anyNumber.positive().max(1000);
