// One mail on its whole way: the provider's answers, its delivery, and what direct mail and CRM outreach ask on top.
import { testChanges } from '../../testing/issues.ts';
import { at, hash, id, otherId } from '../../testing/samples.ts';
import { zOutreachCrmDelivery } from '../outreach/crm-delivery.ts';
import { zMailDelivery } from './delivery.ts';
import { zDirectMailDelivery, zDirectMailReview } from './direct-mail.ts';
import { zMailSubmissionInspection, zMailSubmissionOutcome } from './submission.ts';

const [ana, bo, cy] = ['ana@example.com', 'bo@example.com', 'cy@example.com'];
const otherDraftId = 'e'.repeat(32);

const identity = { account_id: 'sales', draft_id: 'd'.repeat(32), version: 1 };
const sender = { scope: { tenant_id: id, user_id: id }, provider_origin: 'https://mail.example.com', from: cy };
/**
 * Four entries but only three distinct addresses, since ana stands in both `to` and `cc`. A
 * complete receipt therefore answers for three recipients, not four.
 */
const content = { to: [ana, bo], cc: [ana], bcc: [cy], subject: 'Offer', body: 'Hello' };
/**
 * Half of the 20 MiB limit: this file and `terms` fill a message to the byte, so one byte more is
 * too much.
 */
const file = { name: 'offer.pdf', size: 10_485_760, sha256: hash };
const terms = { ...file, name: 'terms.pdf' };
/**
 * Gives each file an id by its position, as a preview's attachments need one. A delivery's own
 * files carry none, and the comparison looks at name, size and digest only.
 */
const attached = (...files: object[]) => ({ attachments: files.map((one, at) => ({ ...one, id: `file-${at}` })) });

const preview = { ...identity, ...sender, content, ...attached(file, terms) };
const approval = { ...identity, status: 'approval_required', approval_id: 'a'.repeat(16), expires_seconds: 60 };
const answer = (status: string, accepted_recipients: string[], refused_recipients: string[] = []) => ({
  status,
  accepted_recipients,
  refused_recipients,
});
const receipt = {
  ...identity,
  request_id: 'request-1',
  message_id: '<1@example.com>',
  ...answer('accepted', [ana, bo, cy]),
  evidence: 'provider',
  replayed: false,
  sent_copy: null,
};

const inconsistent = ['Inconsistent submission outcome'];
/**
 * Together with ana these make 21 outcomes, one over the limit, while all of them stay distinct.
 */
const twenty = Array.from({ length: 20 }, (_, at) => `p${at}@example.com`);

// The first row passes because addresses are compared with their letter case, so `Ana@` and `ana@`
// count as two recipients. The inconsistent rows cover each status in turn: `accepted` allows no
// refusal, `partial` needs both kinds, `uncertain` allows neither. Evidence from the transport
// alone is accepted only with `uncertain`.
testChanges('a receipt', zMailSubmissionOutcome, receipt, [
  [answer('partial', [ana], ['Ana@example.com']), []],
  [answer('partial', [ana], [ana]), ['Recipient outcomes must be disjoint and unique']],
  [answer('partial', twenty, [ana]), ['At most 20 recipient outcomes']],
  [answer('accepted', [ana], [bo]), inconsistent],
  [answer('accepted', []), inconsistent],
  [answer('partial', [ana]), inconsistent],
  [answer('partial', [], [ana]), inconsistent],
  [answer('uncertain', [ana]), inconsistent],
  [answer('uncertain', [], [ana]), inconsistent],
  [{ evidence: 'transport' }, inconsistent],
  [{ evidence: 'transport', ...answer('uncertain', []) }, []],
]);

// The first change turns the record into a whole receipt, which must then obey the receipt's own
// rules. A demand for approval isn't an answer to an inspection, so its status matches no member
// of the union.
testChanges('an inspection', zMailSubmissionInspection, { ...identity, status: 'not_recorded' }, [
  [{ ...receipt, evidence: 'transport' }, inconsistent],
  [approval, ['status: invalid_union']],
]);

/**
 * Changes the preview alone, so that it departs from the delivery around it.
 */
const previewed = (change: object) => ({ state: { phase: 'prepared', preview: { ...preview, ...change } } });
/**
 * Changes the receipt alone; the preview still agrees with the delivery, so any issue comes from
 * the provider's answer.
 */
const recorded = (change: object, draft_cleaned = false) => ({
  state: { phase: 'recorded', preview, receipt: { ...receipt, ...change }, draft_cleaned },
});
const queued = { state: { phase: 'queued' } };

/**
 * Built from the same constants as `preview`, so the two agree until a row changes one of them.
 */
const delivery = {
  id,
  revision: 0,
  account_id: identity.account_id,
  draft_id: identity.draft_id,
  ...sender,
  save_request_id: id,
  content,
  files: [file, terms],
  ...previewed({}),
};

