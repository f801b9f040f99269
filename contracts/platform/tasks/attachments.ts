import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { absoluteLink, integer, oneOf, text } from '../../validation/vocabulary.ts';

/** Material that is given with the task, or that shows its result. */
export const taskAttachmentRoles = ['reference', 'result'] as const;
export const zTaskAttachmentRole = oneOf(taskAttachmentRoles);
export type TaskAttachmentRole = z.infer<typeof zTaskAttachmentRole>;

/** A document of the platform, attached by reference. */
export const zTaskCanonicalDocumentAttachment = z.strictObject({
  documentId: zId,
  role: zTaskAttachmentRole,
});
export type TaskCanonicalDocumentAttachment = z.infer<typeof zTaskCanonicalDocumentAttachment>;

export const zTaskAttachCanonicalDocument = zTaskCanonicalDocumentAttachment.extend({
  /** The record on the task's timeline that receives the document. */
  recordId: zId,
  taskId: zId,
});
export type TaskAttachCanonicalDocument = z.infer<typeof zTaskAttachCanonicalDocument>;

/** Either a stored file or a link. */
export const zTaskAttachment = z
  .object({
    name: text(1),
    role: zTaskAttachmentRole.optional(),
    /** Where the file is stored. An empty path counts as none. */
    path: text().optional(),
    /** In bytes. */
    size: integer(0).optional(),
    mime: text().optional(),
    url: absoluteLink().optional(),
  })
  .refine(({ path, url }) => Boolean(path) !== Boolean(url), 'attachment: ровно одно из path|url');
export type TaskAttachment = z.infer<typeof zTaskAttachment>;
