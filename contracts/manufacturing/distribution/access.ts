import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { countryCode, trimmedText } from '../../validation/vocabulary.ts';

/** Gives one user the data of one distributor in one country. */
export const zDistributionAccessGrant = z.object({
  user_id: zId,
  country: countryCode,
  /** Kept in capitals, while datasets keep it as reported: fold the case to match them. */
  distributor: trimmedText(1, 200).toUpperCase(),
});
export type DistributionAccessGrant = z.infer<typeof zDistributionAccessGrant>;
