import * as z from 'zod';
import { link, oneOf, text } from '../../validation/vocabulary.ts';
import { zId, zTimestamp } from '../base-types.ts';

/** "none" means that the page offers no preview. */
export const linkPreviewStatuses = ['ok', 'none', 'failed'] as const;
export const zLinkPreviewStatus = oneOf(linkPreviewStatuses);
export type LinkPreviewStatus = z.infer<typeof zLinkPreviewStatus>;

export const zLinkPreview = z.object({
  id: zId,
  url: link(),
  /** The address that the page itself names: as little to be trusted as the one that was posted. */
  canonical_url: link().nullable(),
  title: text().nullable(),
  description: text().nullable(),
  site_name: text().nullable(),
  image_path: text().nullable(),
  status: zLinkPreviewStatus,
  error: text().nullable(),
  fetched_at: zTimestamp,
  created_at: zTimestamp,
});
export type LinkPreview = z.infer<typeof zLinkPreview>;
