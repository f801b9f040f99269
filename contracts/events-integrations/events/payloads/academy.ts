// Courses, classes and what their students do.
import * as z from 'zod';
import { zId, zLocalized } from '../../../base-calls/base-types.ts';
import { flag, integer, list, oneOf, text, textMap } from '../../../validation/vocabulary.ts';
import { zCertificateSubject } from '../../../work/academy/certificates.ts';
import { zCourseAccessMode, zCourseVisibility } from '../../../work/academy/courses.ts';

/**
 * Fields shared by four class events, two of which add one of their own. They are kept as a plain
 * object so that they can be spread into each record; a field added here becomes part of all four
 * events, and a required one makes senders of each supply it.
 */
const classNotice = { slot_id: zId, occurs_at: text(), notify_user_id: zId, room: textMap, when: text() };
/**
 * Grading and returning a submission carry the same fields. Only `submission_id` is required, so a
 * handler must cope with an event that names neither course nor lesson.
 */
const reviewedSubmission = {
  submission_id: zId,
  course_id: zId.optional(),
  lesson_id: zId.optional(),
  lesson: textMap.optional(),
};

/**
 * A nullable field must be present, an optional one may be missing, and the two aren't
 * interchangeable: `academy.course_assigned` takes `due_at: null` but not its absence,
 * `academy.enrollment_reminded` the reverse. Dates such as `due_at` and `occurs_at` are declared
 * as text, not as `zTimestamp`, so check them before computing with them. In
 * `academy.answer_waiting` nothing ties `kind` to `submission_id` or `drawing_id`, and both may be
 * null. Key names matter beyond this table: `course_id` makes a graph node and `request_id` is
 * kept out of the graph, so renaming either changes what is drawn.
 */
export const academyPayloads = {
  'academy.course_assigned': z.object({ course_id: zId, learner_user_id: zId, due_at: text().nullable() }),
  'academy.student_invited': z.object({ student_user_id: zId, course_id: zId }),
  'academy.question_asked': z.object({
    question_id: zId,
    course_id: zId,
    notify_user_id: zId.optional(),
    to: z.literal('course_instructors').optional(),
    /** Any keys: unlike the `course` of other events, it may lack "en". */
    course: textMap.optional(),
  }),
  'academy.class_reminder': z.object(classNotice),
  'academy.class_booked': z.object({ ...classNotice, pinned: flag }),
  'academy.class_unbooked': z.object({ ...classNotice, reason: text() }),
  'academy.class_available': z.object(classNotice),
  'academy.attendance_warning': z.object({ student_user_id: zId, misses: integer() }),
  'academy.answer_waiting': z.object({
    course_id: zId,
    learner_user_id: zId,
    kind: oneOf(['first', 'followup', 'drawing']),
    submission_id: zId.nullable(),
    drawing_id: zId.nullable(),
    count: integer(),
    course: zLocalized,
  }),
  'academy.review_overdue': z.object({
    course_id: zId,
    learner_user_id: zId,
    stage: z.literal([1, 2]),
    count: integer(),
    oldest_at: text(),
    course: zLocalized,
  }),
  'academy.access_requested': z.object({ request_id: zId, course_id: zId, learner_user_id: zId }),
  'academy.access_decided': z.object({
    request_id: zId,
    course_id: zId,
    learner_user_id: zId,
    approved: flag,
    due_at: text().nullable(),
  }),
  'academy.enrollment_due_soon': z.object({
    enrollment_id: zId,
    course_id: zId,
    learner_user_id: zId,
    due_at: text(),
    days_left: integer(),
    course: zLocalized.optional(),
    due: textMap.optional(),
  }),
  'academy.enrollment_reminded': z.object({
    enrollment_id: zId,
    course_id: zId,
    learner_user_id: zId,
    due_at: text().optional(),
    course: zLocalized.optional(),
    due: textMap.optional(),
  }),
  'academy.enrollment_overdue': z.object({
    enrollment_id: zId,
    course_id: zId,
    learner_user_id: zId,
    due_at: text(),
    course: zLocalized.optional(),
    due: textMap.optional(),
  }),
  'academy.student_access_closed': z.object({
    learner_user_id: zId,
    reason_id: zId,
    reason_code: text().nullable(),
    test: flag,
  }),
  'academy.student_access_reopened': z.object({ learner_user_id: zId }),

  'assignment.submitted': z.object({ submission_id: zId, assignment_id: zId, learner_user_id: zId }),

  'certificate.issued': z.object({
    certificate_id: zId,
    subject_type: zCertificateSubject,
    subject_id: zId,
    learner_user_id: zId,
  }),

  'classroom.session_started': z.object({ session_id: zId, course_id: zId.nullable(), classroom_id: zId.optional() }),
  'classroom.session_ended': z.object({
    session_id: zId,
    course_id: zId.nullable(),
    classroom_id: zId.optional(),
    auto: flag.optional(),
  }),
  'classroom.attended': z.object({ session_id: zId, user_id: zId }),

  'course.published': z.object({ course_id: zId }),
  'course.draft_generated': z.object({ course_id: zId, agent_run_id: zId, blocks: integer(0) }),
  'course.updated': z.object({ course_id: zId, fields: list(text(), 1) }),
  'course.archived': z.object({ course_id: zId }),
  'course.visibility_changed': z.object({ course_id: zId, visibility: zCourseVisibility }),
  'course.audience_changed': z.object({ course_id: zId, access_mode: zCourseAccessMode, show_locked: flag }),
  'course.completed': z.object({ enrollment_id: zId, course_id: zId, learner_user_id: zId }),

  'enrollment.created': z.object({ enrollment_id: zId, course_id: zId, learner_user_id: zId }),

  'lesson.completed': z.object({ enrollment_id: zId, lesson_id: zId }),

  'path.completed': z.object({ path_id: zId, learner_user_id: zId }),

  'quiz.attempt_completed': z.object({ attempt_id: zId, quiz_id: zId, learner_user_id: zId, passed: flag }),

  'submission.graded': z.object(reviewedSubmission),
  'submission.returned': z.object(reviewedSubmission),
};
