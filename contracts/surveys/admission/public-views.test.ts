/*
 * Checks which links a session may offer as its material: ftp and mailto addresses pass, while a
 * relative path and the javascript and data schemes are refused.
 */
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zSurveyPublicSession } from './public-views.ts';

const session = {
  id,
  locale: 'en',
  status: 'completed',
  is_test: false,
  question_index: 3,
  question_count: 3,
  current_question: null,
  completion_text: 'Thank you.',
  material_url: 'ftp://example.org/guide.pdf',
  idle_seconds: 60,
};

// Each row replaces only the link, so an issue can come from no other field.
testChanges('a finished session', zSurveyPublicSession, session, [
  [{ material_url: 'mailto:research@example.org' }, []],
  [{ material_url: '/guide.pdf' }, ['material_url: invalid_format']],
  [{ material_url: 'javascript:alert(1)' }, ['material_url: invalid_format']],
  [{ material_url: 'data:text/html,<script>alert(1)</script>' }, ['material_url: invalid_format']],
]);
