import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type JsonObject, readJsonObject } from '@tallora/contracts/base-calls/wire';

export interface Call {
  /** What stands in the place of the route's star. */
  key: string;
  query: URLSearchParams;
  body: JsonObject;
  /** The access token of the Authorization header, or the empty text. */
  bearer: string;
  /** The address that the caller reaches the service under. */
  origin: string;
}

export interface Answer {
  status: number;
  body: string | Buffer;
  type: string;
}

type Handler = (call: Call) => Answer | Promise<Answer>;

// By method and path, a star for a code or an id: "POST /api/v1/meetings/*/join".
export type Routes = Record<string, Handler>;

export const json = (body: object, status = 200): Answer => ({
  status,
  body: JSON.stringify(body),
  type: 'application/json',
});

/** Thrown by a handler to answer with a refusal. Calls differ in the name that they read the reason under. */
export class Refusal extends Error {
  readonly answer: Answer;

  constructor(status: number, reason: string) {
    super(reason);
    this.answer = json({ ok: false, reason, error: reason }, status);
  }
}

const largestBody = 100_000;

async function readBody(request: IncomingMessage): Promise<JsonObject> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size > largestBody) throw new Refusal(413, 'too_large');
    chunks.push(chunk);
  }
  if (size === 0) return {};
  const body = readJsonObject(Buffer.concat(chunks));
  if (!body) throw new Refusal(400, 'bad_request');
  return body;
}

function findHandler(routes: Routes, method: string, path: string): { handler: Handler; key: string } | undefined {
  for (const [route, handler] of Object.entries(routes)) {
    const [before = '', after] = route.split('*');
    const asked = `${method} ${path}`;
    if (after === undefined) {
      if (asked === route) return { handler, key: '' };
      continue;
    }
    if (!asked.startsWith(before) || !asked.endsWith(after)) continue;
    const key = asked.slice(before.length, asked.length - after.length);
    if (key && !key.includes('/')) return { handler, key: decodeURIComponent(key) };
  }
  return undefined;
}

/** Answers a request by its route, every failure included; `readPage` answers what else a browser may ask for. */
export async function answerByRoute(
  routes: Routes,
  request: IncomingMessage,
  readPage?: (path: string) => Promise<Answer>,
): Promise<Answer> {
  try {
    const url = new URL(`http://localhost${request.url}`);
    const found = findHandler(routes, request.method ?? 'GET', url.pathname);
    if (!found) {
      if (readPage && request.method === 'GET' && !url.pathname.startsWith('/api/'))
        return await readPage(url.pathname);
      throw new Refusal(404, 'not_found');
    }
    const bearer = /^Bearer (.+)$/i.exec(request.headers.authorization ?? '')?.[1] ?? '';
    const body = await readBody(request);
    const origin = `http://${request.headers.host}`;
    return await found.handler({ key: found.key, query: url.searchParams, body, bearer, origin });
  } catch (error) {
    if (error instanceof Refusal) return error.answer;
    if (error instanceof URIError || request.errored) return new Refusal(400, 'bad_request').answer;
    console.error(error);
    return new Refusal(500, 'server_error').answer;
  }
}

/** The app's web build comes from another port, so every answer names who may read it. */
const sharedHeaders = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, content-type',
  'access-control-allow-methods': 'GET, POST, DELETE',
  'access-control-max-age': '7200',
  'cache-control': 'no-store',
  // On a connection in use, browsers quietly repeat a call that broke off, and a planned failure would not show.
  connection: 'close',
};

function send(response: ServerResponse, { status, body, type }: Answer): void {
  response.writeHead(status, { ...sharedHeaders, 'content-type': type }).end(body);
}

/** Serves on loopback only. `answer` gives nothing when the caller's connection is to break without an answer. */
export async function listen(
  port: number,
  answer: (request: IncomingMessage) => Promise<Answer | undefined>,
): Promise<{ server: Server; url: string }> {
  const server = createServer(async (request, response) => {
    if (request.method === 'OPTIONS') return void response.writeHead(204, sharedHeaders).end();
    const answered = await answer(request);
    if (answered) send(response, answered);
    else request.destroy();
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, '127.0.0.1', resolve);
  });
  return { server, url: `http://127.0.0.1:${(server.address() as AddressInfo).port}` };
}
