import { expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { at, id, later } from '../../testing/samples.ts';
import { zCrmCommunicationSession, zCrmCommunicationSessionInput } from './session.ts';
import { zCrmCommunicationStoreInput } from './store.ts';

const session = {
  threadKey: '<1@example.com>',
  subject: null,
  startedAt: at,
  endedAt: later,
  messageCount: 2,
  inboundCount: 1,
  lastInboundAt: later,
  firstOutboundAt: at,
  ourSide: [],
  theirSide: [],
  contactIds: [],
  partnerAddresses: ['ana@example.com'],
  sourceActivityIds: [],
  summary: { ru: 'Договорились.' },
  sourceRef: 'Inbox, 2 March',
  sourceUrl: null,
};
const oursAlone = { inboundCount: 0, lastInboundAt: null, summary: null };

testChanges('a session', zCrmCommunicationSessionInput, session, [
  [{ endedAt: '2026-03-02T11:00:00+02:00' }, ['endedAt: session_ends_before_start']],
  [{ endedAt: at }, []],
  [{ inboundCount: 3, firstOutboundAt: null }, ['inboundCount: inbound_exceeds_total']],
  [{ lastInboundAt: null }, ['lastInboundAt: last_inbound_mismatch']],
  [{ inboundCount: 0 }, ['lastInboundAt: last_inbound_mismatch', 'summary: summary_mismatch']],
  [{ inboundCount: 2 }, ['firstOutboundAt: first_outbound_mismatch']],
  [{ firstOutboundAt: null }, ['firstOutboundAt: first_outbound_mismatch']],
  [{ summary: {} }, ['summary: summary_mismatch']],
  [{ ...oursAlone, summary: {} }, []],
  [{ partnerAddresses: [] }, ['partnerAddresses: link_required']],
  [{ partnerAddresses: [], sourceActivityIds: [id] }, []],
  [{ sourceUrl: 'tg://resolve?domain=ana' }, []],
  [{ sourceUrl: 'javascript:alert(1)' }, ['sourceUrl: invalid_format']],
]);

test('a summary that was stored without English can be read back', () =>
  expect(issuesOf(zCrmCommunicationSession.shape.summary, session.summary)).toEqual([]));

const quoted = { kind: 'message', url: null, title: null, quote: 'We are in Niš.', ref: '<1@example.com>' };
const fact = { target: 'city', fieldId: null, value: 'Niš', confidence: 'high', sources: [quoted] };

testChanges(
  'a store call',
  zCrmCommunicationStoreInput,
  {
    companyId: id,
    runId: id,
    channel: 'email',
    source: 'sales@example.com',
    processedUntil: later,
    origin: 'button',
    model: null,
    agentRunId: null,
    session,
    facts: [fact],
  },
  [
    [{ session: null, facts: [] }, []],
    [{ session: null }, ['facts: facts_without_session']],
    [{ session: { ...session, ...oursAlone } }, ['facts: facts_without_partner_message']],
    [
      { facts: [{ ...fact, sources: [quoted, { ...quoted, kind: 'web', url: 'https://example.com' }] }] },
      ['facts: message_source_required'],
    ],
  ],
);
