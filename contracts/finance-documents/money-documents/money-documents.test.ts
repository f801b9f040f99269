/*
 * Checks the rules that span several fields of the link, archive, counterparty and card schemas,
 * along with a few limits on single fields. Each call gives a schema, one sample and a table of
 * changes to that sample, each paired with the issues expected from it. An empty issue list means
 * that the changed sample must still parse.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, entity, id } from '../../testing/samples.ts';
import { zFpDocumentArchive } from './archive.ts';
import { zFpDocumentCard } from './card.ts';
import { zFpDocumentBankSelection, zFpDocumentCounterpartyDetails, zFpDocumentLegalSelection } from './counterparty.ts';
import { zFpDocumentLink } from './links.ts';

// A scheme is required, so a bare host fails, but it needn't be a web one: the ftp address passes.
testChanges(
  'a link on a bill',
  zFpDocumentLink,
  {
    id,
    order_id: null,
    bill_id: id,
    url: 'https://shop.example/offer',
    title: null,
    check_status: 'ok',
    checked_at: at,
    created_by: null,
    created_at: at,
  },
  [
    [{ url: 'javascript:alert(1)' }, ['url: invalid_format']],
    [{ url: 'data:text/html,<script>alert(1)</script>' }, ['url: invalid_format']],
    [{ url: 'shop.example/offer' }, ['url: invalid_format']],
    [{ url: 'ftp://shop.example/offer.pdf' }, []],
  ],
);

// The last row breaks both refinements at once and expects both messages, so the first failure
// must not hide the second.
testChanges(
  'the archive mark of a bill',
  zFpDocumentArchive,
  { ...entity, tenant_id: id, bill_id: id, invoice_id: null, archived_at: at, archived_by: id },
  [
    [{ bill_id: null, invoice_id: id }, []],
    [{ archived_at: null, archived_by: null }, []],
    [{ bill_id: null }, ['Exactly one native source required']],
    [{ archived_at: null }, ['Archive actor required']],
    [{ invoice_id: id, archived_by: null }, ['Exactly one native source required', 'Archive actor required']],
  ],
);

// Revisions start at 1, so 0 is too small. That issue doesn't keep the pair check from reporting
// too.
testChanges(
  'the choice of an account',
  zFpDocumentBankSelection,
  { accountId: id, accountUpdatedAt: at, expectedRevision: 3 },
  [
    [{ accountId: null, accountUpdatedAt: null }, []],
    [{ accountId: null }, ['Account version required']],
    [{ accountUpdatedAt: null, expectedRevision: 0 }, ['expectedRevision: too_small', 'Account version required']],
  ],
);

testChanges(
  'the choice of a legal entity',
  zFpDocumentLegalSelection,
  { legalEntityId: id, legalEntityUpdatedAt: at, expectedRevision: null },
  [
    [{ legalEntityId: null, legalEntityUpdatedAt: null }, []],
    [{ legalEntityUpdatedAt: null }, ['Legal entity version required']],
  ],
);

// The rule runs one way: a snapshot needs both flags, but both flags may be true without a
// snapshot.
testChanges(
  'a counterparty with its account',
  zFpDocumentCounterpartyDetails,
  {
    kind: 'bill',
    documentId: id,
    revision: 1,
    locked: false,
    legalSnapshot: null,
    hasBank: true,
    canViewBank: true,
    bankSnapshot: {
      accountNumber: 'RS35 2600',
      currencyCode: 'EUR',
      bankName: null,
      bic: null,
      beneficiaryName: null,
      accountId: id,
      companyId: id,
      accountUpdatedAt: at,
      capturedAt: at,
    },
  },
  [
    [{ canViewBank: false }, ['Invalid bank visibility']],
    [{ hasBank: false }, ['Invalid bank visibility']],
    [{ canViewBank: false, bankSnapshot: null }, []],
    [{ bankSnapshot: null }, []],
  ],
);

// One approval yields two issues: the list exceeds its maximum of 0, and its element can match no
// type.
testChanges('an empty invoice card', zFpDocumentCard, { kind: 'invoice', card: null, approvals: [], payments: [] }, [
  [{ approvals: [{ id }] }, ['approvals: too_big', 'approvals.0: invalid_type']],
]);
