import { z } from 'zod';
import { link } from '../../validation/link.ts';
import { oneOf } from '../../validation/vocabulary.ts';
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
  title: z.string().nullable(),
  description: z.string().nullable(),
  site_name: z.string().nullable(),
  image_path: z.string().nullable(),
  status: zLinkPreviewStatus,
  error: z.string().nullable(),
  fetched_at: zTimestamp,
  created_at: zTimestamp,
});
export type LinkPreview = z.infer<typeof zLinkPreview>;
