import type { PlannedNotification } from './notifications';

// Browsers can't plan a notification. The page does it as long as it is open, and again after it was reloaded.

type Planned = { at: number; title: string; body: string };

const savedUnder = 'tallora.planned_notifications.v1';
const longestTimer = 2 ** 31 - 1;
const timers = new Map<string, ReturnType<typeof setTimeout>>();

function readPlanned(): Record<string, Planned> {
  try {
    return JSON.parse(localStorage.getItem(savedUnder) ?? '{}');
  } catch {
    return {};
  }
}

function changePlanned(id: string, planned?: Planned) {
  const { [id]: _, ...others } = readPlanned();
  localStorage.setItem(savedUnder, JSON.stringify(planned ? { ...others, [id]: planned } : others));
}

function wait(id: string, planned: Planned) {
  const left = planned.at - Date.now();
  // A longer timer would go off at once.
  const next = left > longestTimer ? () => wait(id, planned) : () => show(id, planned);
  timers.set(id, setTimeout(next, Math.min(left, longestTimer)));
}

function show(id: string, { title, body }: Planned) {
  changePlanned(id);
  // The tag makes one of those that several open pages show.
  new Notification(title, { body, tag: id });
}

/** Browsers show a page's notifications whether it is in front or not; all that is left is to take up waiting again. */
export function presentNotificationsInForeground() {
  for (const [id, planned] of Object.entries(readPlanned())) {
    if (planned.at > Date.now()) wait(id, planned);
    else changePlanned(id);
  }
}

export async function allowNotifications(_name: string): Promise<boolean> {
  if (!('Notification' in globalThis)) return false;
  return Notification.permission === 'granted' || (await Notification.requestPermission()) === 'granted';
}

export async function planNotification({ date, title, body }: PlannedNotification): Promise<string> {
  const id = crypto.randomUUID();
  const planned = { at: date.getTime(), title, body };
  changePlanned(id, planned);
  wait(id, planned);
  return id;
}

export async function cancelNotification(id: string): Promise<void> {
  clearTimeout(timers.get(id));
  changePlanned(id);
}
