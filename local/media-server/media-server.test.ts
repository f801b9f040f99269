/*
 * Runs one real media server for all the tests and talks to it as clients do, over websockets with
 * signed tokens and binary protocol messages. `call` only opens a socket, while `enter` also waits
 * for the first message. The server and `call` share one set of keys, and each test that enters a
 * room has one of its own, so members of one test don't meet those of another.
 */
import { once } from 'node:events';
import {
  JoinRequest,
  SignalRequest,
  SignalResponse,
  TrackSource,
  TrackType,
  WrappedJoinRequest,
} from '@livekit/protocol';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { RTCPeerConnection } from 'werift';
import { WebSocket } from 'ws';
import { startInterpreter } from '../interpreter/index.ts';
import { newMediaKeys, signAccessToken } from './access-token.ts';
import { type MediaServer, startMediaServer } from './index.ts';

const keys = newMediaKeys();
let server: MediaServer;
beforeAll(async () => {
  server = await startMediaServer(keys);
});
afterAll(() => server.close());

async function call(room: string, identity: string, request: Partial<JoinRequest> = {}) {
  const token = await signAccessToken(keys, { room, identity });
  // The request is serialised twice, since the wrapper holds it as bytes. Compression stays unset,
  // so the server reads those bytes without unzipping them, and base64url needs no escaping in a
  // query.
  const joinRequest = new WrappedJoinRequest({ joinRequest: new JoinRequest(request).toBinary() }).toBinary();
  const encoded = Buffer.from(joinRequest).toString('base64url');
  return new WebSocket(`${server.url}/rtc?access_token=${token}&join_request=${encoded}`);
}

async function enter(room: string, identity: string) {
  const socket = await call(room, identity);
  await once(socket, 'message');
  return socket;
}

test('somebody alone in a room who comes again is met by those who come later', async () => {
  const interpreter = startInterpreter(server);
  const former = await enter('workshop', 'ann');
  const again = await enter('workshop', 'ann');
  await vi.waitFor(() => expect(former.readyState).toBe(WebSocket.CLOSED));
  const other = await enter('workshop', 'ben');
  const identities = server.participants('workshop').map(({ identity }) => identity);
  // The same identity replaces its former member, so "ann" counts once. Sorting makes the order of
  // entry irrelevant.
  expect(identities.sort()).toEqual(['ann', 'ben', 'captions-interpreter']);
  for (const socket of [again, other]) socket.close();
  interpreter.close();
});

test('whoever had lost the signalling is told how others see him, for his last mute may not have arrived', async () => {
  const former = await enter('hall', 'ann');
  const participantSid = server.participants('hall')[0]?.sid;
  // Uses `call`, as `enter` would swallow the first message, which has to be the `reconnect`
  // checked below.
  const again = await call('hall', 'ann', { reconnect: true, participantSid });
  const told: SignalResponse['message'][] = [];
  again.on('message', (data: Buffer) => told.push(SignalResponse.fromBinary(data).message));
  const update = { case: 'update', value: { participants: [{ sid: participantSid }] } };
  await vi.waitFor(() => expect(told).toMatchObject([{ case: 'reconnect' }, update]));
  for (const socket of [former, again]) socket.close();
});

test('a camera and a screen are told apart though the offer names neither as it was announced', async () => {
  const socket = await enter('studio', 'ann');
  const browser = new RTCPeerConnection();
  for (const source of [TrackSource.CAMERA, TrackSource.SCREEN_SHARE]) {
    const track = { cid: `announced-${source}`, type: TrackType.VIDEO, source };
    socket.send(new SignalRequest({ message: { case: 'addTrack', value: track } }).toBinary());
    // Each round adds a section, so the second offer carries both. The server passes over section
    // 0, already published, and the screen gets section 1.
    browser.addTransceiver('video', { direction: 'sendonly' });
    const { sdp: offered } = await browser.createOffer();
    // No track was announced as `another-name`, so the server has to match by kind, and both
    // tracks are video.
    const sdp = offered.replaceAll('a=sendonly', 'a=sendonly\r\na=msid:stream another-name');
    socket.send(new SignalRequest({ message: { case: 'offer', value: { type: 'offer', sdp } } }).toBinary());
  }
  const published = () =>
    server.participants('studio').flatMap(({ tracks }) => tracks.map(({ source, mid }) => [source, mid]));
  await vi.waitFor(() =>
    expect(published()).toEqual([
      [TrackSource.CAMERA, '0'],
      [TrackSource.SCREEN_SHARE, '1'],
    ]),
  );
  await browser.close();
  socket.close();
});

test('a request without a readable address is refused and breaks nothing', async () => {
  // The path `//` has no query, so the token is read as empty and gets a 401.
  expect(await fetch(`${server.url.replace('ws', 'http')}//`)).toMatchObject({ status: 401 });
});
