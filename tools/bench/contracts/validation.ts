// How fast records validate, beside the same records in plain zod.
import { zMoney } from '@tallora/contracts/base-calls/base-types';
import { zCaptionSession } from '@tallora/contracts/base-calls/calls/caption-session';
import { zVideoJoinResult } from '@tallora/contracts/base-calls/calls/video-room';
import { zMeetingRecording, zMeetingRecordingUtterance } from '@tallora/contracts/base-calls/recordings/records';
import * as z from 'zod';
import { nanosecondsFor, print } from './measure.ts';

/**
 * One GUID fills the id fields of all the sample values: the plain schemas check its form and
 * don't mind that a recording and its target share it.
 */
const id = '6f0c1f3e-58a4-4c39-9d5e-0d8f6a3b2c11';
const at = '2026-01-02T03:04:05Z';
const target = { entityType: 'meeting', entityId: id };
/**
 * Refuses '' but lets a single blank through, because min counts characters and doesn't trim.
 */
const filled = z.string().min(1);
/**
 * With offset set, 2026-01-02T05:04:05+02:00 passes as well as the Z form in `at`; without it only
 * Z would.
 */
const instant = z.iso.datetime({ offset: true });
const entityType = z.enum(['chat', 'classroom', 'meeting']);
/**
 * Serves two branches of the join answer, the ready one and the one for waiting, denied and
 * locked.
 */
const plainTarget = z.object({ entityType, entityId: z.guid() });

/** Each record as the contracts have it, the same in plain zod, and a value that both accept. */
const records: Record<string, [ours: z.ZodType, plain: z.ZodType, value: unknown]> = {
  money: [
    zMoney,
    z.object({ amount_minor: z.number().int(), currency: z.string().length(3).toUpperCase() }),
    { amount_minor: 1050, currency: 'eur' },
  ],
  utterance: [
    zMeetingRecordingUtterance,
    z.object({
      id: z.guid().optional(),
      recording_id: z.guid().optional(),
      seq: z.number().int().min(0),
      speaker_identity: filled,
      speaker_name: z.string().nullish(),
      lang: z.string().nullish(),
      f0_hz: z.number().min(40).max(600).nullish(),
      start_ms: z.number().int().min(0),
      end_ms: z.number().int().min(0),
      text: filled,
      translated_text: z.string().nullish(),
      approximate: z.boolean().optional(),
    }),
    { id, seq: 7, speaker_identity: 'ana', f0_hz: 190.5, start_ms: 1000, end_ms: 2500, text: 'Good morning' },
  ],
  recording: [
    zMeetingRecording,
    z.object({
      id: z.guid(),
      room: filled,
      entity_type: entityType,
      entity_id: z.guid(),
      egress_id: z.string().nullish(),
      status: z.enum(['recording', 'done', 'failed']),
      file_path: z.string().nullish(),
      duration_seconds: z.number().int().nullish(),
      size_bytes: z.number().int().nullish(),
      started_by: z.guid().nullish(),
      started_at: instant,
      ended_at: instant.nullish(),
      transcript: z.string().nullish(),
      summary: z.string().nullish(),
      created_at: instant,
    }),
    { id, room: 'a', entity_type: 'chat', entity_id: id, status: 'done', started_at: at, ended_at: at, created_at: at },
  ],
  'answer to a join': [
    zVideoJoinResult,
    z.discriminatedUnion('status', [
      z.object({
        status: z.literal('ready'),
        target: plainTarget,
        token: filled,
        url: filled,
        room: filled,
        isHost: z.boolean(),
        captions: z.object({ enabled: z.boolean(), byDefault: z.boolean(), active: z.boolean() }),
        recording: z.object({ record: z.boolean(), transcribe: z.boolean() }).nullable(),
      }),
      z.object({ status: z.enum(['waiting', 'denied', 'locked']), target: plainTarget }),
      z.object({ status: z.literal('error'), error: z.string() }),
    ]),
    {
      status: 'ready',
      target,
      token: 't',
      url: 'wss://media.example',
      room: 'a',
      isHost: true,
      captions: { enabled: true, byDefault: true, active: false },
      recording: null,
    },
  ],
  'captions session': [
    zCaptionSession,
    z.object({
      id: z.guid(),
      tenant_id: z.guid(),
      room: filled,
      entity_type: filled,
      entity_id: z.guid(),
      status: z.enum(['requested', 'running', 'stopped', 'failed']),
      language: filled,
      requested_by: z.guid().nullish(),
      started_at: instant,
      stopped_at: instant.nullish(),
      error: z.string().nullish(),
      worker_id: z.string().nullish(),
      claimed_at: instant.nullish(),
      lease_expires_at: instant.nullish(),
      heartbeat_at: instant.nullish(),
      translation_mode: z.enum(['on_demand', 'forced_channels']),
      forced_locales: z.array(z.string()),
    }),
    {
      id,
      tenant_id: id,
      room: 'a',
      entity_type: 'meeting',
      entity_id: id,
      status: 'running',
      language: 'en',
      started_at: at,
      heartbeat_at: at,
      translation_mode: 'on_demand',
      forced_locales: ['de', 'fr'],
    },
  ],
};

// Both schemas of a record parse the very same value. `parse` throws on a value that its schema
// refuses, so a field that becomes required or stricter on one side needs a matching change in the
// sample, and in the plain copy too if the two are still to be compared like for like.
for (const [name, [ours, plain, value]] of Object.entries(records)) {
  // map keeps the order of the pair, and the names on the left rely on it: the contracts' schema
  // is measured first, plain zod second. Nanoseconds for one parse turn into parses per second, so
  // 2,000 ns gives 1e9 / 2,000 = 500,000. The fixed locale 'en' groups digits with commas on every
  // machine, and padding to ten characters keeps the columns straight up to 99,999,999.
  const [oursPerSecond, plainPerSecond] = [ours, plain].map((schema) =>
    Math.round(1e9 / nanosecondsFor(() => schema.parse(value)))
      .toLocaleString('en')
      .padStart(10),
  );
  // The label comes from the key in `records`, as in "validate: money", so renaming a key renames
  // its row. Rows follow the order in which the keys are written.
  print(`validate: ${name}`, `${oursPerSecond} per second, ${plainPerSecond} in plain zod`);
}
