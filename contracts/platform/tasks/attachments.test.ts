import { testChanges } from '../../testing/issues.ts';
import { zTaskAttachment } from './attachments.ts';

const fileOrLink = 'attachment: ровно одно из path|url';

testChanges('an attachment', zTaskAttachment, { name: 'Plan', url: 'https://example.com/plan' }, [
  [{ path: '' }, []],
  [{ path: 'tasks/plan.pdf', url: undefined }, []],
  [{ path: 'tasks/plan.pdf' }, [fileOrLink]],
  [{ path: '', url: undefined }, [fileOrLink]],
  [{ path: 'tasks/plan.pdf', url: '' }, ['url: invalid_format']],
  [{ url: 'javascript:alert(1)' }, ['url: invalid_format']],
]);
