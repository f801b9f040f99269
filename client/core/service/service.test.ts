/*
 * Checks how the service functions turn HTTP answers into results, mostly against a real server on
 * the loopback address. A test chooses the server's behaviour through `respond`, directly or with
 * `answer`, then calls a function and compares its result, and often also what arrived in
 * `received`. Both variables are shared: the log is emptied after each test, while `respond` stays
 * as it was until it is set again. The tests about proxies, endless bodies and sleep replace
 * `fetch` instead, so their requests don't reach the server.
 */
import { createServer, type IncomingMessage, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { connectDevice } from '../device';
import type { StaffHost } from '../state/types';
import { refreshStaffHost, requestStaffHostOtp, signInStaffHost } from './host-account';
import {
  createTalloraRoom,
  fetchExternalMeetingWaiting,
  joinExternalMeeting,
  mutateExternalMeetingWaiting,
} from './meetings';
import { fetchSeriesPortal, submitStepCheckin } from './programmes';
import { fetchJsonWithTimeout } from './request-json';
import { classifyJoinError, joinWebinarSession, sendWebinarChatMessage, submitStageHandRequest } from './webinars';

let server: Server;
let baseUrl = '';
/**
 * Looked up anew at each request, so a test can change the behaviour between two calls.
 */
let respond: RequestListener;
/**
 * Filled in the order in which request bodies have been read to their end; index 0 is the first
 * request of the current test.
 */
const received: { call: string; headers: IncomingMessage['headers']; body: unknown }[] = [];

beforeAll(async () => {
  server = createServer(async (request, response) => {
    // The request is recorded before `respond` runs, so even a call that is cancelled or cut off
    // by the handler leaves its entry in `received`.
    const body = await text(request);
    // An empty body is kept as undefined, since `JSON.parse('')` would throw and the request would
    // stay without an answer.
    received.push({
      call: `${request.method} ${request.url}`,
      headers: request.headers,
      body: body === '' ? undefined : JSON.parse(body),
    });
    respond(request, response);
  });
  // Port 0 lets the system pick a free port. It is known only once the server listens, so the
  // address is put together after this wait.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  baseUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  // The address ends with a slash here, yet the paths expected below start with just one, so
  // joining the two must not double it.
  connectDevice({ buildSettings: () => ({ webUrl: `${baseUrl}/` }) });
});

// Emptying the array in place keeps the reference that the server's handler pushes to. A fake
// `fetch` or clock left behind would break the next test that uses the real server.
afterEach(() => {
  received.length = 0;
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

afterAll(() => {
  // `close` takes no new connections but waits for those still in use, so open ones are ended
  // first.
  server.closeAllConnections();
  server.close();
});

/**
 * A string goes out unchanged, so '' means no body and '<html>' a page; other values go out as
 * JSON. The answer holds for all requests until `respond` is set again.
 */
function answer(status: number, body: unknown = '') {
  respond = (_, response) => {
    response.writeHead(status).end(typeof body === 'string' ? body : JSON.stringify(body));
  };
}

/**
 * `more` is spread last, so a test can replace a default as well as add a field. The space in the
 * code shows whether the path is encoded.
 */
const join = (more = {}) =>
  joinExternalMeeting({ code: 'k7m 9p2', displayName: 'Anna', preferredLang: 'de', passToken: 'sent', ...more });

/**
 * Passing `seriesSlug: undefined` overrides the default too, and so leads to the path for a single
 * webinar.
 */
const joinWebinar = (more = {}) =>
  joinWebinarSession({
    seriesSlug: 'growth',
    webinarIdOrSlug: 's1',
    displayName: 'Anna',
    preferredLang: 'de',
    ...more,
  });

/**
 * The two fields without which a webinar answer can't become a room.
 */
const media = { livekit_url: 'wss://media.example', livekit_token: 'token' };

// `ok` and `status` are known as soon as the headers arrive, so a body that fails later costs only
// `data`. Without headers the result is status 0. The half body gets 2000 ms so that its headers
// are in before the time-out. The announced length of 99 against 5 bytes sent lets the client
// notice the break.
test.each<[string, RequestListener, object, number?]>([
  ['no JSON', (_, response) => response.end('Done'), { ok: true, status: 200, data: null }],
  ['nothing at all', (_, response) => response.writeHead(500).end(), { ok: false, status: 500, data: null }],
  ['no answer', () => {}, { ok: false, status: 0, data: null }, 20],
  ['a closed connection', (_, response) => response.destroy(), { ok: false, status: 0, data: null }],
  [
    'half a body and then silence',
    (_, response) => response.write('{"a":'),
    { ok: true, status: 200, data: null },
    2000,
  ],
  [
    'a body that breaks off',
    (_, response) => response.writeHead(200, { 'content-length': 99 }).write('{"a":', () => response.destroy()),
    { ok: true, status: 200, data: null },
  ],
])('%s still gives a result', async (_, behaviour, result, timeoutMs) => {
  respond = behaviour;
  // Rows without a fourth value pass undefined, which makes the default of 8000 ms apply.
  expect(await fetchJsonWithTimeout(baseUrl, {}, timeoutMs)).toEqual(result);
});

// The 403 is recognised by its markup, even after a line break; 407, 502 and 511 by their status
// alone, even where the body is valid JSON.
test.each([
  [200, '<!DOCTYPE html>'],
  [403, '\n<html>'],
  [407, ''],
  [502, 'Bad gateway'],
  [511, '{}'],
])('%i with "%s" comes from a proxy, whatever type it names, and is no answer', async (status, page) => {
  // Node's own fetch hides a 407, browsers don't.
  vi.stubGlobal('fetch', async () => new Response(page, { status, headers: { 'content-type': 'application/json' } }));
  expect(await fetchJsonWithTimeout(baseUrl)).toEqual({ ok: false, status: 0, data: null });
});

test('a body that the runtime never finishes reading ends with the time-out', async () => {
  // This `text` ignores the signal and never settles, so only the race against the cancellation
  // can end the call. The status was known before, hence `ok` stays true.
  vi.stubGlobal('fetch', async () => ({ ok: true, status: 200, text: () => new Promise(() => {}) }));
  expect(await fetchJsonWithTimeout(baseUrl, {}, 20)).toEqual({ ok: true, status: 200, data: null });
});

// The numbers are the jump of the clock and how long after 8000 ms the answer comes. After an
// hour's jump the timer at 8000 finds itself overdue and waits until 9000: an answer at 8900 is
// read, one at 9001 is not. Without a jump it cancels at 8000, so 8001 is too late.
test.each([
  ['an answer that lies ready after a sleep is read', 3_600_000, 900, { otpSent: true }],
  ['a sleep prolongs the wait by no more than a second', 3_600_000, 1001, null],
  ['without a sleep nobody waits longer', 0, 1, null],
])('%s', async (_, asleep, late, data) => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', (_url: string, { signal }: RequestInit) => {
    return new Promise((resolve, reject) => {
      signal?.addEventListener('abort', reject);
      setTimeout(resolve, 8000 + late, Response.json({ otpSent: true }));
    });
  });
  // Not awaited yet: the call runs up to `fetch` at once, so both timers are set by the old clock
  // before it jumps.
  const answer = fetchJsonWithTimeout(baseUrl);
  // The clock moves on, timers don't.
  vi.setSystemTime(Date.now() + asleep);
  // The asynchronous variant lets promises settle between timers, which the answer needs to get
  // through while time advances.
  await vi.advanceTimersByTimeAsync(8000 + late);
  expect(await answer).toMatchObject({ ok: data !== null, data });
});

