// What an AI agent can ask to be done. The descriptions are all that its model learns beside the JSON Schema,
// so each rule that JSON Schema can't show stands in one.
import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { zCrmCompanyInteractionInput } from '../../crm/activities/activity.ts';
import { zCrmCompanyTaskInput } from '../../crm/activities/company-tasks.ts';
import { zCrmMcpCommand } from '../../crm/agent-commands/command.ts';
import { zCrmNegotiationCommand } from '../../crm/negotiations/command.ts';
import { documentProviderCreateIntent } from '../../finance-documents/document-provider/write-intent.ts';
import { dayByForm, integer, oneOf, text } from '../../validation/vocabulary.ts';
import { zConnectSendMessage } from '../connect/bodies/chat.ts';
import {
  zConnectStatAutoFilter,
  zConnectStatCondition,
  zConnectStatCreate,
  zConnectStatEnter,
  zConnectStatPatch,
  zConnectStatPeriodChange,
  zConnectStatRecalculate,
  zConnectStatTransfer,
  zConnectStatValuePatch,
  zConnectStatValuesBatch,
} from '../connect/bodies/statistics.ts';
import {
  type ConnectTaskPatch,
  zConnectTaskCreate,
  zConnectTaskFromMessage,
  zConnectTaskPatch,
  zConnectTaskTransition,
} from '../connect/bodies/tasks.ts';
import { zPublicClientRegistration, zStaffProvisionRequest } from './administration.ts';
import { translationStart, zTranslationMcpUpload } from './translation.ts';
import { designSubmission, scriptSubmission } from './webinar-submissions.ts';

/**
 * Drops two fields of the provider's request: the action has a `kind` of its own outside the
 * input, and the service supplies `commandId`. An agent that sends either gets an unrecognized
 * key. The rules in the description are written by hand and are enforced by the provider's schema,
 * so a change there has to be repeated here, or the model is told the wrong thing.
 */
const newDocument = documentProviderCreateIntent
  .omit({ kind: true, commandId: true })
  .describe(
    'name is a file name, not a path, and ends in .docx, .xlsx or .pptx in lower case. ' +
      "expectedPositionUpdatedAt is the position's updated_at as it was read, with at most six fractional digits.",
  );

/**
 * An empty string passes but null doesn't, unlike `next_at` and `lost_reason_id` below, which
 * accept null. describe() returns a new schema, so each field can add its own description without
 * altering this shared one.
 */
const dealText = text(0, 4000).optional();

/**
 * All six actions share this one shape, and each field of `data` is optional. Leaving `data` out
 * reads as {}, so a deal can be sent as won with just dealId, action and revision. Both objects
 * are strict: a misspelt `next_step` is refused and not silently lost. `revision` is a whole
 * number from 0 up, and the agent has to read the deal first to know it.
 */
const dealStep = z.strictObject({
  dealId: zId,
  action: oneOf(['complete', 'reschedule', 'stage', 'win', 'lose', 'reopen']).describe(
    'Complete or reschedule the next step, move the deal to a stage, close it as won or lost, or reopen it.',
  ),
  revision: integer(0).describe("The deal's revision as it was read."),
  data: z
    .strictObject({
      result: dealText.describe('What came of the last step.'),
      next_step: dealText.describe('What is to be done next.'),
      next_at: zTimestamp.nullish().describe('When the next step is due.'),
      stage_id: zId.optional().describe('The stage that the deal moves to.'),
      lost_reason_id: zId.nullish().describe("One of the CRM's listed reasons for a loss."),
      lost_reason: dealText.describe('The reason for a loss in words.'),
    })
    .default({}),
});

/**
 * The type check on these names makes a field that is renamed in the patch a compile error here.
 * It doesn't notice a field that is in no group, so a new patch field has to be added to one: sent
 * alone, it would count as no group and be refused.
 */
const taskEditGroups = [
  ['title', 'description'],
  ['due_at', 'start_at'],
  ['executor_position_id'],
] as const satisfies (keyof ConnectTaskPatch)[][];
/**
 * Made from the groups themselves, so what the model reads stays in step with what is checked. It
 * gives "(title, description), (due_at, start_at), (executor_position_id)".
 */
const groupsInWords = taskEditGroups.map((group) => `(${group.join(', ')})`).join(', ');

/**
 * Counts the groups that have at least one field sent and wants exactly 1. A title with a null
 * description touches one group and passes; a title with a null due_at touches two and is refused;
 * an empty patch touches none and is refused. The comparison is with undefined because null is a
 * real change, the clearing of a field. The rule is a function, which JSON Schema can't express,
 * so the description states it again.
 */
const taskEdit = zConnectTaskPatch
  .refine(
    (changes) => taskEditGroups.filter((group) => group.some((field) => changes[field] !== undefined)).length === 1,
    'Use one task edit group per approved action',
  )
  .describe(`Send fields of exactly one of these groups: ${groupsInWords}. Null clears a field.`);

/**
 * Builds one member of the union below: a strict object with its literal `kind`, the given fields
 * beside it and the purpose as its description. Ids of the thing acted on stand next to `input`,
 * not in it, so an input schema can be used as it is elsewhere. A key that a kind doesn't list is
 * refused, such as a taskId with "tasks.create". The fields are spread after `kind`, so none of
 * them may have that name, and no two actions may share a kind, since the union chooses by it.
 */
