/*
 * Checks the borders of what a new document and a stored CRM link may hold. Each table starts from
 * a valid sample, changes one field and lists the issues expected.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { zWorkspaceDocumentCrmLink } from './crm-links.ts';
import { zWorkspaceDocumentCreate } from './documents.ts';

/**
 * Common to both kinds of new document.
 */
const head = { id, positionId: id, title: 'Plan' };

// Two leading dots are fine in a longer name; only "." and ".." as the whole name fail, even
// between blanks.
testChanges('a new file', zWorkspaceDocumentCreate, { ...head, kind: 'file', fileName: '..plan', size: 1 }, [
  [{ fileName: '.' }, ['fileName: custom']],
  [{ fileName: ' .. ' }, ['fileName: custom']],
  [{ fileName: 'a/b' }, ['fileName: custom']],
  [{ fileName: 'a\u007fb' }, ['fileName: custom']],
]);

const notHttp = 'url: An HTTP(S) URL without embedded credentials is required';

// The scheme may be in capitals. A bare word breaks two rules and gives two issues.
testChanges('a new link', zWorkspaceDocumentCreate, { ...head, kind: 'link', url: ' HTTP://example.com/plan ' }, [
  [{ url: 'ftp://example.com' }, [notHttp]],
  [{ url: 'https://ana@example.com' }, [notHttp]],
  [{ url: 'https://:secret@example.com' }, [notHttp]],
  [{ url: 'plan' }, ['url: invalid_format', notHttp]],
]);

// Setting none of the three ids fails, and so does setting two.
testChanges(
  'a link to the CRM',
  zWorkspaceDocumentCrmLink,
  {
    id,
    tenant_id: id,
    document_id: id,
    company_id: null,
    contact_id: id,
    activity_id: null,
    created_by: null,
    created_at: at,
    archived_at: null,
  },
  [
    [{ contact_id: null }, ['custom']],
    [{ activity_id: id }, ['custom']],
  ],
);