test('the caller can cancel before and during a request', async () => {
  // The first join is cancelled by the server's handler, in the middle of the request. The second
  // starts with a signal that has already fired and would send no further event, so it must be
  // checked directly; no second request arrives.
  respond = () => cancellation.abort();
  const cancellation = new AbortController();
  expect(await join({ signal: cancellation.signal })).toEqual({ status: 'network_error' });
  expect(await join({ signal: cancellation.signal })).toEqual({ status: 'network_error' });
  expect(received).toHaveLength(1);
});

// A 202 means waiting even with a reason of "denied", and keeps the pass that was sent if the
// answer brings none. A 403 is a denial unless the body says waiting. An empty token counts as
// missing, so a 200 alone opens no room.
test.each([
  [202, { reason: 'denied' }, { status: 'waiting', passToken: 'sent' }],
  [
    403,
    { admission_status: 'waiting', pass_token: 'new', meeting_id: 'm1' },
    { status: 'waiting', passToken: 'new', meetingId: 'm1' },
  ],
  [403, {}, { status: 'denied' }],
  [423, {}, { status: 'locked' }],
  [200, { reason: 'ended' }, { status: 'ended' }],
  [401, '', { status: 'invalid_pass' }],
  [500, {}, { status: 'not_found' }],
  [429, {}, { status: 'network_error' }],
  [200, { url: 'wss://media.example', token: '' }, { status: 'not_found' }],
  [200, [], { status: 'not_found' }],
])('a meeting join answered %i with %o is %o', async (status, body, result) => {
  answer(status, body);
  expect(await join()).toEqual(result);
});

