// A model sees nothing of a tool's input but its JSON Schema.

import { Client } from '@modelcontextprotocol/sdk/client/index.js';
import { InMemoryTransport } from '@modelcontextprotocol/sdk/inMemory.js';
import { McpServer } from '@modelcontextprotocol/sdk/server/mcp.js';
import { Ajv2020 } from 'ajv/dist/2020.js';
import { beforeAll, describe, expect, test } from 'vitest';
import * as z from 'zod';
import { zWebinarDesignSubmit } from '../../base-calls/webinars/design-proposal.ts';
import { zWebinarScriptSlide, zWebinarScriptSubmit } from '../../base-calls/webinars/script-proposal.ts';
import { zCrmMcpCommand } from '../../crm/agent-commands/command.ts';
import * as crmReads from '../../crm/agent-commands/reads.ts';
import { zCrmBriefMcpStoreInput } from '../../crm/agents/brief-answer.ts';
import { zCrmCommunicationMcpStoreInput } from '../../crm/agents/communication-answer.ts';
import { at, id } from '../../testing/samples.ts';
import { zPlatformMcpAction } from './actions.ts';
import { zPlatformMcpExecute, zPlatformMcpPrepare } from './execution.ts';
import { zPlatformMcpCode, zPlatformMcpHistoryInput, zPlatformMcpToolSearch } from './reads.ts';
import { zPlatformMcpTaskContext } from './task-context.ts';

/**
 * The input form is what a caller has to send: a field with a default is optional in it, while the
 * output form would list it as required.
 */
const told = (schema: z.ZodType) => z.toJSONSchema(schema, { io: 'input' });
const toldActions = told(zPlatformMcpAction).oneOf ?? [];
/**
 * Finds an action's JSON Schema by position, which relies on `oneOf` keeping the order of the
 * union's options. For an unknown kind `findIndex` gives -1, the lookup gives undefined, and the
 * test that asked fails instead of passing on an empty text.
 */
const toldOf = (kind: string) =>
  JSON.stringify(toldActions[zPlatformMcpAction.options.findIndex(({ shape }) => shape.kind.value === kind)]);

describe('registered with an MCP server', () => {
  // These schemas must also carry a description of their own. The spread takes in each schema that
  // the CRM reads module exports, so a new one there is tested without a change here.
  const described = {
    zPlatformMcpPrepare,
    zPlatformMcpExecute,
    zPlatformMcpToolSearch,
    zPlatformMcpHistoryInput,
    zPlatformMcpCode,
    zPlatformMcpTaskContext,
    ...crmReads,
  };
  // The two store inputs join the listing test but not the one for descriptions.
  const tools = Object.entries<z.ZodType>({ ...described, zCrmBriefMcpStoreInput, zCrmCommunicationMcpStoreInput });
  const client = new Client({ name: 'agent', version: '1' });
  // Filled in `beforeAll`, which runs after the `test.each` tables have been built. The tables can
  // therefore use names and schemas, but nothing from this map.
  let listed = new Map<string, object>();

  beforeAll(async () => {
    const server = new McpServer({ name: 'platform', version: '1' });
    // The handler sends back the arguments as it got them after parsing, so a test can see which
    // defaults were filled in.
    for (const [name, inputSchema] of tools)
      server.registerTool(name, { inputSchema }, (read) => ({ content: [], structuredContent: { read } }));
    const [serverSide, clientSide] = InMemoryTransport.createLinkedPair();
    // The client's connect waits for the server to answer its handshake, so both ends are started
    // together.
    await Promise.all([server.connect(serverSide), client.connect(clientSide)]);
    listed = new Map((await client.listTools()).tools.map(({ name, inputSchema }) => [name, inputSchema]));
    // Vitest runs a function returned from `beforeAll` as the clean-up after the tests.
    return () => client.close();
  });

  // The server's listing is in draft-7, so that target is named here; `told` uses zod's default,
  // draft 2020-12, which is why `Ajv2020` compiles it further down.
  test.each(tools)('%s is listed with all its variants, fields and descriptions', (name, schema) =>
    expect(listed.get(name)).toEqual(z.toJSONSchema(schema, { io: 'input', target: 'draft-7' })),
  );

  test.each(Object.keys(described))('%s says what it is for', (name) =>
    expect(listed.get(name)).toMatchObject({ description: expect.stringMatching(/\w/) }),
  );

  // An undefined third value means that the call must fail. The second row mixes the variants: the
  // one for code doesn't know `recipe`, the one for recipes doesn't know `code`, and both are
  // strict.
  test.each([
    ['zPlatformMcpCode', { code: '1' }, { code: '1', approvedActions: [] }],
    ['zPlatformMcpCode', { code: '1', recipe: 'company_history', input: { companyId: id } }, undefined],
    ['zCrmMcpImportPreview', { kind: 'companies' }, undefined],
  ])('%s reads the arguments %j as %j', async (name, sent, read) =>
    expect(await client.callTool({ name, arguments: sent })).toMatchObject(
      read ? { structuredContent: { read } } : { isError: true },
    ),
  );
});

