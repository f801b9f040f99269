import { onUnansweredLine } from './unanswered-lines';

/** What a media server says to those it has forgotten: a `SignalResponse` with `leave` and the action `RECONNECT`. */
const joinAnew = Uint8Array.of(0x42, 2, 0x18, 2).buffer;

let registered = false;

/** Browsers bring all that the media client needs, but Firefox swallows a word of the server's. */
export function ensureMeetSdkGlobals(): void {
  if (registered) return;
  registered = true;
  // Firefox 153: of a line that the server accepts, says that word on and ends at once, it tells only the end.
  onUnansweredLine((line, end) => {
    end.stopImmediatePropagation();
    line.dispatchEvent(new Event('open'));
    line.dispatchEvent(new MessageEvent('message', { data: joinAnew }));
    // Later, for the end of a line counts more than a word that hasn't been read yet.
    setTimeout(() => line.dispatchEvent(new CloseEvent('close', end)));
  });
}

ensureMeetSdkGlobals();
