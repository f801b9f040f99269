import type { IncomingMessage } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { isJsonObject, type JsonObject } from '@tallora/contracts/base-calls/wire';
import { type Answer, json, Refusal, type Routes } from './http.ts';

/** How one of the next calls goes wrong. What is left out stays as it is. */
export interface NextAnswer {
  /** Part of the call's method and path, such as "POST /api/v1/meetings" or "/checkin"; any call of the app if left out. */
  call?: string;
  /** Milliseconds that the caller waits longer. */
  delay?: number;
  /** Breaks the connection in place of an answer. */
  disconnect?: boolean;
  status?: number;
  body?: object;
  /** How many calls it holds for; 1 if left out. */
  times?: number;
}

const ownPath = '/local/next-answer';

/** Makes the service slow, failing or wrong for a moment, so that tests can show what the app does then. */
export function createNextAnswers() {
  const closing = new AbortController();
  let planned: (NextAnswer & { times: number })[] = [];

  const plan = (next: NextAnswer) => void planned.push({ times: 1, ...next });
  const clear = () => {
    planned = [];
  };

  function take(call: string): NextAnswer | undefined {
    const next = planned.find((one) => one.times > 0 && call.includes(one.call ?? '/api/'));
    if (next) next.times--;
    return next;
  }

  /** The usual answer, unless another one is planned; nothing where the connection is to break. */
  async function answer(request: IncomingMessage, usual: () => Promise<Answer>): Promise<Answer | undefined> {
    const next = take(`${request.method} ${request.url}`);
    if (!next) return usual();
    const isClosing = await wait(next.delay ?? 0, false, { signal: closing.signal }).catch(() => true);
    if (next.disconnect || isClosing) return undefined;
    return next.status || next.body ? json(next.body ?? {}, next.status) : usual();
  }

  const routes: Routes = {
    [`POST ${ownPath}`]: ({ body }) => {
      plan(readNextAnswer(body));
      return json({ ok: true });
    },
    [`DELETE ${ownPath}`]: () => {
      clear();
      return json({ ok: true });
    },
  };

  return { plan, clear, answer, routes, close: () => closing.abort() };
}

function readNextAnswer({ call, delay, disconnect, status, body, times }: JsonObject): NextAnswer {
  if (typeof status === 'number' && !(status >= 200 && status <= 599)) throw new Refusal(400, 'bad_request');
  return {
    ...(typeof call === 'string' && { call }),
    ...(typeof delay === 'number' && { delay }),
    ...(typeof status === 'number' && { status }),
    ...(typeof times === 'number' && { times }),
    ...(isJsonObject(body) && { body }),
    disconnect: disconnect === true,
  };
}
