/*
 * Checks that a batch refuses a repeated series and an expiry day that isn't in the calendar.
 */
import { testChanges } from '../../testing/issues.ts';
import { zAccountingSeriesBatch } from './series.ts';

/**
 * 2024 is a leap year, so 29 February passes here.
 */
const series = { external_id: 'a', label: null, expires_on: '2024-02-29', data_version: 'v1', deletion_mark: false };

testChanges('a batch of series', zAccountingSeriesBatch, { system: 'onec', series: [series] }, [
  [{ series: [series, { ...series, label: 'Other' }] }, ['A series appears once per batch']],
  [{ series: [{ ...series, expires_on: '2023-02-29' }] }, ['series.0.expires_on: invalid_format']],
]);
