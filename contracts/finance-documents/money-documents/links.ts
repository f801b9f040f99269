import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { absoluteLink, oneOf, text } from '../../validation/vocabulary.ts';

/** What the last try to reach a link found. */
export const fpDocumentLinkStatuses = ['ok', 'denied', 'not_found', 'unreachable'] as const;
export const zFpDocumentLinkStatus = oneOf(fpDocumentLinkStatuses);
export type FpDocumentLinkStatus = z.infer<typeof zFpDocumentLinkStatus>;

/** The findings that call for a warning. "not_found" isn't one of them. */
export const fpDocumentLinkWarnStatuses: readonly FpDocumentLinkStatus[] = ['denied', 'unreachable'];

/** A web link on an order or a bill. */
export const zFpDocumentLink = z.object({
  id: zId,
  order_id: zId.nullable(),
  bill_id: zId.nullable(),
  /** Never a script: whoever approves the payment opens it with their own rights. */
  url: absoluteLink(text(0, 2048)),
  title: text(0, 200).nullable(),
  check_status: zFpDocumentLinkStatus,
  checked_at: zTimestamp,
  created_by: zId.nullable(),
  created_at: zTimestamp,
});
export type FpDocumentLink = z.infer<typeof zFpDocumentLink>;
