// The payload fields of the actions that belong to no subject's own map.
// What is absent in a command stays absent, so fields that have a default in their record are written out anew.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { flag, list, oneOf, trimmedText } from '../../validation/vocabulary.ts';
import { zManufacturingItem } from '../catalogue/items.ts';
import { zManufacturingRecipe } from '../catalogue/recipes.ts';
import { nonBlankNote, positiveQuantity } from '../fields.ts';
import { zManufacturingTimerAction } from '../floor/timers.ts';
import { zManufacturingOrder } from '../orders/orders.ts';
import { zManufacturingSalesPlan } from '../planning/sales-plans.ts';
import { zManufacturingQualityDecision, zManufacturingStageTransfer } from '../stock/lots.ts';
import {
  zManufacturingDate,
  zManufacturingNote,
  zManufacturingPeriod,
  zManufacturingQuantity,
  zManufacturingStageCode,
} from '../values.ts';

/**
 * Fields are taken from the record schemas by reference, so a command accepts the same values as
 * the record, and a limit changed there changes here too. A field with a default can't be reused
 * as it is, because parsing would fill it in.
 */
const item = zManufacturingItem.shape;
const recipe = zManufacturingRecipe.shape;
const plan = zManufacturingSalesPlan.shape;
const order = zManufacturingOrder.shape;

/**
 * May be left out or sent as null, and both pass.
 */
export const optionalNote = zManufacturingNote.nullish();
/**
 * Required, and a note of nothing but spaces is refused. Both recipe actions use it, so a recipe
 * can't get a new version or first day without a reason.
 */
const explanation = nonBlankNote();
/**
 * Serves as the new minimum and, in `save_item`, also as `minimum_pallets_before`. Leaving it out
 * is distinct from sending a value, since nothing is filled in.
 */
const minimumPallets = item.minimum_pallets.optional();
/**
 * Unlike a plain optional field this one also takes null, so a command can tell "not mentioned"
 * from "no value".
 */
const minimumQuantity = zManufacturingQuantity.nullish();
/**
 * Either absent or exactly 2; any other number is refused.
 */
const minimumVersion = z.literal(2).optional();
/**
 * Up to 100 ids. An empty list passes and stays an empty list, while an absent one stays absent.
 * `assign_job` takes it under two names, `members` and `team`.
 */
const crew = list(zId, 0, 100).optional();
/**
 * Issuing and returning material ask for the same three fields, so the action's name alone tells
 * the direction.
 */
const materialMove = { job_id: zId, lot_id: zId, quantity: positiveQuantity };

/**
 * Plain maps of fields by action, not finished schemas, so rules across fields have no place here;
 * that `problem_quantity` may not exceed `quantity` is checked with the envelope. `unwrap()` takes
 * the default off a record's field: `expected_metadata_revision` then has to be sent, and
 * `customer_reference` and `tail_policy` become optional without being filled in. Schemas borrowed
 * whole drop `request_id`, which the envelope carries. `quality_confirmed` accepts nothing but
 * true, and `produce` needs at least one input, whereas `leftovers` may be empty or absent.
 */
export const corePayloads = {
  create_recipe_version: {
    output_item_id: zId,
    version: recipe.version,
    output_quantity: recipe.output_quantity,
    ingredients: recipe.ingredients,
    instructions: recipe.instructions,
    previous_recipe_id: zId.nullish(),
    effective_from: zManufacturingDate.nullable(),
    note: explanation,
  },
  set_recipe_effective_from: {
    recipe_id: zId,
    expected_metadata_revision: recipe.metadata_revision.unwrap(),
    effective_from: zManufacturingDate.nullable(),
    note: explanation,
  },
  save_item: {
    id: zId.optional(),
    code: item.code,
    name: item.name,
    kind: item.kind,
    unit: item.unit,
    grams_per_unit: item.grams_per_unit,
    units_per_case: item.units_per_case,
    cases_per_pallet: item.cases_per_pallet,
    minimum_pallets: minimumPallets,
    minimum_quantity: minimumQuantity,
    nominal_cook_grams: item.nominal_cook_grams,
    minimum_pallets_before: minimumPallets,
    minimum_version: minimumVersion,
  },
  set_minimum: {
    item_id: zId,
    minimum_version: minimumVersion,
    minimum_pallets: minimumPallets,
    minimum_quantity: minimumQuantity,
  },
  save_plan: { item_id: zId, country: plan.country, period: plan.period, quantity: plan.quantity, note: optionalNote },
  // Without `shipment_id`: an order gets its vehicle through "assign_shipment".
  save_order: {
    id: zId.optional(),
    company_id: order.company_id,
    country: order.country,
    period: order.period,
    kind: order.kind,
    desired_at: order.desired_at,
    exception_reason: order.exception_reason,
    customer_reference: order.customer_reference.unwrap().optional(),
    tail_policy: order.tail_policy.unwrap().optional(),
    promo_starts_on: zManufacturingDate.nullish(),
    promo_ends_on: zManufacturingDate.nullish(),
    ship_by: zManufacturingDate.nullish(),
    lines: list(z.strictObject({ item_id: zId, quantity: positiveQuantity }), 1, 100),
  },
  confirm_order: { order_id: zId },
  cancel_order: { order_id: zId, note: optionalNote },
  amend_order_line: { order_id: zId, line_id: zId, quantity: positiveQuantity, note: zManufacturingNote },
  ship_order: {
    order_id: zId,
    line_id: zId,
    quantity: positiveQuantity,
    close_remainder: flag.optional(),
    note: optionalNote,
  },
  create_job: {
    proposal_period: zManufacturingPeriod.optional(),
    item_id: zId,
    recipe_id: zId.nullable(),
    quantity: positiveQuantity,
    shift_at: zTimestamp.nullable(),
    production_stage: zManufacturingStageCode.optional(),
  },
  approve_job: { job_id: zId, quantity: positiveQuantity.optional() },
  assign_job: { job_id: zId, responsible_user_id: zId, shift_at: zTimestamp.nullable(), members: crew, team: crew },
  timer: zManufacturingTimerAction.omit({ request_id: true }).shape,
  finish_stage: {
    job_id: zId,
    stage: zManufacturingStageCode,
    next_stage: zManufacturingStageCode.optional(),
    note: zManufacturingNote.optional(),
  },
  transfer: zManufacturingStageTransfer.omit({ request_id: true }).shape,
  accept: {
    lot_id: zId,
    quantity: positiveQuantity,
    quality_confirmed: z.literal(true),
    problem_quantity: zManufacturingQuantity.optional(),
    problem_note: zManufacturingNote.optional(),
  },
  quality: zManufacturingQualityDecision.omit({ request_id: true }).shape,
  issue_material: materialMove,
  return_material: materialMove,
  produce: {
    job_id: zId,
    quantity: positiveQuantity,
    lot_code: trimmedText(1, 100),
    note: optionalNote,
    inputs: list(z.strictObject({ lot_id: zId, quantity: positiveQuantity }), 1, 100),
  },
  complete_job: {
    job_id: zId,
    note: optionalNote,
    leftovers: list(z.strictObject({ lot_id: zId, action: oneOf(['return', 'consume']) }), 0, 100).optional(),
  },
  close_purchase_line: { line_id: zId, note: zManufacturingNote },
  order_purchase: { order_id: zId },
  revoke_terminal: { terminal_id: zId },
};
