/*
 * Maps each UI event name to a strict schema of its properties, so that one object gives both the
 * runtime check and the compile-time types. The small schemas declared first are shared by the
 * entries, which keeps equal properties under equal limits. A property that isn't listed makes the
 * parse fail and isn't just stripped, so a client can send a new one only after it has been added
 * here. No entry uses bare text: names that aren't in a closed list go through a short key. The
 * types at the end are derived from the object and follow it without further edits.
 */
import * as z from 'zod';
import { callMedia } from '../../base-calls/call-media.ts';
import { manufacturingChannels } from '../../manufacturing/commands/channels.ts';
import { fpSetupSteps } from '../../platform/settings/finance-planning/set-up.ts';
import { flag, integer, matching, oneOf, text } from '../../validation/vocabulary.ts';
import { UI_REPLY_MS_BUCKETS, UI_RESULTS_BUCKETS, UI_RING_MS_BUCKETS, UI_SEARCH_MS_BUCKETS } from './buckets.ts';
import { UI_MFG_COMMAND_ACTIONS, UI_MFG_COMMAND_REASONS, UI_MFG_QUEUES } from './manufacturing-names.ts';

/**
 * The constant assertion keeps the four literals, so a parsed `client` is typed as one of them and
 * not as any string.
 */
export const UI_MSG_CLIENTS = ['web', 'desktop', 'ios', 'android'] as const;

/** A name out of the clients' code, in a form that leaves no room for what people type. */
export const keyOfAtMost = (length: number) => matching(/^[a-z][a-z0-9_]*$/, text(1, length));

/**
 * Used where the names aren't listed here. "storekeeper" fits with its 11 characters, while
 * "manufacturing_storekeeper" has 25 and fails by one. Capitals, spaces, hyphens and a leading
 * digit or underscore fail as well, so "Plan", "by-day" and "2nd" are refused.
 */
const shortKey = keyOfAtMost(24);
/**
 * The upper limit is one day: 24 × 60 × 60 × 1,000 = 86,400,000. Durations are whole numbers, so a
 * client has to round a fractional timer reading before it sends it.
 */
const milliseconds = integer(0, 86_400_000);
/**
 * Whole seconds up to ten minutes, for the load events alone. Mind the unit beside `ms`: a load of
 * four seconds is 4 here, and 4000 would be out of range.
 */
const seconds = integer(0, 600);
/**
 * Shared by every property that counts things, such as `open_items`, `cells` and `failed`. Zero is
 * valid, so a plan saved without a failure reports `failed` as 0 and doesn't leave it out, because
 * the property is required there.
 */
const count = integer(0, 10_000);
/**
 * Required by each messenger and call event and listed in no other. Since the schemas are strict,
 * adding it to a finance, manufacturing or survey event makes that event fail just as leaving it
 * out does here.
 */
const client = oneOf(UI_MSG_CLIENTS);
/**
 * The command event and the blocked-reason event share this list, so both name an action alike and
 * can be set side by side.
 */
const commandAction = oneOf(UI_MFG_COMMAND_ACTIONS);
/**
 * Optional on a command, where it may be left out at any step, but required when a blocked reason
 * is shown. Manufacturing picks it from a closed list, whereas the finance event takes any short
 * key as its `reason_key`.
 */
const reason = oneOf(UI_MFG_COMMAND_REASONS);
/**
 * Shared by the set-up events of finance and manufacturing. Their steps differ in strictness:
 * finance accepts only the steps of its own set-up list, manufacturing any short key.
 */
const setupState = oneOf(['opened', 'done', 'skipped']);

