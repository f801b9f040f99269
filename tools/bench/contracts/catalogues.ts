// What an envelope adds to its payload, for the first and the last entry of each catalogue: finding one costs the same.
import { zCrmMcpCommand } from '@tallora/contracts/crm';
import { type EventType, eventPayloads, parseEvent } from '@tallora/contracts/events-integrations';
import {
  type ManufacturingCommandAction,
  manufacturingCommands,
  zManufacturingCommand,
} from '@tallora/contracts/manufacturing';
import { nanosecondsFor, print } from './measure.ts';

const id = '6f0c1f3e-58a4-4c39-9d5e-0d8f6a3b2c11';
const at = '2026-01-02T03:04:05Z';

function compare(what: string, readWhole: () => unknown, readPayload: () => unknown) {
  // Both times are rounded before the subtraction, so the printed figures add up: 5000 ns whole
  // and 4200 ns payload leave 800 ns for the envelope.
  const [whole = 0, payload = 0] = [readWhole, readPayload].map((read) => Math.round(nanosecondsFor(read)));
  print(what, `${String(whole).padStart(7)} ns, its payload alone ${payload} ns, the envelope ${whole - payload} ns`);
}

/**
 * The same payload is read twice, once inside its envelope and once by its own schema from the
 * catalogue. Its type is just an object, so the compiler won't notice when an example no longer
 * fits its schema. The envelope is built once, outside the timed work.
 */
function event(place: string, type: EventType, payload: object) {
  const sent = { id, type, occurred_at: at, payload };
  compare(
    `event: ${place}`,
    () => parseEvent(sent),
    () => eventPayloads[type].parse(payload),
  );
}

function manufacturingCommand(place: string, action: ManufacturingCommandAction, payload: object) {
  const sent = { request_id: id, action, payload };
  compare(
    `manufacturing command: ${place}`,
    () => zManufacturingCommand.parse(sent),
    () => manufacturingCommands[action].payload.parse(payload),
  );
}

function crmCommand(place: string, index: number, data: object) {
  // A negative index counts from the end, so -1 is the last command, and an index out of range
  // falls back to the first. The operation comes from the chosen schema itself, so envelope and
  // payload belong to the same command.
  const { shape } = zCrmMcpCommand.options.at(index) ?? zCrmMcpCommand.options[0];
  const sent = { operation: shape.operation.value, data };
  compare(
    `CRM agent command: ${place}`,
    () => zCrmMcpCommand.parse(sent),
    () => shape.data.parse(data),
  );
}

event('first', 'documents.provider_configured', { workspace_id: id, revision: 1, enabled: true });
event('last', 'qualification.requirement_removed', {
  position_qualification_id: id,
  position_id: id,
  qualification_id: id,
  removed_at: at,
});

// Replacing the first 6 of the id with a 7 gives the ingredient an id other than the output
// item's.
manufacturingCommand('first', 'create_recipe_version', {
  output_item_id: id,
  version: '2',
  output_quantity: 1000,
  ingredients: [{ item_id: id.replace('6', '7'), quantity: 500 }],
  instructions: { en: 'Stir' },
  effective_from: null,
  note: { original: 'Less salt', locale: 'en' },
});
manufacturingCommand('last', 'count_cancel', { session_id: id });

crmCommand('first', 0, {
  companyId: null,
  expectedUpdatedAt: null,
  kind: 'org',
  isClient: true,
  isSupplier: false,
  contour: 'clients',
  name: 'Dairy',
  regNo: '',
  taxNo: '',
  notes: '',
  responsiblePositionId: null,
  channels: [],
});
crmCommand('last', -1, { name: 'Spring', audience: { contactIds: [id] } });
