/*
 * Runs one mixed list of reasons through the write-off filter and checks what remains and in which
 * order.
 */
import { expect, test } from 'vitest';
import { at } from '../../testing/samples.ts';
import { manufacturingWriteOffReasons } from './reasons.ts';

test('a user is offered the write-off reasons in use that he may give, by position and then as people sort codes', () => {
  const usual = { purpose: 'write_off', write_off_scope: 'warehouse', sort: 10, archived_at: null } as const;
  const reasons = [
    { ...usual, code: 'a1' },
    { ...usual, code: 'a_b' },
    { ...usual, code: 'torn', sort: 9 },
    { ...usual, code: 'archived', archived_at: at },
    { ...usual, code: 'mould', write_off_scope: 'quality' as const },
    { ...usual, code: 'unscoped', write_off_scope: null },
    { ...usual, code: 'burnt', purpose: 'stage_scrap' as const },
  ];
  const offered = manufacturingWriteOffReasons(reasons, (capability) => capability !== 'manufacturing.quality');
  // The lower sort puts torn first. The other two tie at 10, and compareTexts places a_b before
  // a1, although plain code-unit order would put the digit first.
  expect(offered.map(({ code }) => code)).toEqual(['torn', 'a_b', 'a1']);
});
