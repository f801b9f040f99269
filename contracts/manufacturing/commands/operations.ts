/*
 * Sets the shape of a journal entry: a tenant record extended with the request, the actor, the
 * read scope and what was done.
 */
import type * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { oneOf, valueMap } from '../../validation/vocabulary.ts';
import { actorFields, readScope, zManufacturingTenantRecord } from '../fields.ts';

/**
 * Both the schema's `kind` and the type below derive from this list. The schema doesn't tie the
 * contents of `payload` or `result` to the kind.
 */
export const manufacturingOperationKinds = [
  'transfer',
  'produce',
  'accept',
  'quality',
  'ship',
  'material',
  'receipt',
  'timer',
  'approve',
  'order',
] as const;
export type ManufacturingOperationKind = (typeof manufacturingOperationKinds)[number];

/** An executed command in the journal. */
export const zManufacturingOperation = zManufacturingTenantRecord.extend({
  request_id: zId,
  ...actorFields,
  read_scope: readScope,
  kind: oneOf(manufacturingOperationKinds),
  job_id: zId.nullable(),
  lot_id: zId.nullable(),
  payload: valueMap,
  result: valueMap,
});
export type ManufacturingOperation = z.infer<typeof zManufacturingOperation>;