const differs = 'Provider preview differs from native confirmation';
const otherDraft = 'Delivery outcome identity mismatch';
/**
 * One message for two rules: the receipt must answer for the recipients, and a draft may be marked
 * as cleaned only after full acceptance.
 */
const otherRecipients = 'Delivery outcome recipients or cleanup mismatch';

/**
 * Each entry departs from the confirmed mail in one respect and is still a valid preview by
 * itself, so the comparison is all that can fail. Order counts for recipients and files, and a
 * trailing slash is enough to make another origin.
 */
const departuresOfPreview = [
  { scope: { tenant_id: otherId, user_id: id } },
  { scope: { tenant_id: id, user_id: otherId } },
  { account_id: 'support' },
  { draft_id: otherDraftId },
  { from: ana },
  { provider_origin: 'https://mail.example.com/' },
  ...[
    { to: [bo, ana] },
    { cc: [] },
    { bcc: [cy, bo] },
    { subject: 'Offer!' },
    { body: 'Hello!' },
    { html_body: '<p>Hello</p>' },
    { in_reply_to: '<0@example.com>' },
    { references: ['<0@example.com>'] },
  ].map((change) => ({ content: { ...content, ...change } })),
  attached(file),
  attached(terms, file),
  attached(file, { ...terms, size: 1 }),
  attached(file, { ...terms, sha256: 'b'.repeat(64) }),
];

// A skipped delivery without a preview passes even with a changed sender, as there is nothing to
// compare it with. Two answers for three addresses are incomplete, and `Cy@` makes the number
// right but names an address that wasn't sent to. The last row breaks three rules at once to show
// that one issue doesn't hide the next.
testChanges('a delivery', zMailDelivery, delivery, [
  ...departuresOfPreview.map((change) => [previewed(change), [differs]] as const),
  [{ ...queued, files: [file, terms, { ...file, size: 1 }] }, ['Aggregate attachment limit exceeded']],
  [{ from: ana, state: { phase: 'skipped', reason: 'no_consent' } }, []],
  [{ from: ana, state: { phase: 'skipped', reason: 'no_consent', preview } }, [differs]],
  [{ state: { phase: 'awaiting_approval', preview, approval } }, []],
  [{ state: { phase: 'awaiting_approval', preview, approval: { ...approval, draft_id: otherDraftId } } }, [otherDraft]],
  [recorded({}, true), []],
  [recorded({ version: 2 }), [otherDraft]],
  [recorded(answer('partial', [ana, bo], [cy])), []],
  [recorded(answer('uncertain', [])), []],
  [recorded(answer('accepted', [ana, bo])), [otherRecipients]],
  [recorded(answer('accepted', [ana, bo, 'Cy@example.com'])), [otherRecipients]],
  [recorded(answer('partial', [ana, bo], [cy]), true), [otherRecipients]],
  [
    { from: ana, ...recorded({ account_id: 'support', ...answer('uncertain', []) }, true) },
    [differs, otherDraft, otherRecipients],
  ],
]);

// The last row's receipt is `accepted`, so the general rules allow the cleaned draft and only the
// rule for direct mail refuses it. The wrong version is reported beside it.
testChanges('the delivery of a direct mail', zDirectMailDelivery, delivery, [
  [queued, ['Direct mail starts with a saved provider preview']],
  [recorded({}), []],
  [recorded({ version: 2 }, true), [otherDraft, 'Direct mail retains its provider draft']],
]);

// A null receipt counts as none, so it suits `prepared`.
testChanges('the review of a direct mail', zDirectMailReview, { id, revision: 0, preview, phase: 'prepared' }, [
  [{ receipt: null }, []],
  [{ phase: 'recorded', receipt }, []],
  [{ receipt }, ['A recorded delivery needs its exact receipt']],
  [{ phase: 'recorded' }, ['A recorded delivery needs its exact receipt']],
  [{ phase: 'recorded', receipt: { ...receipt, version: 2 } }, ['Review receipt identity differs from its preview']],
]);

const toAna = { ...content, to: [ana], cc: [], bcc: [] };
const notPrivate = 'A CRM delivery has exactly one private recipient';

// The base is queued and has no preview, so the first three rows meet the recipient rule alone.
// The last row adds a preview of the original content, which no longer matches, and so gets both
// issues.
testChanges(
  'a delivery to a CRM contact',
  zOutreachCrmDelivery,
  {
    ...delivery,
    ...queued,
    content: toAna,
    confirmation_id: id,
    campaign_id: id,
    contact_id: id,
    contact_version: at,
    recipient: ana,
  },
  [
    [{ recipient: 'Ana@example.com' }, [notPrivate]],
    [{ content: { ...toAna, to: [ana, bo] } }, [notPrivate]],
    [{ content: { ...toAna, cc: [bo] } }, [notPrivate]],
    [{ content: { ...toAna, bcc: [bo] }, ...previewed({}) }, [differs, notPrivate]],
  ],
);
