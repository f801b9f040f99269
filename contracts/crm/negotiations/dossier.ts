import * as z from 'zod';
import { zId, zTimestamp } from '../../base-calls/base-types.ts';
import { list, oneOf, text, urlOfAnyScheme } from '../../validation/vocabulary.ts';

export const zDossierSource = z.object({
  url: urlOfAnyScheme().refine((url) => /^https?:\/\//.test(url)),
  title: text(0, 500),
  checked_at: zTimestamp,
});
export type DossierSource = z.infer<typeof zDossierSource>;

const statement = text(0, 2000);
const statements = list(statement, 0, 20);

const finding = z.object({
  claim: statement,
  kind: oneOf(['verified', 'partner_statement', 'inference']),
  sources: list(zDossierSource, 0, 10),
});

/** What research has found out about a partner. */
export const zFmcgDossier = z.strictObject({
  summary: text(1, 4000),
  suitability: text(0, 4000),
  findings: list(finding, 0, 30),
  risks: statements,
  gaps: statements,
  questions: statements,
  next_step: statement,
});
export type FmcgDossier = z.infer<typeof zFmcgDossier>;

/** A stored research report on a deal. */
export const zCrmNegotiationReport = z.object({
  id: zId,
  tenant_id: zId,
  deal_id: zId,
  author_id: zId,
  kind: oneOf(['dossier', 'brief']),
  mode: oneOf(['test', 'live']),
  /** A brief has the form of a dossier too. */
  report: zFmcgDossier,
  agent_run_id: zId.nullable(),
  /** The language model that wrote it. */
  model: text().nullable(),
  created_at: zTimestamp,
});
export type CrmNegotiationReport = z.infer<typeof zCrmNegotiationReport>;
