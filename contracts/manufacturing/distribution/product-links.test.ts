/*
 * Checks that an ignored name is accepted only without an item, starting from a link that leaves
 * `ignored` and the conversion factor to their defaults.
 */
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zDistributionProductLinkInput } from './product-links.ts';

const link = { country: 'RS', distributor: 'North', source_name: 'Jam 300 g', item_id: id };

testChanges('a product link', zDistributionProductLinkInput, link, [
  [{ ignored: true }, ['An ignored name has no item']],
  [{ ignored: true, item_id: null }, []],
]);
