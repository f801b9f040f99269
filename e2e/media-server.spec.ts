/*
 * Tests the local media server with real browser pages, each of which connects as one participant.
 * One server and one site serve all tests of a worker, while pages and the room belong to a single
 * test. A test drives a page through `window.participant`, which the served script provides, and
 * acts on the server directly through `media`. Media and data take their time, so most results are
 * polled for. What proves a live track is that its counter goes on rising.
 */
import { createServer, type Server } from 'node:http';
import { test as base, expect, type Page } from '@playwright/test';
import { build } from 'esbuild';
import { startInterpreter } from '../local/interpreter/index.ts';
import { type AccessGrant, newMediaKeys, signAccessToken } from '../local/media-server/access-token.ts';
import { type MediaServer, startMediaServer } from '../local/media-server/index.ts';

/**
 * The server and `signAccessToken` have to use the same keys, or the server turns the participants
 * away.
 */
const keys = newMediaKeys();
/**
 * All tests use the same name for their room, so it has to be ended after each of them.
 */
const room = 'meeting:1';

/** A media server, and pages that each hold one participant. */
const test = base.extend<
  { join: (identity: string, grant?: Partial<AccessGrant>) => Promise<Page>; openPage: () => Promise<Page> },
  { media: MediaServer; site: string }
>({
  media: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the needed fixtures from the pattern
    async ({}, use) => {
      // What stands after `use` runs when the worker is done, so the server outlives the single
      // test.
      const media = await startMediaServer(keys);
      await use(media);
      await media.close();
    },
    { scope: 'worker' },
  ],
  site: [
    // biome-ignore lint/correctness/noEmptyPattern: as above
    async ({}, use) => {
      const server = await servePage(`${import.meta.dirname}/media-server/participant.ts`);
      const address = server.address();
      // The port was chosen by the system. By its type, an address may also be a string or null,
      // hence the check.
      await use(`http://127.0.0.1:${typeof address === 'object' && address?.port}`);
      // Browsers keep their connections open for later requests, and the server would not finish
      // closing while they last.
      server.closeAllConnections();
      server.close();
    },
    { scope: 'worker' },
  ],
  openPage: async ({ context, site, media }, use) => {
    await use(async () => {
      const page = await context.newPage();
      await page.goto(site);
      return page;
    });
    // The server goes on to the next test, which would otherwise meet the participants of this
    // one.
    media.endRoom(room);
  },
  join: async ({ media, openPage }, use) => {
    await use(async (identity, grant) => {
      const page = await openPage();
      // The grant is spread last, so a test can add rights or take them away, and could even
      // replace the room or the identity.
      const token = await signAccessToken(keys, { room, identity, ...grant });
      // The function runs inside the page and sees nothing of the test's variables, so address and
      // token are handed over as arguments. The page is returned only when the connection stands.
      await page.evaluate(([url, token]) => window.participant.room.connect(url, token), [media.url, token] as const);
      return page;
    });
  },
});

// Granted beforehand, so that no question from the browser holds up the microphone or the camera.
test.use({ permissions: ['microphone', 'camera'] });

async function servePage(entryPoint: string): Promise<Server> {
  // The bundle stays in memory: `write: false` returns it as contents instead of creating a file.
  const { outputFiles } = await build({ entryPoints: [entryPoint], bundle: true, write: false });
  const server = createServer((request, response) => {
    const isScript = request.url === '/page.js';
    response.setHeader('content-type', isScript ? 'text/javascript' : 'text/html');
    // Every other path gets the page. Its script stands inside the body, so the body exists by the
    // time it runs.
    response.end(isScript ? outputFiles[0]?.contents : '<!doctype html><body><script src="/page.js"></script>');
  });
  // Port 0 lets the system pick a free one, which is known only once the server listens; the
  // caller reads it right after this.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return server;
}

const received = (page: Page, identity: string, track: string) =>
  page.evaluate(([identity, track]) => window.participant.received(identity, track), [identity, track] as const);

/** Waits until more of a track comes in than had come before. */
async function expectToReceive(page: Page, identity: string, track: 'microphone' | 'camera' | `audio_lang:${string}`) {
  const kind = track === 'camera' ? 'frames' : 'sound';
  const count = async () => (await received(page, identity, track))[kind];
  // The browser counts on where the track before it ended.
  await expect.poll(count).toBeGreaterThan(0);
  // The argument is read once, before the polling starts. If 40 frames have come by then, the 41st
  // ends the wait, while a track that has stopped never gets there.
  await expect.poll(count).toBeGreaterThan(await count());
}

/**
 * The empty `then` drops the result, as only values that can be serialised come back from a page.
 */
const setMicrophone = (page: Page, isOn: boolean) =>
  page.evaluate((isOn) => window.participant.room.localParticipant.setMicrophoneEnabled(isOn).then(() => {}), isOn);

const speakers = (page: Page) => page.evaluate(() => window.participant.room.activeSpeakers.map((one) => one.identity));

