/*
 * Gathers the field maps of the core, accounting, floor, order, planning, purchasing, shipping and
 * stock contracts into one frozen table of commands, keyed by action. `command` turns a field map
 * into a strict payload schema, adds the shared channel and the rules that span several fields,
 * and pairs it with the capabilities that allow the action. The list of actions, the payload type
 * and the permission check are derived from that table, so a new row reaches all three at once.
 * Nothing here carries out a command: the code only describes what may be sent and by whom.
 */
import * as z from 'zod';
import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { ownEntry } from '../../validation/constants.ts';
import { allOrNone, findings, oneOf } from '../../validation/vocabulary.ts';
import { accountingSyncCommandPayloads as accounting } from '../accounting/decisions.ts';
import { manufacturingMaterialAllocationPayloads as allocation } from '../accounting/material-allocation.ts';
import { manufacturingFloorCommandPayloads as floor } from '../floor/commands.ts';
import { manufacturingOrderCommandPayloads as orders } from '../orders/commands.ts';
import { manufacturingDemandCommandPayloads as demand } from '../planning/sales-plans.ts';
import { manufacturingPurchasingCommandPayloads as purchasing } from '../purchasing/commands.ts';
import { manufacturingShippingCommandPayloads as shipping } from '../shipping/commands.ts';
import { manufacturingCountCommandPayloads as counts } from '../stock/counts.ts';
import { manufacturingQualityCommandPayloads as quality } from '../stock/quality-commands.ts';
import { manufacturingStockCommandPayloads as stock } from '../stock/shelf-life.ts';
import { manufacturingChannels } from './channels.ts';
import { corePayloads as core, optionalNote } from './payloads.ts';

/**
 * These constants keep their literal types, so `command` can check them against `Capability`: a
 * misspelt one fails to compile at the rows that use it.
 */
const SETTINGS = 'manufacturing.settings';
const PLAN = 'manufacturing.plan';
/**
 * Holding it allows more than reading: it is also the capability listed for changes such as
 * `set_tail_policy`, `confirm_pair` and `map_counterparty`.
 */
const VIEW = 'manufacturing.view';
const APPROVE = 'manufacturing.approve';
const DISPATCH = 'manufacturing.dispatch';
const OPERATE = 'manufacturing.operate';
const WAREHOUSE = 'manufacturing.warehouse';
const QUALITY = 'manufacturing.quality';
const PURCHASE = 'manufacturing.purchase';
const SHIP = 'manufacturing.ship';

/**
 * One schema object shared by all the payloads. A command may leave the channel out, but one that
 * is given must be in `manufacturingChannels`.
 */
const channel = oneOf(manufacturingChannels).optional();

/**
 * The raw shape that `command` closes. Having the channel in the type lets a rule read it beside
 * the command's own fields.
 */
type Closed<Fields> = Fields & { channel: typeof channel };
/**
 * What a rule sees: the values after parsing, with transforms and defaults applied. It works on a
 * bare field map, so a rule such as `namesBothVersions` can be typed before its schema exists. In
 * `command` it stands under `NoInfer`, which leaves `Fields` to be inferred from the `fields`
 * argument alone.
 */
type Read<Fields extends z.ZodRawShape> = z.output<z.ZodObject<Fields, z.core.$strict>>;

/** A row of the registry. Its payload takes these fields and the channel, and nothing else. */
function command<
  const Action extends string,
  const Capabilities extends readonly [Capability, ...Capability[]],
  Fields extends z.ZodRawShape,
>(
  action: Action,
  capabilities: Capabilities,
  fields: Fields,
  ...rules: z.core.$ZodCheck<NoInfer<Read<Closed<Fields>>>>[]
) {
  // The channel is spread in last, so it would replace a field of that name in `fields`. Being
  // strict, the schema reports an unknown key as an issue instead of dropping it.
  const payload = z.strictObject<Closed<Fields>>({ ...fields, channel });
  // The tuple type demands at least one capability, so there is a first one. For `set_minimum`,
  // with settings and plan, it is `manufacturing.settings`, although the plan capability allows
  // the action just as well.
  const capability: Capabilities[0] = capabilities[0];
  // Freezing is shallow, which is why the list of capabilities is frozen on its own here and the
  // whole registry once more below. Rules are attached with `check`, which returns a new schema; a
  // row without rules keeps the plain one.
  return Object.freeze({
    action,
    /** The first of `capabilities` only: don't decide access by it. */
    capability,
    /** Any one of them allows the action. */
    capabilities: Object.freeze(capabilities),
    payload: rules.length > 0 ? payload.check(...rules) : payload,
  });
}

