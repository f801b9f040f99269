/*
 * Holds the link fields of several schemas to one rule: a relative path to an upload passes, and a
 * script address is refused.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../testing/issues.ts';
import { entity, id } from '../testing/samples.ts';
import { zSubmission } from './academy/assignments.ts';
import { zCourseV2Block } from './academy/course-document.ts';
import { zLessonBlock } from './academy/lesson-blocks.ts';
import { zPersonMaterial, zPersonSocial } from './people/person-profile.ts';

const ofPerson = { ...entity, person_id: id };

// The submission is cut down to its one link field, so the row needn't supply the others.
test.each([
  ['a submission', zSubmission.pick({ attachment_url: true }), {}, 'attachment_url'],
  ["a lesson's video", zLessonBlock, { id, type: 'video' }, 'url'],
  ["a lesson's file", zLessonBlock, { id, type: 'file' }, 'url'],
  ["a document's video", zCourseV2Block, { type: 'video' }, 'url'],
  ["a document's file", zCourseV2Block, { type: 'file' }, 'url'],
  ['a material', zPersonMaterial, { ...ofPerson, kind: 'link', title: 'Talk' }, 'url'],
  ['a social account', zPersonSocial, { ...ofPerson, platform: 'blog' }, 'url'],
])('%s may link to a stored file, but not to a script', (_, schema, record, field) => {
  expect(issuesOf(schema, { ...record, [field]: 'uploads/talk.pdf' })).toEqual([]);
  // The leading space and the capitals matter: browsers ignore both when they read a scheme, so a
  // plain comparison with "javascript:" would let this value through.
  expect(issuesOf(schema, { ...record, [field]: ' JavaScript:alert(1)' })).toEqual([`${field}: invalid_format`]);
});
