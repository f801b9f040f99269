/*
 * Pins down the limits of the course document and of the authoring's answers by laying small
 * changes over a valid sample and naming the issues expected of each.
 */
import { testChanges } from '../../testing/issues.ts';
import { id } from '../../testing/samples.ts';
import { zAcademyAuthorResponse } from './authoring.ts';
import { zKvdCourseV2 } from './course-document.ts';

const lesson = { title: 'Welcome', blocks: [{ type: 'text', body: 'Hello' }] };
const sectionsOf = (...sizes: number[]) =>
  sizes.map((length) => ({ title: 'Basics', lessons: Array.from({ length }, () => lesson) }));
/**
 * Two sections of 30 lessons make exactly 60, the most a course may have, so one lesson more tips
 * it over.
 */
const course = { format: 'kvd-course', version: 2, locale: 'de', title: 'Safety', sections: sectionsOf(30, 30) };
const tooMany = 'sections: Too many lessons';

// The total is checked on `sections` itself, so a wrong `version` doesn't hide it. One section of
// 61 breaks its own bound and the total, hence two issues.
testChanges('a course document', zKvdCourseV2, course, [
  [{ sections: sectionsOf(30, 31) }, [tooMany]],
  [{ sections: sectionsOf(61) }, ['sections.0.lessons: too_big', tooMany]],
  [{ version: '2', sections: sectionsOf(30, 31) }, ['version: invalid_value', tooMany]],
  [{ title: '' }, ['title: Text cannot be blank']],
  [{ title: '\u00a0\n' }, ['title: Text cannot be blank']],
  [{ title: `${'a'.repeat(300)} ` }, ['title: too_big']],
]);

// An unknown key inside the course is dropped, while one beside `task` is refused, since only the
// envelope is strict.
testChanges('a planned course', zAcademyAuthorResponse, { task: 'plan', run_id: id, result: course }, [
  [{ result: { ...course, mood: 'calm' } }, []],
  [{ mood: 'calm' }, ['unrecognized_keys']],
]);

const suggesting = (lesson: string, kind: string, length: number) => ({
  result: { suggestions: [{ lesson, kind, value: 'a'.repeat(length) }] },
});

testChanges(
  'a tidy response',
  zAcademyAuthorResponse,
  { task: 'tidy', run_id: id, ...suggesting('L07', 'summary', 200) },
  [
    [suggesting('L999', 'title', 201), []],
    [suggesting('L0', 'summary', 201), ['result.suggestions.0: Summary over 200']],
    [suggesting('L1000', 'title', 1), ['result.suggestions.0.lesson: invalid_format']],
  ],
);
