import { asRecord, asText, type JsonRecord } from '../json';
import { resolveBaseUrl } from '../links/base-url';
import { fetchJsonWithTimeout } from './request-json';

export interface ServiceCall {
  /** Without a body the call only reads. */
  readonly body?: object;
  readonly accessToken?: string;
  readonly signal?: AbortSignal;
}

export interface ServiceAnswer {
  readonly ok: boolean;
  /** 0 when no answer came from the service itself. */
  readonly status: number;
  readonly data?: JsonRecord;
}

export async function callService(path: string, { body, accessToken, signal }: ServiceCall): Promise<ServiceAnswer> {
  const { ok, status, data } = await fetchJsonWithTimeout(`${resolveBaseUrl()}${path}`, {
    method: body ? 'POST' : 'GET',
    headers: accessToken ? { authorization: `Bearer ${accessToken}` } : {},
    body: body && JSON.stringify(body),
    signal,
  });
  return { ok, status, data: asRecord(data) };
}

/** The first of the named fields that holds a text: the service writes some names in two ways. */
export function textField(data: JsonRecord | undefined, ...names: string[]): string | undefined {
  return names.map((name) => asText(data?.[name])).find((text) => text !== undefined);
}
