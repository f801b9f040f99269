import * as z from 'zod';
import { zCrmMcpImportCommand, zCrmMcpWorkflowCommand } from './import-and-workflow.ts';
import { zCrmMcpManagementCommand } from './management.ts';
import { zCrmMcpRecordCommand } from './record.ts';

/** Every change that an AI agent can make to the CRM. */
export const zCrmMcpCommand = z.discriminatedUnion('operation', [
  ...zCrmMcpRecordCommand.options,
  ...zCrmMcpManagementCommand.options,
  ...zCrmMcpImportCommand.options,
  ...zCrmMcpWorkflowCommand.options,
]);
export type CrmMcpCommand = z.infer<typeof zCrmMcpCommand>;