/** Every UI event with the properties that it carries. */
export const uiEventProps = Object.freeze({
  'ui.fin.tab_viewed': z.strictObject({
    from: oneOf(['strip', 'more', 'sheet', 'entry', 'deeplink', 'subpage', 'context', 'history']),
    ms: milliseconds.optional(),
  }),
  'ui.fin.load_slow': z.strictObject({ seconds }),
  'ui.fin.load_failed': z.strictObject({}),
  'ui.fin.blocked_reason_shown': z.strictObject({
    action: oneOf(['pay', 'save', 'approve']),
    reason_key: shortKey,
    count: count.optional(),
  }),
  'ui.fin.request_form': z.strictObject({
    step: oneOf(['opened', 'step1', 'step2', 'step3', 'submitted', 'abandoned']),
    ms: milliseconds.optional(),
  }),
  'ui.fin.statement_line_matched': z.strictObject({
    method: oneOf(['suggested', 'manual', 'split', 'bulk_exact']),
    via: oneOf(['key', 'click']),
    ms: milliseconds,
  }),
  'ui.fin.period_close': z.strictObject({ step: oneOf(['opened', 'blocked', 'confirmed']), open_items: count }),
  'ui.fin.decision_made': z.strictObject({
    kind: oneOf(['approve', 'reject', 'partial', 'undo']),
    via: oneOf(['key', 'click', 'panel']),
    bulk: flag,
    count,
  }),
  'ui.fin.setup_step': z.strictObject({ step: oneOf(fpSetupSteps), state: setupState }),

  'ui.mfg.tab_viewed': z.strictObject({
    group: shortKey.optional(),
    from: oneOf(['entry', 'deeplink', 'strip', 'history', 'link', 'context']),
    ms: milliseconds.optional(),
  }),
  'ui.mfg.start_view': z.strictObject({ view: shortKey }),
  'ui.mfg.queue_opened': z.strictObject({ queue: oneOf(UI_MFG_QUEUES) }),
  'ui.mfg.setup_step': z.strictObject({ step: shortKey, state: setupState }),
  'ui.mfg.role_template_used': z.strictObject({
    /** The template's key without "manufacturing_": most whole keys are too long, and the event would be dropped. */
    template: shortKey,
  }),
  'ui.mfg.command': z.strictObject({
    action: commandAction,
    step: oneOf(['opened', 'done', 'failed', 'abandoned']),
    reason: reason.optional(),
    channel: oneOf(manufacturingChannels).optional(),
    ms: milliseconds.optional(),
  }),
  'ui.mfg.blocked_reason_shown': z.strictObject({ action: commandAction, reason }),
  'ui.mfg.source_status_opened': z.strictObject({ state: shortKey }),
  'ui.mfg.load_slow': z.strictObject({ seconds }),
  'ui.mfg.load_failed': z.strictObject({ seconds: seconds.optional() }),
  'ui.mfg.home_widget_opened': z.strictObject({ target: shortKey }),
  'ui.mfg.terminal_tap': z.strictObject({
    action: oneOf(['cook_done', 'pause', 'resume', 'stage_done', 'undo']),
    offline: flag,
  }),
  'ui.mfg.demand_state_shown': z.strictObject({ state: shortKey, count }),
  'ui.mfg.plan_saved': z.strictObject({ cells: count, failed: count }),
  'ui.mfg.plan_prefilled': z.strictObject({ cells: count }),
  'ui.mfg.order_opened': z.strictObject({ source: shortKey }),
  'ui.mfg.overview_opened': z.strictObject({ period: shortKey }),
  'ui.mfg.attention_clicked': z.strictObject({ type: shortKey }),
  'ui.mfg.list_search': z.strictObject({ list: shortKey, by: oneOf(['code', 'name']) }),
  'ui.mfg.list_filter_used': z.strictObject({ list: shortKey, filter: shortKey }),
  'ui.mfg.accounting_viewed': z.strictObject({
    section: oneOf(['read', 'write', 'changes']),
    code: shortKey.optional(),
  }),
  'ui.mfg.dist_filter_used': z.strictObject({ facet: shortKey }),
  'ui.mfg.dist_product_linked': z.strictObject({ count }),
  'ui.mfg.sync_pair': z.strictObject({ action: oneOf(['confirm', 'reject', 'reassign']), kind: shortKey }),
  'ui.mfg.view_used': z.strictObject({
    action: oneOf(['open', 'save', 'export', 'pivot']),
    kind: oneOf(['ready', 'own', 'shared']),
  }),

  'ui.msg.chat_opened': z.strictObject({
    from: oneOf([
      'list',
      'search',
      'link',
      'history',
      'push',
      'notification',
      'dock',
      'deeplink',
      'new_chat',
      'person',
    ]),
    anchor: oneOf(['unread', 'bottom', 'message']),
    client,
  }),
  'ui.msg.tab_viewed': z.strictObject({
    tab: oneOf([
      'chats',
      'waiting',
      'mail',
      'center',
      'inbox',
      'calls',
      'services',
      'profile',
      'people',
      'dashboards',
      'settings',
    ]),
    client,
  }),
  'ui.msg.action_used': z.strictObject({
    action: oneOf([
      'reply',
      'forward',
      'edit',
      'delete',
      'react',
      'copy',
      'copy_link',
      'pin',
      'remind',
      'to_task',
      'translate',
      'transcribe',
      'select',
      'comment',
    ]),
    via: oneOf(['hover', 'context', 'longpress', 'keyboard', 'double_click', 'swipe', 'menu']),
    client,
  }),
  'ui.msg.search_done': z.strictObject({
    scope: oneOf(['chats', 'messages', 'people', 'all']),
    results_bucket: oneOf(UI_RESULTS_BUCKETS),
    ms_bucket: oneOf(UI_SEARCH_MS_BUCKETS),
    client,
  }),
  'ui.msg.conn_state_shown': z.strictObject({ state: oneOf(['offline', 'syncing', 'online', 'restored']), client }),
  'ui.msg.first_reply': z.strictObject({ ms_bucket: oneOf(UI_REPLY_MS_BUCKETS), client }),
  'ui.msg.tap_retry': z.strictObject({ screen: oneOf(['tabs', 'chat_list']), client }),
  'ui.msg.notify_paused': z.strictObject({
    preset: oneOf(['m30', 'h1', 'h8', 'day', 'week', 'forever', 'until_morning', 'custom', 'off']),
    scope: oneOf(['all', 'chat']),
    client,
  }),
  'ui.call.incoming_action': z.strictObject({
    action: oneOf(['accept', 'accept_audio', 'decline', 'dismissed', 'reply_text', 'ignored']),
    surface: oneOf(['card', 'os_notification', 'mini_window', 'callkit', 'push']),
    ms_bucket: oneOf(UI_RING_MS_BUCKETS),
    client,
  }),
  'ui.call.outcome_shown': z.strictObject({
    outcome: oneOf(['ended', 'no_answer', 'declined', 'busy', 'failed', 'cancelled']),
    media: callMedia,
    client,
  }),
  'ui.msg.update_prompt': z.strictObject({
    action: oneOf(['shown', 'tapped', 'dismissed']),
    mandatory: flag,
    client,
  }),
  'ui.msg.inbox_viewed': z.strictObject({ from: oneOf(['tab', 'badge', 'push', 'digest', 'deeplink']), client }),
  'ui.msg.inbox_triaged': z.strictObject({
    action: oneOf(['done', 'snooze', 'unread', 'undo']),
    via: oneOf(['key', 'swipe', 'click', 'menu']),
    client,
  }),
  'ui.msg.link_opened': z.strictObject({
    kind: oneOf(['chat', 'message']),
    landed: oneOf(['app', 'browser', 'web']),
    client,
  }),

  'ui.srv.create_started': z.strictObject({ path: oneOf(['blank', 'copy', 'ai', 'template']) }),
  'ui.srv.launch_clicked': z.strictObject({ from: oneOf(['card', 'header']) }),
  'ui.srv.link_copied': z.strictObject({ kind: oneOf(['main', 'language']) }),
  'ui.srv.self_test': z.strictObject({ via: oneOf(['tab', 'link']) }),
  'ui.srv.results_viewed': z.strictObject({ from: oneOf(['editor', 'link']) }),
  'ui.srv.interview_reviewed': z.strictObject({ action: oneOf(['verify', 'exclude', 'include', 'misuse']) }),
  'ui.srv.export': z.strictObject({ result: oneOf(['ok', 'error']) }),
  'ui.srv.report_shared': z.strictObject({ scope: oneOf(['all', 'some']) }),
  'ui.srv.report_opened': z.strictObject({ by: oneOf(['author', 'other']) }),
});

/**
 * Taken from the keys of the object, so removing or renaming an entry turns each use of the old
 * name in typed code into a compile error.
 */
export type UiEventName = keyof typeof uiEventProps;
/**
 * The properties as they are after parsing. For 'ui.fin.load_slow' this is an object with the
 * number `seconds`. Given a union of names it yields a union of their properties, which no longer
 * tells which name each belongs to, so pass a single name where the pairing matters.
 */
export type UiEventProps<Name extends UiEventName> = z.infer<(typeof uiEventProps)[Name]>;