test('a meeting join carries who joins, and opens the room', async () => {
  // The empty title gives way to the code in capitals, the number 1 counts as true for `isHost`,
  // and "sr" becomes "sr-Latn".
  answer(200, { url: 'wss://media.example', token: 'token', title: '', isHost: 1, primary_spoken_lang: 'sr' });
  const result = await join({ accessToken: 'access', spokenLang: '' });
  expect(received).toMatchObject([
    {
      call: 'POST /api/v1/meetings/k7m%209p2/join',
      headers: { authorization: 'Bearer access', 'content-type': 'application/json' },
      body: { displayName: 'Anna', preferredLang: 'de', passToken: 'sent' },
    },
  ]);
  // Needs its own check, since `toMatchObject` passes over additional fields. An empty language
  // must be left out, not sent as ''.
  expect(received[0]?.body).not.toHaveProperty('spokenLang');
  expect(result).toMatchObject({
    status: 'ready',
    passToken: 'sent',
    room: { title: 'K7M 9P2', speakerLang: 'sr-Latn', roomName: 'meeting:k7m 9p2', isHost: true, waitingRoom: false },
  });
});

// The error text is compared without regard to case, and decides even with a 400. An error that is
// no text leaves the decision to the status. A 200 without media credentials fails as "not_found",
// and a 503 counts as no answer from the service.
test.each([
  [410, {}, 'ended'],
  [400, { error: 'SESSION_ENDED' }, 'ended'],
  [403, {}, 'invalid_pass'],
  [500, { error: { deep: true } }, 'not_found'],
  [200, {}, 'not_found'],
  [503, {}, 'network'],
])('a webinar join answered %i with %o fails as "%s"', async (status, body, code) => {
  answer(status, body);
  expect(classifyJoinError(await joinWebinar().catch((error) => error))).toBe(code);
});

test('a webinar without a programme is joined by ticket, and shows its slide in the chosen language', async () => {
  // German is missing from the title, so English wins although Russian stands first. The active
  // slide is "b", not the first, and the blank line in its text yields no bullet.
  answer(200, {
    ...media,
    snapshot: {
      webinar: { id: 'w1', title: { ru: 'Рост', en: 'Growth' }, primary_spoken_lang: 'fr-CA' },
      slides: [
        { id: 'a' },
        { id: 'b', title: 'Prices', body: { de: 'Eins\n\nZwei' }, media_url: 'https://media.example/b' },
      ],
      activeSlideId: 'b',
    },
  });
  expect(await joinWebinar({ seriesSlug: undefined })).toMatchObject({
    codeOrSlug: 's1',
    webinarId: 'w1',
    title: 'Growth',
    speakerName: 'Growth',
    speakerLang: 'fr',
    roomName: 'webinar:w1',
    slideTitle: 'Prices',
    slideBullets: ['Eins', 'Zwei'],
    slideImageUrl: 'https://media.example/b',
  });
  expect(received[0]).toMatchObject({ call: 'POST /api/v1/webinars/s1/tickets/verify', body: { ticket: '' } });
  // Without a pass the ticket is sent as '', while `pass_token` is not sent at all.
  expect(received[0]?.body).not.toHaveProperty('pass_token');
});

