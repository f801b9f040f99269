// What the research agent is given about a partner, and how its answer is read.
import { cutText } from '../../base-calls/cut-text.ts';
import type { CrmSharedMail } from '../mailboxes/shared-mail.ts';
import { type CrmNegotiationReport, type FmcgDossier, zFmcgDossier } from './dossier.ts';
import type { CrmNegotiationCard } from './negotiation.ts';

// The agent is told these limits. The updates are not cut here: whoever builds the card keeps to theirs.
const historyLimit = { updates: 50, mail: 20, body_characters: 8000 };

const excerptOf = ({ mail: { subject, sender, date, body, truncated } }: CrmSharedMail) => ({
  subject,
  sender,
  date,
  body: cutText(body, historyLimit.body_characters),
  truncated: truncated || body.length > historyLimit.body_characters,
});

/** The agent's data as JSON: for a dossier only who the partner is, for a brief the negotiation and its mail too. */
export function crmResearchContext(
  card: CrmNegotiationCard,
  kind: CrmNegotiationReport['kind'],
  mails: readonly CrmSharedMail[],
): string {
  const { tenant_id, deal_id, details } = card.negotiation;
  const identity = { company: card.company.name, country: card.market.country_code, website: details.website };
  if (kind === 'dossier') return JSON.stringify(identity);

  const mailsOfDeal = mails.filter(
    (mail) => mail.tenant_id === tenant_id && (mail.deal_id ?? mail.context_deal_id) === deal_id,
  );
  return JSON.stringify({
    identity,
    title: card.title,
    terms: details,
    next: card.next,
    updates: card.updates,
    mail: mailsOfDeal.slice(0, historyLimit.mail).map(excerptOf),
    history_limit: historyLimit,
  });
}

function withoutCodeFence(answer: string): string {
  const text = answer.trim().replace(/^```(?:json)?\s*/, '');
  // A pattern for the white space before the fence would start over at every blank line inside the answer.
  return text.endsWith('```') ? text.slice(0, -3).trimEnd() : text;
}

/** The dossier in the agent's answer. Throws on anything else, and on a "verified" finding without a source. */
export function parseCrmResearch(answer: string): FmcgDossier {
  const dossier = zFmcgDossier.parse(JSON.parse(withoutCodeFence(answer)));
  if (dossier.findings.some(({ kind, sources }) => kind === 'verified' && sources.length === 0))
    throw new Error('Unsourced verified finding');
  return dossier;
}
