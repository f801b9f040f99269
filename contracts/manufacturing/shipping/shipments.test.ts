/*
 * Checks the fill percentage and overload of a vehicle, then runs samples of a transport kind and
 * a week row through their schemas, each set of changed fields paired with the messages it must
 * raise.
 */
import { expect, test } from 'vitest';
import { ZodError } from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { entity, id } from '../../testing/samples.ts';
import { manufacturingShipmentFill, zManufacturingShipmentWeekRow, zManufacturingTransportKind } from './shipments.ts';

// With 12.5 pallets for 10, 1250 / 10 gives 125 percent and (1250 - 1000) / 100 gives 2.5 over. In
// doubles 1.005 * 100 falls just short of 100.5, yet it must round to 101.
test.each([
  [0, 10, 0, 0],
  [12.5, 10, 125, 2.5],
  [7, 3, 233, 4],
  [33, 40, 83, 0],
  // Halves that doubles miss by a hair.
  [23, 40, 58, 0],
  [4.1, 20, 21, 0],
  [1.005, 1, 101, 0.01],
])('%d pallets in a vehicle for %i fill it to %i percent, with %d too many', (load, capacity, percent, overload) => {
  expect(manufacturingShipmentFill(load, capacity)).toEqual({ percent, overload });
});

test('neither a negative load nor a vehicle without room has a fill', () => {
  expect(() => manufacturingShipmentFill(-1, 10)).toThrow(ZodError);
  expect(() => manufacturingShipmentFill(1, 0)).toThrow(ZodError);
});

const badName = 'name: Transport names must be between 1 and 100 characters';
// The padded name has 102 characters but 100 once trimmed, which is the upper limit. One blank
// translation fails the whole name.
testChanges(
  'a transport kind',
  zManufacturingTransportKind,
  { ...entity, tenant_id: id, name: { en: ` ${'x'.repeat(100)} ` }, capacity_pallets: 33, archived_at: null },
  [
    [{ name: { en: 'Lorry', ru: ' ' } }, [badName]],
    [{ name: { en: 'x'.repeat(101) } }, [badName]],
  ],
);

testChanges(
  'a row of the week',
  zManufacturingShipmentWeekRow,
  {
    shipment_id: id,
    ship_on: '2026-03-02',
    transport_kind_id: id,
    label: null,
    capacity_pallets: 33,
    load_pallets: 0,
    overload_pallets: null,
    unmeasured_orders: 0,
    orders: [],
  },
  [
    [{ shipment_id: null, capacity_pallets: null }, []],
    [{ shipment_id: null }, ['Only a vehicle has a capacity']],
    [{ capacity_pallets: null }, ['Only a vehicle has a capacity']],
  ],
);
