import type { PlannedNotification } from './notifications';
import { watchOtherPages } from './other-pages';

// Browsers can't plan a notification. Every open page waits for those of all, and the first one shows them.

type Planned = { at: number; title: string; body: string };

const savedUnder = 'tallora.planned_notifications.v1';
const longestTimer = 2 ** 31 - 1;
/** Browsers let the timers of a page out of sight go off up to this much late. */
const latestTimer = 60_000;
const timers = new Map<string, ReturnType<typeof setTimeout>>();

function readPlanned(): Record<string, Planned> {
  try {
    const entries = Object.entries<Partial<Planned> | null>(JSON.parse(localStorage.getItem(savedUnder) ?? '{}'));
    return Object.fromEntries(entries.filter((entry): entry is [string, Planned] => Number.isFinite(entry[1]?.at)));
  } catch {
    return {};
  }
}

function changePlanned(id: string, planned?: Planned) {
  const { [id]: _, ...others } = readPlanned();
  localStorage.setItem(savedUnder, JSON.stringify(planned ? { ...others, [id]: planned } : others));
}

function wait(id: string, at: number) {
  const left = at - Date.now();
  // A longer timer would go off at once.
  const next = left > longestTimer ? () => wait(id, at) : () => show(id);
  timers.set(id, setTimeout(next, Math.min(left, longestTimer)));
}

function show(id: string) {
  navigator.locks.request(id, { ifAvailable: true }, async (lock) => {
    const planned = readPlanned()[id];
    // Another page shows it, or it was cancelled there.
    if (!lock || !planned) return;
    changePlanned(id);
    new Notification(planned.title, { body: planned.body, tag: id });
    // It takes a moment until the other pages read that it is done.
    await new Promise((resolve) => setTimeout(resolve, 1000));
  });
}

function waitForPlanned() {
  for (const [id, { at }] of Object.entries(readPlanned())) {
    if (timers.has(id)) continue;
    if (at > Date.now() - latestTimer) wait(id, at);
    else changePlanned(id);
  }
}

/** Browsers show a page's notifications whether it is in front or not; all that is left is to wait for their time. */
export function presentNotificationsInForeground() {
  waitForPlanned();
  watchOtherPages(waitForPlanned);
}

export async function allowNotifications(_name: string): Promise<boolean> {
  // Android's browsers take notifications from service workers only, and there is none here.
  if (!('Notification' in globalThis) || navigator.userAgent.includes('Android')) return false;
  return Notification.permission === 'granted' || (await Notification.requestPermission()) === 'granted';
}

export async function planNotification({ date, title, body }: PlannedNotification): Promise<string> {
  const id = crypto.randomUUID();
  const at = date.getTime();
  changePlanned(id, { at, title, body });
  wait(id, at);
  return id;
}

export async function cancelNotification(id: string): Promise<void> {
  clearTimeout(timers.get(id));
  changePlanned(id);
}
