/*
 * Tries the review schemas by laying small changes over a valid sample and listing the messages
 * that each change must bring, where an empty list means that it still parses. The samples build
 * on each other: the common head goes into both the self-test and the review, and the review also
 * takes in the progress and the recipient.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, hash, id } from '../../testing/samples.ts';
import { zOutreachCrmReview, zOutreachCrmTestReview } from './crm-review.ts';

/**
 * The status has to be confirmed, since the self-test sample below has `can_resume` set.
 */
const head = { id, from: 'sales@example.com', status: 'confirmed' };

testChanges(
  'a self-test',
  zOutreachCrmTestReview,
  { ...head, parent_id: id, source_ordinal: 1, phase: 'awaiting_approval', submission_status: null, can_resume: true },
  [
    [{ phase: 'recorded', submission_status: 'accepted', can_resume: false }, []],
    [{ submission_status: 'accepted' }, ['Self-test receipt must match its phase']],
    [{ status: 'prepared' }, ['Only an awaiting self-test can resume approval']],
    [
      { phase: 'recorded' },
      ['Self-test receipt must match its phase', 'Only an awaiting self-test can resume approval'],
    ],
  ],
);

/**
 * Adds up to 1 + 2 + 1 + 3 + 1 + 1 + 1 = 10, the review's `recipient_count`; change one only with
 * the other.
 */
const progress = { pending: 1, awaiting_approval: 2, checking: 1, accepted: 3, partial: 1, skipped: 1, removed: 1 };
/**
 * Ordinal 10 is the last place in an audience of 10, so 11 is the first that fails.
 */
const recipient = {
  ordinal: 10,
  contact_id: id,
  address: 'ana@example.com',
  content: { to: ['ana@example.com'], subject: 'Offer', body: 'Hello' },
  submission_status: null,
  skip_reason: null,
  sent_copy: null,
  phase: 'prepared',
};
const review = {
  ...head,
  campaign_id: id,
  campaign_version: at,
  account_id: 'sales',
  fingerprint: hash,
  files: [{ document_id: id, updated_at: at, descriptor: { name: 'offer.pdf', size: 1, sha256: hash } }],
  recipient_count: 10,
  scheduled_at: at,
  expires_at: at,
  current: true,
  readable: true,
  progress,
  recipient,
};

/**
 * Rebuilds the whole recipient, so a case names only what differs from the prepared one.
 */
const showing = (change: object) => ({ recipient: { ...recipient, ...change } });
const uncovered = 'Progress must cover the frozen audience';
const wrongPhase = 'Reviewed outcome does not match its phase';
const notPrivate = 'Invalid reviewed private recipient';
const unredacted = 'Private content must be redacted';

testChanges('a review', zOutreachCrmReview, review, [
  [{ recipient_count: 11 }, [uncovered]],
  [{ progress: null }, [uncovered]],
  [showing({ phase: 'recorded', submission_status: 'accepted', sent_copy: 'saved' }), []],
  [showing({ phase: 'skipped', skip_reason: 'no_consent' }), []],
  [showing({ phase: 'recorded' }), [wrongPhase]],
  [showing({ phase: 'skipped' }), [wrongPhase]],
  [showing({ submission_status: 'accepted' }), [wrongPhase]],
  [showing({ skip_reason: 'no_consent' }), [wrongPhase]],
  [showing({ sent_copy: 'saved' }), [wrongPhase]],
  [showing({ ordinal: 11 }), [notPrivate]],
  [showing({ address: 'bo@example.com' }), [notPrivate]],
]);

// The recipient is judged even when it should have been redacted, so the last case brings three
// messages: it is present, it is skipped without a reason, and its ordinal 11 exceeds 10. They
// come in the order of the checks.
testChanges(
  'a review for one who may not read it',
  zOutreachCrmReview,
  { ...review, readable: false, current: false, files: [], progress: null, recipient: null },
  [
    [{ current: true }, [unredacted]],
    [{ files: review.files }, [unredacted]],
    [{ progress }, [unredacted]],
    [showing({ phase: 'skipped', ordinal: 11 }), [unredacted, wrongPhase, notPrivate]],
  ],
);
