/*
 * Shows that parsing itself trims and capitalises a grant's distributor, Cyrillic letters
 * included.
 */
import { expect, test } from 'vitest';
import { id } from '../../testing/samples.ts';
import { zDistributionAccessGrant } from './access.ts';

test('a grant keeps its distributor trimmed and in capitals', () =>
  expect(
    zDistributionAccessGrant.parse({ user_id: id, country: 'RS', distributor: ' Север d.o.o. ' }).distributor,
  ).toBe('СЕВЕР D.O.O.'));
