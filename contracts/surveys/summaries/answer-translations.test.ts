/*
 * Checks that each item's id is unique and is that of its category, or of its answer where the
 * category is null.
 */
import { testChanges } from '../../testing/issues.ts';
import { hash, id, otherId } from '../../testing/samples.ts';
import { zSurveyTextTranslationRequest } from './answer-translations.ts';

const answer = { id, answer_id: id, category_id: null, source_locale: 'de', text: 'Zu teuer', source_hash: hash };
const category = { ...answer, id: otherId, category_id: otherId };
const mismatch = 'Duplicate or mismatched translation item';

// In turn: a repeated id, an answer under a foreign id, and a category under its answer's id.
testChanges(
  'a request to translate an answer and its category',
  zSurveyTextTranslationRequest,
  { locale: 'en', items: [answer, category] },
  [
    [{ items: [answer, answer] }, [mismatch]],
    [{ items: [{ ...answer, id: otherId }] }, [mismatch]],
    [{ items: [{ ...category, id }] }, [mismatch]],
  ],
);
