import type { TextKey } from '../core/language/translate';
import type { MeetState } from '../core/state/meet-store';
import type { ProgramSession } from '../core/state/types';
import type { PlannedNotification } from '../platform/notifications';
import { startTime } from './program-sessions';

const LEAD_MS = 15 * 60 * 1000;

/** Too late for a reminder. Also true of a session that should have begun already. */
export const startsSoon = (session: ProgramSession, now = Date.now()): boolean => startTime(session) - now <= LEAD_MS;

const idBeginning = 'session ';

/** Names the start as well, by which a moved session's reminder is known, whatever was opened since it was set. */
const notificationIdOf = (session: ProgramSession) => `${idBeginning}${session.id} at ${startTime(session)}`;

/** What reminders need of the app and the phone. */
export interface ReminderTools {
  reminders(): MeetState['reminders'];
  setSessionReminder(sessionId: string, notificationId: string | null): Promise<void>;
  allowNotifications(): Promise<boolean>;
  planNotification(notification: PlannedNotification): Promise<void>;
  cancelNotification(id: string): Promise<void>;
}

type ReminderWords = Pick<PlannedNotification, 'title' | 'body'>;

/** Sets a session's reminder or removes the one it has. Gives the reason when none can be set. */
export async function toggleReminder(
  session: ProgramSession,
  words: ReminderWords,
  tools: ReminderTools,
): Promise<TextKey | null> {
  const planned = tools.reminders()[session.id];
  if (planned) {
    await removeReminder(session.id, planned, tools);
    return null;
  }
  const start = startTime(session);
  if (!Number.isFinite(start) || startsSoon(session)) return 'schedule.startingSoon';
  try {
    if (!(await tools.allowNotifications())) return 'schedule.permissionDenied';
    // Set in another tab while the browser asked.
    if (tools.reminders()[session.id]) return null;
    const id = notificationIdOf(session);
    await tools.planNotification({
      id,
      ...words,
      date: new Date(start - LEAD_MS),
      until: new Date(start),
      data: { slug: session.slug },
    });
    await tools.setSessionReminder(session.id, id);
  } catch {
    // The button goes on offering the reminder.
  }
  return null;
}

/** Withdraws the reminders of sessions that were moved: their card offers a new one. */
export function withdrawMovedReminders(
  sessions: readonly ProgramSession[],
  { reminders, savedProgram }: Pick<MeetState, 'reminders' | 'savedProgram'>,
  tools: Pick<ReminderTools, 'setSessionReminder' | 'cancelNotification'>,
): void {
  for (const session of sessions) {
    const planned = reminders[session.id];
    if (!planned) continue;
    // Those of earlier releases name no start: they were set for the one that was known until now.
    const known = savedProgram?.sessions.find(({ id }) => id === session.id) ?? session;
    const plannedFor = planned.startsWith(idBeginning) ? planned : notificationIdOf(known);
    if (plannedFor !== notificationIdOf(session)) removeReminder(session.id, planned, tools);
  }
}

function removeReminder(
  sessionId: string,
  notificationId: string,
  tools: Pick<ReminderTools, 'setSessionReminder' | 'cancelNotification'>,
): Promise<void> {
  // Cancelling fails when it has been delivered already.
  tools.cancelNotification(notificationId).catch(() => {});
  return tools.setSessionReminder(sessionId, null);
}
