/*
 * Runs the meeting service on a real media server and calls it over HTTP. Both start once and keep
 * their state between tests. `signIn` relies on the codes that the start-up callback collects, and
 * `enterRoom` turns the token of an answer into a place in the room where packets are gathered. A
 * test about packets therefore joins by a call, enters the room and only then acts.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { newMediaKeys, verifyAccessToken } from '../media-server/access-token.ts';
import { type MediaServer, startMediaServer } from '../media-server/index.ts';
import { type MeetingService, type SignInCode, samples, startMeetingService } from './index.ts';

/**
 * The service signs room tokens with these keys and the media server was started with them, so the
 * tests can read the tokens too.
 */
const mediaKeys = newMediaKeys();
const sentCodes: SignInCode[] = [];
let mediaServer: MediaServer;
let service: MeetingService;

beforeAll(async () => {
  mediaServer = await startMediaServer(mediaKeys);
  // Invitations come after 1 ms instead of 3 seconds. Slides keep their pace of 25 seconds, so the
  // tests turn them by hand.
  service = await startMeetingService({
    mediaServer,
    mediaKeys,
    onSignInCode: (sent) => sentCodes.push(sent),
    pace: { inviteMs: 1 },
  });
});
// A planned answer that a test has left unused would otherwise strike the first fitting call of
// the next one.
afterEach(() => service.clearNextAnswers());
afterAll(async () => {
  // The service goes first, because it still uses the media server while it runs.
  await service.close();
  await mediaServer.close();
});

// biome-ignore lint/suspicious/noExplicitAny: answers are read as the app reads them, field by field
type Answer = { status: number; data: any };

