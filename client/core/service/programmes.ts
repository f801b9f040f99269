import { encodeUriPart } from '../links/uri';
import { readProgram } from '../state/records';
import type { SavedProgram } from '../state/types';
import { callService } from './call-service';

export const seriesPath = (slug: string): string => `/api/v1/series/${encodeUriPart(slug)}`;

/** The programme, or why there is none. */
export async function fetchSeriesPortal(
  slug: string,
  passToken?: string,
  signal?: AbortSignal,
): Promise<SavedProgram | 'network' | 'invalid_pass' | 'not_found'> {
  const query = passToken ? `?t=${encodeUriPart(passToken)}` : '';
  const { ok, status, data } = await callService(`${seriesPath(slug)}${query}`, { signal });
  const program = ok ? readProgram(data) : null;
  if (program) return { ...program, isDemo: false };
  // A service that is down for a moment refuses nobody's pass.
  if (status === 0 || status >= 500) return 'network';
  return status === 401 || status === 403 ? 'invalid_pass' : 'not_found';
}

export async function submitStepCheckin(request: {
  readonly slug: string;
  /** The session's id. */
  readonly webinarId: string;
  readonly passToken?: string;
  readonly note?: string;
  readonly signal?: AbortSignal;
}): Promise<boolean> {
  const { slug, webinarId, passToken = '', note, signal } = request;
  const { ok, data } = await callService(`${seriesPath(slug)}/checkin`, {
    body: { t: passToken, webinarId, note: note?.trim() || undefined },
    signal,
  });
  // The service may confirm with a status alone.
  return ok && Boolean(data?.ok ?? true);
}