test('chat and stage requests say why they failed', async () => {
  const request = { webinarId: 'w1', passToken: 'pass' };
  answer(429, { error: 'Too fast' });
  await expect(sendWebinarChatMessage({ ...request, body: 'Hi', lang: 'en' })).rejects.toThrow('Too fast');
  // A success that names no status is still a failure for a stage request, so the message carries
  // a 200.
  answer(200, {});
  await expect(submitStageHandRequest({ ...request, raised: true, spokenLang: 'en' })).rejects.toThrow(
    'Stage request failed (200)',
  );
});

test('a programme is kept whole, but only what is one', async () => {
  // Unknown fields such as `extra` survive, the other spelling of the rescheduling date is taken
  // over, a title that is no map becomes empty, and the null session is dropped. The demo mark
  // isn't taken from the service.
  const session = { id: 's1', rescheduledFromAt: '2026-05-01', extra: 1, status: 'cancelled', title: 'no map' };
  answer(200, { slug: 'growth', colour: 'green', title: { en: 'Growth' }, sessions: [session, null], isDemo: true });
  expect(await fetchSeriesPortal('growth', 'a b')).toMatchObject({
    colour: 'green',
    title: { en: 'Growth' },
    sessions: [{ id: 's1', extra: 1, rescheduledFrom: '2026-05-01', status: 'cancelled', title: {} }],
    isDemo: false,
  });
  expect(received[0]?.call).toBe('GET /api/v1/series/growth?t=a%20b');
  // A 200 without a programme in it is "not_found", not an empty programme.
  answer(200, { error: 'none' });
  expect(await fetchSeriesPortal('growth')).toBe('not_found');
  for (const refusal of [401, 403]) {
    answer(refusal);
    expect(await fetchSeriesPortal('growth', 'expired')).toBe('invalid_pass');
  }
  answer(503);
  expect(await fetchSeriesPortal('growth')).toBe('network');
  // A broken connection must give the same result as the 503 before it.
  respond = (_, response) => response.destroy();
  expect(await fetchSeriesPortal('growth')).toBe('network');
});

// A 200 with an empty body confirms, but an explicit `ok: false` takes that back, and `ok: true`
// can't outweigh a 500.
test.each([
  [200, '', true],
  [200, { ok: false }, false],
  [500, { ok: true }, false],
])('a check-in answered %i with %o is confirmed: %s', async (status, body, confirmed) => {
  answer(status, body);
  expect(await submitStepCheckin({ slug: 'growth', webinarId: 's1', note: ' ' })).toBe(confirmed);
  // A note of blanks only is left out, whereas a missing pass is sent as ''.
  expect(received[0]?.body).toEqual({ t: '', webinarId: 's1' });
});

// `ok` alone doesn't prove that a code went out: without `otpSent` the result is "error". A
// cooldown is recognised by its error text, here with a 400.
test.each([
  [200, { ok: true, otpSent: true }, 'sent'],
  [400, { error: 'otp_cooldown' }, 'rate_limited'],
  [404, '', 'account_not_found'],
  [200, { ok: true }, 'error'],
  [503, '', 'network_error'],
])('a request for a sign-in code answered %i with %o is "%s"', async (status, body, result) => {
  answer(status, body);
  expect(await requestStaffHostOtp(' anna@nordlicht.example ')).toBe(result);
});

