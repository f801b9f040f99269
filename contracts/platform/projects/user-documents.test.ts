/*
 * Checks that a document's url takes a path within the app and refuses a script address.
 */
import { testChanges } from '../../testing/issues.ts';
import { entity, otherId } from '../../testing/samples.ts';
import { zUserDocument } from './user-documents.ts';

/**
 * The nulls are spelled out because these fields are nullable but not optional: leaving one out
 * would make the starting document invalid.
 */
const document = {
  ...entity,
  tenant_id: otherId,
  owner_user_id: null,
  position_id: null,
  kind: 'link',
  title: 'Handbook',
  url: '/wiki/handbook',
  storage_path: null,
  file_name: null,
  size_bytes: null,
  mime_type: null,
  ready_at: null,
  archived_at: null,
};

// The expected issue names url because the field's own schema raises it, not a check on the whole
// document.
testChanges('a linked document', zUserDocument, document, [[{ url: 'javascript:alert(1)' }, ['url: invalid_format']]]);