/**
 * Puts the registry's optional note in place of whatever `note` the fields bring, because it is
 * spread last. The result is a new object, so the imported field map stays as it was for its other
 * users.
 */
const withNote = <Fields extends z.ZodRawShape>(fields: Fields) => ({ ...fields, note: optionalNote });

/**
 * Typed by `confirm_pair` but also used for `reject_pair`, so both payloads must keep the two
 * version fields in compatible types.
 */
const namesBothVersions = findings(function* (pair: Read<typeof accounting.confirm_pair>) {
  // The message appears when just one of the two versions is given. This rule lets a pair with
  // neither of them through.
  if (!allOrNone(pair.expected_document_version, pair.expected_link_version))
    yield 'Both original comparison versions are required';
});

/**
 * Guards counts that must cover everything: an initial count, and one taken from an accounting
 * snapshot. An ordinary recount may be narrowed to some items or to one kind.
 */
const opensWholeStock = findings(function* (count: Read<typeof counts.count_open>) {
  // Only undefined means unfiltered, so even an empty `item_ids` counts as a filter here.
  const isFiltered = count.item_ids !== undefined || count.item_kind !== undefined;
  // An initial count passes only as an unfiltered recount. Otherwise the filter matters for a
  // snapshot alone: with `initial` false and an `item_kind`, source "recount" passes and
  // "accounting_snapshot" is refused.
  const isRefused = count.initial
    ? count.source !== 'recount' || isFiltered
    : count.source === 'accounting_snapshot' && isFiltered;
  // Both branches share this message, so an initial count with the wrong source gets it too, even
  // when it has no filter.
  if (isRefused) yield 'Opening count requires full platform scope';
});

