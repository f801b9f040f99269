/*
 * Checks that a sweep page may enqueue as many as it scanned, but no more.
 */
import { testChanges } from '../../testing/issues.ts';
import { zDocumentProviderWebhookSweepPage } from './file-webhooks.ts';

testChanges('a page of the sweep', zDocumentProviderWebhookSweepPage, { nextCursor: null, scanned: 4, enqueued: 4 }, [
  [{ enqueued: 5 }, ['custom']],
]);
