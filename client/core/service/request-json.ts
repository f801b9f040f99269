import { parseJson } from '../json';

export interface JsonAnswer {
  /** True for a status from 200 to 299. */
  readonly ok: boolean;
  /** 0 when no answer came from the service itself. */
  readonly status: number;
  /** Null when the body is missing, cut off or no JSON. */
  readonly data: unknown;
}

export interface JsonRequest {
  readonly method?: string;
  readonly headers?: Readonly<Record<string, string>>;
  readonly body?: string;
  readonly signal?: AbortSignal;
}

const noAnswer: JsonAnswer = { ok: false, status: 0, data: null };

/**
 * Whether somebody on the way has answered: a proxy for a service that restarts, or a hotel's sign-in page. Such a page
 * comes with any status and content type.
 */
const isFromProxy = (status: number, body: string | null) =>
  status === 407 || status >= 502 || /^\s*</.test(body ?? '');

// At waking from a sleep, an overdue time-out goes off before an answer that lies ready can be read.
const LATE_MS = 1000;

/** Asks for JSON. Always resolves, at the latest after the time-out, which covers reading the body too. */
export async function fetchJsonWithTimeout(
  url: string,
  { headers, signal, ...request }: JsonRequest = {},
  timeoutMs = 8000,
): Promise<JsonAnswer> {
  const cancellation = new AbortController();
  const cancel = () => cancellation.abort();
  // On phones, reading a body that breaks off or is cancelled never ends by itself.
  const cancelled = new Promise<null>((resolve) => {
    cancellation.signal.addEventListener('abort', () => resolve(null), { once: true });
  });
  const dueAt = Date.now() + timeoutMs;
  let timer = setTimeout(() => {
    if (Date.now() > dueAt + LATE_MS) timer = setTimeout(cancel, LATE_MS);
    else cancel();
  }, timeoutMs);
  signal?.addEventListener('abort', cancel, { once: true });
  if (signal?.aborted) cancel();
  try {
    const merged = new Headers({ 'content-type': 'application/json' });
    for (const [name, value] of Object.entries(headers ?? {})) merged.set(name, value);
    const response = await fetch(url, { ...request, headers: merged, signal: cancellation.signal });
    const body = await Promise.race([response.text().catch(() => null), cancelled]);
    const { ok, status } = response;
    return isFromProxy(status, body) ? noAnswer : { ok, status, data: parseJson(body) };
  } catch {
    return noAnswer;
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', cancel);
  }
}
