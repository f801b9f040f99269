/*
 * Checks the contracts for mail from its reading in a mailbox to its sharing in the CRM:
 * addresses, messages, listings, replies, shared mail and publications. Most tests lay small
 * changes over a valid base value and list the issues expected, in order. The samples `ref` and
 * `mail` are reused by later tests, whose cases rely on their account and message id, so a change
 * to either reaches far down.
 */
import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { at, hash, id, later, otherId } from '../../testing/samples.ts';
import { zMailAdvancedPage, zMailThread } from './listings.ts';
import { zMailAddress } from './mail-address.ts';
import { zCrmImportedMailSources, zPersonalMail, zPersonalMailHeader } from './personal-mail.ts';
import { zCrmMailPublication, zCrmMailShareInput } from './publication.ts';
import { zMailReplyPreparation } from './reply.ts';
import { zCrmSharedActivityMail, zCrmSharedMail } from './shared-mail.ts';

// The pattern limits characters, not the placing of dots, so the odd first address passes. Nothing
// is trimmed, and a line break is refused because it could begin another mail header. The padded
// address has 242 letters before its 13-character end, 255 in all and one too many; the last text
// breaks both rules and reports both.
test.each([
  [".O'Hara+`x`..@a..b-.Example", []],
  ['ana@acme.x', ['invalid_format']],
  ['ana@acme.e1', ['invalid_format']],
  [' ana@acme.example', ['invalid_format']],
  ['ana@acme.example\nBcc: eve@evil.example', ['invalid_format']],
  ['@acme.example'.padStart(255, 'a'), ['too_big']],
  ['a'.repeat(255), ['too_big', 'invalid_format']],
])('the address %j gives %j', (address, issues) => expect(issuesOf(zMailAddress, address)).toEqual(issues));

const ref = { account_id: 'work', folder: 'INBOX', uidvalidity: '1', message_uid: 7 };
const mail = {
  ref,
  subject: 'Samples',
  sender: 'ana@acme.example',
  recipient: 'sales@us.example',
  date: 'Mon, 2 Mar 2026',
  body: 'Hello',
  body_type: 'text/plain',
  headers: { message_id: '<1@acme>', in_reply_to: '', references: '', reply_to: '', cc: '' },
  truncated: false,
  attachments: [],
  mode: 'live',
};

const needsBoth = 'Moved mail requires location and proof';
// The same sample serves both schemas, as the header schema drops the body and the other fields it
// doesn't know. A new place in another account and without proof breaks two rules, reported in the
// order they are checked.
for (const [what, schema] of Object.entries({ 'a message': zPersonalMail, 'a header': zPersonalMailHeader }))
  testChanges(what, schema, mail, [
    [{ current_ref: { ...ref, folder: 'Done' }, move_proof: 'message_id' }, []],
    [{ move_proof: 'message_id' }, [needsBoth]],
    [{ current_ref: { ...ref, account_id: 'home' } }, [needsBoth, 'Moved mail must retain its account']],
  ]);

testChanges('a thread', zMailThread, { messages: [], truncated: false, searched_folders: ['INBOX', 'Sent'] }, [
  [{ searched_folders: ['Sent', 'Sent'] }, ['searched_folders: custom']],
]);

testChanges('a search page', zMailAdvancedPage, { messages: [], has_more: false, cursor: '' }, [
  [{ has_more: true }, ['custom']],
  [{ has_more: true, cursor: 'next' }, []],
]);

// The limit of 50 holds for both lists together: 30 and 20 just fit, 30 and 21 don't. Repeats are
// allowed, and `refs` may be left out.
testChanges('the sources of an import', zCrmImportedMailSources, { message_ids: Array(30).fill('<1@acme>') }, [
  [{ refs: Array(20).fill(ref) }, []],
  [{ refs: Array(21).fill(ref) }, ['custom']],
]);

