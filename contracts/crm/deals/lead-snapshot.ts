import * as z from 'zod';
import { flag, list, text, valueMap } from '../../validation/vocabulary.ts';

/** The screening lead that a deal came from, as the deal keeps it. Read leniently: its instants are any text. */
export const zCrmLeadSnapshot = z
  .object({
    kind: text(),
    captured_at: text(),
    role_confirmed_at: text(),
    contact: z.object({
      // A viewer need not give a name.
      name: text().nullish(),
      phone: text().nullish(),
      email: text().nullish(),
      telegram_id: z.number().nullish(),
      timezone: text().nullish(),
      lang: text().optional(),
    }),
    screening: z.object({ slug: text().optional(), title: text().optional(), session_started_at: text().nullish() }),
    watching: z.object({
      joined_at: text().nullish(),
      depth_percent: z.number().nullish(),
      max_timecode_sec: z.number().optional(),
      watched_sec: z.number().optional(),
      saw_offer: flag.optional(),
      reentries: z.number().optional(),
    }),
    offer: z.object({ title: text().nullish(), url: text().nullish(), shown_at_sec: z.number().nullish() }),
    /** Anything else in this place reads as absent. */
    source: z.object({ utm: valueMap.optional(), partner_code: text().nullish() }).optional().catch(undefined),
    questions: list(z.object({ t: z.number(), text: text(), answered: flag })),
    survey: list(z.object({ question: text(), answer: text() })),
  })
  .partial();
export type CrmLeadSnapshot = z.infer<typeof zCrmLeadSnapshot>;