test.each([
  ['action', zPlatformMcpAction],
  ['CRM operation', zCrmMcpCommand],
])('every %s says what it does in words of its own', (_, union) => {
  // A missing or empty description is dropped and equal ones fall together in the set. Three
  // options of which two share their words give a size of 2, not 3.
  const purposes = new Set(told(union).oneOf?.flatMap(({ description }) => description || []));
  expect(purposes.size).toBe(union.options.length);
});

// The rules are looked for in JSON text, where a double quote is written with a backslash, so a
// fragment with such quotes in it would not be found as typed.
test.each([
  ['tasks.update', 'exactly one of these groups: (title, description), (due_at, start_at), (executor_position_id)'],
  ['chat.send', 'Needs a text that is not blank, an attachment, or both'],
  ['chat.send', 'needs a duration and one of these types: audio/mp4'],
  ['documents.create', 'ends in .docx, .xlsx or .pptx'],
  ['translation.ingest', 'no slash'],
  ['admin.public_client_register', 'Any scheme but javascript'],
  ['stats.update', 'not its id'],
  ['crm.command', 'isWon and isLost are not both true'],
])("%s tells in words what JSON Schema can't: %s", (kind, rule) => expect(toldOf(kind)).toContain(rule));

test.each([
  ['webinars.propose_script', zWebinarScriptSubmit],
  ['webinars.propose_script', zWebinarScriptSlide],
  ['webinars.propose_design', zWebinarDesignSubmit],
])('%s names every field and choice that the webinar service takes', (kind, submission) => {
  const names: string[] = [];
  // `JSON.stringify` serves as a walk through the whole schema and its result is thrown away. The
  // replacer must return each value, or the walk would not go down into it.
  JSON.stringify(told(submission), (key, value) => {
    if (key === 'properties') names.push(...Object.keys(value));
    if (key === 'enum') names.push(...value);
    return value;
  });
  // The text is cut into words, so choices joined by "|" count one by one and a hyphenated name
  // stays whole. Words beyond the required names do no harm.
  expect(toldOf(kind).match(/[\w-]+/g)).toEqual(expect.arrayContaining(names));
});

/**
 * With formats switched off, Ajv skips keywords such as `format: "uuid"`. An id like "sales" or a
 * time like "tomorrow" must then be refused by another keyword, such as a pattern.
 */
const fitsWhatIsTold = new Ajv2020({ validateFormats: false }).compile(told(zPlatformMcpPrepare));

// The rows pair near misses: `due_at: null` is refused when a task is created but accepted in an
// update, and revision 0 passes where 0.5 fails.
test.each([
  [{ kind: 'tasks.create', input: { title: 'Call', due_at: at, priority: 'high' } }, true],
  [{ kind: 'tasks.create', input: { title: 'x'.repeat(301) } }, false],
  [{ kind: 'tasks.create', input: { title: 'Call', due_at: 'tomorrow' } }, false],
  [{ kind: 'tasks.create', input: { title: 'Call', due_at: null } }, false],
  [{ kind: 'tasks.update', taskId: id, input: { due_at: null } }, true],
  [{ kind: 'tasks.update', taskId: id, input: {} }, false],
  [{ kind: 'stats.create', input: { name: { en: 'Sales' }, owner_position: '4.1' } }, true],
  [{ kind: 'stats.update', statId: id, input: { sign: 2 } }, false],
  [{ kind: 'stats.update', statId: id, input: {} }, false],
  [{ kind: 'stats.archive', statId: id, input: {} }, false],
  [{ kind: 'stats.archive', statId: 'sales' }, false],
  [{ kind: 'translation.start', input: { documentId: id, targetLanguages: ['de'] } }, true],
  [{ kind: 'translation.start', input: { documentId: id, targetLanguages: ['DE'] } }, false],
  [{ kind: 'translation.start', input: { documentId: id, targetLanguages: [] } }, false],
  [{ kind: 'crm.deal_step', input: { dealId: id, action: 'win', revision: 0 } }, true],
  [{ kind: 'crm.deal_step', input: { dealId: id, action: 'win', revision: 0.5 } }, false],
  [{ kind: 'crm.command', input: { operation: 'deal.delete', data: { id, revision: 1 } } }, true],
])('the JSON Schema and the schema itself agree on %j', (action, isValid) => {
  // `locale` is left out on purpose of neither side: its default makes it optional for both.
  const request = { requestId: id, action };
  // Comparing the two verdicts as a pair shows which side is off: [true, false] against [false,
  // false] means that the JSON Schema is too lenient.
  expect([fitsWhatIsTold(request), zPlatformMcpPrepare.safeParse(request).success]).toEqual([isValid, isValid]);
});