test('two participants hear and see each other, also the one who comes late', async ({ join }) => {
  const ann = await join('ann');
  await ann.evaluate(() => window.participant.room.localParticipant.enableCameraAndMicrophone());
  // Ben arrives when Ann's tracks are already there, so he is the late one, and Ann later gets his
  // while connected.
  const ben = await join('ben');
  await expectToReceive(ben, 'ann', 'microphone');
  await expectToReceive(ben, 'ann', 'camera');
  await ben.evaluate(() => window.participant.room.localParticipant.enableCameraAndMicrophone());
  await expectToReceive(ann, 'ben', 'microphone');
  await expectToReceive(ann, 'ben', 'camera');

  await expect.poll(() => speakers(ben)).toContain('ann');
  await setMicrophone(ann, false);
  // A muted track stays published, unlike one whose right was withdrawn, so the publication is
  // still there to be asked.
  const isMuted = () => ben.evaluate(() => window.participant.publication('ann', 'microphone')?.isMuted);
  await expect.poll(isMuted).toBe(true);
  await expect.poll(() => speakers(ben)).not.toContain('ann');
  await setMicrophone(ann, true);
  await expect.poll(isMuted).toBe(false);
  await expectToReceive(ben, 'ann', 'microphone');
});

test('data reaches those it is for, under its true sender', async ({ join, media }) => {
  const ann = await join('ann');
  const ben = await join('ben');
  const cem = await join('cem');
  const mute = await join('mute', { canPublishData: false });
  const agent = media.addAgent(room, { identity: 'captions-1' });
  // Sent before all others, so that it would stand at the head of the lists compared below if it
  // got through.
  await mute.evaluate(() => window.participant.send('to nobody', 'chat'));
  await ann.evaluate(() => window.participant.send('to all', 'chat'));
  // The third argument names those who are to get it. Cem's list must therefore lack this message.
  await ann.evaluate(() => window.participant.send('to Ben', 'chat', ['ben']));
  // The lists are compared in order, and nothing fixes the order between different senders. So
  // Ann's two messages have to be in before the service and the agent send theirs.
  await expect.poll(() => ben.evaluate(() => window.participant.data.length)).toBe(2);
  media.sendData(room, { payload: 'from the service' });
  agent.sendData({ payload: 'from an agent', topic: 'marks' });
  // The caption is sent by the agent but belongs to Ann's speech, so `ann` must come out as its
  // speaker. It arrives among the captions and not in the list of data.
  agent.sendCaption('ann', { id: 'S-1', text: 'Guten Tag', language: 'de', final: true });

  const toAll = { text: 'to all', topic: 'chat', from: 'ann' };
  // A message from the service itself has neither a topic nor a sender.
  const fromOthers = [
    { text: 'from the service', topic: undefined, from: undefined },
    { text: 'from an agent', topic: 'marks', from: 'captions-1' },
  ];
  const data = (page: Page) => page.evaluate(() => window.participant.data);
  await expect.poll(() => data(ben)).toEqual([toAll, { ...toAll, text: 'to Ben' }, ...fromOthers]);
  await expect.poll(() => data(cem)).toEqual([toAll, ...fromOthers]);
  // Ann gets what the others sent, but none of her own messages.
  await expect.poll(() => data(ann)).toEqual(fromOthers);
  await expect
    .poll(() => ben.evaluate(() => window.participant.captions))
    .toEqual([{ id: 'S-1', text: 'Guten Tag', language: 'de', speaker: 'ann' }]);
});

test('a track can be left out and taken in again', async ({ join }) => {
  const ann = await join('ann');
  await setMicrophone(ann, true);
  const ben = await join('ben');
  await expectToReceive(ben, 'ann', 'microphone');
  const subscribe = (isWanted: boolean) =>
    ben.evaluate((wanted) => window.participant.publication('ann', 'microphone')?.setSubscribed(wanted), isWanted);
  const hasTrack = () => ben.evaluate(() => Boolean(window.participant.publication('ann', 'microphone')?.track));
  // The second round shows that coming back once leaves the track fit to be left out again.
  for (let round = 0; round < 2; round++) {
    await subscribe(false);
    await expect.poll(hasTrack).toBe(false);
    await subscribe(true);
    await expect.poll(hasTrack).toBe(true);
    await expectToReceive(ben, 'ann', 'microphone');
  }
});

// If the server still knows the participant, restoring the signalling is enough. If it has
// forgotten her, the whole connection has to be made anew, and the client reports a different
// state on the way.
for (const { loss, forget, onTheWay } of [
  { loss: 'its signalling', forget: false, onTheWay: 'signalReconnecting' },
  { loss: 'everything', forget: true, onTheWay: 'reconnecting' },
]) {
  test(`a participant who lost ${loss} comes back and is heard again`, async ({ join, media }) => {
    const ann = await join('ann');
    const ben = await join('ben');
    await setMicrophone(ann, true);
    await setMicrophone(ben, true);
    await expectToReceive(ben, 'ann', 'microphone');
    media.cutConnection(room, 'ann', { forget });
    const states = () => ann.evaluate(() => window.participant.states);
    // The page keeps a list of all its states, so one that lasts only a moment is not missed
    // between two polls.
    await expect.poll(states).toContain(onTheWay);
    await expect.poll(async () => (await states()).at(-1)).toBe('connected');
    // Sound is checked both ways, and a message as well, since tracks and data could come back
    // independently of each other.
    await expectToReceive(ben, 'ann', 'microphone');
    await expectToReceive(ann, 'ben', 'microphone');
    await ben.evaluate(() => window.participant.send('still there?'));
    await expect.poll(() => ann.evaluate(() => window.participant.data.at(-1)?.text)).toBe('still there?');
  });
}

