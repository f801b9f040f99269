// What people decide about the documents that the platform can't settle alone.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import type { Capability } from '../../platform/access/capability-catalogue.ts';
import { heldKeys } from '../../platform/access/held-capabilities.ts';
import { frozen, ownEntry } from '../../validation/constants.ts';
import type { AccountingDocumentRole } from './document-roles.ts';
import { accountingSystem, dataVersion, externalId } from './fields.ts';
import type { ManufacturingAccountingKind } from './write-policy.ts';

/** The kinds of operation that a document of each role may record. */
export const accountingDocumentRoleKinds = frozen<Record<AccountingDocumentRole, ManufacturingAccountingKind[]>>({
  production: ['production'],
  material_issue: ['material_issue'],
  material_return: ['material_return'],
  transfer: ['material_issue', 'material_return'],
  receipt: ['purchase_receipt'],
  receipt_order: ['purchase_receipt'],
  shipment: ['shipment'],
  shipment_order: ['shipment'],
  write_off: ['quality'],
  customer_return: [],
  customer_order: [],
  supplier_order: [],
  supplier_return: ['supplier_return'],
  recount: ['recount'],
  regrade: [],
});

/** Any one of a role's capabilities lets a person decide its documents. */
export const accountingDocumentRoleCapabilities = frozen<Record<AccountingDocumentRole, Capability[]>>({
  production: ['manufacturing.dispatch', 'manufacturing.warehouse'],
  material_issue: ['manufacturing.warehouse'],
  material_return: ['manufacturing.warehouse'],
  transfer: ['manufacturing.warehouse'],
  receipt: ['manufacturing.purchase'],
  receipt_order: ['manufacturing.purchase'],
  supplier_order: ['manufacturing.purchase'],
  supplier_return: ['manufacturing.purchase'],
  shipment: ['manufacturing.warehouse', 'manufacturing.plan'],
  shipment_order: ['manufacturing.warehouse', 'manufacturing.plan'],
  customer_return: ['manufacturing.plan'],
  customer_order: ['manufacturing.plan'],
  write_off: ['manufacturing.quality', 'manufacturing.warehouse'],
  recount: ['manufacturing.warehouse'],
  regrade: ['manufacturing.warehouse'],
});

/** Capabilities are compared exactly: a caller whose holder has "*" expands it first. */
export const canDecideAccountingDocument = (role: string, held: readonly string[]): boolean =>
  ownEntry(accountingDocumentRoleCapabilities, role)?.some((capability) => heldKeys(held).includes(capability)) ??
  false;

const pairDecision = {
  link_id: zId,
  /** The document's data version as the person saw it. */
  expected_document_version: dataVersion.optional(),
  /** The link's `updated_at` as the person saw it. */
  expected_link_version: zTimestamp.optional(),
};

/** The fields of the commands that decide documents, which the registry closes into strict records. */
export const accountingSyncCommandPayloads = {
  confirm_pair: pairDecision,
  reject_pair: pairDecision,
  assign_document: {
    document_id: zId,
    operation_id: zId.optional(),
    job_id: zId.optional(),
    /** The document lies outside the platform. */
    outside: z.literal(true).optional(),
  },
  relink_document: { link_id: zId, operation_id: zId.nullable() },
  map_counterparty: { system: accountingSystem, counterparty_external_id: externalId, company_id: zId.nullable() },
};

/** How many targets an "assign_document" payload names. Its schema allows any number of the three. */
export const accountingAssignmentTargets = (payload: {
  document_id?: string;
  operation_id?: string | undefined;
  job_id?: string | undefined;
  outside?: true | undefined;
}): number => [payload.operation_id, payload.job_id, payload.outside].filter((target) => target !== undefined).length;
