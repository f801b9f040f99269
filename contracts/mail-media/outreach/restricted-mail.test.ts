/*
 * Checks that the reason 'erasure' is refused outside the erasure namespace, with the error placed
 * on `reason`, while a complaint passes in another namespace.
 */
import { testChanges } from '../../testing/issues.ts';
import { at, hash } from '../../testing/samples.ts';
import { zRestrictedEmailSuppression } from './restricted-mail.ts';

testChanges(
  'a suppression',
  zRestrictedEmailSuppression,
  { recipient_namespace: 'surveys', recipient_hash: hash, reason: 'complaint', created_at: at },
  [
    [{ reason: 'erasure' }, ['reason: Erasure suppression belongs to the CRM marketing namespace']],
    [{ reason: 'erasure', recipient_namespace: 'crm_contact_erasure' }, []],
  ],
);
