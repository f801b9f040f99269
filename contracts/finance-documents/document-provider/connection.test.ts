/*
 * Runs two record schemas against small changes to a valid sample. Each pair holds the changed
 * fields and the issues expected of them; an empty list means that the changed record still
 * passes.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, hash, id } from '../../testing/samples.ts';
import { zDocumentProviderAttemptBegin } from './authorization.ts';
import { zDocumentProviderConnection } from './connection.ts';

// Only an active connection needs a subject, so null fails here and passes once the status is
// revoked.
testChanges(
  'a connection',
  zDocumentProviderConnection,
  {
    id,
    workspace_id: id,
    provider_subject: 'ana',
    status: 'active',
    revision: 0,
    config_revision: 0,
    requested_scopes: [],
    granted_scopes: null,
    updated_at: at,
  },
  [
    [{ provider_subject: null }, ['custom']],
    [{ provider_subject: null, status: 'revoked' }, []],
  ],
);

// The scopes may come in any order, but must be distinct and include accounts.self:read.
testChanges(
  'the start of an attempt',
  zDocumentProviderAttemptBegin,
  {
    id,
    state_digest: hash,
    browser_digest: hash,
    redirect_uri: 'https://app.example.com/callback',
    scopes: ['openid', 'accounts.self:read'],
  },
  [
    [{ scopes: ['files:read'] }, ['scopes: custom']],
    [{ scopes: ['accounts.self:read', 'accounts.self:read'] }, ['scopes: custom']],
  ],
);
