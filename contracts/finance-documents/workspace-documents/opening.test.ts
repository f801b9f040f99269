/*
 * Checks the two opening schemas whose fields must agree with each other: a browser path with its
 * document id, and an external id with its workspace and file.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { zWorkspaceDocumentBrowserHandoff, zWorkspaceDocumentProviderMapping } from './opening.ts';

// The path is compared exactly, so the same id in capitals no longer matches it. A `checkedAt` is
// accepted only where no authorisation is required.
testChanges(
  'a hand-off to the browser',
  zWorkspaceDocumentBrowserHandoff,
  { kind: 'browser_handoff', documentId: id, browserPath: `/me/documents/${id}`, authorizationRequired: true },
  [
    [{ documentId: id.toUpperCase() }, ['custom']],
    [{ checkedAt: at }, ['custom']],
    [{ checkedAt: at, authorizationRequired: false }, []],
  ],
);

/**
 * Keeps the three fields consistent, so that a bad part fails on its own format and not on the
 * identity rule.
 */
const boundTo = (workspaceId: string, fileId: string) => ({
  workspaceId,
  fileId,
  externalId: `workspace:${workspaceId}:file:${fileId}`,
});

// Nineteen digits give the longest external id allowed: 10 + 36 + 6 + 19 = 71 characters.
testChanges(
  "a mapping to the provider's file",
  zWorkspaceDocumentProviderMapping,
  {
    documentId: id,
    documentUpdatedAt: at,
    refId: id,
    refUpdatedAt: at,
    ...boundTo(id, '9'.repeat(19)),
    configRevision: 1,
  },
  [
    [{ fileId: '7' }, ['Canonical identity must match workspace and file']],
    [boundTo(id, '07'), ['fileId: invalid_format']],
    [boundTo(id.toUpperCase(), '7'), ['workspaceId: invalid_format']],
    [boundTo(id.replace('-4111-', '-0111-'), '7'), ['workspaceId: invalid_format']],
  ],
);
