// Values for the fields that a test doesn't care about.

/** With letters in it, so that `id.toUpperCase()` is another spelling of the same record. */
export const id = 'a1b2c3d4-1111-4111-8111-111111111111';
export const otherId = 'b2c3d4e5-2222-4222-8222-222222222222';
export const thirdId = 'c3d4e5f6-3333-4333-8333-333333333333';
export const at = '2026-03-02T10:00:00Z';
export const later = '2026-03-02T11:00:00Z';
export const hash = 'a'.repeat(64);
export const entity = { id, created_at: at, updated_at: at };