/** Every change that a client can ask for. Telemetry repeats the actions in this order. */
export const manufacturingCommands = Object.freeze({
  create_recipe_version: command('create_recipe_version', [SETTINGS], core.create_recipe_version),
  set_recipe_effective_from: command('set_recipe_effective_from', [SETTINGS], core.set_recipe_effective_from),
  save_item: command('save_item', [SETTINGS], core.save_item),
  set_minimum: command('set_minimum', [SETTINGS, PLAN], core.set_minimum),
  set_shelf_life: command('set_shelf_life', [SETTINGS], stock.set_shelf_life),
  set_shelf_life_rule: command('set_shelf_life_rule', [VIEW], stock.set_shelf_life_rule),
  save_plan: command('save_plan', [PLAN], core.save_plan),
  save_order: command('save_order', [PLAN], core.save_order),
  confirm_order: command('confirm_order', [PLAN], core.confirm_order),
  cancel_order: command('cancel_order', [PLAN], core.cancel_order),
  amend_order_line: command('amend_order_line', [PLAN], core.amend_order_line),
  reserve_order: command('reserve_order', [PLAN], orders.reserve_order),
  reassign_promise: command('reassign_promise', [PLAN], orders.reassign_promise),
  set_tail_policy: command('set_tail_policy', [VIEW], orders.set_tail_policy),
  ship_order: command('ship_order', [WAREHOUSE, SHIP], core.ship_order),
  create_job: command('create_job', [PLAN], core.create_job),
  approve_job: command('approve_job', [APPROVE], core.approve_job),
  assign_job: command('assign_job', [DISPATCH], core.assign_job),
  timer: command('timer', [OPERATE], core.timer),
  finish_stage: command('finish_stage', [OPERATE], core.finish_stage),
  transfer: command('transfer', [OPERATE], core.transfer),
  accept: command('accept', [WAREHOUSE], core.accept),
  quality: command('quality', [QUALITY], core.quality),
  issue_material: command('issue_material', [WAREHOUSE], core.issue_material),
  return_material: command('return_material', [OPERATE], core.return_material),
  produce: command('produce', [OPERATE], core.produce),
  complete_job: command('complete_job', [DISPATCH], core.complete_job),
  create_purchase: command('create_purchase', [PURCHASE], purchasing.create_purchase),
  cancel_purchase: command('cancel_purchase', [PURCHASE], withNote(purchasing.cancel_purchase)),
  close_purchase_line: command('close_purchase_line', [PURCHASE], core.close_purchase_line),
  order_purchase: command('order_purchase', [PURCHASE], core.order_purchase),
  receive_purchase: command('receive_purchase', [WAREHOUSE], withNote(purchasing.receive_purchase)),
  receive_unplanned: command('receive_unplanned', [WAREHOUSE], withNote(purchasing.receive_unplanned)),
  return_to_supplier: command('return_to_supplier', [WAREHOUSE], withNote(purchasing.return_to_supplier)),
  save_supplier_terms: command('save_supplier_terms', [PURCHASE, SETTINGS], purchasing.save_supplier_terms),
  confirm_pair: command('confirm_pair', [VIEW], accounting.confirm_pair, namesBothVersions),
  reject_pair: command('reject_pair', [VIEW], accounting.reject_pair, namesBothVersions),
  assign_material_issue: command('assign_material_issue', [WAREHOUSE], allocation.assign_material_issue),
  resolve_material_issue: command('resolve_material_issue', [WAREHOUSE], allocation.resolve_material_issue),
  assign_document: command('assign_document', [VIEW], accounting.assign_document),
  relink_document: command('relink_document', [VIEW], accounting.relink_document),
  map_counterparty: command('map_counterparty', [VIEW], accounting.map_counterparty),
  save_area: command('save_area', [SETTINGS], floor.save_area),
  save_stage: command('save_stage', [SETTINGS], floor.save_stage),
  save_stage_transitions: command('save_stage_transitions', [SETTINGS], floor.save_stage_transitions),
  save_shift_calendar: command('save_shift_calendar', [SETTINGS], floor.save_shift_calendar),
  save_shift_day: command('save_shift_day', [DISPATCH], floor.save_shift_day),
  revoke_terminal: command('revoke_terminal', [DISPATCH], core.revoke_terminal),
  save_reason: command('save_reason', [SETTINGS], quality.save_reason),
  save_kind_settings: command('save_kind_settings', [SETTINGS], quality.save_kind_settings),
  write_off: command('write_off', [WAREHOUSE, QUALITY], withNote(quality.write_off)),
  report_stage_scrap: command('report_stage_scrap', [OPERATE], withNote(quality.report_stage_scrap)),
  approve_sales_plan: command('approve_sales_plan', [APPROVE], demand.approve_sales_plan),
  split_job: command('split_job', [APPROVE], demand.split_job),
  set_stock_target: command('set_stock_target', [SETTINGS], demand.set_stock_target),
  set_promo_lead_time: command('set_promo_lead_time', [SETTINGS], shipping.set_promo_lead_time),
  save_transport_kind: command('save_transport_kind', [SETTINGS], shipping.save_transport_kind),
  save_shipment: command('save_shipment', [PLAN, SHIP], shipping.save_shipment),
  remove_shipment: command('remove_shipment', [PLAN, SHIP], shipping.remove_shipment),
  assign_shipment: command('assign_shipment', [PLAN, SHIP], shipping.assign_shipment),
  tap: command('tap', [OPERATE], floor.tap),
  revert_own_mark: command('revert_own_mark', [OPERATE], floor.revert_own_mark),
  adjust_output: command('adjust_output', [OPERATE, DISPATCH], floor.adjust_output),
  ack_pause: command('ack_pause', [WAREHOUSE, DISPATCH], floor.ack_pause),
  cancel_job: command('cancel_job', [APPROVE, DISPATCH], floor.cancel_job),
  resolve_deviation: command('resolve_deviation', [QUALITY, DISPATCH], floor.resolve_deviation),
  count_open: command('count_open', [WAREHOUSE], counts.count_open, opensWholeStock),
  count_record: command('count_record', [WAREHOUSE], counts.count_record),
  count_post: command('count_post', [WAREHOUSE], counts.count_post),
  count_cancel: command('count_cancel', [WAREHOUSE], counts.count_cancel),
});

/**
 * Taken from the keys, not from the `action` inside each row. The two are written separately and
 * no type ties them together, so a new row must repeat its key exactly as the first argument of
 * `command`.
 */
export type ManufacturingCommandAction = keyof typeof manufacturingCommands;

/** The registry's keys, in its order. */
export const commandActions = Object.keys(manufacturingCommands) as ManufacturingCommandAction[];

/** An action's payload as its schema hands it out: trimmed, and with its defaults. */
export type ManufacturingCommandPayload<Action extends ManufacturingCommandAction> = z.output<
  (typeof manufacturingCommands)[Action]['payload']
>;

/** Whether somebody may send an action. What "*" means is left to `holds`; a text that is no action is never allowed. */
export function manufacturingCommandAllowed(action: string, holds: (capability: Capability) => boolean): boolean {
  // An action that isn't found gives an empty list, for which `some` below is false without asking
  // `holds` at all.
  const capabilities: readonly Capability[] = ownEntry(manufacturingCommands, action)?.capabilities ?? [];
  // Stops at the first capability that is held: for `ship_order`, somebody with the warehouse
  // capability is allowed before the shipping one is asked about. The arrow function passes on the
  // capability alone, without the index and array that `some` would add.
  return capabilities.some((capability) => holds(capability));
}