async function call(path: string, body?: object, token?: string): Promise<Answer> {
  // The presence of a body decides the method, so even an empty object makes a POST. Answers that
  // aren't JSON, and other methods, need `fetch` itself.
  const response = await fetch(`${service.url}${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
    body: body && JSON.stringify(body),
  });
  return { status: response.status, data: await response.json() };
}

async function signIn(email: string): Promise<Answer['data']> {
  await call('/api/v1/auth/staff-token', { action: 'send_otp', email });
  // The callback runs before the service answers the first call, so the newest code is already in
  // the list.
  const { data } = await call('/api/v1/auth/staff-token', { email, code: sentCodes.at(-1)?.code });
  return data;
}

/** Takes the place that an answer gives in the media room, and collects what the service sends there. */
async function enterRoom(token: string) {
  const grant = await verifyAccessToken(mediaKeys, token);
  if (!grant) throw new Error('The media server would refuse this token.');
  const packets: unknown[] = [];
  const agent = mediaServer.addAgent(grant.room, {
    identity: grant.identity,
    onData: ({ topic, payload }) => {
      // Packets under other topics, or with none, are left out, so `packets` holds just what the
      // service sends.
      if (topic === 'kvd.deck.state') packets.push(JSON.parse(new TextDecoder().decode(payload)));
    },
  });
  return { grant, packets, agent };
}

test('a guest waits until the host of the meeting, and nobody else, decides', async () => {
  const path = `/api/v1/meetings/${samples.waitingRoomMeeting}`;
  const guest = { displayName: 'Bao Tran', preferredLang: 'vi' };
  const first = await call(`${path}/join`, guest);
  expect(first).toMatchObject({ status: 202, data: { status: 'waiting' } });
  const { passToken } = first.data;
  // Asking again with the pass keeps the guest's place; a call without it would be a new guest's.
  const ask = () => call(`${path}/join`, { ...guest, passToken });

  const host = await signIn(samples.hostEmail);
  const colleague = await signIn(samples.colleagueEmail);
  // No token gives 401, while a signed-in colleague who isn't this meeting's host gets 403.
  expect(await call(`${path}/waiting`)).toMatchObject({ status: 401 });
  expect(await call(`${path}/waiting`, undefined, colleague.accessToken)).toMatchObject({ status: 403 });
  const lists = await call(`${path}/waiting`, undefined, host.accessToken);
  expect(lists.data).toMatchObject({
    waitingRoom: true,
    externalWaiting: [{ displayName: 'Bao Tran', preferredLang: 'vi' }],
  });
  // The host decides by the id from the waiting list, not by the pass token, which the guest
  // holds.
  const decision = { op: 'admitExternal', passId: lists.data.externalWaiting[0].id };

  expect(await call(`${path}/waiting`, { ...decision, admit: true }, colleague.accessToken)).toMatchObject({
    status: 403,
  });
  // The colleague's refused decision has changed nothing: the guest still waits.
  expect(await ask()).toMatchObject({ data: { status: 'waiting' } });

  await call(`${path}/waiting`, { ...decision, admit: false }, host.accessToken);
  expect(await ask()).toMatchObject({ status: 403, data: { reason: 'denied' } });
  // The denial is told once. The same pass then waits again, which lets the host admit it below.
  expect(await ask()).toMatchObject({ data: { status: 'waiting' } });

  await call(`${path}/waiting`, { ...decision, admit: true }, host.accessToken);
  // Locked after the admission on purpose: the admitted guest still gets in, a newcomer gets 423,
  // and the host passes the lock.
  await call(`${path}/waiting`, { op: 'lock', enabled: true }, host.accessToken);
  const ready = await ask();
  expect(ready).toMatchObject({ status: 200, data: { status: 'ready', isHost: false, url: mediaServer.url } });
  expect(await verifyAccessToken(mediaKeys, ready.data.token)).toMatchObject({
    room: ready.data.roomName,
    name: 'Bao Tran',
    canPublish: true,
  });
  expect(await call(`${path}/join`, guest)).toMatchObject({ status: 423 });
  expect(await call(`${path}/join`, { displayName: 'Greta' }, host.accessToken)).toMatchObject({
    data: { status: 'ready', isHost: true },
  });
});

test.each([
  ['unknown code', 'aaa-aaa', {}, 404],
  ['ended meeting', samples.endedMeeting, {}, 410],
  ['made-up pass', samples.openMeeting, { passToken: 'made-up' }, 401],
])('joining is refused: %s', async (_, code, body, status) => {
  // The pass is added in the last case only; the other two are refused because of the meeting
  // itself.
  expect(await call(`/api/v1/meetings/${code}/join`, { displayName: 'Anna', ...body })).toMatchObject({ status });
});

test('a host signs in by code and creates a meeting that others join', async () => {
  const signInPath = '/api/v1/auth/staff-token';
  expect(await call(signInPath, { action: 'send_otp', email: 'nobody@tallora.example' })).toMatchObject({
    status: 404,
    data: { error: 'account_not_found' },
  });
  await call(signInPath, { action: 'send_otp', email: samples.hostEmail });
  const code = sentCodes.at(-1)?.code ?? '';
  // Raises the first digit by one and turns 9 into 0, so "912345" becomes "012345": still six
  // digits, and sure to be wrong.
  const wrongCode = code.replace(/^./, (digit) => String((Number(digit) + 1) % 10));
  expect(await call(signInPath, { email: samples.hostEmail, code: wrongCode })).toMatchObject({ status: 401 });
  // The wrong guess has used one of five attempts, so the right code still works, but just once.
  const { data: host } = await call(signInPath, { email: samples.hostEmail, code });
  expect(await call(signInPath, { email: samples.hostEmail, code })).toMatchObject({ status: 401 });

  const { data: renewed } = await call(signInPath, { refreshToken: host.refreshToken });
  // The first renewal has used up this refresh token.
  expect(await call(signInPath, { refreshToken: host.refreshToken })).toMatchObject({ status: 401 });

  // Takes the second workspace, to show that belonging to one of several is enough.
  const wanted = { primarySpokenLang: 'de', waitingRoom: false, tenantId: host.workspaces[1].tenantId };
  const create = (body: object, token: string) => call('/api/v1/meetings/create', body, token);
  expect(await create(wanted, 'made-up')).toMatchObject({ status: 401 });
  expect(await create({ ...wanted, tenantId: 'elsewhere' }, renewed.accessToken)).toMatchObject({ status: 403 });
  const { data: created } = await create(wanted, renewed.accessToken);
  expect(created).toMatchObject({ ok: true, publicUrl: `/m/${created.externalCode}`, hostDisplayName: 'Greta Holm' });

  // Codes are accepted in capitals as well, as people may type them.
  const join = `/api/v1/meetings/${created.externalCode.toUpperCase()}/join`;
  expect(await call(join, { displayName: 'Anna' })).toMatchObject({ data: { status: 'ready', isHost: false } });
  expect(await call(join, { displayName: 'Greta' }, renewed.accessToken)).toMatchObject({ data: { isHost: true } });
});

test('a participant follows a programme and finds the check-in again', async () => {
  const path = `/api/v1/series/${samples.programme}`;
  const t = samples.programmePass;
  const { data: portal } = await call(`${path}?t=${t}`);
  expect(portal).toMatchObject({ passToken: t, invitedCount: 7, checkins: {} });
  // The second session is skipped; the others stand for the three states that joining tells apart.
  const [done, , live, upcoming] = portal.sessions;

  // The pass can be replaced, to try one that doesn't exist on a session that is otherwise open.
  const join = (session: { id: string }, pass = t) =>
    call(`${path}/join`, { webinar_id: session.id, pass_token: pass, display_name: 'Anna', preferred_lang: 'de' });
  expect(await join(done)).toMatchObject({ status: 410 });
  expect(await join(upcoming)).toMatchObject({ status: 404 });
  expect(await join(live, 'made-up')).toMatchObject({ status: 401, data: { error: 'invalid_pass' } });
  const { data: room } = await join(live);
  // Viewers may send data but neither sound nor picture.
  expect(await verifyAccessToken(mediaKeys, room.livekit_token)).toMatchObject({
    room: `webinar:${live.id}`,
    canPublish: false,
    canPublishData: true,
  });

  expect(await call(`${path}/checkin`, { t, webinarId: done.id, note: ' Wrote to three shops ' })).toMatchObject({
    data: { ok: true },
  });
  const again = await call(`${path}?t=${t}`);
  // The note comes back without the blanks around it.
  expect(again.data.checkins[done.id]).toMatchObject({ note: 'Wrote to three shops' });
  // Without a pass the programme is still readable, but shows nobody's check-ins.
  expect((await call(path)).data.checkins).toEqual({});

  // The calendar link carries a token of its own, apart from the participant's pass.
  const calendar = await fetch(`${service.url}${path}/calendar.ics?ct=${portal.calendarToken}`);
  expect(calendar.headers.get('content-type')).toContain('text/calendar');
  expect((await calendar.text()).match(/BEGIN:VEVENT/g)).toHaveLength(portal.sessions.length);
  expect(await call(`${path}/calendar.ics?ct=made-up`)).toMatchObject({ status: 403 });
});

test('chat in a meeting reaches the others and not its author, translated where the script knows it', async () => {
  const join = async (displayName: string) => {
    const { data } = await call(`/api/v1/meetings/${samples.openMeeting}/join`, { displayName, preferredLang: 'es' });
    return enterRoom(data.token);
  };
  // Both must be in the room before anything is said, because a message goes to those present at
  // that moment.
  const [ines, anna] = [await join('Ines Valdera'), await join('Anna Keller')];
  // Sent without a topic, which is how the service recognises chat.
  ines.agent.sendData({ payload: 'Hola a todos' });

  await vi.waitFor(() => expect(anna.packets).toHaveLength(1));
  expect(anna.packets[0]).toMatchObject({
    type: 'chat_message',
    chatMessage: { authorDisplayName: 'Ines Valdera', lang: 'es', body: 'Hola a todos' },
  });
  // Looked at once Anna has the message, so an echo to the author would have had its chance to
  // show.
  expect(ines.packets).toEqual([]);

  ines.agent.sendData({ payload: 'good morning and welcome to our workshop' });
  await vi.waitFor(() => expect(anna.packets).toHaveLength(2));
  // Ines joined with Spanish, yet the message counts as English, because the script knows the
  // sentence. It is found although the capitals and the full stop are missing.
  expect(anna.packets[1]).toMatchObject({
    chatMessage: { lang: 'en', translations: { de: 'Guten Morgen und willkommen zu unserem Workshop.' } },
  });
});

test('viewers of a webinar get slides in their language, an invitation on stage and the chat', async () => {
  const path = `/api/v1/webinars/${samples.webinar}`;
  // Verifies a ticket, then enters the room with the token from the answer. The pass is for later
  // calls, and the snapshot shows the webinar as it was on entry.
  const watch = async (display_name: string, preferred_lang: string) => {
    const { data } = await call(`${path}/tickets/verify`, { ticket: '', display_name, preferred_lang });
    return { ...(await enterRoom(data.livekit_token)), pass_token: data.pass_token, snapshot: data.snapshot };
  };
  const [anna, haruto] = [await watch('Anna', 'de'), await watch('Haruto', 'ja')];
  // The first slide is skipped, since turning the slides starts with the second.
  const [, next, afterNext] = anna.snapshot.slides;
  expect((await fetch(next.media_url)).headers.get('content-type')).toBe('image/png');

  service.nextSlide();
  const slide = { type: 'slide_changed', slideImageUrl: next.media_url };
  // Read without waiting: what is sent to an agent has arrived when the call returns.
  expect(anna.packets.at(-1)).toMatchObject({ ...slide, slideTitle: next.title.de });
  // This slide has no Japanese title, so Haruto gets the English one.
  expect(haruto.packets.at(-1)).toMatchObject({ ...slide, slideTitle: next.title.en });
  expect((await watch('Late', 'en')).snapshot.activeSlideId).toBe(next.id);

  const { pass_token } = anna;
  expect(await call(`${path}/stage-request`, { pass_token, action: 'raise' })).toMatchObject({
    data: { status: 'raised' },
  });
  const invitation = { type: 'stage_invited', targetIdentity: anna.grant.identity };
  // The hand is answered at once and the invitation follows from a timer, so this has to wait.
  await vi.waitFor(() => expect(anna.packets).toContainEqual(invitation));
  // An invitation goes to the one invited and not to the whole room.
  expect(haruto.packets).not.toContainEqual(invitation);
  service.clearStage(samples.webinar);
  expect(anna.packets.at(-1)).toEqual({ ...invitation, type: 'stage_ended' });
  expect(await call(`${path}/stage-request`, { pass_token, action: 'cancel' })).toMatchObject({
    data: { status: 'cancelled' },
  });

  expect(await call(`${path}/chat`, { pass_token: 'made-up', body: 'Hi', lang: 'de' })).toMatchObject({ status: 401 });
  await call(`${path}/chat`, { pass_token, body: 'Guten Tag', lang: 'de' });
  expect(haruto.packets.at(-1)).toMatchObject({ chatMessage: { authorDisplayName: 'Anna', body: 'Guten Tag' } });

  // This viewer has a token but isn't in the room yet, so the slide and the invitation below come
  // too early to be received.
  const early = await call(`${path}/tickets/verify`, { ticket: '' });
  await call(`${path}/stage-request`, { pass_token: early.data.pass_token, action: 'raise' });
  service.nextSlide();
  // Gives the invitation time to fall due before the viewer enters; otherwise it could arrive in
  // the ordinary way and prove nothing about catching up.
  await wait(20);
  const { packets } = await enterRoom(early.data.livekit_token);
  const turned = { type: 'slide_changed', slideTitle: afterNext.title.en };
  // On entry the viewer gets what was missed, the current slide first and the invitation after it.
  // The title is English because no language was given.
  await vi.waitFor(() => expect(packets).toMatchObject([turned, { type: 'stage_invited' }]));

  const connecting = await call(`${path}/tickets/verify`, { ticket: '' });
  service.endWebinar(samples.webinar);
  expect(haruto.packets.at(-1)).toEqual({ type: 'webinar_ended' });
  // Whoever enters after the end hears of the end alone, without a slide before it.
  expect((await enterRoom(connecting.data.livekit_token)).packets).toEqual([{ type: 'webinar_ended' }]);
  expect(await call(`${path}/tickets/verify`, { ticket: '' })).toMatchObject({ status: 410 });
});

test('tests can make the next calls fail, break or wait', async () => {
  const portal = `/api/v1/series/${samples.programme}`;
  // 42 is no HTTP status, so the plan itself is refused.
  expect(await call('/local/next-answer', { call: portal, status: 42 })).toMatchObject({ status: 400 });
  await call('/local/next-answer', { call: portal, status: 503, body: { message: 'Back soon' } });
  // The plan names another path, so this call goes through and leaves it in place.
  expect(await call(`/api/v1/meetings/${samples.openMeeting}/join`, {})).toMatchObject({ status: 200 });
  expect(await call(portal)).toEqual({ status: 503, data: { message: 'Back soon' } });
  // Without `times`, a plan holds for one call.
  expect(await call(portal)).toMatchObject({ status: 200 });

  service.planNextAnswer({ disconnect: true, times: 2 });
  await expect(call(portal)).rejects.toThrow();
  // One of the two planned failures is still open; unless it is cleared, the next call would break
  // off too.
  await fetch(`${service.url}/local/next-answer`, { method: 'DELETE' });
  expect(await call(portal)).toMatchObject({ status: 200 });

  service.planNextAnswer({ delay: 60_000 });
  // The caller gives up after 100 ms, long before the planned minute is over.
  await expect(fetch(`${service.url}${portal}`, { signal: AbortSignal.timeout(100) })).rejects.toThrow();
});

test('the web build may call from another port', async () => {
  // Browsers send this request by themselves before a call with these headers; `fetch` in Node
  // doesn't, so the test makes it by hand. It is answered before the routes are looked at and
  // needs no token.
  const { status, headers } = await fetch(`${service.url}/api/v1/meetings/create`, { method: 'OPTIONS' });
  expect(status).toBe(204);
  expect(headers.get('access-control-allow-origin')).toBe('*');
  expect(headers.get('access-control-allow-headers')).toBe('authorization, content-type');
});