const action = <const Kind extends string, Fields extends z.ZodRawShape>(kind: Kind, purpose: string, fields: Fields) =>
  z.strictObject({ kind: z.literal(kind), ...fields }).describe(purpose);

/** One change that an agent can prepare and, once it is approved, execute. */
export const zPlatformMcpAction = z.discriminatedUnion('kind', [
  action('crm.command', 'Change CRM records, reference lists or settings, or import a batch: operation says which.', {
    input: zCrmMcpCommand.describe('A revision or a field named expected… holds the value exactly as it was read.'),
  }),
  action('admin.staff_provision', 'Give a person a staff account with these capabilities.', {
    input: zStaffProvisionRequest.omit({ dryRun: true }),
  }),
  action('admin.public_client_register', 'Register an application without a secret as a client of the connect API.', {
    input: zPublicClientRegistration.omit({ dryRun: true, requestId: true }),
  }),
  action('translation.ingest', 'Take an uploaded file in as a document for translation.', {
    input: zTranslationMcpUpload,
  }),
  action('translation.start', 'Translate a document that has been taken in.', { input: translationStart }),
  action('documents.create', 'Create a new office file among the documents of a position.', { input: newDocument }),
  action('documents.recover', 'Recover an earlier document request.', {
    input: z.strictObject({ requestId: zId.describe('The requestId of that earlier request.') }),
  }),
  action('crm.record_interaction', 'Log a note, call, meeting or e-mail with a company.', {
    input: zCrmCompanyInteractionInput.omit({ activityId: true }).describe('contactIds are the people who took part.'),
  }),
  action('crm.create_company_task', "Create a task on a company's card.", {
    input: zCrmCompanyTaskInput.omit({ taskId: true }),
  }),
  action('crm.negotiation', 'Create a market, open or update a negotiation, or add or remove one of its members.', {
    input: zCrmNegotiationCommand.describe(
      'In "update", revision is the one that was read, result tells what came of the last step, ' +
        'and details replaces all terms: one left out is emptied. In "member", enabled false removes the user.',
    ),
  }),
  action('crm.deal_step', 'Move a deal on by one step.', { input: dealStep }),
  action('tasks.create', 'Create a task.', { input: zConnectTaskCreate }),
  action('tasks.from_message', 'Create a task from a chat message.', { input: zConnectTaskFromMessage }),
  action('tasks.update', "Change a task's text, its dates or its executor.", { taskId: zId, input: taskEdit }),
  action('tasks.transition', "Change a task's status, or snooze it.", { taskId: zId, input: zConnectTaskTransition }),
  action('chat.send', 'Send a message to a chat.', { chatId: zId, input: zConnectSendMessage }),
  action('stats.create', 'Create a statistic: a measured figure that a position owns.', { input: zConnectStatCreate }),
  action('stats.update', 'Change the given fields of a statistic. Null clears a field.', {
    statId: zId,
    input: zConnectStatPatch,
  }),
  action('stats.archive', 'Archive a statistic.', { statId: zId }),
  action('stats.restore', 'Bring an archived statistic back.', { statId: zId }),
  action('stats.transfer', 'Hand a statistic to another position.', { statId: zId, input: zConnectStatTransfer }),
  action('stats.period', "Change the period of a statistic's values.", {
    statId: zId,
    input: zConnectStatPeriodChange,
  }),
  action('stats.auto_filter', 'Narrow what an automatic statistic counts.', {
    statId: zId,
    input: zConnectStatAutoFilter,
  }),
  action('stats.condition', "Rate a statistic's state in one period.", { statId: zId, input: zConnectStatCondition }),
  action('stats.condition_delete', "Remove the rating of a statistic's state in one period.", {
    statId: zId,
    periodStart: dayByForm.describe('The first day of the period, as YYYY-MM-DD.'),
  }),
  action('stats.enter', "Enter a statistic's value or quota for one period.", {
    statId: zId,
    input: zConnectStatEnter,
  }),
  action('stats.values_batch', 'Enter many values of one statistic.', { statId: zId, input: zConnectStatValuesBatch }),
  action('stats.increment', "Increment a statistic's value.", { statId: zId }),
  action('stats.value_update', 'Correct an entered value.', { valueId: zId, input: zConnectStatValuePatch }),
  action('stats.value_delete', 'Delete an entered value.', { valueId: zId }),
  action('stats.value_detach', 'Detach from an entered value what is attached to it.', { valueId: zId }),
  action('stats.recalculate', 'Compute the values of statistics anew.', { input: zConnectStatRecalculate }),
  action('webinars.take', "Take on a proposal: an order for a webinar's script or design.", { proposalId: zId }),
  action('webinars.propose_script', 'Submit a script for a proposal that has been taken on.', {
    proposalId: zId,
    input: scriptSubmission,
  }),
  action('webinars.propose_design', 'Submit a design for a proposal that has been taken on.', {
    proposalId: zId,
    input: designSubmission,
  }),
]);
/**
 * Checking `kind` narrows this type to one action: after "tasks.update" both `taskId` and `input`
 * are known, and after "stats.archive" there is only `statId`. It describes the value after
 * parsing, with defaults filled in, so the `data` of a "crm.deal_step" is never undefined. An
 * action added to the union appears here by itself.
 */
export type PlatformMcpAction = z.infer<typeof zPlatformMcpAction>;
