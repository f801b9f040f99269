/*
 * Checks the limits of a message at each step: as a draft, at submission, when it is saved with
 * attachments, and as a direct mail. Each table takes one valid record and pairs changes to it
 * with the issues expected, where an empty list means that the change is accepted. An issue of a
 * single field starts with its path, while a rule over the whole record gives its bare message.
 */
import { expect, test } from 'vitest';
import { testChanges } from '../../testing/issues.ts';
import { at, hash, id } from '../../testing/samples.ts';
import { MAIL_ATTACHMENT_MAX_BYTES } from './attachments.ts';
import { zDirectMailCompose } from './direct-mail.ts';
import { zMailDraftContent, zMailDraftSaveInput } from './draft.ts';
import { zMailSubmissionContent } from './submission.ts';

/**
 * Counts from `p0` on each call, so two lists share addresses; the limit counts entries, not
 * distinct people.
 */
const addresses = (count: number) => Array.from({ length: count }, (_, at) => `p${at}@example.com`);
const empty = { subject: '', body: '' };
const tooManyBytes = ['Draft text exceeds the provider byte limit'];

// An empty `to` counts as one place, so 19 in `cc` fit and one more in `bcc` makes 21. An empty
// body counts as the five bytes of `Draft`: 39,996 bytes of HTML make 40,001, while 39,999 and a
// body of one byte just fit.
testChanges('a draft', zMailDraftContent, empty, [
  [{ cc: addresses(19) }, []],
  [{ cc: addresses(19), bcc: addresses(1) }, ['At most 20 recipients']],
  [{ to: addresses(20) }, []],
  [{ to: addresses(21) }, ['to: too_big', 'At most 20 recipients']],
  [{ subject: 'Offer\nBcc: eve@example.com' }, ['subject: custom']],
  [{ subject: '   ', body: '\n' }, ['subject: Use a subject or leave it empty', 'body: Use text or leave it empty']],
  [{ html_body: 'h'.repeat(39_996) }, tooManyBytes],
  [{ html_body: 'h'.repeat(39_999), body: 'b' }, []],
  [{ body: 'я'.repeat(20_001) }, tooManyBytes],
  [{ in_reply_to: '<1@example.com>', references: ['<1@example.com>'] }, []],
  [{ in_reply_to: '<1 2>', references: [''] }, ['in_reply_to: invalid_format', 'references.0: invalid_format']],
]);

const incomplete = 'Complete the message before submission';

// An empty subject is fine in a draft and fails only here; a blank body breaks the rules of both.
testChanges('a message to submit', zMailSubmissionContent, { to: addresses(1), subject: 'Offer', body: 'Hello' }, [
  [{ to: [] }, [incomplete]],
  [{ subject: '' }, [incomplete]],
  [{ body: ' ' }, ['body: Use text or leave it empty', incomplete]],
]);

const save = { id: 'd'.repeat(32), expected_version: 0, request_id: id, content: empty };
const file = (id: string, size = 0) => ({ id, name: 'offer.pdf', size, sha256: hash });
/**
 * The first file fills the whole limit and the second is empty, so a third of one byte is too
 * much.
 */
const files = [file('a', MAIL_ATTACHMENT_MAX_BYTES), file('b')];
const needsDescriptors = ['Expected file descriptors required'];

// Descriptors must match the ids in number and order; an empty id list needs none.
testChanges('a save', zMailDraftSaveInput, save, [
  [{ attachment_ids: [] }, []],
  [{ attachment_ids: ['a', 'b'], expected_attachments: files }, []],
  [{ attachment_ids: ['b', 'a'], expected_attachments: files }, needsDescriptors],
  [{ attachment_ids: ['a', 'b', 'c'], expected_attachments: files }, needsDescriptors],
  [{ attachment_ids: ['a', 'a'] }, ['attachment_ids: custom', ...needsDescriptors]],
  [{ expected_attachments: [file('a'), file('a')] }, ['expected_attachments: custom']],
  [{ expected_attachments: [...files, file('c', 1)] }, ['expected_attachments: custom']],
]);

// Omitted `attachment_ids` become null, not an empty list.
test('what a save leaves out is filled in', () =>
  expect(zMailDraftSaveInput.parse(save)).toEqual({
    ...save,
    content: { ...empty, to: [], cc: [], bcc: [], html_body: '', in_reply_to: '', references: [] },
    attachment_ids: null,
  }));

const choice = { document_id: id, updated_at: at };

// The base body is exactly 40,000 bytes long.
testChanges(
  'a direct mail as it is written',
  zDirectMailCompose,
  { id, account_id: 'ana', to: addresses(1), subject: 'Offer', body: 'я'.repeat(20_000), files: [choice] },
  [
    [{ subject: ' ', body: ' ' }, ['subject: custom', 'body: custom']],
    [{ subject: 'Offer\r', body: 'я'.repeat(20_001) }, ['subject: custom', 'body: custom']],
    [{ files: [choice, choice] }, ['files: custom']],
  ],
);
