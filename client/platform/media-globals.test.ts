/*
 * Joins a media server over a fake socket that only closes, once with each platform's module
 * loaded. On import the module wraps the stubbed `WebSocket` and supplies the missing event, so a
 * join rejects with that platform's reason instead of waiting for ever.
 */
import { ConnectionErrorReason, Room, setLogLevel } from 'livekit-client';
import { expect, test, vi } from 'vitest';

vi.mock('@livekit/react-native', () => ({ registerGlobals: () => {} }));

/** A line to a server that tells nothing but its end. */
class EndingSocket extends EventTarget {
  static readonly CLOSED = 3;
  readonly readyState = EndingSocket.CLOSED;
  onopen?: (event: Event) => void;
  onmessage?: (event: Event) => void;

  constructor() {
    super();
    this.addEventListener('open', (event) => this.onopen?.(event));
    this.addEventListener('message', (event) => this.onmessage?.(event));
    setTimeout(() => this.dispatchEvent(new Event('close')));
  }

  close() {}
}

test.each([
  ['phones', './media-globals', ConnectionErrorReason.WebSocket],
  ['browsers', './media-globals.web', ConnectionErrorReason.LeaveRequest],
])('in %s, the media client gets over lines that only end', async (_where, module, reason) => {
  setLogLevel('silent');
  vi.stubGlobal('WebSocket', EndingSocket);
  vi.stubGlobal('CloseEvent', Event);
  vi.stubGlobal('fetch', async () => new Response());
  vi.stubGlobal('navigator', {});
  // After the stubs, because the module extends whichever `WebSocket` is global when it loads.
  await import(module);

  const { client } = new Room().engine;
  const options = { autoSubscribe: true, maxRetries: 0, e2eeEnabled: false, websocketTimeout: 15_000 };
  // Twice, since a join that never settles would hold up the later ones too.
  for (const _attempt of [1, 2]) {
    await expect(client.join('ws://media.example', 'token', options)).rejects.toMatchObject({ reason });
  }
});
