/**
 * livekit-client 2.23: once a line to the server ends that has told neither `open` nor `error`, it waits for ever, and so do
 * all its later attempts. With the `WebSocket` that this puts in place, `answer` tells it what is missing before the end.
 */
export function onUnansweredLine(answer: (line: WebSocket, end: CloseEvent) => void): void {
  globalThis.WebSocket = class extends WebSocket {
    constructor(url: string | URL, protocols?: string | string[]) {
      super(url, protocols);
      let isAnswered = false;
      const noteAnswer = () => {
        isAnswered = true;
      };
      this.addEventListener('open', noteAnswer);
      this.addEventListener('error', noteAnswer);
      this.addEventListener('close', (end) => {
        if (!isAnswered) answer(this, end);
      });
    }
  };
}
