import { describe, expect, test } from 'vitest';
import { zChatBrief } from './assistant-brief.ts';
import { asFileAttachment, zChatAttachment } from './attachments.ts';
import { zChatRoomInvalidation } from './channels.ts';
import { zChatDraftRow, zChatDraftSaveArgs } from './drafts.ts';
import { zChatFolder, zChatInboxEntry } from './inbox.ts';
import { zLinkPreview } from './link-previews.ts';
import { zChatCommandIntent, zManagementInput } from './management.ts';
import { zChatMessage } from './messages.ts';

const id = '11111111-1111-1111-1111-111111111111';
const time = '2024-05-06T10:00:00Z';
const file = { name: 'plan.pdf', path: 'files/plan.pdf', size: 10, mime: 'application/pdf' };
const contact = { userId: id, name: 'Ann' };

describe('attachments', () => {
  test('a value that is both a file and a contact is read as a file', () => {
    expect(zChatAttachment.parse({ ...contact, ...file })).toEqual(file);
    expect(zChatAttachment.parse(contact)).toEqual(contact);
  });

  test('only a file is taken for a file', () => {
    expect(asFileAttachment(file)).toBe(file);
    expect([contact, null, undefined].map(asFileAttachment)).toEqual([null, null, null]);
  });
});

describe('messages', () => {
  const message = {
    id,
    channel_id: id,
    seq: 1,
    updated_seq: 1,
    author_id: id,
    actor_kind: 'user',
    author_position_id: null,
    bot_id: null,
    client_msg_id: id,
    kind: 'text',
    body: 'Hello',
    entities: null,
    mgmt: null,
    respond_by: null,
    task_id: null,
    reply_to_id: null,
    forward_of_id: null,
    attachment: null,
    sticker_id: null,
    edited_at: null,
    deleted_at: null,
    created_at: time,
  };

  test.each([
    [{}, []],
    [{ attachment: { ...file, size: -1 } }, []],
    [{ mgmt: { notice: { key: 'recReady', params: { minutes: 5, name: 'Weekly' } } } }, []],
    [{ reply_to_id: undefined }, ['reply_to_id']],
    [{ reactions: null }, ['reactions']],
    [{ mgmt: { mentions: null } }, ['mgmt.mentions']],
    [{ mgmt: { notice: { key: 'recGone' } } }, ['mgmt.notice.key']],
    [{ mgmt: { notice: { key: 'recReady', params: { late: true } } } }, ['mgmt.notice.params.late']],
  ])('a message with %o has issues at %o', (change, paths) => {
    const { error } = zChatMessage.safeParse({ ...message, ...change });
    expect(error?.issues.map(({ path }) => path.join('.')) ?? []).toEqual(paths);
  });
});

describe('management messages', () => {
  const order = { body: '', selfPositionId: id, kind: 'order' };

  test('the situation and the solution are trimmed, the data stays as it was written', () => {
    const csw = { situation: ' late ', data: ' 3 days ', solution: ' hire ' };
    expect(zManagementInput.parse({ ...order, csw }).csw).toEqual({
      situation: 'late',
      data: ' 3 days ',
      solution: 'hire',
    });
  });

  test.each([
    [{ csw: { situation: '  ', solution: 'hire' } }, 'csw.situation'],
    [{ body: 'x'.repeat(4001) }, 'body'],
    [{ routePositionIds: Array(51).fill(id) }, 'routePositionIds'],
    [{ ccPositionIds: Array(11).fill(id) }, 'ccPositionIds'],
    [{ files: Array(11).fill(file) }, 'files'],
    [{ files: [{ ...file, size: -1 }] }, 'files.0.size'],
  ])('%o is refused', (change, path) => {
    const { error } = zManagementInput.safeParse({ ...order, ...change });
    expect(error?.issues.map((issue) => issue.path.join('.'))).toEqual([path]);
  });
});

test.each([
  ['0a'.repeat(32), true],
  ['0A'.repeat(32), false],
  ['any text', false],
])('%s is the fingerprint of a command: %s', (fingerprint, isOne) =>
  expect(zChatCommandIntent.safeParse({ message_id: id, tenant_id: id, fingerprint }).success).toBe(isOne),
);

test('a link preview holds no address that would run code in the reader’s page', () => {
  const preview = {
    id,
    url: 'https://example.com/',
    canonical_url: null,
    title: null,
    description: null,
    site_name: null,
    image_path: null,
    status: 'ok',
    error: null,
    fetched_at: time,
    created_at: time,
  };
  expect(zLinkPreview.parse(preview)).toEqual(preview);
  expect(zLinkPreview.safeParse({ ...preview, url: 'javascript:alert(1)' }).success).toBe(false);
  expect(zLinkPreview.safeParse({ ...preview, canonical_url: 'javascript:alert(1)' }).success).toBe(false);
});

test('a notice to fetch a channel again carries nothing else', () => {
  expect(zChatRoomInvalidation.safeParse({ channel_id: id }).success).toBe(true);
  expect(zChatRoomInvalidation.safeParse({ channel_id: id, body: 'Hello' }).success).toBe(false);
});

test('an inbox entry counts no mentions when the service names none', () => {
  const entry = {
    channel_id: id,
    kind: 'dm',
    title: null,
    entity_type: null,
    entity_id: null,
    last_seq: 4,
    last_read_seq: 5,
    unread: -1,
    muted_until: null,
    pinned: false,
    archived_at: null,
    member_role: null,
    counterpart: { name: 'Ann', online: true },
    channel_avatar_path: null,
    last_message_at: null,
    last_message_kind: null,
    last_message_body: null,
    last_message_author: null,
  };
  expect(zChatInboxEntry.parse(entry)).toEqual({ ...entry, mention_unread: 0 });
  expect(zChatInboxEntry.safeParse({ ...entry, root_unread: -1 }).success).toBe(false);
});

test('a folder selects kinds of channels and the channels of tasks, not of other work objects', () => {
  const folder = {
    id,
    user_id: id,
    title: 'Work',
    position: 0,
    kinds: ['dm', 'task'],
    unread_only: false,
    include_channels: [],
    exclude_channels: [],
    created_at: time,
    updated_at: time,
  };
  expect(zChatFolder.parse(folder)).toEqual(folder);
  expect(zChatFolder.safeParse({ ...folder, kinds: ['lead'] }).success).toBe(false);
});

test('a client may save an empty text, but no stored draft is empty', () => {
  expect(zChatDraftSaveArgs.parse({ p_channel: id, p_body: '' })).toEqual({
    p_channel: id,
    p_body: '',
    p_reply_to: null,
    p_base_at: null,
  });
  const row = { channel_id: id, body: 'Hello', reply_to_id: null, updated_at: time };
  expect(zChatDraftRow.safeParse(row).success).toBe(true);
  expect(zChatDraftRow.safeParse({ ...row, body: '' }).success).toBe(false);
});

test('the assistant may offer a task and nothing else', () => {
  const params = { title: 'Call Ann', due_at: 'by Friday', priority: null, description: null };
  const proposal = { action: 'task.create', label: null, params };
  const brief = { intent: 'summary', considered: 3, points: [], answer: null, proposal };
  expect(zChatBrief.parse(brief)).toEqual(brief);
  expect(zChatBrief.safeParse({ ...brief, proposal: { ...proposal, action: 'rf.submit' } }).success).toBe(false);
});
