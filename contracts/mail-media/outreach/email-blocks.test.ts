/*
 * Checks that a button's link is judged as written: an upper-case scheme passes, but a leading
 * blank, another scheme or a missing host fails.
 */
import { testChanges } from '../../testing/issues.ts';
import { zEmailBlock } from './email-blocks.ts';

testChanges('a call to action', zEmailBlock, { id: '1', type: 'cta', label: 'Buy', href: 'HTTPS://example.com' }, [
  [{ href: 'javascript:alert(1)' }, ['href: http(s) only']],
  [{ href: ' https://example.com' }, ['href: http(s) only']],
  [{ href: 'https://' }, ['href: invalid_format']],
  [{ href: 'example' }, ['href: invalid_format', 'href: http(s) only']],
]);
