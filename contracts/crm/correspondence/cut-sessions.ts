import { instantOf } from '../../validation/calendar.ts';
import { addToGroup } from '../../validation/groups.ts';

export interface CrmThreadMessage {
  threadKey: string;
  /** ISO 8601. A message with any other text is left out, also with a mail header's "Mon, 2 Mar 2026 10:00:00 +0100". */
  at: string;
}

export interface CrmMessageRun<Message extends CrmThreadMessage> {
  threadKey: string;
  startedAt: string;
  endedAt: string;
  messages: Message[];
  /** The silence since its last message is long enough. An unfinished session waits for a later run. */
  finished: boolean;
}

/** Cuts each thread wherever it was silent for longer than `silenceMs`. The sessions come earliest first. */
export function crmCommunicationSessions<Message extends CrmThreadMessage>(
  messages: readonly Message[],
  silenceMs: number,
  nowMs: number,
): CrmMessageRun<Message>[] {
  const threads = new Map<string, { message: Message; instant: number }[]>();
  for (const message of messages) {
    const instant = instantOf(message.at);
    if (!Number.isNaN(instant)) addToGroup(threads, message.threadKey, { message, instant });
  }

  const sessions: { start: number; session: CrmMessageRun<Message> }[] = [];
  for (const [threadKey, thread] of threads) {
    let session: CrmMessageRun<Message> | undefined;
    let previous = 0;
    for (const { message, instant } of thread.sort((one, other) => one.instant - other.instant)) {
      if (!session || instant - previous > silenceMs) {
        session = { threadKey, startedAt: message.at, endedAt: message.at, messages: [], finished: false };
        sessions.push({ start: instant, session });
      }
      session.messages.push(message);
      session.endedAt = message.at;
      session.finished = nowMs - instant > silenceMs;
      previous = instant;
    }
  }
  return sessions.sort((one, other) => one.start - other.start).map(({ session }) => session);
}
