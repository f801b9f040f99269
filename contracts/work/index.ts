export * from './academy/assignments.ts';
export * from './academy/authoring.ts';
export * from './academy/certificates.ts';
export {
  COURSE_V2_LIMITS,
  type CourseV2Block,
  type CourseV2Lesson,
  type CourseV2Question,
  type KvdCourseV2,
  zCourseV2Block,
  zCourseV2Lesson,
  zCourseV2Question,
  zKvdCourseV2,
} from './academy/course-document.ts';
export * from './academy/courses.ts';
export * from './academy/enrolments.ts';
export * from './academy/learning-paths.ts';
export * from './academy/lesson-blocks.ts';
export * from './academy/lessons.ts';
export * from './academy/live-classes.ts';
export * from './academy/quizzes.ts';
export * from './academy/students.ts';
export * from './battle-plans.ts';
export * from './councils/councils.ts';
export * from './councils/initiatives.ts';
export * from './flow-boards/boards.ts';
export * from './flow-boards/cards.ts';
export * from './flow-boards/task-commands.ts';
export * from './flow-boards/work-states.ts';
export * from './organisation/captions.ts';
export * from './organisation/colours.ts';
export * from './organisation/persons.ts';
export * from './organisation/transfer-file.ts';
export * from './organisation/transfer-import.ts';
export * from './organisation/units.ts';
export * from './people/absences.ts';
export * from './people/person-cards.ts';
export * from './people/person-profile.ts';
export * from './people/qualifications.ts';
export * from './programmes/conditions.ts';
export * from './programmes/health.ts';
export * from './programmes/visible-nodes.ts';
export * from './recurrence/next-occurrence.ts';
export * from './recurrence/rule-text.ts';
export {
  RF_FIELD_KINDS,
  RF_FIELD_MAX_FILES,
  type RfAssigneeSource,
  type RfFieldKind,
  type RfRunAssigneeSource,
  type RfRunHealth,
  type RfRunStepLogAction,
  type RfStepKind,
  type RfTransitionOutcome,
  zRfAssigneeSource,
  zRfFieldKind,
  zRfRunAssigneeSource,
  zRfRunHealth,
  zRfRunStepLogAction,
  zRfStepKind,
  zRfTransitionOutcome,
} from './routed-flows/choices.ts';
export * from './routed-flows/stored-records.ts';
export * from './routed-flows/template-file.ts';
export * from './statistics/condition-guidance.ts';
export * from './statistics/dashboards.ts';
export * from './statistics/sources.ts';
export {
  type Stat,
  type StatCondition,
  type StatConditionRecord,
  type StatKind,
  type StatPeriod,
  type StatValue,
  statConditions,
  statKinds,
  statPeriods,
  zStat,
  zStatCondition,
  zStatConditionRecord,
  zStatKind,
  zStatPeriod,
  zStatValue,
} from './statistics/statistics.ts';
export * from './work-acts.ts';