const addresses = (count: number) => Array(count).fill('ana@acme.example');
/**
 * The 15 and 5 addresses use up the limit of 20. `<1@acme>` stands in `in_reply_to`, at the end of
 * `references` and in the original's headers; keep the three in step.
 */
const reply = {
  account_id: 'work',
  to: addresses(15),
  cc: addresses(5),
  bcc: [],
  subject: 'Re: Samples',
  in_reply_to: '<1@acme>',
  references: ['<0@us>', '<1@acme>'],
  original: mail,
};
// One blind copy is already too many, while a sixth `cc` breaks the joint limit and so has no
// path.
testChanges('a reply', zMailReplyPreparation, reply, [
  [{ bcc: addresses(1) }, ['bcc: too_big']],
  [{ cc: addresses(6) }, ['custom']],
  [{ account_id: 'home' }, ['custom']],
  [{ original: { ...mail, headers: undefined } }, ['custom']],
  [{ in_reply_to: '<2@acme>' }, ['custom', 'custom']],
  [{ references: ['<1@acme>', '<0@us>\r\nBcc: <eve@evil.example>'] }, ['references.1: invalid_format']],
]);

const oneTarget = 'Shared mail requires exactly one deal, activity or contact context';
const derivedDeal = 'Derived deal context requires a matching deal or its activity';
// A context deal must equal `deal_id` or come with an activity. Adding a contact breaks both
// rules, even though the deal matches.
testChanges('a shared mail', zCrmSharedMail, { id, tenant_id: id, deal_id: id, owner_id: id, mail, created_at: at }, [
  [{ deal_id: null }, [oneTarget]],
  [{ contact_id: id }, [oneTarget]],
  [{ context_deal_id: id }, []],
  [{ context_deal_id: otherId }, [derivedDeal]],
  [{ context_deal_id: otherId, deal_id: null, activity_id: id }, []],
  [{ context_deal_id: id, contact_id: id }, [oneTarget, derivedDeal]],
  [{ context_deal_id: id, deal_id: null }, [oneTarget, derivedDeal]],
]);

// A "shared" origin needs both mail and id, "activity" must come without mail, and a null origin
// without either.
testChanges("an activity's mail", zCrmSharedActivityMail, { id, originKind: 'shared', mail, retainedSources: [] }, [
  [{ mail: null }, ['custom']],
  [{ id: null }, ['custom']],
  [{ originKind: 'activity' }, ['custom']],
  [{ originKind: 'activity', mail: null }, []],
  [{ originKind: null, mail: null }, ['custom']],
  [{ originKind: null, mail: null, id: null }, []],
]);

const share = { requestId: id, companyId: id, contactId: id, ref, parts: [], positionId: null };
// Attachments need a position. A deal excludes company and contact, so clearing the company alone
// isn't enough while the contact remains.
testChanges('a request to share', zCrmMailShareInput, share, [
  [{ parts: ['2', '1.2'] }, ['custom']],
  [{ parts: ['2', '1.2'], positionId: id }, []],
  [{ parts: ['2', '2'], positionId: id }, ['parts: custom']],
  [{ dealId: id, companyId: null }, ['custom']],
  [{ dealId: id, companyId: null, contactId: null }, []],
  [{ companyId: null, contactId: null }, ['custom']],
]);

const publication = {
  id,
  tenant_id: id,
  owner_id: id,
  session_id: id,
  connection_id: id,
  lease_token: id,
  lease_revision: 0,
  company_id: id,
  contact_id: null,
  mail: null,
  files: [],
  fingerprint: hash,
  shared_mail_id: null,
  created_at: at,
  expires_at: later,
};
// The base has a company and no deal. Adding a deal gives it two kinds of target, and clearing the
// company leaves none; `hasTarget` refuses both.
testChanges('a publication', zCrmMailPublication, publication, [
  [{ deal_id: id }, ['custom']],
  [{ company_id: null }, ['custom']],
]);
