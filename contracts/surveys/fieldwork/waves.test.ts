/*
 * Tests how a wave's method, source and categories must fit together. Each case lays its changes
 * over a valid exclusion wave and lists the expected messages in the order of the schema's
 * refinements.
 */
import { testChanges } from '../../testing/issues.ts';
import { entity, id, otherId } from '../../testing/samples.ts';
import { zSurveyWave } from './waves.ts';

const category = {
  id: 'price',
  labels: {},
  source_question_id: 'why',
  target_question_id: 'why',
  source_answer_ids: [id],
};
/**
 * `entity` supplies the wave's own id, which equals `id`; the source therefore has to be `otherId`
 * for the sample to be valid.
 */
const wave = {
  ...entity,
  study_id: id,
  version_id: id,
  number: 2,
  method: 'exclusion',
  source_wave_id: otherId,
  exclusion_categories: [category],
  categories_approved_by: null,
  categories_approved_at: null,
  status: 'draft',
};
const UNSOURCED = 'Exclusion requires a source wave and reviewed categories';
const PRELOADED = 'Open interviews cannot preload exclusion categories';

// An open interview must drop both the source and the categories: clearing only the source still
// fails. The last case shows that one failed refinement does not keep the next from reporting.
testChanges('an exclusion wave', zSurveyWave, wave, [
  [{ source_wave_id: null }, [UNSOURCED]],
  [{ exclusion_categories: [] }, [UNSOURCED]],
  [{ source_wave_id: id }, ['A wave cannot source itself']],
  [{ method: 'open_interview', source_wave_id: null, exclusion_categories: [] }, []],
  [{ method: 'open_interview', source_wave_id: null }, [PRELOADED]],
  [
    { method: 'open_interview', source_wave_id: id, exclusion_categories: [] },
    [PRELOADED, 'A wave cannot source itself'],
  ],
]);
