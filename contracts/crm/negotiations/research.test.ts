/*
 * Checks what the research agent is given and how its answer is read. The first group builds one
 * negotiation card and varies the shared mails around it, then reads the resulting JSON back. The
 * second wraps one valid dossier in different ways, or spoils it, and expects either the same
 * dossier or a certain error.
 */
import { describe, expect, test } from 'vitest';
import { ZodError } from 'zod';
import { testChanges } from '../../testing/issues.ts';
import { at, entity, id, otherId, thirdId } from '../../testing/samples.ts';
import { type CrmSharedMail, zCrmSharedMail } from '../mailboxes/shared-mail.ts';
import { zCrmNegotiationCard, zCrmNegotiationDetails } from './negotiation.ts';
import { crmResearchContext, parseCrmResearch } from './research.ts';

// The empty set is valid because each term has a default. An empty website is allowed explicitly,
// next to real links.
testChanges('a set of terms', zCrmNegotiationDetails, {}, [
  [{ website: '' }, []],
  [{ website: 'https://example.com' }, []],
  [{ website: 'javascript:alert(1)' }, ['website: invalid_format']],
]);

describe("the research agent's data", () => {
  // Parsing fills in the defaults, so the empty `details` become a full set of terms. The 70
  // updates exceed the 50 that `history_limit` names, which lets the brief's test show that all
  // are passed on.
  const card = zCrmNegotiationCard.parse({
    negotiation: {
      ...entity,
      deal_id: otherId,
      tenant_id: id,
      market_id: id,
      responsible_user_id: id,
      priority: 'primary',
      kind: 'retailer',
      next_activity_id: id,
      details: {},
      lost_reason: null,
      revision: 0,
      reminded_revision: null,
    },
    title: 'Shelf space',
    status: 'open',
    company: { id, name: 'Delta' },
    market: { ...entity, tenant_id: id, country_code: 'RS', name: { en: 'Serbia' }, notes: '' },
    stage: { id, name: { en: 'Talks' }, pipeline_id: id },
    next: { id, title: 'Call', due_at: at, done_at: null },
    responsible: { id, name: 'Ana' },
    members: [],
    updates: Array(70).fill({ id, title: 'Called', body: null, created_at: at }),
  });

  const ref = { account_id: 'a', folder: 'INBOX', uidvalidity: '1', message_uid: 1 };
  // Exactly the fields of a mail that a brief should hold. `shared` adds others, such as `ref` and
  // `attachments`, and `toEqual` would fail if one of them came through.
  const letter = { subject: 'Prices', sender: 'bo@example.com', date: 'Monday', body: 'Hello', truncated: false };
  // `context` is spread after the default deal and can replace it. A mail needs exactly one
  // context, so a case that names a contact or an activity must set `deal_id` to null.
  const shared = (context: object, content: object = {}) =>
    zCrmSharedMail.parse({
      ...entity,
      tenant_id: id,
      deal_id: otherId,
      owner_id: id,
      ...context,
      mail: { ...letter, ref, recipient: '', body_type: 'text/plain', attachments: [], mode: 'live', ...content },
    });
  const mailIn = (mails: CrmSharedMail[]) => JSON.parse(crmResearchContext(card, 'brief', mails)).mail;

  // `toBe` compares the text itself, so the order of the keys counts too, and the shared mail must
  // leave no trace.
  test('for a dossier tells only who the partner is', () =>
    expect(crmResearchContext(card, 'dossier', [shared({})])).toBe('{"company":"Delta","country":"RS","website":""}'));

  // Comparing entries instead of the object makes the order of the keys part of the check.
  test('for a brief holds the negotiation with all its updates', () =>
    expect(Object.entries(JSON.parse(crmResearchContext(card, 'brief', [shared({})])))).toEqual([
      ['identity', { company: 'Delta', country: 'RS', website: '' }],
      ['title', 'Shelf space'],
      ['terms', card.negotiation.details],
      ['next', card.next],
      ['updates', card.updates],
      ['mail', [letter]],
      ['history_limit', { updates: 50, mail: 20, body_characters: 8000 }],
    ]));

  test("holds the first 20 mails of this tenant's deal", () => {
    // Another tenant, another deal, and a contact without a deal. They stand first, so cutting to
    // 20 before filtering would leave only 17 of the deal's own mails.
    const strangers = [{ tenant_id: thirdId }, { deal_id: thirdId }, { deal_id: null, contact_id: id }];
    // Belongs to the deal only through `context_deal_id`, as its own `deal_id` is null.
    const ofActivity = { deal_id: null, activity_id: id, context_deal_id: otherId };
    const own = Array.from({ length: 25 }, (_, number) => ({ ...letter, subject: `${number}` }));
    const mails = [...strangers.map((context) => shared(context)), ...own.map((mail) => shared(ofActivity, mail))];
    expect(mailIn(mails)).toEqual(own.slice(0, 20));
  });

  // The emoji takes two code units, so the third body has 8,001. A cut at 8,000 would split it,
  // hence the expected 7,999. The last body is short, but a mark from an earlier cut must survive.
  test.each([
    ['that just fits', { body: 'a'.repeat(8000) }, 8000, false],
    ['that is too long', { body: 'a'.repeat(8001) }, 8000, true],
    ['with a character on the border', { body: `${'a'.repeat(7999)}😀` }, 7999, true],
    ['that was cut before', { body: 'a', truncated: true }, 1, true],
  ])('tells whether a body %s is whole', (_, content, length, truncated) =>
    expect(mailIn([shared({}, content)])).toMatchObject([{ body: 'a'.repeat(length), truncated }]),
  );
});

describe("the research agent's answer", () => {
  // An inference may stand without sources; the last failing case turns it into a verified claim,
  // which may not.
  const finding = { claim: 'Has 40 shops.', kind: 'inference', sources: [] };
  const dossier = {
    summary: 'A chain.',
    suitability: '',
    findings: [finding],
    risks: [],
    gaps: [],
    questions: [],
    next_step: '',
  };
  const json = JSON.stringify(dossier);
  const fenced = (word: string, content = json) => `\`\`\`${word}\n${content}\n\`\`\``;

  // Empty lines between JSON tokens change nothing in the result. A million of them would make a
  // search for the fence that backtracks heavily run into the test's time limit.
  test.each([
    ['bare', json],
    ['in a fence', ` ${fenced('')}\n`],
    ['in a fence for JSON', fenced('json')],
    ['with a million empty lines inside', fenced('json', json.replace(',', `,${'\n'.repeat(1_000_000)}`))],
  ])('is read %s', (_, answer) => expect(parseCrmResearch(answer)).toEqual(dossier));

  // A class checks the type of the error, a string only that the message contains it. The first
  // two answers fail as JSON, before the dossier's own rules can apply.
  test.each([
    ['a fence in capitals', fenced('JSON'), SyntaxError],
    ['a sentence before the fence', `Here it is: ${fenced('json')}`, SyntaxError],
    ['an empty summary', JSON.stringify({ ...dossier, summary: '' }), ZodError],
    ['a verified claim without a source', json.replace('inference', 'verified'), 'Unsourced verified finding'],
  ])('fails with %s', (_, answer, error) => expect(() => parseCrmResearch(answer)).toThrow(error));
});
