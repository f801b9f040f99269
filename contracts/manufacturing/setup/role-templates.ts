/*
 * Builds the fixed list of manufacturing role templates, each a key with the capabilities that it
 * grants. A small helper puts the view capability in front of the others, so the storekeeper gets
 * manufacturing.view and manufacturing.warehouse. Its type parameters keep the literal keys and
 * let the compiler refuse an added capability that the catalogue lacks. The access wizard's
 * contracts accept only keys found in this list, so renaming or removing one makes them refuse
 * choices, previews and receipts that still carry it.
 */
import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { frozen } from '../../validation/constants.ts';

/** Whoever has a role in the module may look at it. */
const template = <const Key extends string, const More extends readonly Capability[]>(key: Key, more: More) =>
  ({ key, module: 'manufacturing', capabilities: ['manufacturing.view', ...more] }) as const;

/** The built-in roles that the access wizard gives to positions. */
export const manufacturingRoleTemplates = frozen([
  template('manufacturing_leader', ['manufacturing.analytics', 'stats.distribution.view']),
  template('manufacturing_production_manager', [
    'manufacturing.analytics',
    'manufacturing.plan',
    'manufacturing.approve',
    'manufacturing.dispatch',
    'manufacturing.operate',
  ]),
  template('manufacturing_shop_supervisor', ['manufacturing.dispatch', 'manufacturing.operate']),
  template('manufacturing_technologist', [
    'manufacturing.analytics',
    'manufacturing.quality',
    'manufacturing.settings',
  ]),
  template('manufacturing_storekeeper', ['manufacturing.warehouse']),
  template('manufacturing_purchaser', ['manufacturing.purchase']),
  template('manufacturing_logistician', [
    'manufacturing.analytics',
    'manufacturing.plan',
    'manufacturing.ship',
    'manufacturing.order_exception',
    'stats.distribution.view',
  ]),
  template('manufacturing_commercial', [
    'manufacturing.analytics',
    'manufacturing.plan',
    'manufacturing.order_exception',
    'stats.distribution.view',
    'stats.distribution.import',
  ]),
  template('manufacturing_operator', ['manufacturing.operate']),
  template('manufacturing_accounting_admin', ['manufacturing.settings']),
]);
/**
 * Derived from the list, so that a template added there joins the type by itself.
 */
export type ManufacturingRoleTemplate = (typeof manufacturingRoleTemplates)[number];