test('a host signs in, stays in the chosen workspace, and needs one', async () => {
  const workspaces = [
    { tenantId: 't1', name: 'Nordlicht' },
    { tenantId: 't2', name: 'Hafen' },
  ];
  answer(200, { ok: true, accessToken: 'first', workspaces });
  const signedIn = await signInStaffHost({ email: ' a@b.example ', code: ' 123456 ' });
  expect(received[0]?.body).toEqual({ email: 'a@b.example', code: '123456' });
  // What the answer leaves out is filled in: no refresh token, the name "Host" and the first
  // workspace as the selected one.
  const host: StaffHost = {
    accessToken: 'first',
    refreshToken: '',
    displayName: 'Host',
    workspaces,
    selectedTenantId: 't1',
  };
  expect(signedIn).toEqual({ status: 'granted', host });
  // Without a refresh token the renewal is refused before anything is sent, so the log still holds
  // one request.
  expect(await refreshStaffHost(host)).toEqual({ status: 'refused' });
  expect(received).toHaveLength(1);

  const chosen = { ...host, refreshToken: 'refresh', displayName: 'Anna', selectedTenantId: 't2' };
  // Fields that are missing, empty or null in a renewal keep their earlier values; only the access
  // token changes.
  for (const rest of [{}, { refreshToken: '', displayName: '', workspaces: null }]) {
    answer(200, { ok: true, accessToken: 'second', ...rest });
    expect(await refreshStaffHost(chosen)).toEqual({ status: 'granted', host: { ...chosen, accessToken: 'second' } });
  }
  // The chosen workspace "t2" is no longer listed, so the selection moves to the first one that
  // is.
  answer(200, { ok: true, accessToken: 'third', workspaces: workspaces.slice(0, 1) });
  expect(await refreshStaffHost(chosen)).toMatchObject({ host: { selectedTenantId: 't1' } });
});

// One answer can mean two things: a 500 or 429 refuses a code, but doesn't refuse a renewal. An
// empty workspace list refuses both despite `ok: true`, since a host needs a workspace.
test.each([
  [401, {}, 'refused', 'refused'],
  [200, { ok: true, accessToken: 'third', workspaces: [] }, 'refused', 'refused'],
  [500, {}, 'refused', 'failed'],
  [429, {}, 'refused', 'network_error'],
  [502, '<html>', 'network_error', 'network_error'],
])('answered %i with %o, a code is "%s" and a renewal "%s"', async (httpStatus, body, code, renewal) => {
  answer(httpStatus, body);
  expect(await signInStaffHost({ email: 'a@b.example', code: '123456' })).toEqual({ status: code });
  const host = { accessToken: 'first', refreshToken: 'refresh', displayName: '', workspaces: [], selectedTenantId: '' };
  expect(await refreshStaffHost(host)).toEqual({ status: renewal });
});

// A 403 outweighs `ok: true`, and a meeting without an external code is an error. The link is
// built from that code unless the answer brings one, which may be relative to the web address.
test.each<[number, object | string, string, string?]>([
  [403, { ok: true, id: '1', externalCode: 'abc' }, 'unauthorized'],
  [400, { error: 'rate_limited' }, 'rate_limited'],
  [502, '<html>', 'network_error'],
  [200, { ok: true, id: '1' }, 'error'],
  [200, { ok: true, id: '1', externalCode: 'abc' }, 'created', '/m/abc'],
  [200, { ok: true, id: '1', externalCode: 'abc', publicUrl: 'm/ABC' }, 'created', '/m/ABC'],
])('creating a meeting, answered %i with %o, is "%s" %s', async (httpStatus, body, status, path) => {
  answer(httpStatus, body);
  // Without a path this stays undefined and the spread below adds nothing, so failures are
  // compared by status alone.
  const publicUrl = path && `${baseUrl}${path}`;
  expect(await createTalloraRoom({ primarySpokenLang: 'en' })).toMatchObject({ status, ...(path && { publicUrl }) });
});

test('the waiting lists hold those who can be admitted, and tell when the access has run out', async () => {
  // Entries without an id are dropped, unknown fields of the others stay. A missing list becomes
  // an empty one and a missing flag false.
  answer(200, { ok: true, locked: 1, externalWaiting: [{ id: 'p1', displayName: 'Layla', note: 'x' }, {}, null] });
  const request = { code: 'abc', accessToken: 'access' };
  expect(await fetchExternalMeetingWaiting(request)).toEqual({
    status: 'listed',
    lists: {
      waitingRoom: false,
      locked: true,
      externalWaiting: [{ id: 'p1', displayName: 'Layla', note: 'x' }],
      internalWaiting: [],
    },
  });
  answer(503);
  expect(await fetchExternalMeetingWaiting(request)).toEqual({ status: 'network_error' });
  answer(401, {});
  expect(await fetchExternalMeetingWaiting(request)).toEqual({ status: 'unauthorized' });
  expect(await mutateExternalMeetingWaiting({ ...request, payload: { op: 'lock', enabled: true } })).toEqual({
    status: 'unauthorized',
  });
});
