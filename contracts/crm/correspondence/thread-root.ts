/** What the headers of a mail tell of its place in a thread. */
export interface CrmMailThreadLink {
  messageId?: string | null;
  parentId?: string | null;
  rootId?: string | null;
}

const MAX_VISITS = 50;

/** The Message-ID that a mail's thread began with, as far as the known mails tell. */
export function crmMailThreadRoot(
  message: CrmMailThreadLink,
  byId: ReadonlyMap<string, CrmMailThreadLink>,
): string | null {
  const visited = new Set<CrmMailThreadLink>();
  let current = message;
  while (visited.size < MAX_VISITS) {
    if (current.rootId) return current.rootId;
    if (!current.parentId) break;
    visited.add(current);
    const parent = byId.get(current.parentId);
    if (!parent) return current.parentId;
    // The smallest id, so that all mails of a loop agree on their root.
    if (visited.has(parent)) return [...visited].flatMap(({ messageId }) => messageId || []).sort()[0] ?? null;
    current = parent;
  }
  return current.messageId ?? null;
}
