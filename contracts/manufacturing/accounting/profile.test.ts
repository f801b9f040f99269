/*
 * Tests which header slots and values a kind's profile accepts. A value may be an id or a source
 * name, so a malformed name fails as a union, while an unknown slot fails by its key.
 */
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zManufacturingAccountingProfileSettings } from './profile.ts';

const withHeader = (header: object) => ({ kinds: { shipment: { document: null, header } } });

// Letters beyond ASCII and a leading underscore are accepted in a name; a hyphen or a leading
// digit is not.
testChanges('a profile', zManufacturingAccountingProfileSettings, { version: 1, profile: 'erp25', kinds: {} }, [
  [withHeader({ warehouse: id, operation: 'Реализация_1', division: '_main' }), []],
  [withHeader({ operation: 'sale-1' }), ['kinds.shipment.header.operation: invalid_union']],
  [withHeader({ operation: '1sale' }), ['kinds.shipment.header.operation: invalid_union']],
  [withHeader({ customer: id }), ['kinds.shipment.header.customer: invalid_key']],
]);
