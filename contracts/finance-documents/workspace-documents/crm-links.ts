import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { exactlyOne, flag, integer, text } from '../../validation/vocabulary.ts';
import { zWorkspaceDocumentCrmTarget, zWorkspaceDocumentPage } from './documents.ts';

/** A stored link between a document and exactly one company, contact or activity. */
export const zWorkspaceDocumentCrmLink = z
  .object({
    id: zId,
    tenant_id: zId,
    document_id: zId,
    company_id: zId.nullable(),
    contact_id: zId.nullable(),
    activity_id: zId.nullable(),
    created_by: zId.nullable(),
    created_at: zTimestamp,
    archived_at: zTimestamp.nullable(),
  })
  .refine((link) => exactlyOne(link.company_id, link.contact_id, link.activity_id));
export type WorkspaceDocumentCrmLink = z.infer<typeof zWorkspaceDocumentCrmLink>;

/** A search for documents from the page of a CRM object. */
export const zWorkspaceDocumentCrmQuery = z.strictObject({
  target: zWorkspaceDocumentCrmTarget,
  query: text(0, 200).default(''),
  page: integer(1, 100_000).default(1),
  /** Asks for the documents that could be linked, in place of those that are. */
  candidates: flag.default(false),
});
export type WorkspaceDocumentCrmQuery = z.infer<typeof zWorkspaceDocumentCrmQuery>;

export const zWorkspaceDocumentCrmPage = zWorkspaceDocumentPage.extend({ can_link: flag });
export type WorkspaceDocumentCrmPage = z.infer<typeof zWorkspaceDocumentCrmPage>;
