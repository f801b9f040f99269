import * as z from 'zod';
import { zId, zLocale, zTimestamp } from '../../base-calls/base-types.ts';
import { list, matching, text } from '../../validation/vocabulary.ts';

/** A tenant as one user's place of work. */
export const zTenantWorkspace = z.object({
  tenant_id: zId,
  name: text(),
  slug: text(),
  host: text(),
  user_id: zId,
  /** Keys of product modules. */
  enabled_modules: list(text()),
  default_locale: zLocale,
});
export type TenantWorkspace = z.infer<typeof zTenantWorkspace>;

/** Two user accounts that belong together. The smaller id comes first, so that a pair has one record only. */
export const zAccountLink = z
  .object({
    user_a: zId,
    user_b: zId,
    created_at: zTimestamp,
  })
  .refine(({ user_a, user_b }) => user_a < user_b, 'Account links use canonical UUID order');
export type AccountLink = z.infer<typeof zAccountLink>;

// To a browser a second slash begins another host's name. It takes a backslash for one and skips tabs and line breaks.
const pathOnSameHost = matching(/^\/(?![\t\n\r]*[/\\])/);

/** The ticket that carries a signed-in session from one workspace's host to another's. */
export const zWorkspaceHandoff = z.object({
  /** The ticket's digest: the ticket itself is never stored. */
  ticket_hash: text(),
  source_user_id: zId,
  source_session_id: zId,
  /** As whom the session opens, who may be another user than the one who started. */
  target_user_id: zId,
  target_tenant_id: zId,
  target_host: text(),
  session_expires_at: zTimestamp,
  /** What the browser that redeems the ticket must answer. */
  browser_challenge: text(),
  /** What to open on the target host. */
  return_path: pathOnSameHost,
  /** The end of the ticket, not of the session. */
  expires_at: zTimestamp,
  created_at: zTimestamp,
});
export type WorkspaceHandoff = z.infer<typeof zWorkspaceHandoff>;

/** The instant at which a session ends. */
export const zWorkspaceSessionLimit = z.object({
  session_id: zId,
  expires_at: zTimestamp,
});
export type WorkspaceSessionLimit = z.infer<typeof zWorkspaceSessionLimit>;
