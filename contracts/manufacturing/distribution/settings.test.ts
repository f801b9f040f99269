/*
 * Checks the rules that span the whole distribution setting: its rates must share its base
 * currency, and no currency or outlet may occur twice.
 */
import { testChanges } from '../../testing/issues.ts';
import { zDistributionSettings } from './settings.ts';

const rate = { currency: 'RSD', base_currency: 'EUR', units_per_base: 117.2, as_of: '2024-02-29', source: 'Bank' };
const location = {
  country: 'RS',
  distributor: 'North',
  outlet: 'Straße 1',
  source_customer: 'A B',
  source_city: 'C',
  city: '',
  chain: '',
  address: '',
  lat: 44.8,
  lng: 20.5,
  precision: 'exact',
  kind: 'retail',
  source: 'Visit',
  as_of: '2024-02-29',
};
const settings = { base_currency: 'EUR', radius_km: 1, rates: [rate], locations: [location] };
/**
 * Puts a changed copy before the unchanged location, so the two clash unless the change alters the
 * outlet's key.
 */
const beside = (change: object) => ({ locations: [{ ...location, ...change }, location] });
const duplicate = 'Duplicate currency or outlet';

// Capitals turn "ß" into "SS", so "Straße 1" and "STRASSE 1" are the same outlet. The shown city,
// chain and address are not part of the key, so changing them still leaves a duplicate.
testChanges('the dashboard’s setting', zDistributionSettings, settings, [
  [{ base_currency: null }, ['Rate base mismatch']],
  [{ base_currency: null, rates: [] }, []],
  [{ rates: [rate, rate] }, [duplicate]],
  [{ base_currency: 'USD', rates: [rate, rate], ...beside({}) }, ['Rate base mismatch', duplicate]],
  [{ rates: [{ ...rate, as_of: '2024-13-01' }] }, ['rates.0.as_of: custom']],
  [beside({ distributor: ' north', outlet: 'STRASSE 1', source_customer: 'a b ', source_city: 'c' }), [duplicate]],
  [beside({ city: 'Niš', chain: 'Corner', address: 'Main street' }), [duplicate]],
  [beside({ country: 'ME' }), []],
  [beside({ source_customer: 'A', source_city: 'B C' }), []],
]);
