/*
 * Pins down which JSON texts `parseManufacturingRejection` reads as a rejection, and that it
 * answers null for the others instead of throwing.
 */
import { expect, test } from 'vitest';
import { parseManufacturingRejection } from './rejections.ts';

// An extra key such as `hint` is dropped, but `field` must be present even when it is null.
test.each([
  ['{"code":"access_denied","field":null}', { code: 'access_denied', field: null }],
  ['{"code":"lot_expired","field":"lot_id","hint":1}', { code: 'lot_expired', field: 'lot_id' }],
  ['{"code":"access_denied"}', null],
  ['{"code":"ACCESS_DENIED","field":null}', null],
  ['["access_denied"]', null],
  ['access_denied', null],
  ['', null],
  [undefined, null],
])('the answer %j is read as the rejection %j', (json, rejection) =>
  expect(parseManufacturingRejection(json)).toEqual(rejection),
);
