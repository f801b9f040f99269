import { testChanges } from '../../testing/issues.ts';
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

const stored = {
  channel: 'email',
  started_at: at,
  ended_at: later,
  message_count: 2,
  inbound_count: 1,
  our_side: [],
  their_side: [],
  summary: null,
  source_ref: 'Inbox, 2 March',
  source_url: 'message:%3C1@example.com%3E',
  edited_at: null,
  edited_by_name: null,
  facts_proposed: 0,
};

testChanges('a stored session', zCrmCommunicationSession, stored, [
  [{ summary: { ru: 'Договорились.' } }, []],
  [{ source_url: 'javascript:alert(1)' }, ['source_url: invalid_format']],
]);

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