test('the right to publish can be withdrawn and given', async ({ join, media }) => {
  const ann = await join('ann', { canPublish: false });
  const ben = await join('ben');
  // Without the right, the attempt fails in Ann's page, and the error reaches the test through
  // `evaluate`.
  await expect(setMicrophone(ann, true)).rejects.toThrow('insufficient permissions');
  const change = async (canPublish: boolean) => {
    media.changeRights(room, 'ann', { canPublish });
    const right = () => ann.evaluate(() => window.participant.room.localParticipant.permissions?.canPublish);
    // The new right takes a moment to reach Ann, and turning on the microphone before that would
    // be refused.
    await expect.poll(right).toBe(canPublish);
  };
  for (let turn = 0; turn < 2; turn++) {
    await change(true);
    // Withdrawing the right turns the microphone off for good, so it has to be turned on again in
    // the second turn.
    await setMicrophone(ann, true);
    await expectToReceive(ben, 'ann', 'microphone');
    await change(false);
    const isPublished = () => ben.evaluate(() => Boolean(window.participant.publication('ann', 'microphone')));
    await expect.poll(isPublished).toBe(false);
    const isOn = () => ann.evaluate(() => window.participant.room.localParticipant.isMicrophoneEnabled);
    await expect.poll(isOn).toBe(false);
  }
  // Had a change of rights cost Ann her connection, there would be more states in this list.
  expect(await ann.evaluate(() => window.participant.states)).toEqual(['connecting', 'connected']);
});

test('metadata comes with the token and can change', async ({ join, media }) => {
  const ann = await join('ann');
  const ben = await join('ben', { metadata: 'guest', canUpdateMetadata: true });
  const seen = () => ann.evaluate(() => window.participant.room.remoteParticipants.get('ben')?.metadata);
  await expect.poll(seen).toBe('guest');
  await ben.evaluate(() => window.participant.room.localParticipant.setMetadata('host'));
  await expect.poll(seen).toBe('host');
  // An empty text is a value too: it must replace "host" and not be passed over as no change.
  media.changeMetadata(room, 'ben', '');
  await expect.poll(seen).toBe('');
  // Ann's token lacks `canUpdateMetadata`, which Ben's was given.
  await expect(ann.evaluate(() => window.participant.room.localParticipant.setMetadata('host'))).rejects.toThrow(
    'not allowed',
  );
});

test('nobody enters with a bad token, and whoever is sent away stays away', async ({ join, openPage, media }) => {
  const stranger = await openPage();
  // The token is well formed and names the right room, but it is signed with other keys than the
  // server's.
  const token = await signAccessToken(newMediaKeys(), { room, identity: 'mallory' });
  const entry = stranger.evaluate(([url, token]) => window.participant.room.connect(url, token), [
    media.url,
    token,
  ] as const);
  await expect(entry).rejects.toThrow('invalid token');

  const ann = await join('ann');
  const ben = await join('ben');
  media.removeParticipant(room, 'ann');
  // Disconnected has to be the last state: a client that took this for a lost connection would try
  // to come back.
  await expect.poll(() => ann.evaluate(() => window.participant.states.at(-1))).toBe('disconnected');
  await expect.poll(() => ben.evaluate(() => window.participant.room.remoteParticipants.size)).toBe(0);
  media.endRoom(room);
  await expect.poll(() => ben.evaluate(() => window.participant.states.at(-1))).toBe('disconnected');
  // An ended room is gone from the list, and ending it again after the test does no harm.
  expect(media.rooms()).toEqual([]);
});

test('somebody alone in a room hears a speaker and an interpreter, and reads a translation', async ({
  join,
  media,
}) => {
  const interpreter = startInterpreter(media);
  const ann = await join('ann');
  await expectToReceive(ann, 'demo-speaker', 'microphone');
  // Captions in French and sound in German are two separate wishes, so each of them is checked on
  // its own.
  const preferences = { spokenLang: 'en', captionLang: 'fr', earLang: 'de', earTransport: 'webrtc' };
  // The preferences travel as JSON in an ordinary data message, told apart from others by its
  // topic.
  await ann.evaluate((text) => window.participant.send(text, 'kvd.lang.prefs'), JSON.stringify(preferences));
  await expectToReceive(ann, 'captions-interpreter', 'audio_lang:de');
  const languages = () => ann.evaluate(() => window.participant.captions.map(({ language }) => language));
  await expect.poll(languages).toContain('fr');
  interpreter.close();
  // Ann is the only one who joined by a page, so an empty list means that the interpreter took its
  // speaker along too.
  await expect.poll(() => ann.evaluate(() => window.participant.room.remoteParticipants.size)).toBe(0);
});
